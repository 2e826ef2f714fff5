// The forms in which the first mode's records stand in a save. Every reader throws ParseError.
#pragma once

#include <string>
#include <vector>

#include "config/Table.h"
#include "engine/base/Dic.h"
#include "engine/base/Json.h"
#include "engine/base/Number.h"
#include "engine/base/Vector2.h"

class SaveTexts {
 public:
  using Texts = std::vector<std::string>;

  static const Json& Needed(const Json& record, const std::string& key);
  static std::string Str(const Json& record, const std::string& key) {
    return Needed(record, key).AsString();
  }
  static int Int(const Json& record, const std::string& key) { return Needed(record, key).AsInt(); }
  static const std::vector<Json>& Items(const Json& record, const std::string& key);
  static const Dic<std::string, Json>& Entries(const Json& record, const std::string& key);
  static const std::string& Known(const Table& table, const std::string& id) { return table[id].Id(); }

  // Small records are one text.
  static Texts Fields(const std::string& text, char separator, size_t least);
  static Texts Ids(const std::string& text) { return text.empty() ? Texts() : Split(text, ','); }
  static Vector2 ReadPos(const std::string& text);
  static std::string WritePos(Vector2 pos);  // to two decimals

  // Lists and maps of plain values are JSON inside a text.
  static Texts ReadList(const Json& record, const std::string& key);
  static std::string WriteList(const Texts& list);
  template <class V>
  static Dic<std::string, V> ReadMap(const Json& record, const std::string& key) {
    const Json inner = Json::Object({{key, Json::Parse(Str(record, key), key)}});
    Dic<std::string, V> map;
    for (auto& [id, value] : Entries(inner, key))
      if constexpr (std::is_same_v<V, bool>)
        map.Set(id, value.AsBool());
      else
        map.Set(id, value.AsInt());
    return map;
  }
  template <class V>
  static std::string WriteMap(const Dic<std::string, V>& map) {
    Json all = Json::Object();
    for (auto& [id, value] : map) all[id] = value;
    return all.Write();
  }

  // Records that write themselves.
  template <class Records>
  static Json SaveList(const Records& records) {
    Json all = Json::Array();
    for (auto& record : records) all.Add(record->SaveToJson());
    return all;
  }
  template <class Records>
  static Json SaveMap(const Records& records) {
    Json all = Json::Object();
    for (auto& [id, record] : records) all[id] = record->SaveToJson();
    return all;
  }
};
