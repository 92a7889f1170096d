#pragma once

#include <string>

class TrillionNumber;

// The two highest groups of an amount, for a line of text: "12M 345K", "1234万5678".
std::string moneyText(const TrillionNumber& amount);
