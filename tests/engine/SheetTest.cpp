/*
 * Follows pictures from sheets and files on disk to the pixels on the screen. The tests write
 * sheets with SheetWriter or by hand into a data folder, load them into the engine's pictures,
 * place sprites in the lower left corner and compare a shot of the screen with the expected
 * pixels. Loading a sheet reads its list of frames, but the pixels are read at the first drawing,
 * which is why some tests touch the files in between. Pixels count their rows from the top and the
 * scene from the bottom, so cut-outs start at the screen's height less their own.
 */
#include <filesystem>

#include "engine/picture/SheetWriter.h"
#include "engine/sprite/Sprite.h"
#include "support/engine/Colors.h"
#include "support/engine/EngineFixture.h"

using namespace engine;
using testing::ElementsAre;

namespace {

class Sheet : public EngineFixture {
protected:
    // Sheets are written by their full path but loaded by a bare name such as "a.plist", which is
    // found only through this search path.
    Sheet() { Files::get().addSearchPath(data.path()); }

    // A failed ASSERT leaves only this function, not the test that called it. The pixels go into a
    // file of the same name that ends in ".pixels".
    void write(const std::string& path, const std::vector<std::pair<std::string, Pixels>>& frames) {
        SheetWriter writer;
        for (const auto& [name, pixels] : frames) writer.add(name, pixels, {});
        ASSERT_TRUE(writer.write(data.path() + path));
    }

    // With its lower left corner in that of the screen.
    Sprite* place(const Ref<Sprite>& sprite) {
        sprite->anchor = {};
        return scene().add(sprite);
    }

    Pictures& pictures() { return layer->pictures; }
};

// 100 x 80, transparent but for quarters of 40 x 20 that stand 10 from the left and 50 from the bottom.
Pixels withMargins() {
    const Pixels inner = quarters(40, 20);
    Pixels picture(100, 80);
    // Rows count from the top: 10 above the quarters and 20 of their own leave 80 - 30 = 50 below
    // them.
    for (int y = 0; y < 20; ++y)
        for (int x = 0; x < 40; ++x) picture.at(10 + x, 10 + y) = inner.at(x, y);
    return picture;
}

void expectWithMargins(const Pixels& screen) {
    Pixels expected = withMargins();
    // The screen is opaque black where nothing is drawn. The or gives a transparent pixel that
    // colour and leaves an opaque one as it is.
    for (uint32_t& pixel : expected.data) pixel |= blackPixel;
    EXPECT_EQ(distance(cropped(screen, {0, screen.height - 80, 100, 80}), expected), 0);
}

TEST_F(Sheet, TrimmedFrameKeepsItsSizeAndPlace) {
    // The first name has characters that XML must escape, and the second frame has no visible
    // pixel that could be stored.
    write("deep/a.plist", {{"en/odd <name> .png", withMargins()}, {"nothing", Pixels(30, 20)}});
    pictures().loadSheet("deep/a.plist");
    const Sprite* sprite = place(Sprite::frame("en/odd <name> .png"));
    EXPECT_EQ(sprite->size(), Size(100, 80));
    // The part that is drawn is about as wide as the 40 visible columns, while the size above
    // still counts the margins.
    EXPECT_LT(sprite->picture()->drawn.w, 50);
    EXPECT_EQ(place(Sprite::frame("nothing"))->size(), Size(30, 20));
    expectWithMargins(shot());
    EXPECT_THAT(layer->missing.lines, testing::IsEmpty());
}

// Every pixel four times.
Pixels doubled(const Pixels& picture) {
    Pixels large(2 * picture.width, 2 * picture.height);
    for (int y = 0; y < large.height; ++y)
        for (int x = 0; x < large.width; ++x) large.at(x, y) = picture.at(x / 2, y / 2);
    return large;
}

TEST_F(Sheet, ADenseFrameIsMeasuredInPointsAndStaysCrispOnAPlainScreen) {
    SheetWriter writer;
    // The frame has 200 x 160 pixels; at a density of 2 it measures 100 x 80 points.
    writer.add("a", doubled(withMargins()), {.density = 2});
    ASSERT_TRUE(writer.write(data.path() + "a.plist"));
    pictures().loadSheet("a.plist");
    Sprite* sprite = place(Sprite::frame("a"));
    EXPECT_EQ(sprite->size(), Size(100, 80));
    expectWithMargins(shot());

    // At twice the size one stored pixel falls on one screen pixel, so the result must equal the
    // large picture exactly.
    sprite->setScale(2);
    Pixels expected = doubled(withMargins());
    for (uint32_t& pixel : expected.data) pixel |= blackPixel;
    const Pixels screen = shot();
    EXPECT_EQ(distance(cropped(screen, {0, screen.height - 160, 200, 160}), expected), 0);
}

TEST_F(Sheet, AFilesTwinShowsOnlyWhereTheFileWouldBeStretched) {
    constexpr uint32_t plain = 0xff102030, twin = 0xffa0b0c0;
    for (const char* name : {"a.png", "b.png"}) writePng(data.path() + name, Pixels(20, 10, plain));
    writePng(data.path() + "a.2x.png", Pixels(40, 20, twin));
    writePng(data.path() + "b.2x.png", Pixels(44, 20, twin));  // of an older picture
    // At scale 1 the plain file suffices. The twin of "b" is 44 wide and not 2 x 20 = 40, so it
    // does not count as one, and "b.png" is shown even at scale 2.
    const std::tuple<const char*, float, uint32_t> cases[] = {
        {"a.png", 1, plain}, {"a.png", 2, twin}, {"b.png", 2, plain}};
    for (const auto& [name, scale, shown] : cases) {
        Sprite* sprite = place(Sprite::file(name));
        sprite->setScale(scale);
        const Pixels screen = shot();
        EXPECT_EQ(sprite->size(), Size(20, 10));
        // The sprites of earlier rounds still stand beneath. The pixel is 5 from the left and near
        // the bottom, within even the smallest, so the newest decides its colour.
        EXPECT_EQ(screen.at(5, screen.height - 5), shown) << name << " at " << scale;
    }
}

TEST_F(Sheet, AnArtistsSheetMayRotateFramesAndCarryMeshes) {
    const Pixels turnedRight = turnedLeft(turnedLeft(turnedLeft(quarters(40, 20))));
    // A turn to the right takes the upper left corner of the 40 x 20 picture to the upper right of
    // the 20 x 40 one, which is column 19.
    ASSERT_EQ(turnedRight.at(19, 0), redPixel);
    // The rest of the texture has a strong colour, so reading beside the frame's place would show.
    Pixels texture(64, 64, 0xffff00ff);
    for (int y = 0; y < 40; ++y)
        for (int x = 0; x < 20; ++x) texture.at(5 + x, 7 + y) = turnedRight.at(x, y);
    writePng(data.path() + "paint.png", texture);
    // The values of `stored` are the part's place within the upright frame, 40 x 20, while `at` is
    // its corner in the texture, where the turned part takes 20 x 40.
    writeFile(data.path() + "a.plist", R"(<plist><dict>
        <key>metadata</key><dict><key>textureFileName</key><string>paint.png</string></dict>
        <key>frames</key><dict>
            <key>hut</key><dict>
                <key>size</key><string>100 80</string> <key>stored</key><string>10 10 40 20</string>
                <key>at</key><string>5 7</string> <key>rotated</key><true/>
                <key>vertices</key><string>0 0, 100 0, 0 80</string> <key>triangles</key><string>0 1 2</string></dict>
            <key>senseless</key><dict><key>size</key><string>-4 x</string></dict>
        </dict></dict></plist>)");
    pictures().loadSheet("a.plist");
    // A frame whose size makes no sense is left out, and the rest of the sheet still loads.
    EXPECT_FALSE(pictures().find("senseless"));
    Sprite* hut = place(Sprite::frame("hut"));
    expectWithMargins(shot());

    // The triangle has its right angle on the frame's left side. The first point lies within it,
    // the second beyond the slope.
    EXPECT_TRUE(hut->meshCovers({10, 60}));
    EXPECT_FALSE(hut->meshCovers({90, 60}));
    // Being hidden does not matter to meshCovers(). Mirrored about its left edge, the frame would
    // lie left of its position, so it is moved by its width of 100; then x = 90 falls on 100 - 90
    // = 10 in the frame.
    hut->visible = false;
    hut->mirrored = true;
    hut->position.x = 100;
    EXPECT_TRUE(hut->meshCovers({90, 60}));
    // At scale 0 no point is covered, not even the sprite's own position.
    hut->setScale(0);
    EXPECT_FALSE(hut->meshCovers({100, 0}));
}

TEST_F(Sheet, FramesWithEqualPixelsAreStoredOnce) {
    write("one.plist", {{"a", withMargins()}});
    write("two.plist", {{"a", withMargins()}, {"b", withMargins()}});
    // The second frame adds not a byte to the pixels, as both names point to the same place.
    EXPECT_EQ(readFile(data.path() + "two.pixels"), readFile(data.path() + "one.pixels"));
    pictures().loadSheet("two.plist");
    place(Sprite::frame("b"));
    expectWithMargins(shot());
}

TEST_F(Sheet, ANameStaysWithTheFirstSheetThatBroughtIt) {
    write("a.plist", {{"both", quarters(2, 2)}});
    write("b.plist", {{"both", quarters(4, 4)}, {"own", quarters(4, 4)}});
    // The second loading of "a.plist" and the sheet that does not exist leave no entry in the list
    // below.
    for (const char* path : {"a.plist", "b.plist", "a.plist", "none.plist"}) pictures().loadSheet(path);
    EXPECT_THAT(pictures().sheets(), ElementsAre("a.plist", "b.plist"));
    // Takes "own" along but not "both", which belongs to "a.plist" and keeps the size of 2 x 2
    // from there.
    pictures().dropSheet("b.plist");
    EXPECT_FALSE(pictures().isLoaded("b.plist"));
    EXPECT_FALSE(pictures().find("own"));
    EXPECT_EQ(pictures().find("both")->size, Size(2, 2));
    pictures().dropFrame("both");
    EXPECT_FALSE(pictures().find("both"));
}

TEST_F(Sheet, DroppedFramesLiveOnWhileASpriteShowsThem) {
    write("a.plist", {{"a", withMargins()}});
    pictures().loadSheet("a.plist");
    Sprite* sprite = place(Sprite::frame("a"));
    // A weak pointer watches the image without keeping it alive.
    const std::weak_ptr<const Image> image = sprite->picture()->image;
    pictures().dropSheet("a.plist");
    expectWithMargins(shot());
    sprite->remove();
    step();
    EXPECT_TRUE(image.expired());
}

TEST_F(Sheet, MissingPicturesLeaveSpritesAsTheyAreAndAreLoggedOnce) {
    writePng(data.path() + "a.png", withMargins());
    Sprite* sprite = place(Sprite::file("a.png"));
    // Both calls name something that cannot be found, so the sprite keeps showing "a.png".
    sprite->setFrame("no frame");
    sprite->setFile("no file");
    EXPECT_EQ(place(Sprite::frame("no frame"))->size(), Size());
    EXPECT_EQ(place(Sprite::file("no file", {0, 0, 5, 5}))->size(), Size());
    EXPECT_FALSE(Frame::fromBytes("no picture"));
    expectWithMargins(shot());
    // Four requests name two missing things, "no frame" and "no file", and each name gets one
    // line.
    EXPECT_EQ(layer->missing.lines.size(), 2u);
}

TEST_F(Sheet, PixelsAreReadAtTheFirstDrawingAndDamageDrawsNothing) {
    for (const std::string name : {"gone", "cut", "garbled"}) {
        write(name + ".plist", {{name, withMargins()}});
        pictures().loadSheet(name + ".plist");
        place(Sprite::frame(name));
    }
    writePng(data.path() + "a.png", withMargins());
    place(Sprite::file("a.png"));
    // A step must not read the pixels yet, or the damage below would come too late to be noticed.
    step();
    std::filesystem::remove(data.path() + "gone.pixels");
    std::filesystem::resize_file(data.path() + "cut.pixels", 10);
    writeFile(data.path() + "garbled.pixels", std::string(5000, 'x'));
    std::filesystem::resize_file(data.path() + "a.png", 100);
    EXPECT_THAT(shot().data, testing::Each(blackPixel));
    // One line for each of the four: a file that is gone, two that are cut short and one full of
    // nonsense.
    EXPECT_EQ(layer->missing.lines.size(), 4u);
}

TEST_F(Sheet, APartOfATrimmedFrameShowsWhatLayThere) {
    write("a.plist", {{"a", withMargins()}});
    pictures().loadSheet("a.plist");
    // The part spans 30 to 60 across and 40 to 60 up. The quarters end at 50 across and begin at
    // 50 up, so what is visible of them fills columns 0 to 19 and rows 10 to 19 of the part.
    EXPECT_EQ(place(make<Sprite>(pictures().frame("a")->part({30, 40, 30, 20})))->size(), Size(30, 20));
    const Pixels screen = shot();
    EXPECT_EQ(pixelAt(screen, 0, 10), whitePixel);
    EXPECT_EQ(pixelAt(screen, 19, 19), whitePixel);
    // One point below the visible pixels, one to the right of them and one above the part.
    for (const auto& [x, y] : {std::pair(0, 9), {20, 15}, {10, 20}}) EXPECT_EQ(pixelAt(screen, x, y), blackPixel);
}

}  // namespace
