#pragma once

#include <concepts>
#include <utility>

namespace engine {

// Base of objects that live as long as a Ref holds them. One thread only.
class Counted {
public:
    Counted() = default;
    Counted(const Counted&) = delete;
    Counted& operator=(const Counted&) = delete;
    virtual ~Counted() = default;

private:
    template <class T>
    friend class Ref;

    void hold() const { ++holders_; }
    void letGo() const;

    mutable int holders_ = 0;
};

// An owning pointer that converts from and to a plain one. A member of this type needs only a declared T.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : Ref(object, object) {}
    Ref(const Ref& other) : Ref(other.object_, other.counted_) {}
    Ref(Ref&& other) noexcept { swap(other); }
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : Ref(other.get()) {}
    ~Ref() {
        if (counted_) counted_->letGo();
    }

    Ref& operator=(Ref other) noexcept {
        swap(other);
        return *this;
    }

    T* get() const { return object_; }
    T* operator->() const { return object_; }
    T& operator*() const { return *object_; }
    operator T*() const { return object_; }

private:
    Ref(T* object, const Counted* counted) : object_(object), counted_(counted) {
        if (counted_) counted_->hold();
    }
    void swap(Ref& other) noexcept {
        std::swap(object_, other.object_);
        std::swap(counted_, other.counted_);
    }

    T* object_ = nullptr;
    const Counted* counted_ = nullptr;
};

}  // namespace engine
