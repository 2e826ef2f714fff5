// The player's own sheet in the first mode, behind the portrait: materials, the fleet's standing, how large
// it may be, and the settings. Each tab is a panel that fills itself when it is made.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "firstmode/frame/SmallWidgets.h"
#include "ui/framework/PanelBase.h"

class QuestDialog;

class ProtaInfoPanel : public PanelBase {
 public:
  static constexpr const char *ButtonSelectSpritePath = "Sprite/UI/common/23",
                              *ButtonUnselectSpritePath = "Sprite/UI/common/22";
  static inline Ref<ProtaInfoPanel> Instance;

  using PanelBase::Init;
  void Init(SimpleCallback exitCb);
  void Show() { OnMatClick(); }
  void OnMatClick();
  void OnFleetClick();
  void OnPlayerClick();
  void OnSetClick();
  void OnExit();
  void Kill(SimpleCallback cb = {}) override;

 private:
  void SetButtonSprites();
  template <class Tab>
  void Select_(Button& button, const char* log);

  Child<Button> btn_Mat{this, "root/BillOfMaterialsBtn"}, btn_Fleet{this, "root/FleetDataBtn"},
      btn_Player{this, "root/FleetSizeSkillBtn"}, btn_Set{this, "root/SettingBtn"};
  Child<Object> WidgetPos{this, "root/WidgetPos"};
  Ref<PanelBase> ShowInfo;
  Ref<ExitWidget> exitWidget;
  SimpleCallback ExitCb;
};

class MatBillPanel : public PanelBase {
 public:
  static constexpr int MatCap = 18;
  void ShowNormalMat() { ShowMats(NormalMatLs); }
  void ShowRareMat() { ShowMats(RareMatLs); }

 protected:
  void Init() override;

 private:
  void ShowMats(const std::vector<std::string>& MatsLs);
  static void ShowMat(Object& Mat, const std::string& matId, int Count);

  Child<Button> btn_NormalMat{this, "NormalButton"}, btn_RareMat{this, "RareButton"};
  Child<Object> MatsFather{this, "MaterialList"};
  Child<Object> normalMark_{this, "NormalButton/Choiced"}, rareMark_{this, "RareButton/Choiced"},
      none_{this, "None"};
  std::vector<std::string> NormalMatLs, RareMatLs;
};

class FleetDatumPanel : public PanelBase {
 public:
  static constexpr int GoodsCap = 3;
  static constexpr const char* ExitNationTalk = "25059";
  void Show();
  void OnExitNation();

 protected:
  void Init() override;

 private:
  void OnExitTalkEnd();
  void OnExitNationCancel();
  void OnExitNationConfirm();

  Child<Text> txt_AllRep{this, "PrestigeInfoArea/TotalPrestigeData"},
      txt_AdvRep{this, "PrestigeInfoArea/AdventurePrestigeData"},
      txt_BattleRep{this, "PrestigeInfoArea/CombatPrestigeData"},
      txt_Title{this, "PrestigeInfoArea/TitleData"},
      txt_Nation{this, "PowerSituationArea/AffiliatedForcesData"},
      txt_IceFriend{this, "PowerSituationArea/IceData"}, txt_GodFriend{this, "PowerSituationArea/GodData"},
      txt_JpnFriend{this, "PowerSituationArea/JpData"}, txt_FreFriend{this, "PowerSituationArea/FreeData"};
  Child<Button> btn_ExitNation{this, "PowerSituationArea/Button"};
  Child<Object> newTitle_{this, "PrestigeInfoArea/NewTitle"}, goods_{this, "WarehouseGoodsArea"};
  Ref<QuestDialog> questDialog;
};

class SkillInfoPanel;

class FleetSkillIcon : public Component {
 public:
  static FleetSkillIcon* CreateBlind(Object* obj, int index, SkillInfoPanel* host);
  void OnSelect(bool selected) { SelectFrame->SetActive(selected); }
  void OnClick();

  std::string Idx = "1";

 private:
  Child<Button> btn{this, ""};
  Child<Image> Icon{this, "Icon"};
  Child<Object> SelectFrame{this, "Frame_Green"};
  Ref<SkillInfoPanel> Host;
};

// Reputation lets the fleet grow by one ship at a time.
class SkillInfoPanel : public PanelBase {
 public:
  static constexpr int SkillsCap = 6;
  void OnClickSkillIconBtn(const std::string& idx);

 protected:
  void Init() override;

 private:
  void Show();

  Child<Text> ShipUpperLimitData{this, "SkillUnlockArea/ShipUpperLimitData"},
      PrestigeLimitData{this, "SkillUnlockArea/PrestigeLimitData"},
      SkillName{this, "SkillInfoArea/SkillName"}, SkillIntroduce{this, "SkillInfoArea/SkillIntroduce"},
      txt_SkillRepu{this, "SkillInfoArea/NotlearningInfo/PrestigeLimitData"};
  Child<Image> Icon{this, "SkillInfoArea/SkillIcon/Icon"};
  Child<Object> NoteInfo{this, "SkillInfoArea/NotlearningInfo"}, LearnInfo{this, "SkillInfoArea/LearnedInfo"};
  int TotalSkillIdx = 0;  // how many are unlocked
  std::vector<Ref<FleetSkillIcon>> fleetSkillIcons;
};
