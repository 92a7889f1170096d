/*
 * Sends each address as a request outside the queue and sorts its answer into one of two
 * callbacks: a status of 204 counts as arrived, 304 as failed.
 */
#include "engine/net/Downloader.h"

#include "engine/net/Http.h"

namespace engine {

void Downloader::fetch(std::string url, std::string id) {
    // The weak pointer expires with the downloader, so a late answer does not reach a destroyed
    // object.
    const auto answered = [self = std::weak_ptr(self_)](const HttpAnswer& answer) {
        if (self.expired()) return;
        // Copies: a callback may destroy the downloader.
        const auto succeeded = (*self.lock())->onSuccess;
        const auto failed = (*self.lock())->onFailure;
        const bool arrived = answer.success && answer.status / 100 == 2;
        if (arrived && succeeded) succeeded(answer.tag, answer.body);
        if (!arrived && failed) failed(answer.tag);
    };
    Http::get().send({.url = std::move(url), .tag = std::move(id), .atOnce = true}, answered);
}

}  // namespace engine
