/*
 * Checks that scripted answers reach their callbacks only inside deliver, one call of which stands
 * for one frame. The fixture appends every answer to heard, and frame delivers once and takes what
 * was heard, leaving nothing for the next call. The Downloader at the end is handed no client, yet
 * the fixture's ScriptedHttp serves it.
 */
#include "engine/net/scripted/ScriptedHttp.h"

#include <gtest/gtest.h>

#include <utility>

#include "engine/core/Format.h"
#include "engine/net/Downloader.h"

using namespace engine;

namespace {

struct ScriptedHttpTest : testing::Test {
    void get(const std::string& url) {
        http.send({.url = url},
                  [this](const HttpAnswer& a) { heard += fillIn("%d %d %s;", a.success, a.status, a.body); });
    }
    std::string frame() {
        http.deliver();
        return std::exchange(heard, "");
    }

    ScriptedHttp http;
    std::string heard;
};

}  // namespace

TEST_F(ScriptedHttpTest, AnswersByHostAndPath) {
    http.answer("/news", 200, "any");
    http.answer("b.example/news", 404, "own");
    http.answer("/slow", {200, "late", 1});
    // The query takes no part in the match, an answer for host and path goes before one for the
    // path alone, and /other, which has none, fails. /slow is sent first but comes a frame late.
    for (const char* url : {"/slow", "https://a.example/news?x=/1", "https:///news", "/news", "http://b.example/news",
                            "https://a.example/other"}) {
        get(url);
    }
    EXPECT_EQ(heard, "");
    EXPECT_EQ(frame(), "1 200 any;1 200 any;1 200 any;1 404 own;0 -1 ;");
    EXPECT_EQ(frame(), "1 200 late;");
    EXPECT_EQ(http.requests.size(), 6u);
}

TEST_F(ScriptedHttpTest, ACallbackMayForgetAndSend) {
    http.answer("/second", 201);
    // This request has no answer of its own; its callback drops /forgotten, and what it sends
    // waits for the next frame.
    http.send({}, [&](const HttpAnswer&) {
        http.forgetAll();
        get("/second");
    });
    get("/forgotten");
    EXPECT_EQ(frame(), "");
    EXPECT_EQ(frame(), "1 201 ;");
}

TEST_F(ScriptedHttpTest, ADownloaderReportsUntilItIsGone) {
    http.answer("/good", 200, "bytes");
    http.answer("/lost", 404, "a page that says so");
    auto downloader = std::make_unique<Downloader>();
    downloader->onFailure = [&](const std::string& id) { heard += id + " failed;"; };
    downloader->onSuccess = [&](const std::string& id, const std::string& bytes) {
        downloader.reset();
        heard += id + " " + bytes;
    };
    for (const char* name : {"lost", "away", "good", "good", "lost"}) downloader->fetch(fillIn("/%s", name), name);
    // Nothing is heard of the second good and the last lost, as the downloader is gone by then.
    EXPECT_EQ(frame(), "lost failed;away failed;good bytes");
}
