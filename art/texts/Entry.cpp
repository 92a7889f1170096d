/*
 * Turns an entry's written name into a key with its indices, and back.
 */
#include "texts/Entry.h"

#include <algorithm>

#include "core/Strings.h"

namespace art {

Entry Entry::parse(std::string_view name) {
    // Without a bracket find gives npos, which min cuts to the length: "YEN" is all key.
    const size_t keyEnd = std::min(name.find('['), name.size());
    return {std::string(name.substr(0, keyEnd)), numbersIn(name.substr(keyEnd))};
}

std::string Entry::name() const {
    std::string name = key;
    for (const int index : path) name.append("[").append(std::to_string(index)).append("]");
    return name;
}

Entry Entry::operator[](int index) const {
    Entry deeper = *this;
    deeper.path.push_back(index);
    return deeper;
}

}  // namespace art
