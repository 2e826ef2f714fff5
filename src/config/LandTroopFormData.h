// Where the soldiers of a land team stand round its anchor: three formations, chosen by the number of
// soldiers.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Vector2.h"

class Object;

namespace KeldSea {

struct TroopPosData {
  Vector2 Pos;    // from the team's anchor, for a team on the left; enemies stand mirrored
  int Index = 0;  // which soldier stands here
};

class LandTroopFormData {
 public:
  std::string LoadPath = "KeldData/GameData/TroopFormData";
  std::string SavePath = "/Resources/KeldData/GameData/TroopFormData";
  Dic<std::string, std::vector<TroopPosData>> TroopFormDic;  // "small", "middle", "large"

  void LoadFormDataJson();
  const std::vector<TroopPosData>& GetTroopForm(int troopNum) const;

  // For authors: every child of `transform` is a formation, every child of that a soldier's place.
  void GenerateTroopFormDic(const Object* transform);
  void SaveToJson() const;
};

}  // namespace KeldSea
