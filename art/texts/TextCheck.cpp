/*
 * Reads each text in each language against its rule and gathers the faults into one exception. The
 * span markers come off first, then samples replace the placeholders, and the result is tested for
 * glyphs, for blanks and for room in its box. A step that fails throws a Fault, which checkTexts
 * catches for that text alone, so one run reports the first fault of each text in each language.
 * Rows marked as data skip these steps and are just compared with the English.
 */
#include "texts/TextCheck.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <set>
#include <stdexcept>

#include "core/Strings.h"
#include "engine/text/TextLayout.h"
#include "fonts/FontFace.h"
#include "fonts/FontJobs.h"
#include "texts/TextBook.h"

namespace art {
namespace {

// The code writes these beside the texts.
constexpr const char* lettersOfTheCode = "↓★%0123456789:/+?()x";
// Boxes that cannot shrink must have room for the widest line spacing that the game uses in the language.
constexpr float roundFontSpacing = 3;

// A fault of one text in one language.
struct Fault : std::runtime_error {
    using runtime_error::runtime_error;
};

// The names are a set, so a span that is used twice counts once.
struct Unmarked {
    std::string text;
    std::set<std::string> spans;
};

Unmarked withoutSpans(std::string text) {
    constexpr std::string_view head = "{tag=\"", tail = "\"}", close = "{/tag}";
    std::set<std::string> spans;
    for (size_t start; (start = text.find(head)) != std::string::npos;) {
        // Without a tail nameEnd is npos, the search from there finds nothing either, and the
        // fault below is thrown. A second head before the close counts as unclosed, so spans
        // cannot nest.
        const size_t nameEnd = text.find(tail, start), end = text.find(close, nameEnd);
        if (end == std::string::npos || text.find(head, nameEnd) < end) throw Fault("a span is not closed");
        spans.insert(text.substr(start + head.size(), nameEnd - start - head.size()));
        // The closing marker goes first, since cutting the head would shift it.
        text.erase(end, close.size());
        text.erase(start, nameEnd + tail.size() - start);
    }
    if (text.find_first_of("{}") != std::string::npos) throw Fault("a span's marker is misspelt");
    return {text, spans};
}

// With each placeholder replaced by its sample, which is written "%d=150".
std::string filled(std::string text, const std::vector<std::string>& samples) {
    size_t used = 0;
    for (size_t at = 0; (at = text.find('%', at)) != std::string::npos; ++at) {
        // Skips width and precision: in "%.1f" last is at the "f". For a "%" that ends the text,
        // kind is the null character and the sign is left alone.
        const size_t last = std::min(text.find_first_not_of(".0123456789", at + 1), text.size());
        const char kind = text[last];
        // "%%" becomes one sign just in texts with samples; without samples both stay.
        if (kind == '%' && !samples.empty()) {
            text.erase(last, 1);
        } else if (kind == 's' || kind == 'd' || kind == 'f') {
            // Samples are used up in order and must match in kind: "%d=150" fits a "%d" and gives
            // "150".
            if (used == samples.size() || samples[used][1] != kind)
                throw Fault(std::string("the game has nothing to put in for this %") + kind);
            text.replace(at, last + 1 - at, samples[used++].substr(3));
        }
    }
    if (used < samples.size()) throw Fault("the placeholder " + samples[used].substr(0, 2) + " is missing");
    return text;
}

// From the CJK radicals to the full-width forms, with kana and CJK punctuation between.
bool isCjk(char32_t letter) { return letter >= 0x2E80 && letter <= 0xFFEF; }

// Only Latin letters and digits stand apart.
void refuseGaps(const std::u32string& letters) {
    // Adds to at, because size() - 1 would wrap round for an empty text.
    for (size_t at = 1; at + 1 < letters.size(); ++at)
        if (letters[at] == U' ' && isCjk(letters[at - 1]) && isCjk(letters[at + 1]))
            throw Fault("a blank between two signs shows as a gap");
}

// Judges the texts of one language.
class Proofreader {
public:
    // chinese_ must be declared before font_, whose file depends on it: members are set in the
    // order of their declaration.
    Proofreader(const TextBook& book, const std::string& artworks, size_t language)
        : book_(book),
          language_(language),
          chinese_(textLanguages[language] == "sh" || textLanguages[language] == "zh"),
          font_(artworks + (chinese_ ? chineseFontFile : roundFontFile),
                textLanguages[language] == "zh" ? "TC" : "SC") {
        requireGlyphs(lettersOfTheCode);
    }

    void read(const Wording& wording, const Row& rule) const {
        if (rule["fit"] == "data") {
            if (wording[language_] != wording[englishColumn]) throw Fault("must be the same in all languages");
            return;
        }
        const Unmarked plain = withoutSpans(wording[language_]);
        requireSpans(plain.spans, wording, rule);
        std::vector<std::string> samples = rule.list("fills", "|");
        for (std::string& sample : samples) sample = spelt(sample, rule);
        // Comes before the glyph test, so that the letters of the samples are tested too.
        const std::string text = filled(plain.text, samples);
        requireGlyphs(text);
        refuseGaps(codePoints(text));
        // "beside" is a phrase with "$" where the text goes; then the whole phrase has to fit.
        if (rule.has("fit"))
            requireRoom(rule.has("beside") ? replaced(spelt(rule["beside"], rule), "$", text) : text, rule);
    }

private:
    std::string spelt(const std::string& cell, const Row& rule) const {
        return book_.names().spell(cell, language_, rule);
    }

    void requireSpans(const std::set<std::string>& spans, const Wording& wording, const Row& rule) const {
        const std::vector<std::string> colored = rule.list("spans");
        for (const std::string& span : spans)
            if (std::ranges::count(colored, span) == 0) throw Fault("its screen has no colour for the span " + span);
        if (spans != withoutSpans(wording[englishColumn]).spans) throw Fault("has other spans than the English text");
    }

    void requireGlyphs(const std::string& text) const {
        for (const char32_t letter : codePoints(text)) {
            if (letter == U'\n' || font_.has(letter)) continue;
            char message[40];
            std::snprintf(message, sizeof message, "the font has no glyph for U+%04X", unsigned(letter));
            throw Fault(message);
        }
    }

    // Lays the text out as the game does.
    engine::TextLayout layOut(const std::u32string& letters, const Row& rule) const {
        engine::TextMetrics metrics;
        metrics.lineHeight = float(font_.lineHeight());
        for (const char32_t letter : letters) metrics.advances.push_back(float(font_.advance(letter)));
        const std::vector<int> sizes = numbersIn(rule["size"]);  // "21/18": English is set smaller
        engine::TextStyle style;
        // A size with one number serves every language, as it is front and back at once.
        style.fontSize = float(language_ == englishColumn ? sizes.back() : sizes.front());
        if (rule["fit"] != "breaks") style.box.w = float(rule.number("width"));
        if (rule["fit"] != "shrinks" && !chinese_) style.lineSpacing = roundFontSpacing;
        return engine::layOutText(letters, metrics, style);
    }

    void requireRoom(const std::string& text, const Row& rule) const {
        const engine::TextLayout layout = layOut(codePoints(text), rule);
        if (layout.cutsWord) throw Fault("has a word or phrase that is longer than a line");
        // Limits that the row leaves out are not tested. The need is rounded up for the message,
        // so 150.2 against 150 reads "width 151 of 150".
        const std::pair<const char*, float> needs[] = {
            {"width", layout.size.w}, {"lines", float(layout.lineCount)}, {"height", layout.size.h}};
        for (const auto& [limit, needed] : needs)
            if (rule.has(limit) && needed > float(rule.number(limit)))
                throw Fault("does not fit: " + std::string(limit) + " " + std::to_string(int(std::ceil(needed))) +
                            " of " + rule[limit]);
    }

    const TextBook& book_;
    size_t language_;
    bool chinese_;
    FontFace font_;
};

}  // namespace

void checkTexts(const std::string& data, const std::string& artworks) {
    const TextBook book(data);
    std::string faults;
    for (size_t language = 0; language < textLanguages.size(); ++language) {
        // Made outside the try, so a missing glyph among the code's own letters ends the check at
        // once.
        const Proofreader proofreader(book, artworks, language);
        for (const auto& [entry, text] : book.texts()) {
            try {
                proofreader.read(text.wording, book.ruleOf(entry));
            } catch (const Fault& fault) {
                // The text's line breaks are written out as "\n" to keep each fault on one line.
                faults += '\n' + text.source.place() + ": " + entry.name() + " in " +
                          std::string(textLanguages[language]) + ": " + fault.what() + ": " +
                          replaced(text.wording[language], "\n", "\\n");
            }
        }
    }
    if (!faults.empty()) throw std::runtime_error("these texts break their rules:" + faults);
    std::printf("art: %zu texts are sound in %zu languages\n", book.texts().size(), textLanguages.size());
}

}  // namespace art
