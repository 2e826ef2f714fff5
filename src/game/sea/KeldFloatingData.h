// Something adrift: material, food, castaways, or an ambush.
#pragma once

#include <string>

#include "engine/base/Json.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class KeldFloatingData {
 public:
  KeldFloatingData(std::string type, Vector2 pos, std::string info)
      : Type(std::move(type)), Pos(pos), Info(std::move(info)) {}
  explicit KeldFloatingData(const Json& data);
  Json SaveToJson() const;

  std::string
      Type;  // "0" gold, "1" wood, "2" silver, "3" copper, "4" iron, "5" ambush, "6" food, "7" castaways
  Vector2 Pos;
  int IsLooted = 0;
  std::string Info;  // the amount, or the pirates' fleet id

  void Refresh() { IsLooted = 0; }
  void Looted() { IsLooted = 1; }
  bool CheckLooted() const { return IsLooted == 1; }
};

}  // namespace KeldSea
