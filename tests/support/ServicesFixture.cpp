/*
 * Starts and ends the services around each test, and in between to play a restart or a crash; the
 * two differ only in the commit.
 */
#include "support/ServicesFixture.h"

using namespace engine;

ServicesFixture::ServicesFixture() : gameServices(cloudFolder.path()) { startServices(); }

ServicesFixture::~ServicesFixture() { endServices(); }

void ServicesFixture::restart(const View& view) {
    layer->store->commit();
    crash(view);
}

void ServicesFixture::crash(const View& view) {
    endServices();
    restartEngine(view);
    startServices();
}

void ServicesFixture::putAsset(const std::string& path, std::string_view bytes) {
    ASSERT_TRUE(writeFile(ownAssets_.path() + path, bytes));
}

void ServicesFixture::startServices() {
    // Searched before `artworks`, so a file from `putAsset` wins.
    layer->files.addSearchPath(ownAssets_.path());
    layer->files.addSearchPath("artworks");
    services = std::make_unique<Services>();
}

void ServicesFixture::endServices() {
    // Nodes go while the services still exist.
    stage().clear();
    http.forgetAll();
    services = nullptr;
}
