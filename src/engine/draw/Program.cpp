#include "engine/draw/Program.h"

#include <GLES2/gl2.h>

#include <cstddef>

#include "engine/core/Log.h"
#include "engine/draw/Vertex.h"

namespace engine {
namespace {

enum Attribute : GLuint { position, texel, color };

// The programs are written for ES 2, since a GL may know no other. But Mesa 25 has its fast path only for those of ES
// 3: where it is known, these lines stand before them.
constexpr const char* newerVertexWords = R"(#version 300 es
#define attribute in
#define varying out
)";
constexpr const char* newerFragmentWords = R"(#version 300 es
#define varying in
#define texture2D texture
#define gl_FragColor pixel
out highp vec4 pixel;
)";

bool knowsNewerWords() {
    const auto* version = reinterpret_cast<const char*>(glGetString(GL_VERSION));
    return version && std::string_view(version).starts_with("OpenGL ES 3");
}

constexpr const char* vertexSource = R"(
attribute vec2 position, texel;
attribute vec4 color;
uniform vec2 scale;
varying vec4 tint;
varying vec2 swapped;
void main() {
    swapped = texel.yx;
    tint = color;
    gl_Position = vec4(position * scale - sign(scale), 0.0, 1.0);
})";

// What keeps a software GL on its fast path: Its precision is high throughout. The tint stands first in both shaders,
// for Mesa 22 multiplies by the first varying, whichever the program names. And the place in the texture is swapped on
// its way, for Mesa 25 knows it only where the program itself puts it together.
constexpr const char* fragmentHead = R"(
precision highp float;
uniform highp sampler2D page;
varying vec4 tint;
varying vec2 swapped;
)";

const char* fragmentBody(Program::Kind kind) {
    switch (kind) {
    case Program::Kind::plain: return "void main() { gl_FragColor = texture2D(page, swapped.yx); }";
    case Program::Kind::tinted: return "void main() { gl_FragColor = tint * texture2D(page, swapped.yx); }";
    case Program::Kind::stencil: break;
    }
    return R"(
uniform float threshold;
void main() {
    if (texture2D(page, swapped.yx).a <= threshold) discard;
    gl_FragColor = vec4(0.0);
})";
}

void attachShader(GLuint program, GLenum type, const std::string& source) {
    const GLuint shader = glCreateShader(type);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    glDeleteShader(shader);
}

void link(GLuint program) {
    glLinkProgram(program);
    GLint linked = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &linked);
    if (linked) return;
    char reason[512] = "";
    glGetProgramInfoLog(program, sizeof reason, nullptr, reason);
    logLine(std::string("the graphics driver refuses a program: ") + reason);
}

}  // namespace

Program::Program(Kind kind) : id_(glCreateProgram()) {
    const bool newer = knowsNewerWords();
    attachShader(id_, GL_VERTEX_SHADER, std::string(newer ? newerVertexWords : "") + vertexSource);
    attachShader(id_, GL_FRAGMENT_SHADER,
                 std::string(newer ? newerFragmentWords : "") + fragmentHead + fragmentBody(kind));
    glBindAttribLocation(id_, position, "position");
    glBindAttribLocation(id_, texel, "texel");
    glBindAttribLocation(id_, color, "color");
    for (const GLuint attribute : {position, texel, color}) glEnableVertexAttribArray(attribute);
    link(id_);
    scale_ = glGetUniformLocation(id_, "scale");
    threshold_ = glGetUniformLocation(id_, "threshold");
}

Program::~Program() { glDeleteProgram(id_); }

void Program::use(const Surface& target, float alphaThreshold) const {
    glUseProgram(id_);
    glUniform2f(scale_, 2 / float(target.size.width), (target.isWindow() ? -2 : 2) / float(target.size.height));
    glUniform1f(threshold_, alphaThreshold);
}

void Program::readVerticesFrom(int first) {
    const auto point = [&](GLuint attribute, int size, GLenum type, size_t offset) {
        const auto* start = reinterpret_cast<const void*>(first * sizeof(Vertex) + offset);
        glVertexAttribPointer(attribute, size, type, type != GL_FLOAT, sizeof(Vertex), start);
    };
    point(position, 2, GL_FLOAT, offsetof(Vertex, x));
    point(texel, 2, GL_FLOAT, offsetof(Vertex, u));
    point(color, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, color));
}

}  // namespace engine
