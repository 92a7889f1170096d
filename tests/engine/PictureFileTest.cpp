/*
 * Writes pictures as files or packed pieces, reads them back and compares size and pixels, then
 * feeds the readers bytes that they have to refuse. Files lie in a temporary folder of each test
 * and have no extension, so the reader must tell PNG from JPEG by the content. The last tests need
 * no files: they check shrinking and whether a point lies in a mesh by plain arithmetic. The
 * header cstdio has to come before jpeglib.h, which uses FILE and size_t without declaring them.
 */
#include <cstdio>
#include <cstdlib>

#include <jpeglib.h>

#include "engine/files/Files.h"
#include "engine/picture/Mesh.h"
#include "engine/picture/Piece.h"
#include "engine/sprite/Frame.h"
#include "engine/sprite/Image.h"
#include "support/engine/Colors.h"
#include "support/engine/TempFolder.h"

using namespace engine;

namespace {

// Its last pass comes again and again.
std::string jpegWithPasses(int count) {
    jpeg_error_mgr errors;
    jpeg_compress_struct codec;
    // The error handler must be in place before the codec is created, since creating it can
    // already report an error.
    codec.err = jpeg_std_error(&errors);
    jpeg_create_compress(&codec);
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    // With a null buffer the library allocates the memory itself and leaves it to the caller, who
    // frees it below once the bytes are copied.
    jpeg_mem_dest(&codec, &bytes, &size);
    codec.image_width = codec.image_height = 1;
    codec.input_components = 1;
    codec.in_color_space = JCS_GRAYSCALE;
    jpeg_set_defaults(&codec);
    // Stores the picture in several passes, and must follow jpeg_set_defaults, which would
    // otherwise undo it.
    jpeg_simple_progression(&codec);
    jpeg_start_compress(&codec, TRUE);
    JSAMPLE pixel = 128;
    JSAMPROW row = &pixel;
    jpeg_write_scanlines(&codec, &row, 1);
    jpeg_finish_compress(&codec);
    jpeg_destroy_compress(&codec);

    // The last two bytes are the marker that ends the picture; passes have to be inserted before
    // it.
    const std::string whole(reinterpret_cast<char*>(bytes), size), end = whole.substr(size - 2);
    std::free(bytes);
    // From the last start of a scan up to the end marker, which is one whole pass that can be
    // repeated.
    const std::string pass = whole.substr(whole.rfind("\xff\xda"), whole.size() - end.size() - whole.rfind("\xff\xda"));
    std::string picture = whole.substr(0, whole.size() - end.size());
    while (count-- > 0) picture += pass;
    return picture + end;
}

}  // namespace

TEST(PictureFile, PngKeepsHalfTransparentPixelsAndJpegComesNear) {
    const TempFolder folder;
    Pixels picture = quarters(64, 32);
    ASSERT_TRUE(writeJpeg(folder.path() + "a", picture, 95));
    // Changed only after the JPEG was written, as that format has no alpha. The PNG must bring
    // back both the half transparent and the empty pixel exactly.
    picture.at(0, 0) = 0x80402000;
    picture.at(1, 0) = 0;
    ASSERT_TRUE(writePng(folder.path() + "b", picture));

    EXPECT_EQ(readPicture(folder.path() + "b")->data, picture.data);
    EXPECT_THAT(readPicture(folder.path() + "a")->at(8, 24), IsAbout(0, 0, 255));
    for (const char* name : {"a", "b"}) EXPECT_EQ(readPictureSize(folder.path() + name), (PixelSize{64, 32}));
}

TEST(PictureFile, AJpegOfOddSizeComesAtEveryLevel) {
    const TempFolder folder;
    ASSERT_TRUE(writeJpeg(folder.path() + "a", quarters(203, 101), 95));
    const ImageRef image = imageOfFile(folder.path() + "a");
    for (int level = 0; level < levelCount; ++level) {
        const Pixels picture = image->read(level);
        // An assertion that stops the test, because the pixels below are read at places computed
        // from this size.
        ASSERT_EQ((PixelSize{picture.width, picture.height}), sizeAtLevel({203, 101}, level));
        EXPECT_THAT(picture.at(0, 0), IsAbout(255, 0, 0));
        EXPECT_THAT(picture.at(picture.width - 1, picture.height - 1), IsAbout(255, 255, 255));
    }
}

TEST(PictureFile, DamagedBytesAreAFailureAndNoCrash) {
    const TempFolder folder;
    writePng(folder.path() + "a", quarters(64, 32));
    writeJpeg(folder.path() + "b", quarters(64, 32), 80);
    for (const char* name : {"a", "b"}) {
        const std::string bytes = readFile(folder.path() + name);
        // Cuts within the first bytes, down to none at all; each must end in an empty answer.
        for (const size_t length : {0, 3, 20, 50}) EXPECT_FALSE(decodePicture(bytes.substr(0, length)));
    }
    EXPECT_FALSE(decodePicture("<html>not found</html>"));
    EXPECT_FALSE(readPictureSize(folder.path() + "none"));
    EXPECT_FALSE(writePng(folder.path() + "no/folder", quarters(2, 2)));
}

TEST(PictureFile, AFewBytesCannotFillTheMemoryOrKeepTheGameBusy) {
    const TempFolder folder;
    writePng(folder.path() + "a", Pixels(2049, 1));
    writeJpeg(folder.path() + "b", Pixels(1, 2049), 80);
    for (const char* name : {"a", "b"}) {
        // The files themselves are sound and can be read; it is Frame::fromBytes that refuses a
        // picture 2049 long, in either direction.
        EXPECT_TRUE(readPicture(folder.path() + name));
        EXPECT_FALSE(Frame::fromBytes(readFile(folder.path() + name)));
    }
    // Each pass costs the decoder work while adding few bytes, so their number is limited: 20 more
    // are accepted, 200 more are not.
    EXPECT_TRUE(decodePicture(jpegWithPasses(20)));
    EXPECT_FALSE(decodePicture(jpegWithPasses(200)));
}

TEST(PictureFile, PiecesLoseNothingThatShows) {
    // The colours of the gradient never exceed its alpha x, as premultiplied pixels require. At x
    // = 200 and y = 32, red is 100, green 100 and blue 100.
    Pixels gradient(256, 64), noise(70, 50);
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 256; ++x) gradient.at(x, y) = x << 24 | x * y / 64 << 16 | x / 2 << 8 | x * (64 - y) / 64;
    for (size_t i = 0; i < noise.data.size(); ++i) noise.data[i] = blackPixel | uint32_t(i * 2654435761u);
    // The first row and column have no neighbours to be smooth with.
    const auto inner = [](const Pixels& all) { return cropped(all, {1, 1, all.width - 1, all.height - 1}); };
    // 0 for empty, 1 for half transparent and 2 for opaque pixels.
    const auto kindOf = [](uint32_t pixel) { return (pixel >> 24 > 0) + (pixel >> 24 == 255); };

    // Each picture with the largest difference allowed: flat quarters come back exactly, noise may
    // be off by 10.
    for (const auto& [picture, loss] : {std::pair(quarters(33, 17), 0), {gradient, 1}, {noise, 10}}) {
        const Pixels back = unpackPiece(packPiece(picture), {picture.width, picture.height}).value();
        EXPECT_LE(distance(inner(back), inner(picture)), loss);
        // Covers the edges too, which inner leaves out: no pixel may turn from opaque or empty
        // into half transparent, or the other way.
        EXPECT_TRUE(std::ranges::equal(back.data, picture.data, {}, kindOf, kindOf));
    }
}

TEST(PictureFile, PiecesThatAreCutOrOfAnotherSizeAreRefused) {
    const std::string bytes = packPiece(quarters(33, 17));
    // The size is not taken from the caller on trust: one row more or less than was packed is
    // refused, as is a missing last byte.
    EXPECT_FALSE(unpackPiece(bytes, {33, 18}));
    EXPECT_FALSE(unpackPiece(bytes, {33, 16}));
    EXPECT_FALSE(unpackPiece(bytes.substr(0, bytes.size() - 1), {33, 17}));
}

TEST(Pixels, ShrinkingTakesTheMeanOfTheAreaCovered) {
    Pixels row(3, 1, blackPixel);
    row.at(1, 0) = whitePixel;
    // Each new pixel covers one and a half old ones, a black one and half of the white: 0.5 / 1.5
    // of 255 is 85, or 0x55.
    EXPECT_THAT(shrunk(row, 2, 1).data, testing::Each(0xff555555));
    // Black and white give 127.5, rounded up to 0x80; the third pixel has no partner and stays as
    // it is.
    EXPECT_THAT(halved(row).data, testing::ElementsAre(0xff808080, blackPixel));
}

TEST(Mesh, HoldsItsEdgesAndCornersInEitherWinding) {
    const std::vector<Vec2> diamond{{0, 90}, {190, 0}, {380, 90}, {190, 180}};
    // (95, 45) lies on an edge and (94, 44) just beyond it. (190, 90) is on the line that both
    // triangles share, and (-50, 90) on its extension outside.
    const std::pair<Vec2, bool> cases[] = {{{190, 90}, true},  {{95, 45}, true},   {{0, 90}, true},
                                           {{190, 180}, true}, {{95, 135}, true},  {{94, 44}, false},
                                           {{370, 10}, false}, {{-190, 0}, false}, {{-50, 90}, false}};
    for (const Mesh& mesh : {Mesh{diamond, {0, 1, 2, 0, 2, 3}}, Mesh{diamond, {0, 2, 1, 0, 3, 2}}})
        for (const auto& [point, inside] : cases) EXPECT_EQ(mesh.contains(point), inside) << point.x << ' ' << point.y;

    // An incomplete triangle, an index beyond the four corners and a triangle without area contain
    // nothing, and asking must not read past the points.
    for (const Mesh& broken : {Mesh{diamond, {0, 2}}, Mesh{diamond, {0, 2, 9}}, Mesh{diamond, {0, 0, 0}}})
        EXPECT_FALSE(broken.contains({190, 90}));
}
