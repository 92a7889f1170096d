#pragma once

#include <memory>

#include "engine/net/Http.h"

namespace engine {

// The real network, on a thread of its own: http and https only, certificates checked.
std::unique_ptr<Http> makeCurlHttp(double timeoutSeconds = 30);

}  // namespace engine
