#pragma once

#include <cassert>

namespace engine {

// Base of whatever exists once. Its owner makes and ends it; while it lives, everybody else can ask for it.
// It is known from its first line of construction on.
template <class T>
class Service {
public:
    static T* getInstance() { return static_cast<T*>(present_); }  // null when there is none
    static T& get() {
        assert(present_);
        return *getInstance();
    }

    Service(const Service&) = delete;
    Service& operator=(const Service&) = delete;

protected:
    Service() {
        assert(!present_);
        present_ = this;
    }
    ~Service() { present_ = nullptr; }

private:
    static inline Service* present_ = nullptr;
};

}  // namespace engine
