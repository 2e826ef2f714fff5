// The agent who offers a port's job, a letter to carry or goods to fetch, and takes the goods when they come.
// A mark over his head says when either is due.
#pragma once

#include "firstmode/port/PortNpcBase.h"

class QuestDialog;

class RewardNpc : public PortNpcBase {
 public:
  static constexpr const char *Id = "rewardman", *Mission1Path = "Prefab/UI/Widget/mission1",
                              *Mission2Path = "Prefab/UI/Widget/mission2";
  static constexpr const char *AcceptLetterTaskTalk = "25101", *AcceptBusinessTaskTalk = "25103",
                              *BusinessHintTaskTalk = "25104";
  enum State { OnOffer = 0, Accepted = 1, Nothing = 2 };

  static RewardNpc* CreateMe(const std::string& npcId, const std::string& taskId, Object* root);
  void RefreshNpc() override;
  void OnClick() override;

  std::string TaskId;
  State TaskState = Nothing;

 private:
  void CheckTaskState();
  void InitIcon();
  bool IsLetter_() const;
  std::vector<std::string> Requirement_() const;  // kind, port, goods, count
  void Offer_();
  void OnOfferEnd_();
  void CloseOffer_();
  void Accept_();
  void HandIn_();
  void OnTaskComplete();

  Child<Object> IconPos{this, "IconPos"};
  Ref<Object> TipIcon;
  Ref<QuestDialog> questDialog;
};
