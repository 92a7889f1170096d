/*
 * Turns a text into ciphered Base64 and back. encipher packs the bytes into words, appends the
 * length, mixes the words in rounds and encodes the result; decipher undoes these steps in reverse
 * order. Both rely on the same word layout, key and count of rounds, so a change to one side, or
 * to any helper, makes existing texts unreadable.
 */
#include "engine/store/Cipher.h"

#include <cstdint>
#include <vector>

namespace engine {
namespace {

using Words = std::vector<uint32_t>;

constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr uint32_t roundStep = 0x9e3779b9;
constexpr size_t keyBytes = 16;

size_t wordsFor(size_t bytes) { return (bytes + 3) / 4; }

Words toWords(std::string_view bytes) {
    Words words(wordsFor(bytes.size()));
    // The first byte goes lowest: "AB" becomes 0x4241. Without the cast to uint8_t, a byte above
    // 127 could spread its sign over the whole word.
    for (size_t i = 0; i < bytes.size(); ++i) words[i / 4] |= uint32_t(uint8_t(bytes[i])) << i % 4 * 8;
    return words;
}

std::string toBytes(const Words& words, size_t count) {
    std::string bytes(count, '\0');
    for (size_t i = 0; i < count; ++i) bytes[i] = char(words[i / 4] >> i % 4 * 8);
    return bytes;
}

Words keyWords(std::string_view key) {
    std::string padded(key);
    // Filled with zeros or cut to 16 bytes, so that the key has exactly the four words that mixed
    // picks from.
    padded.resize(keyBytes);
    return toWords(padded);
}

// Fewer words get more rounds: 2 words get 32, more than 52 get 6. The words must not be empty.
uint32_t roundsFor(const Words& words) { return uint32_t(6 + 52 / words.size()); }

// What a round adds to the word at `index`, from its two neighbours in the ring.
uint32_t mixed(const Words& words, size_t index, uint32_t round, const Words& key) {
    const uint32_t before = index == 0 ? words.back() : words[index - 1];
    const uint32_t after = index + 1 == words.size() ? words.front() : words[index + 1];
    const uint32_t sum = round * roundStep;
    const uint32_t shifted = (before >> 5 ^ after << 2) + (after >> 3 ^ before << 4);
    return shifted ^ ((sum ^ after) + (key[(index ^ sum >> 2) & 3] ^ before));
}

}  // namespace

std::string toBase64(std::string_view bytes) {
    std::string text;
    uint32_t bits = 0;
    int count = 0;
    for (const char byte : bytes) {
        bits = bits << 8 | uint8_t(byte);
        // Old bits stay above the lowest count ones, and the mask drops them.
        for (count += 8; count >= 6; count -= 6) text += alphabet[bits >> (count - 6) & 63];
    }
    // The bits left over are filled up with zeros: "A" gives Q, then its last two bits give
    // another Q, and the padding makes it "QQ==".
    if (count > 0) text += alphabet[bits << (6 - count) & 63];
    text.resize(wordsFor(text.size()) * 4, '=');
    return text;
}

std::string fromBase64(std::string_view text) {
    if (text.size() % 4 != 0) return "";
    // At most two are taken off; a third is not in the alphabet and fails below.
    for (int padding = 0; padding < 2 && text.ends_with('='); ++padding) text.remove_suffix(1);
    std::string bytes;
    uint32_t bits = 0;
    int count = 0;
    for (const char letter : text) {
        const size_t digit = alphabet.find(letter);
        if (digit == alphabet.npos) return "";
        bits = bits << 6 | uint32_t(digit);
        for (count += 6; count >= 8; count -= 8) bytes += char(bits >> (count - 8));
    }
    return bytes;
}

std::string encipher(std::string_view text, std::string_view key) {
    if (text.empty()) return "";
    const Words secret = keyWords(key);
    Words words = toWords(text);
    // The length is ciphered along with the text. It also makes at least two words of the shortest
    // text, which decipher demands.
    words.push_back(uint32_t(text.size()));
    for (uint32_t round = 1; round <= roundsFor(words); ++round) {
        // Words change in place, so each sees the new value of the one before it. That is why
        // decipher must go backwards through words and rounds.
        for (size_t i = 0; i < words.size(); ++i) words[i] += mixed(words, i, round, secret);
    }
    return toBase64(toBytes(words, words.size() * 4));
}

std::string decipher(std::string_view text, std::string_view key) {
    const std::string bytes = fromBase64(text);
    Words words = toWords(bytes);
    if (words.size() < 2 || bytes.size() % 4 != 0) return "";
    const Words secret = keyWords(key);
    for (uint32_t round = roundsFor(words); round >= 1; --round) {
        for (size_t i = words.size(); i-- > 0;) words[i] -= mixed(words, i, round, secret);
    }
    const size_t length = words.back();
    // With three words the length must be 5 to 8, to fill the two before it. A wrong key hardly
    // ever gives a fitting one.
    return wordsFor(length) == words.size() - 1 ? toBytes(words, length) : "";
}

}  // namespace engine
