#include "app/App.h"

#include "app/SplashScene.h"
#include "engine/core/Clock.h"
#include "engine/net/Http.h"
#include "foundation/SaveKeys.h"
#include "sprites/sheets/Sheets.h"
#include "town/WrongDate.h"

using namespace engine;

namespace {

// Noted while the game runs, so that the next run knows when a crash or a power cut has ended this one.
constexpr auto lastSeenKey = "last_seen";
constexpr int secondsBetweenNotes = 60;

// A plain number, which belongs to this computer: a town restored from the cloud brings none with it.
void noteTime(int64_t time) { Store::get().write(lastSeenKey, time); }

}  // namespace

App::Layer::Layer(const Setup& setup) : Engine(setup, DataManager::canRead) {
    files.addSearchPath("artworks");
    files.addSearchPath(files.writableFolder());  // for the owner's config/, which no build overwrites
}

App::App(const Engine::Setup& setup) : layer_(setup) { loadSheetsOfNewShopLooks(); }

// Nodes and open requests point at the managers, so they go first.
App::~App() {
    layer_.stage.clear();
    Http::get().forgetAll();
}

void App::launch() {
    returnTime_ = Clock::get().now();
    if (!saveNotices_.start()) return;
    recordSuddenEnd();
    noteTime(returnTime_);
    layer_.stage.scheduler.every(lastSeenKey, secondsBetweenNotes, [](float) { noteTime(Clock::get().now()); });
    services_.bridge.startAttribution();
    services_.notifications.cancelAllNotifications();
    layer_.stage.scenes.replace(make<SplashScene>());
}

void App::enterBackground() { enterBackground(Clock::get().now()); }

void App::enterBackground(int64_t leaveTime) {
    if (layer_.stage.stopped()) return layer_.store->commit();  // what a full disk has held back
    layer_.stage.stop();
    ads_.pause();
    services_.time.pause();

    recordLeaving(leaveTime);
    noteTime(0);
    layer_.store->commit();
    layer_.store->renewCopy();
    services_.bridge.notifyAttributionBackground();
}

// The player may leave again before the town has reckoned the last absence: then that one is carried over.
void App::recordLeaving(int64_t leaveTime) {
    DataManager& data = services_.data;
    const int64_t lastLeft = services_.checking.outGameCheck ? data.loadData(saveKey::leaveTime, int64_t(0)) : 0;
    const int64_t carried = lastLeft > 0 ? std::max<int64_t>(returnTime_ - lastLeft, 0) : 0;
    if (data.loadData(saveKey::mayRecordLeaving, false)) data.saveData(saveKey::leaveTime, leaveTime - carried);
    services_.checking.outGameCheck = true;
    data.saveData(saveKey::returned, true);
}

// The last run may have earned until its next note fell due: that time is not paid again.
void App::recordSuddenEnd() {
    const int64_t lastSeen = layer_.store->read(lastSeenKey).integer().value_or(0);
    if (lastSeen > 0 && !services_.checking.outGameCheck) recordLeaving(lastSeen + secondsBetweenNotes);
}

void App::enterForeground() {
    if (!layer_.stage.stopped()) return;
    returnTime_ = Clock::get().now();
    noteTime(returnTime_);
    if (!services_.bridge.getAppSession()) ++sessionCount;
    services_.bridge.setAppSession(true);
    mendMomentsToCome();
    layer_.stage.restart();
    ads_.resume();
    services_.time.resume();
    services_.notifications.cancelAllNotifications();
    services_.game.showSocialMediaPromotion();
    services_.bridge.startAttribution();
}
