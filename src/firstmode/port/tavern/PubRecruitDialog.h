// Winning a sailor in the tavern: drinks until he warms up, then the question. How many he needs is drawn
// anew for every conversation, and he signs only with a captain who has a name.
#pragma once

#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/port/BuildingDialog.h"

class PubRecruitDialog;
class SailorData;
struct SailorCfg;

// His card.
class PubRecruit : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Panel/Pub/PubRecruit", *DrinkInfo = "请喝酒";
  static PubRecruit* CreateMe(const SailorData& sailorData, PubRecruitDialog& father);
  static std::string GetGoodAtName(const SailorCfg& cfg);
  void CheckGold();

  std::string GoodAtStr;

 private:
  void Show_(const SailorCfg& cfg);

  Child<Text> Intro{this, "root/SailorIntro"}, Job{this, "root/Job_Text"}, GoodAt{this, "root/GoodAt_Text"},
      Skill1{this, "root/Skill_Text_1"}, Skill2{this, "root/Skill_Text_2"},
      price_{this, "root/DrinkBtn/GoldNum"};
  Child<Button> DrinkBtn{this, "root/DrinkBtn"}, RecruitBtn{this, "root/RecruitBtn"},
      Cancel{this, "root/CancelBtn"};
};

class PubRecruitDialog : public BuildingDialog {
 public:
  static constexpr const char *LackGold = "金币不足", *LackRepuTalk = "25094";
  PubRecruitDialog(const std::string& rid, SimpleCallback recruitSucceed, SimpleCallback onExit);
  void RefreshDrinkText();
  void RefreshRecruitText();

 private:
  void ShowSailorInfoPanel() { recruitPanel = PubRecruit::CreateMe(*sailorData, *this); }
  void RecruitSuccess();

  Shared<SailorData> sailorData;
  Ref<PubRecruit> recruitPanel;
  int DrinkMax = 0, DrinkCount = 0;
  SimpleCallback RecruitSucceedCallback;
};
