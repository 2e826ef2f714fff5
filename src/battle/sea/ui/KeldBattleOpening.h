// Before the first shot: whom the player fights, in a picture and a few words. It closes by itself.
#pragma once

#include <string>

#include "engine/ui/Graphic.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldBattleOpening : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& battleType, SimpleCallback animEnd);
  void ShowMonster(const std::string& kind);  // the one of the tables, in place of the picture for all
  void ShowCaptain(const std::string& sailor);
  void OnAnimEnd();

  SimpleCallback AnimEndCallback;

 private:
  Child<Image> BattleTypeImage_{this, "BattleTypeImage"};
  Child<Text> TypeText_{this, "TypeText/Text"};
  Child<Image> captain_{this, "Captain/icon"};
};

}  // namespace KeldSea
