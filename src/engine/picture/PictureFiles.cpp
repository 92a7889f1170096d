// PNG and JPEG, to and from Pixels.
#include <png.h>

#include <csetjmp>
#include <cstdio>
#include <fstream>
#include <memory>
#include <sstream>

#include <jpeglib.h>

#include "engine/picture/Pixels.h"

namespace engine {
namespace {

using File = std::unique_ptr<FILE, int (*)(FILE*)>;

// A failed open gives a null File, for which unique_ptr does not call fclose.
File openFile(const std::string& path, const char* mode) { return {std::fopen(path.c_str(), mode), std::fclose}; }

uint32_t premultiplied(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    if (alpha == 255) return pixel;
    // Adding 127 rounds to the nearest: 200 at alpha 128 gives (25600 + 127) / 255 = 100. The
    // division comes before the shift.
    const auto channel = [&](int shift) { return ((pixel >> shift & 255) * alpha + 127) / 255 << shift; };
    return alpha << 24 | channel(16) | channel(8) | channel(0);
}

uint32_t straight(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    // Alpha 0 would divide by zero, and its colour is lost anyway.
    if (alpha == 255 || alpha == 0) return pixel;
    const auto channel = [&](int shift) {
        // Undoes premultiplied() up to rounding: 100 at alpha 128 gives (25500 + 64) / 128 = 199,
        // where 200 went in. The cap keeps a channel larger than its alpha from spilling into the
        // next one.
        return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
    };
    return alpha << 24 | channel(16) | channel(8) | channel(0);
}

// Frees what libpng holds on each way out. The version must be set before libpng is called; the
// other fields start at zero.
struct Png : png_image {
    Png() : png_image{.version = PNG_IMAGE_VERSION} {}
    ~Png() { png_image_free(this); }
    PixelSize size() const { return {int(width), int(height)}; }
};

std::optional<Pixels> decodePng(std::string_view bytes, int longestSide) {
    Png png;
    if (!png_image_begin_read_from_memory(&png, bytes.data(), bytes.size())) return {};
    // Only the header has been read so far, so a huge size is refused before memory is taken for
    // it.
    if (!png.size().plausible(longestSide)) return {};
    // libpng converts whatever the file holds to four bytes a pixel, with straight alpha, hence
    // the loop below.
    png.format = PNG_FORMAT_BGRA;
    Pixels picture(int(png.width), int(png.height));
    if (!png_image_finish_read(&png, nullptr, picture.data.data(), 0, nullptr)) return {};
    for (uint32_t& pixel : picture.data) pixel = premultiplied(pixel);
    return picture;
}

// The JPEG library reports a failure by never returning from a callback.
class JpegGuard : public jpeg_error_mgr {
public:
    JpegGuard() {
        // Fills in the whole table, so it must come before the two replacements. The standard
        // error_exit would end the process.
        jpeg_std_error(this);
        error_exit = [](j_common_ptr codec) { std::longjmp(static_cast<JpegGuard*>(codec->err)->escape_, 1); };
        output_message = [](j_common_ptr) {};
    }

    // A failure jumps out of `work`: it must own nothing that has a destructor.
    template <class Work>
    bool attempt(const Work& work) {
        // setjmp answers 0 at first and 1 when error_exit jumps back here. escape_ is good only
        // until attempt() returns, and is set anew by each call.
        if (setjmp(escape_)) return false;
        work();
        return true;
    }

private:
    std::jmp_buf escape_;
};

class JpegReader {
public:
    JpegReader() {
        // Creating the codec clears its other fields but keeps err, so err goes in before and
        // progress after.
        codec_.err = &guard_;
        jpeg_create_decompress(&codec_);
        codec_.progress = &progress_;
        progress_.progress_monitor = [](j_common_ptr codec) {
            // Raised as an ordinary JPEG error, so it ends in the attempt() around the decoding.
            if (j_decompress_ptr(codec)->input_scan_number > mostScans) codec->err->error_exit(codec);
        };
    }
    ~JpegReader() { jpeg_destroy_decompress(&codec_); }

    std::optional<PixelSize> open(FILE* file) {
        return header([&] { jpeg_stdio_src(&codec_, file); });
    }

    std::optional<Pixels> decode(std::string_view bytes, int level, int longestSide) {
        const auto size = header([&] { jpeg_mem_src(&codec_, (const unsigned char*)bytes.data(), bytes.size()); });
        if (!size || !size->plausible(longestSide)) return {};
        const auto [width, height] = sizeAtLevel(*size, level);
        // Made outside the attempt, because a jump would skip its destructor. Its size must match
        // what libjpeg puts out at this scale.
        Pixels picture(width, height);
        // Reading the header resets the scale, so it is set afterwards. Level 2 gives 4, a quarter
        // of each side.
        codec_.scale_denom = 1u << level;
        if (!guard_.attempt([&] { readRows(picture); })) return {};
        return picture;
    }

private:
    static constexpr int mostScans = 100;  // a few bytes for each could keep the decoder busy for minutes

    template <class ChooseSource>
    std::optional<PixelSize> header(const ChooseSource& chooseSource) {
        // Choosing the source can fail too, as jpeg_mem_src does on empty input.
        if (!guard_.attempt(chooseSource) || !guard_.attempt([&] { jpeg_read_header(&codec_, TRUE); })) return {};
        const PixelSize size{int(codec_.image_width), int(codec_.image_height)};
        return size.plausible() ? std::optional(size) : std::nullopt;
    }

    void readRows(Pixels& picture) {
        // Must stand between reading the header, which sets a default, and the start. This format
        // fills alpha with 255, so nothing needs premultiplying.
        codec_.out_color_space = JCS_EXT_BGRA;
        jpeg_start_decompress(&codec_);
        for (int y = 0; y < picture.height; ++y) {
            JSAMPROW row = JSAMPROW(&picture.at(0, y));
            jpeg_read_scanlines(&codec_, &row, 1);
        }
    }

    // The codec points to the guard and the progress, so a reader must not be copied or moved.
    JpegGuard guard_;
    jpeg_progress_mgr progress_{};
    jpeg_decompress_struct codec_{};
};

// Runs inside an attempt, so it owns nothing; the codec is the caller's, who destroys it after a
// failure too.
void encodeJpeg(jpeg_compress_struct& codec, FILE* file, const Pixels& picture, int quality) {
    jpeg_create_compress(&codec);
    jpeg_stdio_dest(&codec, file);
    codec.image_width = picture.width;
    codec.image_height = picture.height;
    codec.input_components = 4;
    codec.in_color_space = JCS_EXT_BGRA;
    // The defaults depend on the input colour space, and the quality changes the tables they set
    // up. Alpha is ignored in writing.
    jpeg_set_defaults(&codec);
    jpeg_set_quality(&codec, quality, TRUE);
    jpeg_start_compress(&codec, TRUE);
    for (int y = 0; y < picture.height; ++y) {
        JSAMPROW row = JSAMPROW(&picture.data[size_t(y) * picture.width]);
        jpeg_write_scanlines(&codec, &row, 1);
    }
    jpeg_finish_compress(&codec);
}

// A file that cannot be opened gives an empty string, which decodePicture() then fails to decode.
std::string bytesOf(const std::string& path) {
    std::ostringstream bytes;
    bytes << std::ifstream(path, std::ios::binary).rdbuf();
    return std::move(bytes).str();
}

}  // namespace

std::optional<Pixels> decodePicture(std::string_view bytes, int longestSide) {
    // Whatever lacks the PNG signature is tried as JPEG, at level 0, its full size.
    return bytes.starts_with("\x89PNG") ? decodePng(bytes, longestSide) : JpegReader().decode(bytes, 0, longestSide);
}

std::optional<Pixels> readPicture(const std::string& path) { return decodePicture(bytesOf(path)); }

std::optional<Pixels> readJpegAtLevel(const std::string& path, int level) {
    // JPEG only: a PNG gives nothing here.
    return JpegReader().decode(bytesOf(path), level, PixelSize::longestSide);
}

std::optional<PixelSize> readPictureSize(const std::string& path) {
    const File file = openFile(path, "rb");
    if (!file) return {};
    Png png;
    if (png_image_begin_read_from_stdio(&png, file.get()) && png.size().plausible()) return png.size();
    // The PNG attempt has already consumed bytes, and the JPEG header must be read from the start.
    std::rewind(file.get());
    return JpegReader().open(file.get());
}

bool writePng(const std::string& path, const Pixels& picture) {
    // PNG stores straight alpha, so a copy is converted and the caller's picture stays as it is.
    std::vector<uint32_t> rows = picture.data;
    for (uint32_t& pixel : rows) pixel = straight(pixel);
    Png png;
    png.width = picture.width;
    png.height = picture.height;
    png.format = PNG_FORMAT_BGRA;
    png.flags = PNG_IMAGE_FLAG_FAST;
    return !picture.empty() && png_image_write_to_file(&png, path.c_str(), 0, rows.data(), 0, nullptr);
}

bool writeJpeg(const std::string& path, const Pixels& picture, int quality) {
    const File file = openFile(path, "wb");
    if (!file) return false;
    JpegGuard guard;
    jpeg_compress_struct codec{.err = &guard};
    // The file has already been emptied by opening it, so a failure can leave a partial one
    // behind.
    const bool written = guard.attempt([&] { encodeJpeg(codec, file.get(), picture, quality); });
    jpeg_destroy_compress(&codec);
    return written;
}

}  // namespace engine
