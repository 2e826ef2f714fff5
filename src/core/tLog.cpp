#include "core/tLog.h"

#include "engine/base/Log.h"

static void LogTag(const std::string& tag, const char* color) {
  if (!tag.empty()) LogLine("<color=#" + std::string(color) + ">::::" + tag + "::::</color>");
}

void tLog::Log(const Json& what, const std::string& tag, int lv) {
  if (lv > LogLv) return;
  LogTag(tag, "ff0000ff");
  LogLine(what.AsString());
}

void tLog::LogError(const Json& what, const std::string& tag) {
  LogTag(tag, "ff000000");
  ::LogError(what.AsString());
}
