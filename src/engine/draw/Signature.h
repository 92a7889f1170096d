#pragma once

#include <cstdint>

namespace engine {

// Of a sequence: the same one has the same signature, and two others practically never.
constexpr uint64_t mixed(uint64_t signature, uint64_t value) {
    signature = (signature ^ value) * 0x9e3779b97f4a7c15;
    return signature ^ signature >> 32;
}

}  // namespace engine
