#pragma once

#include <vector>

// Which categories of one material tab the player wants listed. Saved at each change.
class CategoryTicks {
public:
    static constexpr int all = -1;

    explicit CategoryTicks(int tab);

    int tab() const { return tab_; }
    int count() const;  // of the tab's categories
    bool isTicked(int category) const;
    bool areAllTicked() const;
    void toggle(int category);  // or `all`

private:
    int tab_;
    std::vector<int> ticked_;
};
