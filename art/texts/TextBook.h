#pragma once

#include <map>
#include <string>

#include "core/Table.h"
#include "texts/Entry.h"
#include "texts/Names.h"

namespace art {

// Every text of the game in every language, gathered from the tables.
class TextBook {
public:
    struct Text {
        Wording wording;
        Row source;
    };

    // `data` ends with a slash. Throws unless the tables give exactly the entries that texts.tsv lists.
    explicit TextBook(const std::string& data);

    const std::map<Entry, Text>& texts() const { return texts_; }
    const Names& names() const { return names_; }
    // The row of texts.tsv that tells how the entry is shown.
    const Row& ruleOf(const Entry& entry) const { return rules_.at(entry); }

private:
    void addRule(const Row& rule);
    void addWritten(const Row& row);
    void addItem(const Row& item);
    void addFigure(const Row& kind);
    void addMiniMissions();
    void add(const Entry& entry, const Wording& wording, const Row& source);
    void requireComplete() const;

    Names names_;
    std::map<Entry, Row> rules_;
    std::map<Entry, Text> texts_;
};

}  // namespace art
