// Dates as the game's wire format writes them: year-month-day-hour-minute-second, of the place where it is
// played.
#pragma once

#include <string>

std::string DateNow();
// Whole seconds from one date to the other; throws ParseError when one is no date.
long long SecondsBetween(const std::string& from, const std::string& to);
