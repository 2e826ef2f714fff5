#include "firstmode/port/workshop/WorkshopIndor.h"

#include <array>

#include "config/GameConfig.h"
#include "engine/base/Random.h"
#include "firstmode/port/workshop/EquipmentBuildingDialog.h"
#include "firstmode/port/workshop/ShipBuildingDialog.h"

static const MadeFrom<WorkshopIndor> madeWorkshopIndor{WorkshopIndor::ResPath};

WorkshopIndor* WorkshopIndor::CreateMe() {
  auto* room = StagioUtils::CreateObjBinding<WorkshopIndor>(ResPath);
  room->Init_();
  return room;
}

void WorkshopIndor::Init_() {
  Open_("造船厂");
  btn_Boss->SetClick({this, &WorkshopIndor::OnBossClick});
  btn_Engineer->SetClick({this, &WorkshopIndor::OnEngineerClick});
  AddSpeaker_(bossT.Get(), "nchat99");
  AddSpeaker_(engineerT.Get(), "nchat101");
  AddSpeaker_(workerAT.Get(), "");
  AddSpeaker_(workerCT.Get(), "nchat106");
  DrawConversation_();
  SwitchTalk_();
}

void WorkshopIndor::OnBossClick() {
  MakeHeld<ShipBuildingDialog>(PauseTalk_());
}

void WorkshopIndor::OnEngineerClick() {
  MakeHeld<EquipmentBuildingDialog>(PauseTalk_());
}

void WorkshopIndor::DrawConversation_() {
  constexpr std::array LoopDialogs{"nchat103", "nchat104", "nchat105"};
  curLoopDialogs = GameConfig::NpcChatCfg.Get(Random::Decor().OneOf(LoopDialogs));
  dialogIndex = 0;
}

void WorkshopIndor::SwitchTalk_() {
  if (!IsSawyerSpeaking_()) return IndoorBase::SwitchTalk_();
  if (++dialogIndex < curLoopDialogs.size())
    return ShowBubble_({CurTalkT.Get() == workerAT.Get() ? workerBT.Get() : workerAT.Get(), ""});
  DrawConversation_();
  CurTalkT = workerAT.Get();  // so that one of the other three goes on
  IndoorBase::SwitchTalk_();
}

std::string WorkshopIndor::GetRandomNpcTalk_(const Speaker& speaker) {
  if (!IsSawyerSpeaking_()) return IndoorBase::GetRandomNpcTalk_(speaker);
  constexpr float Sooner = 3.5f;
  TalkCount += Sooner;
  return curLoopDialogs.at(dialogIndex);
}
