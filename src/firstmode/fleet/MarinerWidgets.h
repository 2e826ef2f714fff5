// The parts of the list of sailors: a sailor's row, and the buttons that narrow the list.
#pragma once

#include <string>

#include "firstmode/frame/SmallWidgets.h"

// Rows are reused: the list calls Show with another id when the page changes, and all that is
// displayed must be rewritten there, or it would still describe the previous sailor.
class MarinerWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/MarinerWidget";
  static constexpr const char *StarLightPath = "Sprite/UI/common/StarA",
                              *StarDarkPath = "Sprite/UI/common/StarB";
  static constexpr int StarCount = 6;

  // Static because MarinerInfoPanel draws its own star list with it.
  static void ShowStar(const Object& starList, int starNum);
  void Show(const std::string& sailor);

  // Set by the list after creation and called with the id that the row holds at the time of the
  // tap.
  SimpleCallback_String OnCliclCallback;

 protected:
  void Init() override { btn_Main->SetClick({this, &MarinerWidget::OnMainClick}); }

 private:
  void OnMainClick() { OnCliclCallback(sailorID); }
  void ShowPlace_();

  std::string sailorID;
  Child<Button> btn_Main{this, "MainButton"};
  Child<Image> img_Icon{this, "SailorIcon"};
  Child<Object> StarList{this, "StarList"}, ShipNum{this, "ShipIDIcon"}, LeveUp{this, "UpgradeStar"};
  Child<Text> txt_ShipNum{this, "ShipIDIcon/ShipIDData"}, txt_Name{this, "SailorNameData"},
      txt_Job{this, "ProfessionData"}, txt_Level{this, "LevelData"}, txt_Leader{this, "LeadershipData"},
      txt_Know{this, "KnowledgeData"}, txt_Cannon{this, "ArtilleryData"}, txt_Sailing{this, "NavigationData"},
      txt_Skill{this, "SkillData"}, txt_AutoSkill{this, "PassiveSkillData"}, txt_Pos{this, "LocationData"};
};

// Knows nothing of jobs or sailors. The list decides what each number stands for and whether it
// can be pressed.
class MarinerClassifyWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/SailorSortBtnWidget";

  // Buttons count from 1. Each also closes the area.
  void SetButton(int number, bool isInteractable, SimpleCallback onClick);

 protected:
  void Init() override;

 private:
  // The page's active state is the only record of open or closed, so closing from a filter button
  // needs no flag reset.
  void OnMainClick() { mainPage->SetActive(!mainPage->ActiveSelf()); }
  void CloseMainPage() { mainPage->SetActive(false); }

  Child<Button> btn_Main{this, "SailorSortBtn"};
  // The buttons lie inside mainPage, so hiding it hides them too.
  Child<Object> mainPage{this, "SortArea"}, buttons_{this, "SortArea/List"};
};
