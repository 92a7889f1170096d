/*
 * Plays the gallery scene as a user would and compares its look with a stored picture. Nodes are
 * looked up by class and text and touched at their middle on the screen, so the tests know the
 * labels of the gallery but not its layout. The last test ends by replacing the scene while
 * touches, motion and typing are still going on.
 */
#include "gallery/Gallery.h"

#include "engine/text/Label.h"
#include "engine/widget/MapView.h"
#include "engine/widget/PageView.h"
#include "engine/widget/Slider.h"
#include "engine/widget/TableView.h"
#include "engine/widget/TextField.h"
#include "support/engine/TestsFolder.h"
#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

class GalleryTest : public WidgetFixture {
protected:
    GalleryTest() {
        stage().scenes.replace(makeGallery());
        // A frame without any time makes the gallery the current scene before a test looks for
        // nodes in it.
        stage().frame(0);
    }

    // The front-most visible node of exactly that class; with a text, one that shows it.
    template <class T>
    T* find(std::string_view text = "") {
        T* found = nullptr;
        scene().visitFromFront([&](Node& node) {
            // typeid() matches the class itself, so a node of a derived class is passed over.
            // Returning true ends the visit; without a match the result stays null, which
            // middleOf() cannot take.
            if (typeid(node) != typeid(T) || (!text.empty() && node.describe().text != text)) return false;
            found = static_cast<T*>(&node);
            return true;
        });
        return found;
    }

    static Vec2 middleOf(const Node* node) { return node->worldBounds().middle(); }
};

// Other drivers and versions of the font round differently, which shifts no pixel of half the size by much.
int countDifferent(const Pixels& a, const Pixels& b) {
    constexpr int tolerance = 40;
    int count = 0;
    // Goes by the size of a, so b has to be as large. The shifts take blue, green and red and
    // leave out alpha: 100 against 140 is still alike, against 141 the pixel counts, once however
    // many channels differ.
    for (size_t i = 0; i < a.data.size(); ++i) {
        const auto apart = [&](int shift) {
            return std::abs(int(a.data[i] >> shift & 255) - int(b.data[i] >> shift & 255)) > tolerance;
        };
        count += apart(0) || apart(8) || apart(16);
    }
    return count;
}

TEST_F(GalleryTest, LooksLikeItsReference) {
    shot();  // a software GL takes its fast path only from the second picture on
    pass(1);
    const Pixels whole = shot(), half = shrunk(whole, 568, 320);
    EXPECT_TRUE(layer->missing.lines.empty());

    const std::optional<Pixels> reference = readPicture(testFile("gallery/reference.png"));
    // The sizes are compared before the pixels are. A reference that is missing, of another size
    // or more than 20 pixels off leads on to the files and the failure.
    if (reference && reference->data.size() == half.data.size() && countDifferent(*reference, half) <= 20) return;
    writePng(programFolder() + "gallery.png", whole);
    writePng(programFolder() + "reference.png", half);
    FAIL() << "Look at gallery.png in " << programFolder() << "; if it is right, reference.png there is the new one.";
}

TEST_F(GalleryTest, EveryWidgetCanBePlayed) {
    tap(middleOf(find<Label>("Open")));
    EXPECT_TRUE(find<Label>("Close")->parent()->touchable());
    tap(middleOf(find<Label>("Vanish")));
    EXPECT_EQ(find<Label>("Vanish"), nullptr);

    drag(middleOf(find<Slider>()), middleOf(find<Slider>()) + Vec2{200, 0});
    EXPECT_NE(find<Label>("100%"), nullptr);

    tap(middleOf(find<TextField>()));
    // Takes the cursor to the end, so that the "!" is appended.
    send({.kind = Event::Kind::key, .key = Key::end});
    send({.kind = Event::Kind::text, .text = "!"});
    EXPECT_EQ(find<TextField>()->text(), "ひだまり Town!");

    const Vec2 list = middleOf(find<ScrollView>()), table = middleOf(find<TableView>());
    const Vec2 pages = middleOf(find<PageView>()), map = middleOf(find<MapView>());
    tap(list);
    drag(list, list + Vec2{0, 150}, 5);
    tap(table);
    drag(table, table - Vec2{200, 0}, 4);
    drag(pages, pages - Vec2{100, 0});
    wheel(map, 10);
    // Six seconds in all let the gliding and turning come to rest, with the scene drawn in between
    // as it would be on a screen.
    for (int i = 0; i < 12; ++i) {
        pass(0.5);
        stage().drawList();
    }
    EXPECT_EQ(find<ScrollView>()->percent(), 100);
    EXPECT_EQ(find<TableView>()->cell(41), nullptr);
    EXPECT_NE(find<Label>("Page 3"), nullptr);
    EXPECT_EQ(find<MapView>()->zoom(), 1.5f);

    // It ends with a finger down, a list gliding and the keyboard taken.
    const Vec2 before = find<MapView>()->offset();
    drag(map, map + Vec2{100, 0});
    // The map follows 90 of the 100, as the first 10 go by before the drag begins.
    EXPECT_NEAR(find<MapView>()->offset().x, before.x + 90, 0.01);
    drag(table, table + Vec2{200, 0}, 4);
    down(pages);
    EXPECT_FALSE(shot().empty());
    stage().scenes.replace(make<Scene>());
    // The old scene must be gone by now, and the keyboard with it.
    step(2);
    EXPECT_FALSE(stage().typing);
}

}  // namespace
