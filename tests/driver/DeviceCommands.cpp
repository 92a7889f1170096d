/*
 * Lets a script act as the device around the game, with its clock, life cycle, ads, network
 * answers and cloud save. Each command takes its words from the line in order, acts on the session
 * or the game, and returns the members of its reply, which are empty when there is nothing to
 * tell. A std::runtime_error thrown on the way becomes the error reply in obey().
 */
#include <fstream>
#include <stdexcept>

#include "app/App.h"
#include "driver/Commands.h"

using namespace engine;

namespace {

Reply setClock(Session& session, Words& words) {
    const std::string time = words.text();
    const double seconds = numberOf(time);
    // "+90" moves the clock on by 90 seconds, while "90" sets it to 90. Setting drops a fraction
    // of a second; advancing passes it on.
    time.starts_with('+') ? session.clock.advance(seconds) : session.clock.set(int64_t(seconds));
    return {};
}

Reply background(Session& session, Words&) {
    session.app->enterBackground();
    return {};
}

Reply foreground(Session& session, Words&) {
    session.app->enterForeground();
    return {};
}

Reply restart(Session& session, Words&) {
    session.app->enterBackground();
    session.start();
    return {};
}

Reply kill(Session& session, Words&) {
    // Without enterBackground(), unlike restart(), so the app is not told that it is ending.
    session.start();
    return {};
}

Reply quit(Session& session, Words&) {
    session.quit = true;
    return {};
}

Reply answer(Session& session, Words& words) {
    // Read in its own statement, because C++ does not fix the order in which arguments are
    // evaluated.
    const std::string key = words.text();
    session.device.answer(key, words.text());
    return {};
}

Reply ad(Session& session, Words& words) {
    std::string name = words.text();
    const bool interstitial = name == "interstitial";
    if (interstitial) name = words.text();
    const std::optional<AdEvent> event = ScriptedDevice::adEventNamed(name);
    if (!event) throw std::runtime_error("no such ad event: " + name);
    interstitial ? session.device.interstitialEvent(*event) : session.device.videoEvent(*event);
    return {};
}

std::string contentOf(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error("cannot read " + path);
    return {std::istreambuf_iterator<char>(file), {}};
}

Reply http(Session& session, Words& words) {
    const std::string path = words.text();
    const int status = words.integer();
    // The third word names a file with the body; without it the body is empty.
    session.http.answer(path, status, words.atEnd() ? "" : contentOf(words.text()));
    return {};
}

Reply cloud(Session&, Words& words) {
    if (words.text() != "save") throw std::runtime_error("the only one is \"cloud save\"");
    if (!Game::get().isSignedInGameCenter()) Game::get().signInGameCenter();
    DataManager::get().saveToCloud();
    return {};
}

Reply calls(Session& session, Words&) {
    Value::List list;
    for (const DeviceCall& call : session.device.takeCalls())
        list.push_back(Reply{{"name", call.method}, {"arguments", call.arguments}});
    return {{"calls", std::move(list)}};
}

constexpr Command commands[] = {
    {"clock", setClock},
    {"background", background},
    {"foreground", foreground},
    {"restart", restart},
    {"kill", kill},
    {"quit", quit},
    {"answer", answer},
    {"ad", ad},
    {"http", http},
    {"cloud", cloud},
    {"calls", calls},
};

}  // namespace

std::span<const Command> deviceCommands() { return commands; }
