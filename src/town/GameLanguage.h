#pragma once

#include <string>

#include "engine/core/Color.h"

// The language in force, and what hangs on it and on the device: folders of pictures, fonts, the style of amounts.

void setLanguage(int page, bool starting);  // a LanguagePage
void adoptSavedLanguage();
const std::string& getLanguageFile();  // "" (Japanese), "en/", "sh/", "zh/"
bool isEnglish();
std::string getTextFile();  // the font
int getLanguageLineSpace();
constexpr engine::Color getLabelColor() { return engine::hex("6e472c"); }
bool isLowRes();
std::string getGraphicFile();
void showTwitterWithSearch();
