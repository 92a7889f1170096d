#pragma once

#include <functional>
#include <string>

#include "engine/sprite/Sprite.h"

// Sixteen pages: the child runs in, mother and father tell of the town, and the cat has the last word.
class OpeningStory : public engine::Node {
public:
    // `who` is "girl" or "boy". `onEnd` may be called more than once.
    bool init(std::string who, std::function<void()> onEnd);

private:
    struct Page;

    static const Page& pageAt(int index);

    void setupOPSprite();
    void playOP(int index);
    void opBtnCallback();
    engine::Action nextPage();
    engine::Sprite* addEffect(std::string_view frame, engine::Vec2 at);
    float margin() const;

    // What happens on the pages that do more than change pictures.
    void childRunsIn();
    void motherAppears();
    void childJumps();
    void nightFalls();
    void fatherAppears();
    void dayHasCome();
    void childHasAnIdea();
    void speechReturns();
    void catSpeaks();

    std::string who_;
    std::function<void()> onEnd_;
    int page = 0;
    engine::Sprite *childSprite = nullptr, *parentSprite = nullptr;
    engine::Sprite *speechFrame = nullptr, *storyText = nullptr, *nextSign = nullptr;
    engine::Sprite *separateLine = nullptr, *blackCover = nullptr;
    engine::Node* wipeStencil = nullptr;
};
