/*
 * Turns the command line into one set of options and runs what it asks for: proofreading,
 * checking, contact sheets or making. Making and checking start from the same full plan of jobs,
 * which making then narrows to the chosen groups and files. Failures travel as exceptions up to
 * the entry point, which prints them and ends with status 1.
 */
#include <malloc.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <memory>

#include "Groups.h"
#include "checks/Checks.h"
#include "core/Runner.h"
#include "core/Strings.h"
#include "engine/core/StandardStreams.h"
#include "fonts/FontJobs.h"
#include "pictures/Contact.h"
#include "texts/TextCheck.h"

using namespace art;

namespace {

constexpr const char* usage =
    "usage: art [GROUP...] [--only SUBSTRING]     make what is out of date\n"
    "       art check                             verify the made set\n"
    "       art contact PAINTER [PATTERN] [--scale 0.5] [--first]\n"
    "       art proofread                         placeholders, spans, glyphs and room of all texts\n"
    "       with any of these: --out FOLDER, --data FOLDER, --jobs N (at most)";

struct Options {
    std::string assets = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "assets";
    std::string data = DATA_FOLDER "/";
    std::string only;
    int threads = 0;  // as many as there are cores
    std::vector<std::string> words;
    ContactOptions contact;
};

// On the cores and in the memory that this process may use. A tune takes 100 MB, and nothing takes more.
int threadsThatFit(int most) {
    setenv("JOBS", DATA_FOLDER "/../tools/jobs", 1);  // the shell would misread some folders' names
    const std::string command = "\"$JOBS\" 128 " + (most > 0 ? std::to_string(most) : "");
    const std::unique_ptr<FILE, int (*)(FILE*)> answer(popen(command.c_str(), "r"), pclose);
    // The first number that the script prints is the answer. Without a pipe or a number, the work
    // goes on with one thread.
    int threads;
    return answer && std::fscanf(answer.get(), "%d", &threads) == 1 ? threads : 1;
}

Options readOptions(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = arguments[i];
        // An option that wants a value but stands last matches no branch below and ends in the
        // usage error, like an unknown one.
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
        else if (word == "--scale" && valueFollows)
            options.contact.scale = std::max(.01, std::atof(arguments[++i]));
        else if (word == "--first")
            options.contact.firstOnly = true;
        else
            throw std::runtime_error(usage);
    }
    // Comes after the loop, when the wish is known: 0 still means that there was none, while
    // `--jobs 0` has already become 1.
    options.threads = threadsThatFit(options.threads);
    return options;
}

// Chooses whole jobs: one matching file brings the job's other files along. Without words the
// group doesn't matter, and a job without files is not chosen.
bool isChosen(const Job& job, const Options& options) {
    const bool inGroup = std::ranges::find_first_of(job.groups, options.words) != job.groups.end();
    const auto matches = [&](const std::string& file) { return contains(file, options.only); };
    return (inGroup || options.words.empty()) && std::ranges::any_of(job.files, matches);
}

void make(Studio& studio, const Options& options) {
    // A mistyped group would match no job and quietly make nothing, so it is refused before any
    // work.
    for (const std::string& group : options.words)
        if (sourceHash(group).empty()) throw std::runtime_error("there is no group \"" + group + "\"\n" + usage);
    Jobs jobs = planJobs(options.data, studio);
    // Goes by the full plan and so comes before the choice: afterwards, the files of jobs that
    // weren't chosen would count as leftovers.
    removeLeftovers(jobs, options.assets);
    std::erase_if(jobs, [&](const Job& job) { return !isChosen(job, options); });
    runStaleJobs(jobs, options.assets, options.threads);
}

void showContactSheets(Studio& studio, const Options& options) {
    if (options.words.size() < 2) throw std::runtime_error(usage);
    ContactOptions contact = options.contact;
    contact.group = options.words[1];
    contact.pattern = options.words.size() > 2 ? options.words[2] : "";
    // The sheets go beside the assets, not among them: /x/assets gives /x/contact.
    contact.folder = std::filesystem::absolute(options.assets + "/../contact").lexically_normal();
    contact.threads = options.threads;
    writeContactSheets(studio, contact);
}

void proofread(const Options& options) {
    // The fonts are brought up to date first, so that the texts are not checked beside stale ones.
    Jobs fonts;
    addFontJobs(fonts);
    runStaleJobs(fonts, options.assets, options.threads);
    checkTexts(options.data, options.assets + "/artworks/");
}

void checkSet(Studio& studio, const Options& options) {
    auto faults = faultsOfSet(studio.catalog(), planJobs(options.data, studio), options.assets + "/artworks/");
    // The figures are looked at only when the set itself has no faults.
    if (faults.empty()) faults = faultsOfFigures(studio, options.threads);
    for (const std::string& fault : faults) std::puts(fault.c_str());
    // Thrown after the list is printed, so that the exit status tells of the faults too.
    if (!faults.empty()) throw std::runtime_error("the set has " + std::to_string(faults.size()) + " faults");
    std::puts("art: the set is complete");
}

void run(const Options& options) {
    const std::string command = options.words.empty() ? "" : options.words.front();
    // Needs no studio and so comes before it is built. A first word that is none of the commands
    // is left to make(), as a group's name.
    if (command == "proofread") return proofread(options);
    Studio studio(options.data, painterGroups());
    if (command == "check") return checkSet(studio, options);
    if (command == "contact") return showContactSheets(studio, options);
    make(studio, options);
}

}  // namespace

int main(int count, char** arguments) {
    // Comes before anything opens a file: a new file gets the lowest free descriptor, which could
    // be that of a closed standard stream.
    engine::openMissingStreams();
    // Thousands of canvases come and go: keep their memory instead of asking the system for fresh pages each time. A
    // tune's goes back: it is much more, and few are played.
    mallopt(M_MMAP_THRESHOLD, 16 << 20);
    // Blocks of 16 MB or more get a mapping of their own, which is returned when they are freed.
    // Smaller ones come from the heap, whose free end is kept up to 32 MB.
    mallopt(M_TRIM_THRESHOLD, 32 << 20);
    // Reading the options lies inside too, so that the usage text is reported like other errors.
    try {
        run(readOptions(count, arguments));
    } catch (const std::exception& error) {
        std::fprintf(stderr, "art: %s\n", error.what());
        return 1;
    }
}
