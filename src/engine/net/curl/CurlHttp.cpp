/*
 * Runs HTTP requests through a libcurl multi handle on a worker thread. A transfer moves from
 * waiting_ to running_ when it starts, and leaves its answer in answers_ when it ends; deliver
 * then uses the number of the request to find the callback, which has stayed on the main thread.
 * The mutex guards waiting_ and answers_, while running_ is the worker's alone until it has been
 * joined.
 */
#include "engine/net/curl/CurlHttp.h"

#include <algorithm>
#include <atomic>
#include <list>
#include <map>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/net/curl/Transfer.h"

namespace engine {
namespace {

constexpr int idleMilliseconds = 60'000;  // a new request, or the end, wakes the worker sooner

class CurlHttp : public Http {
public:
    explicit CurlHttp(double timeoutSeconds) : timeout_(timeoutSeconds) {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi_ = curl_multi_init();
        worker_ = std::thread([this] { work(); });
    }

    ~CurlHttp() override {
        // Set before the wake-up, or the worker might see the old value and sleep for up to
        // another minute. Only after the join may this thread touch running_.
        ending_ = true;
        curl_multi_wakeup(multi_);
        worker_.join();
        for (const Transfer& transfer : running_) curl_multi_remove_handle(multi_, transfer.handle());
        running_.clear();
        waiting_.clear();
        curl_multi_cleanup(multi_);
        curl_global_cleanup();
    }

    void send(HttpRequest request, Callback callback) override {
        const int id = nextId_++;
        if (callback) callbacks_[id] = std::move(callback);
        const std::lock_guard lock(mutex_);
        waiting_.emplace_back(id, std::move(request), timeout_);
        curl_multi_wakeup(multi_);
    }

    void deliver() override {
        for (const auto& [id, answer] : takeAnswers()) {
            // The entry is taken out before the call, so the callback may itself send or forget.
            // An answer whose callback was empty or has been forgotten finds no entry and is
            // dropped.
            if (const auto entry = callbacks_.extract(id)) entry.mapped()(answer);
        }
    }

    void forgetAll() override { callbacks_.clear(); }

private:
    using Transfers = std::list<Transfer>;
    using Answers = std::vector<std::pair<int, HttpAnswer>>;

    // Swaps the answers out so that callbacks run without the lock, which a callback that calls
    // send would need again.
    Answers takeAnswers() {
        const std::lock_guard lock(mutex_);
        return std::exchange(answers_, {});
    }

    void work() {
        while (!ending_) {
            int unfinished = 0;
            curl_multi_perform(multi_, &unfinished);
            collectFinished();
            startWaiting();
            curl_multi_poll(multi_, nullptr, 0, idleMilliseconds, nullptr);
        }
    }

    // Queued requests go out one after the other.
    void startWaiting() {
        const std::lock_guard lock(mutex_);
        for (auto next = waiting_.begin(); next != waiting_.end();) {
            // The loop steps on first, because this element is about to leave waiting_ by splice
            // or erase.
            const auto transfer = next++;
            if (transfer->queued() && std::ranges::any_of(running_, &Transfer::queued)) continue;
            if (transfer->handle() && curl_multi_add_handle(multi_, transfer->handle()) == CURLM_OK) {
                // splice relinks the list node without moving the Transfer, whose address libcurl
                // holds as the target for received bytes.
                running_.splice(running_.end(), waiting_, transfer);
            } else {
                finish(waiting_, transfer, CURLE_COULDNT_CONNECT);
            }
        }
    }

    void collectFinished() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(multi_, &left)) {
            const auto transfer = std::ranges::find(running_, message->easy_handle, &Transfer::handle);
            // Copied now, for the message does not survive the removal of its handle.
            const CURLcode result = message->data.result;
            curl_multi_remove_handle(multi_, transfer->handle());
            const std::lock_guard lock(mutex_);
            finish(running_, transfer, result);
        }
    }

    // The caller must hold mutex_, as this writes answers_. The iterator is invalid afterwards.
    void finish(Transfers& list, Transfers::iterator transfer, CURLcode result) {
        answers_.emplace_back(transfer->id, transfer->answer(result));
        list.erase(transfer);
    }

    // The main thread's. Callbacks hold what must not be touched by another.
    double timeout_;
    int nextId_ = 0;
    std::map<int, Callback> callbacks_;

    // Shared.
    std::mutex mutex_;
    Transfers waiting_;
    Answers answers_;
    std::atomic<bool> ending_ = false;

    // The worker's.
    CURLM* multi_ = nullptr;
    Transfers running_;
    std::thread worker_;
};

}  // namespace

std::unique_ptr<Http> makeCurlHttp(double timeoutSeconds) { return std::make_unique<CurlHttp>(timeoutSeconds); }

}  // namespace engine
