#pragma once

#include <string>

namespace engine {
struct HttpAnswer;
}

// Which season's event runs: the server names it.

void askForSeason();  // at the start, and on each new day
void getEventFromJson(const std::string& url);
void onEventFromJsonRequestCompleted(const engine::HttpAnswer& answer);
void openSeason();
int isInEvent();
bool isInHalloween();
bool isInXmas();
bool isInNewYear();
