#pragma once

#include <deque>
#include <map>
#include <string_view>

#include "engine/net/Http.h"

namespace engine {

// Answers from a script instead of the network. What has no script finds no connection.
class ScriptedHttp : public Http {
public:
    static constexpr int noConnection = -1;

    struct Reply {
        int status = 200;  // or noConnection
        std::string body;
        int delayFrames = 0;  // beyond the frame after the request
    };

    // From now on. `address` is "/path" on any host, the empty one too, or "host/path", which goes first.
    // The query of a request is not compared.
    void answer(std::string_view address, Reply reply);
    void answer(std::string_view address, int status, std::string body = "");

    void send(HttpRequest request, Callback callback) override;
    void deliver() override;
    void forgetAll() override;

    std::vector<HttpRequest> requests;  // all that were sent, for whoever wants to look

private:
    struct Pending {
        long dueFrame;
        HttpAnswer answer;
        Callback callback;
    };

    Reply replyTo(std::string_view url) const;

    std::map<std::string, Reply, std::less<>> script_;
    std::deque<Pending> pending_;  // by due frame
    long frame_ = 0;
};

}  // namespace engine
