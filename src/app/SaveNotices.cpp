/*
 * Turns the state in which the store was found into a refusal or a notice. A refusal replaces the
 * scene with a bare one and a dialog; otherwise a look twice a second shows one waiting text at a
 * time, once no splash or fade is in the way.
 */
#include "app/SaveNotices.h"

#include "app/Scenery.h"
#include "app/SplashScene.h"
#include "engine/core/Settings.h"
#include "engine/files/Files.h"
#include "engine/scene/Stage.h"
#include "engine/store/Store.h"
#include "foundation/LocaleManager.h"
#include "platform/dialog/DeviceDialog.h"

using namespace engine;

namespace {

constexpr auto noticeKey = "save_notice";
constexpr double lookSeconds = 0.5, secondStartSeconds = 6;
// At two looks a second, this is 60 seconds without failure.
constexpr int looksToForgetFailure = 120;  // a disk that is nearly full fails on and off

void tell(std::string message, std::function<void()> answered) {
    DeviceDialog::show({.key = noticeKey,
                        .title = LocalizedString("TEXT_NOTICE"),
                        .message = std::move(message),
                        .yes = LocalizedString("TEXT_OK"),
                        .onYes = [answered](const std::string&) { answered(); }});
}

}  // namespace

bool SaveNotices::start() {
    Scheduler& scheduler = Stage::get().scheduler;
    const std::string& folder = Files::get().writableFolder();
    switch (Store::get().found()) {
    case Store::Found::inUse:
        // This refusal takes effect after six seconds even if nobody answers; the others wait for
        // the button.
        scheduler.after(noticeKey, secondStartSeconds, [this] { refused_ = true; });
        return refuse("TEXT_SAVE_IN_USE");
    case Store::Found::newer: return refuse("TEXT_SAVE_NEWER");
    case Store::Found::otherKey: return refuse("TEXT_SAVE_OTHER_KEY", "\n" + Settings::get().file());
    case Store::Found::forbidden: return refuse("TEXT_SAVE_FORBIDDEN", "\n" + folder);
    case Store::Found::unreachable: return refuse("TEXT_SAVE_UNREACHABLE", "\n" + folder);
    case Store::Found::recovered: waiting_ = "TEXT_SAVE_RECOVERED"; break;
    case Store::Found::incomplete: waiting_ = "TEXT_SAVE_INCOMPLETE"; break;
    case Store::Found::sound: break;
    }
    scheduler.every(noticeKey, lookSeconds, [this](float) { watch(); });
    return true;
}

bool SaveNotices::refuse(std::string_view textKey, const std::string& more) {
    const Ref<Scene> scene = make<Scene>();
    scene->add(makeScenery("UI/bg_01.png"));
    // The dialog is put off until the new scene runs, since it would end together with the old
    // one.
    scene->after(0, [this, message = LocalizedString(textKey) + more] { tell(message, [this] { refused_ = true; }); });
    Stage::get().scenes.replace(scene);
    return false;
}

// A dialog ends with its scene, so one that was not answered is shown again on the next.
void SaveNotices::watch() {
    if (!Store::get().failing()) {
        quietLooks_ = std::max(0, quietLooks_ - 1);
    } else if (waiting_.empty() && std::exchange(quietLooks_, looksToForgetFailure) == 0) {
        waiting_ = "TEXT_SAVE_FAILING";
    }
    const Scenes& scenes = Stage::get().scenes;
    if (waiting_.empty() || scenes.fading() || dynamic_cast<SplashScene*>(scenes.running())) return;
    if (!DeviceDialog::isShown(noticeKey)) tell(LocalizedString(waiting_), [this] { waiting_ = {}; });
}
