#pragma once

#include <vector>

#include "kit/Dialog.h"

// Small dialogs that tell of something received, and leave at a tap anywhere. They pay nothing.

// Materials or facilities: one, or two side by side.
class ItemDialog : public Message {
public:
    void init(const std::vector<Item>& items);

private:
    Leave closing() override;
};

// The recipe of an island shop. More may follow it, so it leaves at once.
class RecipeDialog : public Message {
public:
    void init(int shop);
};

// A recipe has come before the town can use it. It leaves at once, too.
class RankLimitNotice : public Message {
public:
    void init(int shop);
};

class GoldDialog : public Message {
public:
    void init(int amount);
};

// The ruins that the material shop sells; told once.
class NewShopNotice : public Message {
public:
    static bool isDue();
    void init();
};
