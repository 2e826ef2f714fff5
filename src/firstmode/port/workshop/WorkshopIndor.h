// The shipyard: the boss builds and buys ships, the engineer makes equipment and raises ships, and three
// workers talk. The two at the saw hold whole conversations, a short line each in turn.
#pragma once

#include "firstmode/port/IndoorBase.h"

class WorkshopIndor : public IndoorBase {
 public:
  static constexpr const char* ResPath = "Prefab/Port/PortIndoor/ShipYardIndoor";
  static WorkshopIndor* CreateMe();
  void OnBossClick();
  void OnEngineerClick();

 private:
  void Init_();
  void SwitchTalk_() override;
  std::string GetRandomNpcTalk_(const Speaker& speaker) override;
  bool IsSawyerSpeaking_() const {
    return CurTalkT.Get() == workerAT.Get() || CurTalkT.Get() == workerBT.Get();
  }
  void DrawConversation_();

  Child<Object> bossT{this, "body/Role3"}, engineerT{this, "body/Role2"},
      workerAT{this, "body/SawWood/Role5"}, workerBT{this, "body/SawWood/Role4"},
      workerCT{this, "body/Role1"};
  Child<Button> btn_Boss{this, "body/UI/btn_Boss"}, btn_Engineer{this, "body/UI/btn_Engineer"};
  std::vector<std::string> curLoopDialogs;
  size_t dialogIndex = 0;
};
