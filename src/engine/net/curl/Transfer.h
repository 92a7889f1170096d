#pragma once

#include <curl/curl.h>

#include "engine/net/Http.h"

namespace engine {

// One request as libcurl sees it, and the answer that it gathers.
class Transfer {
public:
    Transfer(int id, HttpRequest request, double timeoutSeconds);
    ~Transfer();
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

    CURL* handle() const { return handle_; }  // null when the request cannot be sent
    bool queued() const { return !request_.atOnce; }
    HttpAnswer answer(CURLcode result);

    const int id;

private:
    void restrictProtocols();
    void describeRequest();
    static size_t receive(char* bytes, size_t, size_t count, void* transfer);

    HttpRequest request_;
    std::string body_;
    CURL* handle_ = nullptr;
    curl_slist* headers_ = nullptr;
};

}  // namespace engine
