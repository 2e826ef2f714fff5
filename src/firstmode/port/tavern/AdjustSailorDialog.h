// The tavern's keeper brings the crew to full strength, to half of it, or to what the ships need. Hiring
// costs gold; only the needed crew comes free to whoever cannot pay, so that no fleet is stranded.
#pragma once

#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/port/BuildingDialog.h"

class AdjustSailorDialog : public BuildingDialog {
 public:
  static constexpr const char *ExpelSailorTalk = "80221", *ExpelSailorConfirmTalk = "80222",
                              *RecruitSailorTalk = "80223", *RecruitSailorConfirmTalk = "80224",
                              *AdjustSailorTalk = "80225", *AdjustSailorConfirmTalk = "80226",
                              *LackGoldsTalk = "80227", *LackGolds2Talk = "25093";
  explicit AdjustSailorDialog(SimpleCallback onExit);
  void OnFullSailorClick();
  void OnHalfSailorClick();
  void OnJustSailorClick();

 private:
  void OpenAdjustPanel();
  void Offer_(int target, bool isNecessary);
  void OnRecruitSailorConFirm(int num, bool isNecessary);
  void Settle_(int change, const char* talkId);  // that costs nothing
  static std::string ChangeCrew_(int change);    // answers the new crew
};

class AdjustSailorWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Pub/AdjustSailorPanel";
  static AdjustSailorWidget* CreatMe(Object* parent, AdjustSailorDialog& father);
  void Show();

 private:
  Child<Text> txt_CurSailorNum{this, "MessageArea/CurSailorData"},
      txt_MaxSailorNum{this, "MessageArea/MaxSailorData"},
      txt_NecSailorNum{this, "MessageArea/NecessarySailorData"};
  Child<Button> btn_Cancel{this, "CancelButton"}, btn_FullSailor{this, "FullButton"},
      btn_HalfSailor{this, "HalfButton"}, btn_JustSailor{this, "NecessarySailorButton"};
};
