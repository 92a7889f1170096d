#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Service.h"
#include "engine/files/Value.h"

namespace engine {

// Lasting values by key, one entry each, in its last written kind. A write can be read at once; the writes of one
// frame reach the file together or not at all. Main thread only.
class Store : public Service<Store> {
public:
    // Of the file and of what the game keeps in it. Raise it when an older game would lose something of a newer save,
    // such as a new item: that game then leaves the save alone.
    static constexpr int saveFormat = 1;

    // How the save was found. From `inUse` on, nothing of this run is saved.
    enum class Found {
        sound,       // or new
        recovered,   // damaged or missing: the copy stands in for what was lost
        incomplete,  // damaged, and no copy could stand in
        inUse,       // another game runs with it
        newer,       // a later format
        otherKey,    // the game cannot decipher it
        forbidden,   // the user may not read and write it
        unreachable
    };

    virtual ~Store() = default;  // drops what is not committed, as a crash would

    // Null when missing; else a text, a whole number, a real number or a flag.
    virtual const Value& read(std::string_view key) const = 0;
    virtual void write(std::string_view key, Value value) = 0;
    virtual void erase(std::string_view key) = 0;
    virtual Value entries() const = 0;  // one object, sorted by key
    virtual void commit() = 0;          // the stage does this at the end of each frame
    virtual void renewCopy() = 0;       // commits, and waits for the disk and for other programs

    virtual Found found() const = 0;
    virtual bool failing() const = 0;  // the last commit did not reach the file; the next one tries again

    bool has(std::string_view key) const { return !read(key).isNull(); }
    std::string text(std::string_view key, std::string_view fallback = "") const;  // a number reads as ""
    int integer(std::string_view key, int fallback = 0) const;
    double real(std::string_view key, double fallback = 0) const;
    bool flag(std::string_view key, bool fallback = false) const;
};

// Whether the game can make out what those entries say.
using CanRead = std::function<bool(const Value& entries)>;

// The store in that folder, whoever else has it open. A damaged file is set aside, and what it has lost is taken from
// the copy. One that the game cannot read is left as it is.
std::unique_ptr<Store> openStore(const std::string& folder, CanRead canRead = nullptr);

}  // namespace engine
