#pragma once

#include <unistd.h>

#include <filesystem>
#include <string>

// The file or folder may be read, but not written: root, for whom rights do not count, becomes nobody meanwhile.
class AnotherUser {
public:
    static constexpr uid_t nobody = 65534;

    explicit AnotherUser(const std::string& path) : path_(path), before_(std::filesystem::status(path).permissions()) {
        using std::filesystem::perms;
        std::filesystem::permissions(path, perms::owner_write | perms::group_write | perms::others_write,
                                     std::filesystem::perm_options::remove);
        if (root_) root_ = seteuid(nobody) == 0;
    }
    ~AnotherUser() {
        if (root_ && seteuid(0) != 0) std::abort();
        std::filesystem::permissions(path_, before_);
    }

private:
    std::string path_;
    std::filesystem::perms before_;
    bool root_ = geteuid() == 0;
};
