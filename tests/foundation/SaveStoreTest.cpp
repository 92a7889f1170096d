/*
 * Checks how DataManager turns values into stored texts and back, with and without the cipher, and
 * how SavedList reads its own text form. The tests write through services->data and look at the
 * raw text in layer->store, or put raw text there and load it back. Between them they pin down the
 * different answers for a missing, an empty and a damaged value.
 */
#include "engine/store/Cipher.h"
#include "foundation/SavedList.h"
#include "support/ServicesFixture.h"

using namespace engine;
using SaveStore = ServicesFixture;

TEST_F(SaveStore, KeepsTheTextFormAndCipherOfStoredSaves) {
    services->data.saveData("nowArea", 7);
    services->data.saveData("save_gold", "6000");
    restart();
    // These exact texts are what existing saves contain. A change to the cipher or to the text
    // form would make those saves unreadable, and shows here first.
    EXPECT_EQ(layer->store->text("nowArea"), "ieMLF2iZ/gs=");
    EXPECT_EQ(layer->store->text("save_gold"), "f70nFhmO6Sc=");
    EXPECT_EQ(services->data.loadData("nowArea", 4), 7);

    // The false turns the cipher off, so the text form of each type can be seen.
    const auto textOf = [&](auto value) {
        services->data.saveData("key", value, false);
        return layer->store->text("key");
    };
    EXPECT_EQ(textOf(true), "1");
    EXPECT_EQ(textOf(false), "0");
    EXPECT_EQ(textOf(1234567890123L), "1234567890123");
    EXPECT_EQ(textOf(3.5f), "3.5");
    EXPECT_EQ(textOf(1.f / 3), "0.3333333");
    EXPECT_EQ(textOf(123456789.f), "1.234568e+08");
    EXPECT_EQ(textOf(1.0 / 3), "0.3333333333333333");
}

TEST_F(SaveStore, TellsMissingFromEmptyAndDamaged) {
    DataManager& save = services->data;
    EXPECT_EQ(save.loadData("key", 4), 4);
    EXPECT_EQ(save.loadData("key", "none"), "none");
    EXPECT_FALSE(save.loadData("key", false));

    save.saveData("key", "");
    EXPECT_EQ(save.loadData("key", "none"), "");

    save.saveData("key", "not cipher text", false);
    // A value that is there but does not decipher does not give the caller's default: it is -1 as
    // a whole number, empty as a text, true as a bool and 0 as a real.
    EXPECT_EQ(save.loadData("key", 4), -1);
    EXPECT_EQ(save.loadData("key", "none"), "");
    EXPECT_TRUE(save.loadData("key", false));
    EXPECT_EQ(save.loadData("key", 2.5), 0);
}

TEST_F(SaveStore, ReadsTheNumberAtTheStartOfAText) {
    // Leading spaces and a plus are accepted, and reading stops at the first character that does
    // not fit. 4294967297 is 2^32 + 1: as an int it gives -1 and not a wrapped 1, while the wider
    // types hold it.
    const struct {
        const char* text;
        int whole;
        long long wide;
        double real;
    } cases[] = {{" 12x", 12, 12, 12},
                 {"+3", 3, 3, 3},
                 {"-8.5", -8, -8, -8.5},
                 {"abc", -1, -1, 0},
                 {"nan", -1, -1, 0},
                 {"4294967297", -1, 4294967297, 4294967297},
                 {"100000000000000000000", -1, -1, 1e20}};
    for (const auto& c : cases) {
        services->data.saveData("key", c.text);
        EXPECT_EQ(services->data.loadData("key", 0), c.whole) << c.text;
        EXPECT_EQ(services->data.loadData("key", 0LL), c.wide) << c.text;
        EXPECT_EQ(services->data.loadData("key", 1.0), c.real) << c.text;
    }
}

TEST_F(SaveStore, UsesTheKeyOfTheSettingsUnlessThatIsEmpty) {
    services->data.saveData("nowArea", 7);
    settings.set("save.key", "another");
    restart();
    // -1 means that the value was found but could not be deciphered; a missing one would give the
    // default, 4.
    EXPECT_EQ(services->data.loadData("nowArea", 4), -1);
    settings.set("save.key", "");
    restart();
    EXPECT_EQ(services->data.loadData("nowArea", 4), 7);
}

TEST_F(SaveStore, IsReadableWhileMostOfItDeciphers) {
    // Refills the store with texts that decipher, texts under another key and texts without
    // cipher. The switch is no text and is there every time.
    const auto fill = [&](int own, int alien, int plain) {
        const Value old = layer->store->entries();
        for (const auto& [key, value] : old.members()) layer->store->erase(key);
        for (int i = 0; i < own; ++i) services->data.saveData("own" + std::to_string(i), i);
        for (int i = 0; i < alien; ++i) layer->store->write("alien" + std::to_string(i), encipher("1", "another key"));
        for (int i = 0; i < plain; ++i) services->data.saveData("plain" + std::to_string(i), -i, false);
        layer->store->write("switch", true);
        return DataManager::canRead(layer->store->entries());
    };
    EXPECT_TRUE(fill(0, 0, 0));
    EXPECT_TRUE(fill(0, 0, 3));
    EXPECT_TRUE(fill(3, 2, 0));
    // Plain texts do not count in favour: three of them do not outweigh one alien text, though
    // alone they are readable. Among enciphered texts, 3 against 2 passes and 2 against 3 does
    // not.
    EXPECT_FALSE(fill(0, 1, 3));
    EXPECT_FALSE(fill(2, 3, 3));
}

TEST(SavedLists, KeepWhatIsWholeInADamagedText) {
    // Two numbers make an entry, and "!" ends it. An unfinished or too short entry is dropped and
    // a third number is ignored, while a number that is unreadable or too large for an int becomes
    // 0 and keeps its entry.
    const struct {
        const char *text, *kept;
    } cases[] = {{"1_2!-3_40!", "1_2!-3_40!"}, {"", ""},         {"1_2!3_4", "1_2!"},       {"1!!5_6!", "5_6!"},
                 {"1_2_3!", "1_2!"},           {"x_7!", "0_7!"}, {"99999999999_1!", "0_1!"}};
    for (const auto& c : cases) EXPECT_EQ(SavedList::parse(c.text, 2).text(), c.kept) << c.text;
}
