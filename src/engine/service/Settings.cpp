#include "engine/service/Settings.h"

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/service/Files.h"

namespace {

// One group for each kind of value, so that a decimal 1 stays a decimal.
const char* const File = "settings.json";
const char* const Whole = "whole";
const char* const Decimal = "decimal";
const char* const Texts = "text";

// What the file of the present data folder holds.
Json& Values() {
  static Json values;
  static std::string folder;
  if (!values.IsNull() && folder == Files::Folder()) return values;
  folder = Files::Folder();
  values = Json::Object();
  std::string text;
  if (!Files::Read(File, text)) return values;
  try {
    Json read = Json::Parse(text, File);
    if (!read.IsObject()) throw ParseError(std::string(File) + ": not an object");
    for (const char* kind : {Whole, Decimal, Texts})
      if (read.Has(kind) && !read[kind].IsObject())
        throw ParseError(std::string(File) + ": not an object: " + kind);
    values = read;
  } catch (const ParseError& e) {
    LogError(e.what());
    Files::SetAside(File);
  }
  return values;
}

const Json& FindSetting(const char* kind, std::string_view key) {
  const Json& values = Values();
  return values[kind][key];
}

void Set(const char* kind, std::string_view key, const Json& value) {
  Json& values = Values();
  if (FindSetting(kind, key) == value && FindSetting(kind, key).kind() == value.kind()) return;
  for (const char* other : {Whole, Decimal, Texts})
    if (values.Has(other)) values[other].Remove(key);
  values[kind][key] = value;
  Files::Write(File, values.WritePretty());
}

}  // namespace

int Settings::GetInt(std::string_view key, int otherwise) {
  int value = otherwise;
  return TryInt(FindSetting(Whole, key).AsString(), value) ? value : otherwise;
}
float Settings::GetFloat(std::string_view key, float otherwise) {
  float value = otherwise;
  return TryFloat(FindSetting(Decimal, key).AsString(), value) ? value : otherwise;
}
std::string Settings::GetString(std::string_view key, std::string_view otherwise) {
  const Json& value = FindSetting(Texts, key);
  return value.IsNull() ? std::string(otherwise) : value.AsString();
}

void Settings::SetInt(std::string_view key, int value) {
  Set(Whole, key, value);
}
void Settings::SetFloat(std::string_view key, float value) {
  Set(Decimal, key, value);
}
void Settings::SetString(std::string_view key, std::string_view value) {
  Set(Texts, key, value);
}

bool Settings::Has(std::string_view key) {
  for (const char* kind : {Whole, Decimal, Texts})
    if (!FindSetting(kind, key).IsNull()) return true;
  return false;
}

void Settings::Delete(std::string_view key) {
  if (!Has(key)) return;
  Json& values = Values();
  for (const char* kind : {Whole, Decimal, Texts})
    if (values.Has(kind)) values[kind].Remove(key);
  Files::Write(File, values.WritePretty());
}
