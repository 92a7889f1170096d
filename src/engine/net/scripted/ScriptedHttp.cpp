/*
 * Answers requests from a script instead of a network and measures time in frames. send looks up
 * the reply at once and files it in pending_ by the frame in which it is due; deliver counts the
 * frame up and calls back for what is due by then.
 */
#include "engine/net/scripted/ScriptedHttp.h"

#include <algorithm>

namespace engine {
namespace {

std::string_view hostAndPath(std::string_view url) {
    url = url.substr(0, url.find_first_of("?#"));
    const size_t scheme = url.find("://");
    return scheme == url.npos ? url : url.substr(scheme + 3);
}

}  // namespace

void ScriptedHttp::answer(std::string_view address, Reply reply) {
    script_[std::string(hostAndPath(address))] = std::move(reply);
}

void ScriptedHttp::answer(std::string_view address, int status, std::string body) {
    answer(address, {status, std::move(body)});
}

ScriptedHttp::Reply ScriptedHttp::replyTo(std::string_view url) const {
    const std::string_view address = hostAndPath(url);
    // For "host/a/b" this is "/a/b", and it is empty when there is no slash. The full address is
    // tried first, so an entry with a host wins over one for the path alone.
    const std::string_view path = address.substr(std::min(address.find('/'), address.size()));
    for (const std::string_view key : {address, path}) {
        if (const auto found = script_.find(key); found != script_.end()) return found->second;
    }
    return {noConnection, ""};
}

void ScriptedHttp::send(HttpRequest request, Callback callback) {
    const Reply reply = replyTo(request.url);
    const bool success = reply.status != noConnection;
    const HttpAnswer answer{success, reply.status, success ? reply.body : "", request.url, request.tag};
    // At least one frame ahead: in frame 5 a delay of 2 gives frame 8, and a negative delay counts
    // as 0.
    const long dueFrame = frame_ + 1 + std::max(0, reply.delayFrames);
    // upper_bound finds the place behind those due in the same frame, so they are answered in the
    // order in which they were sent.
    const auto place = std::ranges::upper_bound(pending_, dueFrame, {}, &Pending::dueFrame);
    pending_.insert(place, {dueFrame, answer, std::move(callback)});
    requests.push_back(std::move(request));
}

void ScriptedHttp::deliver() {
    ++frame_;
    // One at a time: a callback may send or forget.
    while (!pending_.empty() && pending_.front().dueFrame <= frame_) {
        const Pending due = std::move(pending_.front());
        pending_.pop_front();
        if (due.callback) due.callback(due.answer);
    }
}

void ScriptedHttp::forgetAll() { pending_.clear(); }

}  // namespace engine
