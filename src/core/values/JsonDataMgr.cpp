#include "core/values/JsonDataMgr.h"

#include "engine/base/Log.h"
#include "engine/scene/Resources.h"

Json JsonDataMgr::Read(const std::string& folder, const std::string& filename) {
  // Tests and tools open no assets and take those of the working copy.
  if (Resources::Folder().empty()) Resources::Open("assets");
  if (Resources::HasText(folder + filename))
    return Json::Parse(Resources::GetText(folder + filename), folder + filename);
  LogLine("没有此文件:" + filename);
  return {};
}
