// Dates as the game's wire format writes them: year-month-day-hour-minute-second.
#pragma once

#include <string>

std::string DateNow();  // China's, wherever the computer is: a journey or summer time never turns it back
// Whole seconds from one date to the other; throws ParseError when one is no date.
long long SecondsBetween(const std::string& from, const std::string& to);
