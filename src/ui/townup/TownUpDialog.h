#pragma once

#include "ui/townup/PagedShow.h"

std::string friendPicture(int area);  // of the one who brings its present

// The town has risen from `level`. After an even level the area's friend brings a present and gold; the
// achievements show those pages again.
class TownUpDialog : public PagedShow {
public:
    enum Page : int { rank, friendComes, friendSpeaks, presentShines, present, gold };

    struct Exits {
        std::function<void(int page)> guide;  // the parents explain the first rise
        std::function<void(int gold)> paid;
        std::function<void()> gift;
    };

    void init(int page, int level, Exits exits);

private:
    void showPage(int page);
    void showRank();
    void showFriendComing();
    void showFriendSpeaking();
    float addFriend(engine::Node& panel);  // answers where the words begin
    engine::Ref<engine::Sprite> makePresent();
    std::string presentText(std::string_view key) const;

    void townUpBtnCallback(int page);
    void claimGold();
    void callParents(int page);
    void runAfter(double seconds, std::function<void()> deed);  // taps wait for it

    int order() const { return level_ / 2; }  // of the area concerned, from 0
    int area() const;

    int level_ = 0;
    Exits exits_;
    engine::Ref<engine::Node> panel_;  // of the pages about which the parents speak
};
