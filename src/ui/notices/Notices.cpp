#include "ui/notices/Notices.h"

#include <algorithm>
#include <charconv>

#include "engine/files/Json.h"
#include "foundation/SavedList.h"
#include "platform/Address.h"
#include "town/GameLanguage.h"
#include "town/Ids.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr auto readIdsKey = "showed_information";

// More than any honest notice has. Without limits one answer could keep the game busy for minutes.
constexpr size_t mostNotices = 50;
constexpr size_t longestDate = 60, longestTitle = 400, longestText = 8000, longestAddress = 2000;  // in bytes

std::string languageOnServer() {
    const std::string& folder = getLanguageFile();
    return folder == "en/" ? "en" : folder == "sh/" ? "chs" : folder == "zh/" ? "cht" : "jp";
}

std::string withLineBreaks(std::string text) {
    for (size_t at = 0; (at = text.find("\\n", at)) != text.npos;) text.replace(at, 2, "\n");
    return text;
}

std::string shortened(std::string_view text, size_t most) {
    if (text.size() <= most) return std::string(text);
    while (most > 0 && (text[most] & 0xc0) == 0x80) --most;  // no letter is cut in two
    return std::string(text.substr(0, most)) + "…";
}

std::optional<int> idOf(std::string_view text) {
    if (text.empty()) return {};
    text.remove_prefix(std::min(text.find_first_not_of(" \t+"), text.size()));
    int id = 0;
    std::from_chars(text.data(), text.data() + text.size(), id);
    return id;
}

Notice noticeOf(const Value& object) {
    const auto text = [&](std::string_view name, size_t most) {
        return shortened(object[name].text().value_or(""), most);
    };
    const auto address = [&](std::string_view name) {
        const std::string_view given = object[name].text().value_or("");
        return std::string(given.size() <= longestAddress && isWebAddress(given) ? given : "");
    };
    const std::string_view type = object["type"].text().value_or("");
    return {.id = idOf(object["id"].text().value_or("")),
            .type = std::string(type == "important" || type == "event" ? type : "info"),
            .date = text("date", longestDate),
            .title = withLineBreaks(text("title", longestTitle)),
            .text = withLineBreaks(text("desc", longestText)),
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
        if (list_.size() == mostNotices) break;
        list_.push_back(noticeOf(object));
        if (list_.back().id) ids.push_back(*list_.back().id);
    }

    // What was published before the player came is no news.
    if (!getTutor(TutorialId::levelUp)) SavedList::of(ids).save(readIdsKey);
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
