#include "firstmode/port/RewardNpc.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/talks/TalkChoice_Two.h"

static const MadeFrom<RewardNpc> madeRewardNpc{"Prefab/Port/Seaport/NPC/NPC_wld/rewardman"};

RewardNpc* RewardNpc::CreateMe(const std::string& npcId, const std::string& taskId, Object* root) {
  auto* npc =
      StagioUtils::CreateObjBinding<RewardNpc>(ResPath + GameConfig::PortNpcCfg[npcId].Str("res"), root);
  npc->Init(npcId, root);
  npc->TaskId = taskId;
  npc->RefreshNpc();
  return npc;
}

void RewardNpc::RefreshNpc() {
  CheckTaskState();
  InitIcon();
}

void RewardNpc::CheckTaskState() {
  TaskState = !Global::GameWorldData->MyGameTask->CheckRewardTask(TaskId) ? Nothing
              : MyFleetData().CheckRewardTask(TaskId)                     ? Accepted
                                                                          : OnOffer;
  tLog::Log(static_cast<int>(TaskState), "任务状态");
}

void RewardNpc::InitIcon() {
  TipIcon->Destroy();
  if (TaskState == OnOffer)
    TipIcon = StagioUtils::CreateObj(Mission1Path, IconPos.Get());
  else if (TaskState == Accepted && GameTaskTool::CheckRewardTaskOk(TaskId))
    TipIcon = StagioUtils::CreateObj(Mission2Path, IconPos.Get());
}

bool RewardNpc::IsLetter_() const {
  return GameConfig::RewardTaskCfg[TaskId].Str("stype") == "1";
}

std::vector<std::string> RewardNpc::Requirement_() const {
  return Split(GameConfig::RewardTaskCfg[TaskId].Str("requirement"), ',');
}

void RewardNpc::OnClick() {
  if (TaskState == OnOffer) return Offer_();
  if (TaskState == Accepted && !IsLetter_()) return HandIn_();
  PortNpcBase::OnClick();
}

void RewardNpc::Offer_() {
  const auto wanted = Requirement_();
  const auto talks =
      IsLetter_()
          ? BuildingDialog::Talk(AcceptLetterTaskTalk, {GameConfig::PortCfg[wanted.at(1)].Str("name")})
          : BuildingDialog::Talk(AcceptBusinessTaskTalk,
                                 {wanted.at(3), GameConfig::GoodsJsonCfg[wanted.at(2)].Str("good")});
  questDialog = QuestDialog::CreateMe(talks, false, {this, &RewardNpc::OnOfferEnd_});
  Global::portMain->OnTalk();
}

void RewardNpc::OnOfferEnd_() {
  if (!MyFleetData().CanAcceptTask()) return CloseOffer_();
  TalkChoice_Two::CreateMe(questDialog->GetBottomSpot(), {this, &RewardNpc::CloseOffer_},
                           {this, &RewardNpc::Accept_}, "取消", "确定");
}

void RewardNpc::CloseOffer_() {
  Global::portMain->OnTalkEnd();
  questDialog->KillSelf();
}

void RewardNpc::Accept_() {
  CloseOffer_();
  MyFleetData().AcceptRewardTask(std::make_shared<GameTaskObj>(TaskId, GameTaskObj::RewardTask, 0));
  RefreshNpc();
}

void RewardNpc::HandIn_() {
  PortMain& town = *Global::portMain;
  if (GameTaskMgr::CheckTasksTrigger(GameTaskMgr::RewardNpc, {this, &RewardNpc::OnTaskComplete},
                                     {town.PortData->PortID}))
    return town.OnTalk();
  const std::string& destination = GameConfig::RewardTaskCfg[TaskId].Str("destination");
  town.portUI->ShowTalk(
      BuildingDialog::Talk(BusinessHintTaskTalk, {GameConfig::PortCfg[destination].Str("name")}));
}

void RewardNpc::OnTaskComplete() {
  Global::portMain->OnTalkEnd();
  RefreshNpc();
  const auto wanted = Requirement_();
  MyFleetData().TakeOutGoods(wanted.at(2), ParseInt(wanted.at(3)));
}
