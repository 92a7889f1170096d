/*
 * Checks two ways to learn whether an address can be reached: NetworkManager with its listener,
 * and the device's own check with a callback. In both, an HTTP error status still counts as
 * reached, and an address for which the test sets no answer counts as missed.
 */
#include <gmock/gmock.h>

#include "support/ServicesFixture.h"

namespace {

class ConnectionCheck : public ServicesFixture, public NetworkConnectionListener {
protected:
    void onNetworkConnectionSuccess(const std::string& url) override { heard.push_back("reached " + url); }
    void onNetworkConnectionFailed(const std::string& url) override { heard.push_back("missed " + url); }

    std::vector<std::string> heard;
};

TEST_F(ConnectionCheck, AnyAnswerCountsAsReachedAndNobodyHearsOfItAfterUnregistering) {
    NetworkManager& network = services->network;
    http.answer("a.example/", 503);
    network.setListener(this);
    network.checkConnection("https://a.example/");
    network.checkConnection("https://b.example/");
    step(2);
    // Still under way after one step, when the listener is taken away. Its result must then go
    // unheard, which leaves two entries.
    network.checkConnection("https://a.example/");
    step();
    network.setListener(nullptr);
    step();
    EXPECT_THAT(heard, testing::ElementsAre("reached https://a.example/", "missed https://b.example/"));
}

TEST_F(ConnectionCheck, TheDeviceCanTryAnAddressToo) {
    http.answer("a.example/", 404);
    // Keeps the result in the Store under the address itself, where the checks below read it.
    services->bridge.setNetworkCallback(
        [](bool reachable, const std::string& address) { engine::Store::get().write(address, reachable); });
    for (const char* address : {"https://a.example/", "https://b.example/"})
        services->bridge.checkNetworkConnection(address);
    step();
    // The default is the opposite of the expected value, so a callback that never came fails the
    // test too.
    EXPECT_TRUE(layer->store->flag("https://a.example/", false));
    EXPECT_FALSE(layer->store->flag("https://b.example/", true));
}

}  // namespace
