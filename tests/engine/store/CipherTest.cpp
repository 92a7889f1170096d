/*
 * Holds the cipher to fixed texts that existing saves contain, to a full round trip, and to an
 * empty result for input that cannot be deciphered.
 */
#include "engine/store/Cipher.h"

#include <gtest/gtest.h>

using namespace engine;

constexpr std::string_view key = "Moss+bell/Qr";

TEST(Cipher, MatchesExistingSaves) {
    EXPECT_EQ(encipher("7", key), "ieMLF2iZ/gs=");
    EXPECT_EQ(encipher("6000", key), "f70nFhmO6Sc=");
    EXPECT_EQ(encipher("", key), "");
}

TEST(Cipher, CarriesEveryLengthAndByte) {
    std::string text;
    // Each round adds the byte of its own number, so the text comes to hold all 256 values.
    for (int length = 0; length < 300; text += char(length++)) {
        ASSERT_EQ(decipher(encipher(text, key), key), text);
        ASSERT_EQ(fromBase64(toBase64(text)), text);
    }
    // Only the first sixteen letters of a key count.
    EXPECT_EQ(decipher(encipher("cat", "sixteen letters and more"), "sixteen letters "), "cat");
}

TEST(Cipher, WhatCannotBeDecipheredIsEmpty) {
    for (const char* broken : {"7", "6000", "ieMLF2iZ/gs", "ieMLF2iZ/g!=", "jeMLF2iZ/gs=", "ieMLFw==", "===="}) {
        EXPECT_EQ(decipher(broken, key), "") << broken;
    }
    EXPECT_EQ(decipher("ieMLF2iZ/gs=", "another key"), "");
}
