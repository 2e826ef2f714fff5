// The look at both armies before the start, and the camera during the fight.
#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleMods.h"
#include "battle/land/LandBattleView.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/ui/LandBattleUI.h"
#include "battle/land/ui/LandTroopInfo.h"
#include "core/ControlMgr.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/SeaCamera.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"

namespace KeldSea {

void LandBattleMain::FollowAnchor_(Vector2 pos) {
  preCameraObj = Object::Make("PreObj")->Add<ViewObjBase>();
  preCameraObj->SetPos(pos);
  Global::SeaCam->SetFollowTarget(preCameraObj->object(), BattleRect);
}

void LandBattleMain::GlideTo_(float x, float seconds, SimpleCallback onArrival) {
  CameraaTween = Tween::LocalMoveX(preCameraObj->object(), x, seconds).OnEnd(std::move(onArrival));
}

// --- The opening

void LandBattleMain::StartFTUEBattleView_() {
  FollowAnchor_(battleView->GetLeftFleetPos());
}

void LandBattleMain::PreStartBattle_() {
  FollowAnchor_(battleView->GetArenaRightCenter());
  BattleMod_->BeforBattleStart({this, &LandBattleMain::StartBattle_});
}

void LandBattleMain::StartBattle_() {
  if (!battleUI) return;  // the scene was left during the talk
  CameraaTween = Tween::CameraSize(Camera::Main()->object(), OpeningSize, 1.5f)
                     .OnEnd({this, &LandBattleMain::PreMoveToLeftLeader_});
  battleUI->CameraStartMove();
}

// Even an army without a captain can be looked at, and start.
float LandBattleMain::LeaderX_() const {
  const LandNpcBase* leader = GetFirstLeader();
  return leader ? leader->GetPos().x : battleView->GetArenaLeftCenter().x;
}

void LandBattleMain::PreMoveToLeftLeader_() {
  GlideTo_(LeaderX_(), 1.5f, {battleUI.get(), &LandBattleUI::FocusOnLeftUI});
  battleUI->CameraStartMove();
}

void LandBattleMain::PreMoveToRightCenter_() {
  GlideTo_(battleView->GetArenaRightCenter().x, 1.5f, {battleUI.get(), &LandBattleUI::FocusOnRightUI});
  battleUI->CameraStartMove();
}

void LandBattleMain::CheckEnemy_() {
  if (isCheckRight)
    PreMoveToLeftLeader_();
  else
    PreMoveToRightCenter_();
  isCheckRight = !isCheckRight;
}

void LandBattleMain::PreMoveBackToLeader_() {
  Global::Main->soundMgr->PlaySound(SoundKey::KXLandBattleStart);
  ClearTroopInfo_();
  Tween::CameraSize(Camera::Main()->object(), FightingSize, 2);
  GlideTo_(LeaderX_(), 2, {this, &LandBattleMain::EndPreBattle_});
}

void LandBattleMain::ClearTroopInfo_() {
  for (auto& labels : {LeftCapInfo.Values(), LeftTroopInfo.Values(), RightArmyInfo})
    for (auto& label : labels) label->KillSelf();
}

void LandBattleMain::EndPreBattle_() {
  if (const LandNpcBase* leader = GetFirstLeader())
    Global::SeaCam->SetFollowTarget(leader->GetRoleObj(), BattleRect, false, true);
  Phase = BattlePhase::On;
}

// --- The fight. The first drag takes the camera from the captain for good.

void LandBattleMain::CameraMoveUpdate_() {
  const float dx = Global::Control->GetDeltaPos().x;
  if (isOpenDrag) {
    const Vector2 pos = Global::SeaCam->GetPos() - Vector2{dx * dragSpeed, 0};
    Global::SeaCam->UpdatePos(StagioUtils::CheckPosInRect(CameraBattleRect, pos, 0));
  } else if (dx != 0 && !StagioUtils::IsClickUI()) {
    isOpenDrag = true;
    Global::SeaCam->CancelFollowing();
    gaze_->LetGo();
  }
}

void LandBattleMain::SelectCameraTarget() {
  LandArmy leaders = LeftArmy;
  std::erase_if(leaders, [](auto* npc) { return !npc->IsAlive || npc->NpcClass != LandNpcClass::leader; });
  if (leaders.empty()) return tLog::LogError("没有将领？？");
  Global::SeaCam->SetFollowTarget(Random::Decor().OneOf(leaders)->GetRoleObj(), BattleRect);
}

}  // namespace KeldSea
