#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <thread>

#include "Groups.h"
#include "core/Runner.h"
#include "core/Strings.h"

using namespace art;

namespace {

constexpr const char* usage = "usage: art [--out FOLDER] [--data FOLDER] [--jobs N] [--only SUBSTRING] [GROUP...]";

struct Options {
    std::string assets = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "assets";
    std::string data = DATA_FOLDER "/";
    std::string only;
    int threads = std::max(1, int(std::thread::hardware_concurrency()));
    std::vector<std::string> words;
};

Options readOptions(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = arguments[i];
        const bool valueFollows = i + 1 < count;
        if (!word.starts_with("-"))
            options.words.push_back(word);
        else if (word == "--out" && valueFollows)
            options.assets = arguments[++i];
        else if (word == "--data" && valueFollows)
            options.data = std::string(arguments[++i]) + "/";
        else if (word == "--only" && valueFollows)
            options.only = arguments[++i];
        else if (word == "--jobs" && valueFollows)
            options.threads = std::max(1, std::atoi(arguments[++i]));
        else
            throw std::runtime_error(usage);
    }
    return options;
}

bool isChosen(const Job& job, const Options& options) {
    const bool inGroup = std::ranges::find_first_of(job.groups, options.words) != job.groups.end();
    const auto matches = [&](const std::string& file) { return contains(file, options.only); };
    return (inGroup || options.words.empty()) && std::ranges::any_of(job.files, matches);
}

void make(const Options& options) {
    for (const std::string& group : options.words)
        if (sourceHash(group).empty()) throw std::runtime_error("there is no group \"" + group + "\"\n" + usage);
    Jobs jobs = planJobs(options.data);
    std::erase_if(jobs, [&](const Job& job) { return !isChosen(job, options); });
    runStaleJobs(jobs, options.assets, options.threads);
}

}  // namespace

int main(int count, char** arguments) {
    try {
        make(readOptions(count, arguments));
    } catch (const std::exception& error) {
        std::fprintf(stderr, "art: %s\n", error.what());
        return 1;
    }
}
