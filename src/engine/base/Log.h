// The log: ordinary lines, errors and faults, on standard output and error, plain text.
//
// An error is a refusal that the game is prepared for: a rule says no, a disk is full. A fault is a mistake
// of ours that the engine has survived: a caught exception, a missing child, sprite or template, a place that
// is no number. A fault counts as an error too, and fails the test or journey in which it happens.
#pragma once

#include <cstdio>
#include <string>
#include <vector>

void LogLine(const std::string& text);
void LogError(const std::string& text);
void LogFault(const std::string& text);
void LogOnce(const std::string& text);  // a fault that may repeat every frame: the first time only

// From now on everything goes there; without one, to the console again. Answers the file before.
std::FILE* LogInto(std::FILE* file);

int LogErrorCount();
std::vector<std::string> LogErrors();  // the first thousand of them
void ClearLogErrors();                 // also lets LogOnce speak again; faults stay until they are taken
std::vector<std::string> TakeLogFaults();
