/*
 * Checks the filling of format strings, the conversion and mending of UTF-8, and the log of
 * missing things, by comparing results with exact text.
 */
#include <gtest/gtest.h>

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Utf8.h"

using namespace engine;

// A value of the wrong type leaves its placeholder but is used up, so 1, 2 for "%s and %d" gives
// "%s and 2". Inserted text is not filled again.
TEST(Format, FillsWhatFitsAndLeavesTheRest) {
    const std::pair<std::string, std::string> cases[] = {
        {fillIn("%s_%02d_%ld.png", "shop", 7, -3L), "shop_07_-3.png"},
        {fillIn("%lld", 9'007'199'254'740'993LL), "9007199254740993"},
        {fillIn("%.1f%% %5.2f %.0f", 2.25f, 3.14159, 4), "2.2%  3.14 4"},
        {fillIn("[%4s|%-3d]", "ab", 1), "[  ab|1  ]"},
        {fillIn("%s and %d", 1, 2), "%s and 2"},
        {fillIn("%d %d", "one", 2.5), "%d %d"},
        {fillIn("%d of %d", 1), "1 of %d"},
        {fillIn("10% done, %n %d%", 5), "10% done, %n 5%"},
        {fillIn("%999999999d", 1), "%999999999d"},
        {fillIn("%s", "%d", 1), "%d"},
    };
    for (const auto& [made, expected] : cases) EXPECT_EQ(made, expected);
}

TEST(Utf8, CarriesEveryLengthBothWays) {
    const std::u32string codes = U"a\u007f\u0080é\u0800町\uffff\U0001f431\U0010ffff";
    const std::string text = "a\u007f\u0080é\u0800町\uffff\U0001f431\U0010ffff";
    EXPECT_EQ(encodeUtf8(codes), text);
    EXPECT_EQ(decodeUtf8(text), codes);
}

// A lone following byte, cut sequences, an overlong form, a surrogate, a code above 10ffff and a
// byte that UTF-8 never uses.
TEST(Utf8, RefusesBrokenText) {
    for (const char* broken :
         {"\x80", "\xe7\x94", "\xe7\x94z", "\xc0\xaf", "\xed\xa0\x80", "\xf4\x90\x80\x80", "\xff"}) {
        EXPECT_FALSE(decodeUtf8(broken)) << testing::PrintToString(broken);
        EXPECT_TRUE(decodeUtf8(mendUtf8(broken))) << testing::PrintToString(broken);
    }
}

TEST(Utf8, MendsOnlyWhatIsOutOfPlace) {
    // The cut sequence of two bytes becomes two replacement characters, one for each byte.
    EXPECT_EQ(mendUtf8("町\xe7\x94町\xff\U0001f431"), "町\ufffd\ufffd町\ufffd\U0001f431");
}

TEST(Log, SaysEachMissingThingOnce) {
    const MissingLog log;
    testing::internal::CaptureStderr();
    // Kind and name count together, so the sound is still told after the frame.
    for (const char* kind : {"frame", "frame", "sound"}) logMissing(kind, "cat");
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "missing frame: cat\nmissing sound: cat\n");
}
