// Reads a configuration table from the game's text files. Nothing is kept here.
#pragma once

#include <string>

#include "engine/base/Json.h"

class JsonDataMgr {
 public:
  static inline const std::string JsonDataPath = "Data/", KeldJsonDataPath = "KeldData/";

  // Null after a log line when there is no such table; ParseError with file, line and column when it is
  // broken.
  static Json GetData(const std::string& filename) { return Read(JsonDataPath, filename); }
  static Json GetKeldData(const std::string& filename) { return Read(KeldJsonDataPath, filename); }

 private:
  static Json Read(const std::string& folder, const std::string& filename);
};
