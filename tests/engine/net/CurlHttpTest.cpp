/*
 * Drives the curl client against a real socket on the loopback address, where the tests play the
 * server themselves. A request goes out through the fixture's send, the test takes it from the
 * socket and replies, and answerTo then calls deliver until the callback has filed the answer
 * under its URL. The client has to work on its own while take blocks, as nothing calls deliver
 * meanwhile. A request that brings no complete answer reads "0 -1 ", whatever the cause.
 */
#include "engine/net/curl/CurlHttp.h"

#include <arpa/inet.h>
#include <gmock/gmock.h>
#include <poll.h>
#include <unistd.h>

#include <chrono>
#include <map>

#include "engine/core/Format.h"

using namespace engine;
using namespace std::chrono_literals;
using testing::HasSubstr;

namespace {

constexpr int patienceMilliseconds = 20'000;

// A server on the loopback address that the test works by hand.
class Server {
public:
    Server() {
        // The port is left at zero, so the system picks a free one, and getsockname reads it back
        // for url.
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        auto* general = reinterpret_cast<sockaddr*>(&address);
        if (bind(listener_, general, size) || listen(listener_, 8) || getsockname(listener_, general, &size)) abort();
        port_ = ntohs(address.sin_port);
    }
    ~Server() {
        for (const int connection : connections_) close(connection);
        close(listener_);
    }

    std::string url(std::string_view path, std::string_view scheme = "http") const {
        return fillIn("%s://127.0.0.1:%d%s", scheme, port_, path);
    }
    bool isCalled(int milliseconds = 0) const { return readable(listener_, milliseconds); }

    // Takes the next connection, and reads its request up to that ending.
    std::string take(std::string_view ending = "\r\n\r\n") {
        if (!isCalled(patienceMilliseconds)) return "";
        const int connection = connections_.emplace_back(accept(listener_, nullptr, nullptr));
        std::string request;
        // One byte at a time, so that nothing beyond the ending is consumed; it also stops when
        // the client closes or stays silent too long.
        for (char c; !request.ends_with(ending) && readable(connection) && read(connection, &c, 1) == 1;) request += c;
        return request;
    }

    // To the connection taken last that has had none.
    void reply(std::string_view status, std::string_view body, size_t promised = 0) {
        // A promise beyond the body leaves the answer short: 8 promised for "half" announces 8
        // bytes, sends 4 and closes. As the status is put in as it stands, it can carry further
        // header lines.
        const std::string text = fillIn("HTTP/1.1 %s\r\nConnection: close\r\nContent-Length: %d\r\n\r\n%s", status,
                                        std::max(promised, body.size()), body);
        // Without MSG_NOSIGNAL a client that has already gone would end the whole test run through
        // SIGPIPE.
        send(connections_.back(), text.data(), text.size(), MSG_NOSIGNAL);
        close(connections_.back());
        connections_.pop_back();
    }

private:
    static bool readable(int socket, int milliseconds = patienceMilliseconds) {
        pollfd wanted{socket, POLLIN};
        return poll(&wanted, 1, milliseconds) == 1;
    }

    int listener_ = socket(AF_INET, SOCK_STREAM, 0), port_ = 0;
    std::vector<int> connections_;
};

struct CurlHttpTest : testing::Test {
    // Keeps curl from sending these requests to a proxy named in the environment.
    static void SetUpTestSuite() { setenv("no_proxy", "*", 1); }

    void send(HttpRequest request) {
        http->send(std::move(request), [this](const HttpAnswer& answer) { answers[answer.url] = answer; });
    }
    std::string answerTo(const std::string& url) {
        for (int waited = 0; !answers.contains(url); ++waited) {
            if (waited == patienceMilliseconds) return "no answer";
            usleep(1000);
            http->deliver();
        }
        const HttpAnswer& answer = answers[url];
        return fillIn("%d %d %s%s", answer.success, answer.status, answer.body, answer.tag);
    }

    Server server;
    std::unique_ptr<Http> http = makeCurlHttp();
    std::map<std::string, HttpAnswer> answers;
};

}  // namespace

TEST_F(CurlHttpTest, PostsAndBringsBackAnyStatus) {
    const std::string body("a=1\0&end", 8);
    send({server.url("/login"), HttpRequest::Method::post, {"X-Town: 4"}, body, " tagged"});
    // The default ending would stop at the blank line before the body, whose zero byte must arrive
    // too.
    const std::string request = server.take("&end");
    EXPECT_THAT(request, testing::StartsWith("POST /login "));
    EXPECT_THAT(request, HasSubstr("X-Town: 4\r\n"));
    EXPECT_THAT(request, testing::EndsWith(body));
    server.reply("503 Busy", "later");
    EXPECT_EQ(answerTo(server.url("/login")), "1 503 later tagged");
}

TEST_F(CurlHttpTest, QueuedRequestsWaitTheirTurnAndOthersPassThem) {
    send({server.url("/first")});
    send({server.url("/second")});
    EXPECT_THAT(server.take(), HasSubstr("GET /first "));
    send({.url = server.url("/urgent"), .atOnce = true});
    EXPECT_THAT(server.take(), HasSubstr("GET /urgent "));
    server.reply("200 OK", "u");
    EXPECT_EQ(answerTo(server.url("/urgent")), "1 200 u");
    // The end of /urgent lets nobody move up: /second waits until /first has its answer.
    EXPECT_FALSE(server.isCalled());
    server.reply("200 OK", "f");
    EXPECT_THAT(server.take(), HasSubstr("GET /second "));
}

TEST_F(CurlHttpTest, FollowsRedirectsWithinHttpOnly) {
    send({server.url("/moved")});
    server.take();
    server.reply("302 Found\r\nLocation: /here", "");
    EXPECT_THAT(server.take(), HasSubstr("GET /here "));
    // The ftp address points at this same server, so a client that followed it would be seen
    // calling.
    server.reply("302 Found\r\nLocation: " + server.url("/secret", "ftp"), "");
    EXPECT_EQ(answerTo(server.url("/moved")), "0 -1 ");
    EXPECT_FALSE(server.isCalled());
}

TEST_F(CurlHttpTest, AddressesWithoutHostOrOfOtherKindsFindNoConnection) {
    for (const std::string& url : {std::string(), std::string("file://localhost/etc/passwd"), server.url("/", "ftp"),
                                   "http:///" + server.url("/").substr(7), server.url("/").substr(7)}) {
        send({url});
        EXPECT_EQ(answerTo(url), "0 -1 ") << url;
    }
    EXPECT_FALSE(server.isCalled());
}

TEST_F(CurlHttpTest, HalfAnAnswerOrNoneInTimeIsAFailure) {
    send({server.url("/cut")});
    server.take();
    server.reply("200 OK", "half", 8);
    EXPECT_EQ(answerTo(server.url("/cut")), "0 -1 ");

    http.reset();
    http = makeCurlHttp(0.05);
    // Never taken: the system completes the connection from the backlog, and only the client's own
    // time limit ends the wait.
    send({server.url("/silent")});
    EXPECT_EQ(answerTo(server.url("/silent")), "0 -1 ");
}

TEST_F(CurlHttpTest, ForgetsAndEndsWithoutWaitingForTheServer) {
    send({""});
    http->forgetAll();
    send({"/after"});
    answerTo("/after");
    EXPECT_EQ(answers.size(), 1u);

    send({server.url("/hangs")});
    send({server.url("/waits")});
    server.take();
    const auto start = std::chrono::steady_clock::now();
    http.reset();
    EXPECT_LT(std::chrono::steady_clock::now() - start, 10s);
}
