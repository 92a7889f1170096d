/*
 * Writes the texts of each language as one JSON object whose arrays nest as the entries' paths do.
 * The writer goes through the sorted map once with next_, and value calls itself until it meets a
 * text.
 */
#include "texts/TextJobs.h"

#include <algorithm>

#include "core/Files.h"
#include "core/Strings.h"
#include "texts/TextBook.h"

namespace art {
namespace {

// Backslashes are doubled first; later on, those added for quotes and line breaks would be doubled
// too.
std::string jsonText(const std::string& text) {
    return '"' + replaced(replaced(replaced(text, "\\", "\\\\"), "\"", "\\\""), "\n", "\\n") + '"';
}

// Walks the texts in their order, which is that of the nested arrays.
class JsonWriter {
public:
    JsonWriter(const TextBook& book, size_t language) : book_(book), language_(language) {}

    std::string object() {
        std::string members;
        while (next_ != book_.texts().end()) {
            const std::string& key = next_->first.key;
            members += (members.empty() ? "\n" : ",\n") + jsonText(key) + ": " + value({key, {}});
        }
        return '{' + members + "\n}\n";
    }

private:
    bool nextLiesIn(const Entry& entry) const {
        if (next_ == book_.texts().end() || next_->first.key != entry.key) return false;
        // True when entry.path begins the next path or equals it: {3} holds {3, 0}.
        return std::ranges::mismatch(entry.path, next_->first.path).in1 == entry.path.end();
    }

    std::string value(const Entry& entry) {
        // With [0] and [2] but no [1], the loop below asks for [1] while next_ is at [2], and this
        // fails.
        if (!nextLiesIn(entry)) book_.ruleOf(next_->first).fail("the array skips " + entry.name());
        if (next_->first == entry) return jsonText((next_++)->second.wording[language_]);
        std::string elements;
        for (int index = 0; nextLiesIn(entry); ++index) {
            elements += index == 0 ? "" : ",";
            elements += entry.path.empty() ? "\n  " : "";
            elements += value(entry[index]);
        }
        return '[' + elements + ']';
    }

    const TextBook& book_;
    size_t language_;
    // book_ must be declared above, since this reads it.
    std::map<Entry, TextBook::Text>::const_iterator next_ = book_.texts().begin();
};

}  // namespace

void addTextJobs(Jobs& jobs, const std::string& data) {
    const TextBook book(data);
    for (size_t language = 0; language < textLanguages.size(); ++language) {
        const std::string file = "locale/localized_" + std::string(textLanguages[language]) + ".json";
        const std::string json = JsonWriter(book, language).object();
        // Copies file and json, so that the job can run after this function has returned.
        const auto write = [=](const std::string& artworks) { writeFile(artworks + file, json); };
        jobs.push_back({{"texts"}, {file}, json, 1, write});
    }
}

}  // namespace art
