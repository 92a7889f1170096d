/*
 * Inserts from the right, so the places still to come stay valid.
 */
#pragma once

#include <string>

// "1234567" becomes "1,234,567".
inline std::string withCommas(std::string digits) {
    for (int place = int(digits.size()) - 3; place > 0; place -= 3) digits.insert(place, ",");
    return digits;
}
