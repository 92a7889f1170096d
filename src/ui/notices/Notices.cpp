#include "ui/notices/Notices.h"

#include <charconv>

#include "engine/files/Json.h"
#include "foundation/SavedList.h"
#include "platform/Address.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr auto readIdsKey = "showed_information";

std::string languageOnServer() {
    const std::string& folder = GameManager::get().getLanguageFile();
    return folder == "en/" ? "en" : folder == "sh/" ? "chs" : folder == "zh/" ? "cht" : "jp";
}

std::string withLineBreaks(std::string text) {
    for (size_t at = 0; (at = text.find("\\n", at)) != text.npos;) text.replace(at, 2, "\n");
    return text;
}

std::optional<int> idOf(std::string_view text) {
    if (text.empty()) return {};
    text.remove_prefix(std::min(text.find_first_not_of(" \t+"), text.size()));
    int id = 0;
    std::from_chars(text.data(), text.data() + text.size(), id);
    return id;
}

Notice noticeOf(const Value& object) {
    const auto text = [&](std::string_view name) { return std::string(object[name].text().value_or("")); };
    const auto address = [&](std::string_view name) { return isWebAddress(text(name)) ? text(name) : ""; };
    const std::string type = text("type");
    return {.id = idOf(text("id")),
            .type = type == "important" || type == "event" ? type : "info",
            .date = text("date"),
            .title = withLineBreaks(text("title")),
            .text = withLineBreaks(text("desc")),
            .image = address("image"),
            .link = address("link")};
}

}  // namespace

void Notices::loadInfoJson() {
    isLoaded_ = false;
    const std::string newest = std::to_string(++requests_);
    downloader_.onSuccess = [this, newest](const std::string& request, const std::string& json) {
        if (request == newest) takeAnswer(json);
    };
    downloader_.fetch(addressOn("server.host", "/ad/ios/vantreel/info.php?l=" + languageOnServer()), newest);
}

void Notices::takeAnswer(const std::string& json) {
    const std::optional<Value> answer = parseJsonAnswer(json);
    if (!answer || !answer->isList()) return;
    isLoaded_ = true;
    list_.clear();
    std::vector<int> ids;
    for (const Value& object : answer->list()) {
        list_.push_back(noticeOf(object));
        if (list_.back().id) ids.push_back(*list_.back().id);
    }

    // What was published before the player came is no news.
    if (!GameManager::get().getTutor(TutorialId::levelUp)) SavedList::of(ids).save(readIdsKey);
    const SavedList read = SavedList::load(readIdsKey);
    std::erase_if(ids, [&](int id) { return read.contains({id}); });
    unreadIds_ = std::move(ids);
}

bool Notices::isUnread(const Notice& notice) const {
    return notice.id && std::ranges::count(unreadIds_, *notice.id) > 0;
}

void Notices::markRead(const Notice& notice) {
    if (!isUnread(notice)) return;
    std::erase(unreadIds_, *notice.id);
    SavedList read = SavedList::load(readIdsKey);
    read.addOnce({*notice.id});
    read.save(readIdsKey);
}
