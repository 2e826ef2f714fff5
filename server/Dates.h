// Dates as the game's wire format writes them: year-month-day-hour-minute-second.
#pragma once

#include <string>

std::string DateNow();  // China's, wherever the computer is: a journey or summer time never turns it back
// Seconds since 1970, by the same clock; throws ParseError when it is no date.
long long SecondsOf(const std::string& date);
std::string DateAt(long long seconds);
long long SecondsBetween(const std::string& from, const std::string& to);
