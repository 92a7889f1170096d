#pragma once

#include <thread>
#include <utility>
#include <vector>

#include "platform/LocalGameServices.h"

// The local game services, answering from another thread: at once, late, with an error or never.
class ScriptedGameServices : public LocalGameServices {
public:
    using LocalGameServices::LocalGameServices;

    std::string error;     // while set, every request fails with it
    bool holding = false;  // while set, answers wait for release()

    // Gives the answers that wait, on the calling thread.
    void release() {
        for (const Answer& held : std::exchange(held_, {})) LocalGameServices::answer(held);
    }
    // An answer that nobody has asked for.
    void inject(Answer made) { answer(std::move(made)); }

private:
    void answer(Answer answer) override {
        held_.push_back(std::move(answer));
        if (!holding) std::thread([this] { release(); }).join();
    }
    std::string refusal() const override { return error.empty() ? LocalGameServices::refusal() : error; }

    std::vector<Answer> held_;
};
