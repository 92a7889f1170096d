#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/core/Service.h"

namespace engine {

struct HttpRequest {
    enum class Method { get, post };

    std::string url;
    Method method = Method::get;
    std::vector<std::string> headers;  // whole lines
    std::string body;
    std::string tag;
    bool atOnce = false;  // on a connection of its own instead of in the queue
};

struct HttpAnswer {
    bool success = false;  // a whole answer came, whatever its status
    int status = -1;
    std::string body;
    std::string url, tag;  // of the request
};

// Every request gets one answer, on the main thread, in a later frame. An empty host is a failed connection.
class Http : public Service<Http> {
public:
    using Callback = std::function<void(const HttpAnswer&)>;

    virtual ~Http() = default;

    virtual void send(HttpRequest request, Callback callback) = 0;
    virtual void deliver() = 0;    // the stage does this once a frame
    virtual void forgetAll() = 0;  // no callback of an earlier request comes any more
};

}  // namespace engine
