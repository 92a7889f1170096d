/*
 * Runs the jobs whose result is out of date, on several threads, and remembers their fingerprints
 * for the next run. A job is stale when its fingerprint differs from the one in the Ledger or one
 * of its files is gone. Ledger and Progress are shared by the threads and lock themselves. The
 * first failure stops the handing out of work and is thrown once all threads have ended.
 */
#include "core/Runner.h"

#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdio>
#include <fstream>
#include <map>
#include <mutex>
#include <set>
#include <thread>

#include "core/Files.h"
#include "core/Strings.h"

namespace art {
namespace {

// The code in "core" counts for all jobs. The cost is left out, so a new estimate makes nothing
// stale.
std::string fingerprintOf(const Job& job) {
    std::string all = job.inputs;
    all += sourceHash("core");
    for (const std::string& group : job.groups) all += sourceHash(group);
    for (const std::string& file : job.files) all += file;
    return std::to_string(hashOf(all));
}

// The fingerprint with which each job last ran. Lines are appended as jobs end, so a broken-off run loses nothing.
class Ledger {
public:
    // Of several lines for one job the last wins. The old file must be read before it is opened,
    // since opening empties it; it is then written anew with one line per job.
    explicit Ledger(const std::string& path) {
        if (fileExists(path))
            for (const std::string& line : split(readFile(path), "\n"))
                if (const auto cells = split(line, "\t"); cells.size() == 2) made_[cells[0]] = cells[1];
        makeFolderFor(path);
        file_.open(path);
        for (const auto& [name, fingerprint] : made_) file_ << name << '\t' << fingerprint << '\n';
        file_.flush();
    }

    // Speaks of earlier runs only: note() writes to the file and leaves `made_` alone.
    bool hasMade(const Job& job) const {
        const auto found = made_.find(job.files.front());
        return found != made_.end() && found->second == fingerprintOf(job);
    }

    void note(const Job& job, const std::string& fingerprint) {
        const std::lock_guard lock(mutex_);
        // endl flushes, so the line is out of the program before the job goes on.
        file_ << job.files.front() << '\t' << fingerprint << std::endl;
    }

private:
    std::map<std::string, std::string> made_;
    std::ofstream file_;
    std::mutex mutex_;
};

// One line that rewrites itself on a terminal; every tenth in a log.
class Progress {
public:
    explicit Progress(double total) : total_(total) {}

    void advance(double cost) {
        const std::lock_guard lock(mutex_);
        const int before = percent();
        done_ += cost;
        const bool terminal = isatty(STDOUT_FILENO);
        const int step = terminal ? 1 : 10;
        // In a log, going from 18 to 19 percent prints nothing, from 19 to 23 prints 23.
        if (percent() / step == before / step) return;
        std::printf("art: %d %%%c", percent(), terminal ? '\r' : '\n');
        std::fflush(stdout);
    }

private:
    int percent() const { return int(100 * done_ / total_); }

    double total_, done_ = 0;
    std::mutex mutex_;
};

// A job that throws leaves "begun" as its last line. That equals no fingerprint, so the job runs
// again next time.
void run(const Job& job, const std::string& artworks, Ledger& ledger) {
    ledger.note(job, "begun");  // half-written files must not pass for those of an earlier run
    try {
        for (const std::string& file : job.files) makeFolderFor(artworks + file);
        job.make(artworks);
    } catch (const std::exception& error) {
        throw std::runtime_error(job.files.front() + ": " + error.what());
    }
    ledger.note(job, fingerprintOf(job));
}

}  // namespace

// Each thread draws the next index until none is left, so an index is worked on once. `threads`
// must be at least 1, otherwise no work is done and nothing tells of it.
void inParallel(size_t count, int threads, const std::function<void(size_t)>& work) {
    std::atomic<size_t> next = 0;
    std::exception_ptr failure;
    std::once_flag failed;
    const auto takeTurns = [&] {
        try {
            for (size_t index; (index = next++) < count;) work(index);
        } catch (...) {
            // The others finish what they have in hand and then find no index left. Only the first
            // exception is kept.
            next = count;
            std::call_once(failed, [&] { failure = std::current_exception(); });
        }
    };
    std::vector<std::thread> workers;
    for (int i = 0; i < threads; ++i) workers.emplace_back(takeTurns);
    // The threads use the variables of this function, and `failure` may be read only when they
    // have ended.
    for (std::thread& worker : workers) worker.join();
    if (failure) std::rethrow_exception(failure);
}

void removeLeftovers(const Jobs& allJobs, const std::string& assets) {
    std::set<std::string> wanted;
    // Takes the jobs of the whole set: with a selection, the files of all the others would be
    // deleted.
    for (const Job& job : allJobs) wanted.insert(job.files.begin(), job.files.end());
    // Only files on the list of the last run are deleted, so what else lies in the folder stays.
    const std::string listPath = assets + "/files.txt";
    if (fileExists(listPath))
        for (const std::string& file : split(readFile(listPath), "\n"))
            if (!file.empty() && !wanted.contains(file)) std::remove((assets + "/artworks/" + file).c_str());
    std::string list;
    for (const std::string& file : wanted) list += file + "\n";
    writeFile(listPath, list);
}

void runStaleJobs(const Jobs& jobs, const std::string& assets, int threads) {
    const std::string artworks = assets + "/artworks/";
    const auto isThere = [&](const std::string& file) { return fileExists(artworks + file); };
    Ledger ledger(assets + "/fingerprints.tsv");
    std::vector<const Job*> stale;
    double cost = 0;
    for (const Job& job : jobs) {
        if (ledger.hasMade(job) && std::ranges::all_of(job.files, isThere)) continue;
        stale.push_back(&job);
        cost += job.cost;
    }
    // Without stale jobs the total cost is 0, by which Progress would divide.
    if (stale.empty()) return;

    const auto start = std::chrono::steady_clock::now();
    // With two threads and costs of 10, 10 and 20, starting with the 20 ends after 20, leaving it
    // for last after 30.
    std::ranges::stable_sort(stale, std::greater(), &Job::cost);
    Progress progress(cost);
    inParallel(stale.size(), threads, [&](size_t index) {
        run(*stale[index], artworks, ledger);
        progress.advance(stale[index]->cost);
    });
    const std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - start;
    std::printf("art: %zu of %zu jobs done in %.1f s\n", stale.size(), jobs.size(), seconds.count());
}

}  // namespace art
