/*
 * Runs an operation so that a std::exception ends as a logged fault and false, and throws the
 * ParseError for something that is missing.
 */
#include "engine/base/Guard.h"

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Shared.h"

bool RunGuarded(const std::function<void()>& operation, const char* what) {
  try {
    operation();
    return true;
  } catch (const std::exception& error) {
    LogFault(std::string(what) + ": " + error.what());
    return false;
  }
}

void NotThere(const std::type_info& type) {
  throw ParseError(std::string("not there: ") + type.name());
}
