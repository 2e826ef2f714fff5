// The log: ordinary lines and errors, on standard output and error, plain text.
//
// Errors are counted; a run without a window prints the count at its end. A line that may repeat every frame
// goes through LogOnce.
#pragma once

#include <string>
#include <vector>

void LogLine(const std::string& text);
void LogError(const std::string& text);
void LogOnce(const std::string& text);  // an error line, the first time only

int LogErrorCount();
std::vector<std::string> LogErrors();  // the first thousand of them
void ClearLogErrors();                 // also lets LogOnce speak again
