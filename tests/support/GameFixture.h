#pragma once

#include <gtest/gtest.h>

#include <memory>

#include "driver/Session.h"

class GameManager;
class UILayer;

// The whole game, played with the driver's commands. A command that fails, fails the test.
class GameFixture : public testing::Test {
public:
    static GameManager& game();
    static UILayer& hud();  // only in the main scene

protected:
    // A new installation, on the splash; `options` as for the driver. Paths go into the struct: a blank parts a text.
    void launch(const Options& options);
    void launch(std::string_view options = "") { launch(Options::parse(options)); }
    // The same, but settled in the main scene: past the opening, the tutorials and today's login, with no timer due.
    void launchTown(const Options& options, std::initializer_list<int> tutorialsToCome = {});
    void launchTown(std::string_view options = "", std::initializer_list<int> tutorialsToCome = {}) {
        launchTown(Options::parse(options), tutorialsToCome);
    }
    // After `restart` or `kill`.
    void passSplash() { play("wait 1.7"); }

    // Commands parted by semicolons or line breaks; answers the last reply.
    engine::Value play(std::string_view script);

    int count(const std::string& name);                            // of the visible nodes with that picture or text
    std::string saved(const std::string& key);                     // "(none)" when missing
    std::vector<std::string> namesOf(const std::string& command);  // of "sounds" or "calls"
    // `set` commands for the next start: the family has told its stories in that many towns.
    static std::string storiesTold(int towns = 12);
    std::vector<std::string> missing() const;  // what this run asked for and did not find

    std::unique_ptr<Session> session;
};
