#include "core/JsonDataMgr.h"

#include <filesystem>
#include <fstream>
#include <sstream>

#include "engine/base/Log.h"
#include "engine/base/Number.h"

namespace {

// The tables as their authors write them, by lower-case path without ending.
const Dic<std::string, std::filesystem::path>& Files() {
  static const auto files = [] {
    Dic<std::string, std::filesystem::path> found;
    std::filesystem::path root = "assets/tables";
    std::error_code error;
    for (auto& file : std::filesystem::recursive_directory_iterator(root, error))
      if (file.path().extension() == ".json")
        found.Set(Lower(std::filesystem::relative(file.path(), root).replace_extension().generic_string()),
                  file.path());
    return found;
  }();
  return files;
}

}  // namespace

Json JsonDataMgr::Read(const std::string& folder, const std::string& filename) {
  auto* path = Files().Find(Lower(folder + filename));
  if (!path) {
    LogLine("没有此文件:" + filename);
    return {};
  }
  std::stringstream text;
  text << std::ifstream(*path, std::ios::binary).rdbuf();
  return Json::Parse(text.str(), folder + filename);
}
