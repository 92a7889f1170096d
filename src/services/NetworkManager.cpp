/*
 * Asks an address for an answer and hands the outcome to the listener registered when the main
 * queue runs the call, not when the check began.
 */
#include "services/NetworkManager.h"

#include "engine/net/Http.h"

using namespace engine;

void NetworkManager::checkConnection(const std::string& url) {
    HttpRequest request;
    request.url = url;
    request.atOnce = true;
    Http::get().send(request, [this](const HttpAnswer& answer) {
        receiver_.post(answer.success ? &NetworkConnectionListener::onNetworkConnectionSuccess
                                      : &NetworkConnectionListener::onNetworkConnectionFailed,
                       answer.url);
    });
}
