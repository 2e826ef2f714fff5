// The college, and the conversation with its dean. Each college teaches one technology, for gold, to whoever
// knows the one before it.
#pragma once

#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/IndoorBase.h"

class CollegeWeidget;

class CollegeInDoor : public IndoorBase {
 public:
  static constexpr const char* ResPath = "Prefab/Port/PortIndoor/CollegeIndoor";
  static CollegeInDoor* CreateMe();
  void PresidentClick();

 private:
  Child<Object> PresidentT{this, "body/DeanOfCollege"}, ScholarT{this, "body/Scholar"};
  Child<Button> btnPresident{this, "body/UI/PresidentButton"};
};

class CollegeDialog : public BuildingDialog {
 public:
  static constexpr const char *StudyTechHint = "是否花费{0}金币学习{1}？",
                              *PreTechLackHint = "前置科技未学习，无法学习该科技！",
                              *LackGoldHint = "金币不足！", *StudySuccessTalk = "25065";
  CollegeDialog();

 private:
  void OpenCollegePanel();
  void OpenTechnologyPanel();
  void OnStudyClick();
  void OnConfirmStudy();

  std::string techId;
};
