/*
 * Runs the whole game through text commands. `launch` makes the session, `play` hands it a script
 * line by line, and `count`, `saved` and `namesOf` each send one command and pick the answer out
 * of the reply.
 */
#include "support/GameFixture.h"

#include "app/MainScene.h"
#include "driver/Commands.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/files/Json.h"
#include "engine/scene/Stage.h"
#include "town/GameManager.h"

using namespace engine;

GameManager& GameFixture::game() { return GameManager::get(); }

// The cast is to a reference, so it throws `std::bad_cast` if another kind of scene is running.
UILayer& GameFixture::hud() { return *dynamic_cast<MainScene&>(*Stage::get().scenes.running()).uiLayer; }

void GameFixture::launch(const Options& options) {
    // Ends the old session first; otherwise the new one would be built while the old one still
    // lives.
    session = nullptr;
    session = std::make_unique<Session>(options);
}

void GameFixture::launchTown(const Options& options, std::initializer_list<int> tutorialsToCome) {
    launch(options);
    std::string settle = "settle";
    for (int id : tutorialsToCome) settle += " " + std::to_string(id);
    play(settle);
    passSplash();
}

Value GameFixture::play(std::string_view script) {
    Value reply;
    for (size_t at = 0, end = 0; at < script.size(); at = end + 1) {
        // Without a further separator the search gives `npos`, which is cut to the script's
        // length, so the last command needs no semicolon.
        end = std::min(script.find_first_of(";\n", at), script.size());
        const std::string_view line = script.substr(at, end - at);
        // A null answer leaves the earlier reply in place. After an error the rest of the script
        // is skipped, but the test itself runs on.
        if (Value next = obey(*session, line); !next.isNull()) reply = std::move(next);
        if (const auto error = reply["error"].text()) {
            ADD_FAILURE() << line << ": " << *error;
            break;
        }
    }
    return reply;
}

int GameFixture::count(const std::string& name) { return int(play("look \"" + name + '"')["nodes"].list().size()); }

std::string GameFixture::saved(const std::string& key) {
    const Value value = play("get " + key)["value"];
    return value.isNull() ? "(none)" : std::string(value.text().value_or(toJson(value)));
}

std::vector<std::string> GameFixture::namesOf(const std::string& command) {
    const Value reply = play(command);
    std::vector<std::string> names;
    for (const Value& entry : reply[command].list()) names.emplace_back(*entry["name"].text());
    return names;
}

std::string GameFixture::storiesTold(int towns) {
    std::string commands;
    for (int town = 2; town <= towns; ++town) {
        const int area = areaOpenedAs(town);
        const bool opensWithItsSecond = area == 1 || area == 7 || area == 9;
        // The flag becomes the key's last number: area 7 gives `town_percent_7_1`, area 3
        // `town_percent_3_0`. Counting starts at town 2, so 12 towns make 11 commands.
        commands += fillIn("set town_percent_%d_%d 2;", area, opensWithItsSecond);
    }
    return commands;
}

std::vector<std::string> GameFixture::missing() const {
    return {MissingLog::get().lines.begin(), MissingLog::get().lines.end()};
}
