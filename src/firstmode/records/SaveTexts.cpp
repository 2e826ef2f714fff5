#include "firstmode/records/SaveTexts.h"

#include <cmath>

#include "engine/base/Number.h"

const Json& SaveTexts::Needed(const Json& record, const std::string& key) {
  if (!record.Has(key)) throw ParseError('"' + key + "\" is missing");
  return record[key];
}

const std::vector<Json>& SaveTexts::Items(const Json& record, const std::string& key) {
  if (!Needed(record, key).IsArray()) throw ParseError('"' + key + "\" is no list");
  return record[key].Items();
}

const Dic<std::string, Json>& SaveTexts::Entries(const Json& record, const std::string& key) {
  if (!Needed(record, key).IsObject()) throw ParseError('"' + key + "\" is no object");
  return record[key].Entries();
}

SaveTexts::Texts SaveTexts::Fields(const std::string& text, char separator, size_t least) {
  Texts fields = Split(text, separator);
  if (fields.size() < least) throw ParseError('"' + text + "\" has too few fields");
  return fields;
}

// One far from every sea would overflow the cells of its maps.
Vector2 SaveTexts::ReadPos(const std::string& text) {
  constexpr float Farthest = 10'000;
  Texts xy = Fields(text, ',', 2);
  const Vector2 pos{ParseFloat(xy[0]), ParseFloat(xy[1])};
  if (!(std::fabs(pos.x) <= Farthest && std::fabs(pos.y) <= Farthest))
    throw ParseError("not at sea: " + text);
  return pos;
}

std::string SaveTexts::WritePos(Vector2 pos) {
  return Format("{0},{1}", Round(pos.x, 2), Round(pos.y, 2));
}

SaveTexts::Texts SaveTexts::ReadList(const Json& record, const std::string& key) {
  const Json inner = Json::Object({{key, Json::Parse(Str(record, key), key)}});
  Texts list;
  for (const Json& item : Items(inner, key)) list.push_back(item.AsString());
  return list;
}

std::string SaveTexts::WriteList(const Texts& list) {
  Json all = Json::Array();
  for (const std::string& item : list) all.Add(item);
  return all.Write();
}
