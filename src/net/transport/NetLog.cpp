#include "net/transport/NetLog.h"

#include <algorithm>
#include <array>

#include "core/tLog.h"
#include "engine/base/Number.h"

namespace {

constexpr size_t LongestText = 300;  // bytes
constexpr size_t MostItems = 10;
constexpr std::array<std::string_view, 4> Personal = {"uid", "openid", "name", "nickname"};

// Texts often hold JSON of their own.
Json MaskedText(const std::string& text) {
  if (text.size() > LongestText) return SubChars(text, 0, 80) + "… (" + std::to_string(text.size()) + ")";
  if (!text.starts_with('{') && !text.starts_with('[')) return text;
  try {
    return NetLog::Masked(Json::Parse(text)).Write();
  } catch (const ParseError&) {
    return text;
  }
}

}  // namespace

Json NetLog::Masked(const Json& value) {
  if (value.kind() == Json::Kind::String) return MaskedText(value.AsString());
  if (value.IsArray()) {
    Json items = Json::Array();
    for (auto& item : value.Items()) {
      if (items.Count() == MostItems) {
        items.Add("… (" + std::to_string(value.Count()) + ")");
        break;
      }
      items.Add(Masked(item));
    }
    return items;
  }
  if (!value.IsObject()) return value;
  Json entries = Json::Object();
  for (auto& [key, entry] : value.Entries())
    entries[key] = std::count(Personal.begin(), Personal.end(), key) ? Json(Hidden) : Masked(entry);
  return entries;
}

void NetLog::Log(const Json& what, const std::string& tag) {
  tLog::Log(Masked(what), tag);
}
