// The player's data folder. Files are written beside the old one and renamed; readable by their owner only. A
// damaged one is set aside, not overwritten.
#pragma once

#include <string>
#include <string_view>

class Files {
 public:
  static const std::string& Folder();
  static void SetFolder(const std::string& folder);
  // Keeps the folder for this process, until it is changed. False when another one has it.
  static bool Lock();
  // `name` may hold folders, but never leads out of the data folder.
  static bool Write(const std::string& name, std::string_view content);
  static bool Read(const std::string& name, std::string& content);
  static bool Has(const std::string& name);
  static bool Delete(const std::string& name);
  static void SetAside(const std::string& name);  // renames it to name.damaged
  // Letters, digits, "-" and "_" stay; every other byte becomes % and two hex digits.
  static std::string SafeName(std::string_view text);
};
