// An event ashore with two answers. Each says beforehand what it brings; the one chosen is then told to its
// end.
#pragma once

#include <vector>

#include "game/landexplore/ui/LandEventSheet.h"

namespace KeldSea {

class LandEventChoicePanel : public LandEventSheet {
 public:
  static LandEventChoicePanel* CreateMe(Id type, Id eventId, Id drop, SimpleCallback_Int cb);
  static std::string GetMatInfo(const std::string& pair);
  void ShowMats(const std::string& pair);
  void ShowBuff(const std::string& buff);
  void ShowEmployee(const std::string& pair);

 private:
  void OnClickConfirm_() override;
  void ShowResult(bool isLeft);
  void ShowChoice_(bool on);

  Child<Object> Area2{this, "root/Info_2"}, Area3{this, "root/Info_3"}, ChoiceGroup{this, "root/ChoiceGroup"};
  Child<Text> Info1{this, "root/Info_1/TextData"}, Info2{this, "root/Info_2/TextData"};
  Child<Button> LeftBtn{this, "root/ChoiceGroup/LeftBtn"}, RightBtn{this, "root/ChoiceGroup/RightBtn"};
  Child<Text> LeftBtnText{this, "root/ChoiceGroup/LeftBtn/Text"};
  Child<Text> LeftEffText{this, "root/ChoiceGroup/LeftBtn/EffectText"};
  Child<Text> RightBtnText{this, "root/ChoiceGroup/RightBtn/Text"};
  Child<Text> RightEffText{this, "root/ChoiceGroup/RightBtn/EffectText"};
  Child<Text> ResultText{this, "root/Info_3/ResultText"}, RewardText{this, "root/Info_3/Rewards/Text"};
  Child<Object> MatFather{this, "root/Info_3/Rewards"};
  Child<Image> img_Buff{this, "root/Info_3/Rewards/img_buff"};
  std::vector<std::string> outcomes_;  // of the left answer and the right
  int Choice = 0;
  SimpleCallback_Int EventCallback;
};

}  // namespace KeldSea
