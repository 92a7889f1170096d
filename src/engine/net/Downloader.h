#pragma once

#include <functional>
#include <memory>
#include <string>

namespace engine {

// Fetches addresses side by side. Callbacks come on the main thread, and none once the downloader is gone.
class Downloader {
public:
    Downloader() = default;
    Downloader(const Downloader&) = delete;
    Downloader& operator=(const Downloader&) = delete;

    std::function<void(const std::string& id, const std::string& bytes)> onSuccess;
    std::function<void(const std::string& id)> onFailure;  // no connection, or a status outside 200 to 299

    void fetch(std::string url, std::string id);

private:
    std::shared_ptr<Downloader*> self_ = std::make_shared<Downloader*>(this);
};

}  // namespace engine
