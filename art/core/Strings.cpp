/*
 * Small text helpers that scan their input once from left to right. The functions that cut text
 * into words or numbers share one scheme: a flag tells whether the last character belonged to a
 * run, and a new entry is opened only when a run begins. Phrase matching is built on the word
 * cutter, so both sides are lowered and cut alike before they are compared.
 */
#include "core/Strings.h"

#include <algorithm>
#include <bit>
#include <cctype>

namespace art {

// The separator must not be empty: it would be found at 0 each time and the loop would not end.
// Empty text gives one empty piece.
std::vector<std::string> split(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    for (size_t end; (end = text.find(separator)) != text.npos; text.remove_prefix(end + separator.size()))
        pieces.emplace_back(text.substr(0, end));
    pieces.emplace_back(text);
    return pieces;
}

std::string replaced(std::string text, std::string_view from, std::string_view to) {
    // Going on behind the inserted text keeps `to` from being searched again, so "a" can become
    // "aa" without looping.
    for (size_t at = 0; (at = text.find(from, at)) != text.npos; at += to.size()) text.replace(at, from.size(), to);
    return text;
}

bool contains(std::string_view text, std::string_view piece) { return text.find(piece) != text.npos; }

std::vector<std::string> wordsOf(std::string_view text) {
    std::vector<std::string> words;
    bool inWord = false;
    // Unsigned because std::isalnum and std::tolower take no negative values.
    for (const unsigned char letter : text) {
        if (std::isalnum(letter) && !inWord) words.emplace_back();
        inWord = std::isalnum(letter);
        if (inWord) words.back() += char(std::tolower(letter));
    }
    return words;
}

bool mentions(std::string_view text, std::string_view phrase) {
    const auto words = wordsOf(text), wanted = wordsOf(phrase);
    // The plural is allowed on the text's side only: the phrase "box" finds "boxes", but "boxes"
    // doesn't find "box". Each word of a phrase may have its own ending.
    const auto same = [](const std::string& word, const std::string& stem) {
        return word.starts_with(stem) && (word == stem || word == stem + "s" || word == stem + "es");
    };
    return std::search(words.begin(), words.end(), wanted.begin(), wanted.end(), same) != words.end();
}

std::vector<int> numbersIn(std::string_view text) {
    std::vector<int> numbers;
    bool inNumber = false;
    for (const unsigned char letter : text) {
        if (std::isdigit(letter) && !inNumber) numbers.push_back(0);
        inNumber = std::isdigit(letter);
        if (inNumber) numbers.back() = numbers.back() * 10 + (letter - '0');
    }
    return numbers;
}

std::u32string codePoints(std::string_view utf8) {
    std::u32string points;
    for (const unsigned char byte : utf8) {
        // The leading ones tell the kind of byte: none is ASCII, one continues a character, two or
        // more begin one, and the shifted mask strips them. C3 A9 gives 3, then 3 << 6 | 0x29,
        // which is 0xE9. A continuing byte at the very start becomes a point of its own; nothing
        // is rejected.
        const int leadingOnes = std::countl_one(byte);
        if (leadingOnes == 1 && !points.empty())
            points.back() = points.back() << 6 | (byte & 0x3F);
        else
            points += char32_t(byte & (0x7F >> leadingOnes));
    }
    return points;
}

// 64-bit FNV-1a: the exclusive or comes before the multiplication, which wraps round on purpose.
// Changing either constant or the order changes all hashes.
uint64_t hashOf(std::string_view text) {
    uint64_t hash = 0xCBF29CE484222325;
    for (const unsigned char byte : text) hash = (hash ^ byte) * 0x100000001B3;
    return hash;
}

}  // namespace art
