// One sailor: level, skills, attributes now and after the next star, and what that star costs. Dismissing him
// and raising him are left to the owner.
#pragma once

#include <string>

#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/records/FleetData.h"
#include "ui/framework/PanelBase.h"

// Belongs to one sailor from Init to Kill. The owner may hide it while another screen is open and
// bring it back with CancelHide.
class MarinerInfoPanel : public PanelBase {
 public:
  using SailorAction = SimpleCallbackOf<const Shared<SailorData>&>;

  using PanelBase::Init;
  // Call once, before anything else: exitWidget and Sailor are set here, and the other methods use
  // them unchecked.
  void Init(const std::string& sailor, SailorAction onFire, SailorAction onLevelUp, SimpleCallback onExit);
  // Safe to repeat after Init; it only rewrites what is displayed and binds nothing.
  void Show();
  void Hide() { SetShown_(false); }
  // Only makes the panel visible again. If the sailor changed meanwhile, Show has to be called
  // too.
  void CancelHide() { SetShown_(true); }
  void Kill(SimpleCallback cb = {}) override;

 private:
  void SetShown_(bool isShown);
  void ShowSailor_();
  void ShowExp_();
  void ShowNextStar_();
  void ShowCost_();
  // Passes the shared record itself, so the owner acts on the same sailor that is displayed here.
  void Fire() { OnFire(Sailor); }
  void LevelUp() { OnLevelUp(Sailor); }
  void Exit();

  // Shared, so the record lives on while the panel is open even if it is taken out of the player's
  // sailors.
  Shared<SailorData> Sailor;
  SailorAction OnFire, OnLevelUp;
  SimpleCallback OnExit;
  Ref<ExitWidget> exitWidget;

  Child<Image> img_Icon{this, "root/SailorArea/SailorIcon"},
      quarters_{this, "root/SailorArea/picture/quarters"};
  Child<Object> starList{this, "root/SailorArea/StarList"};
  Child<Text> txt_Lv{this, "root/SailorArea/LevelData"}, txt_Name{this, "root/SailorArea/SailorNameData"},
      txt_Story{this, "root/SailorArea/Story"}, txt_SkillName{this, "root/SailorArea/SkillInfoBG/skill0"},
      txt_SkillInfo{this, "root/SailorArea/SkillInfoBG/skill0/skillInfo"},
      txt_AutoSkillName{this, "root/SailorArea/SkillInfoBG/skill1"},
      txt_AutoSkillInfo{this, "root/SailorArea/SkillInfoBG/skill1/skillInfo"};
  Child<Text> txt_CurLvLimit{this, "root/InfoArea/LevelLimitData"},
      txt_CurExp{this, "root/InfoArea/EmpiricalValueData"};
  Child<Object> attributes_{this, "root/PropertiesArea"};
  Child<Text> txt_LevelInfo{this, "root/UpgradeArea/Tips"},
      txt_matInfo{this, "root/UpgradeArea/Materials/UpgradeMaterial0/MaterialNumData (1)"};
  // Exactly one of these two is visible after Show: the hint at the highest star, the material
  // below it.
  Child<Object> MaxLevelHint{this, "root/UpgradeArea/MaxLevelHint"},
      LvUpMaterial{this, "root/UpgradeArea/Materials/UpgradeMaterial0"};
  Child<Button> btn_Fire{this, "root/UpgradeArea/FireBtn"}, btn_StarlUp{this, "root/UpgradeArea/UpgradeBtn"};
};
