#pragma once

#include <algorithm>
#include <array>
#include <cassert>
#include <initializer_list>

// A list that holds its few elements in place, so that tables with rows of unequal length are still plain constants.
template <class T, int capacity>
class ShortList {
public:
    constexpr ShortList() = default;
    constexpr ShortList(std::initializer_list<T> elements) {
        for (const T& element : elements) push_back(element);
    }

    constexpr void push_back(const T& element) {
        assert(size_ < capacity);
        elements_[size_++] = element;
    }

    constexpr const T& operator[](int index) const {
        assert(index >= 0 && index < size_);
        return elements_[index];
    }

    constexpr int size() const { return size_; }
    constexpr bool empty() const { return size_ == 0; }
    constexpr const T* begin() const { return elements_.data(); }
    constexpr const T* end() const { return elements_.data() + size_; }
    constexpr bool contains(const T& element) const { return std::find(begin(), end(), element) != end(); }

private:
    std::array<T, capacity> elements_{};
    int size_ = 0;
};
