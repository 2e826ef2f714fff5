#include "battle/sea/ui/ShipCapBtn.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/ui/BattleHintWidget.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "config/IconPaths.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"

namespace KeldSea {

static const MadeFrom<ShipCapBtn> left{ShipCapBtn::LeftResPath}, right{ShipCapBtn::RightResPath};

ShipCapBtn* ShipCapBtn::CreateMe(bool isLeft, KeldBattleMain* host, KeldBattleShip* ship, Object* parent,
                                 Object* hintSpot) {
  auto* self = StagioUtils::CreateObjBinding<ShipCapBtn>(isLeft ? LeftResPath : RightResPath, parent);
  self->hintSpot_ = hintSpot;
  self->Init_(host, ship);
  return self;
}

void ShipCapBtn::Init_(KeldBattleMain* host, KeldBattleShip* ship) {
  Host = host;
  HostShip = ship;
  SkillObj = ship->GetCapSkills().front();
  CapIcon_->SetSprite(Icons::Roles + ship->myData->CapCid);
  if (auto captain = ship->GetCapData()) CapName_->SetText(captain->cfg.name);
  SkillName_->SetText(SkillObj->name);
  Pow_->SetText(ToText(SkillObj->pow));
  SkillActive = SkillObj->CanSkillActive();
  CDMask_->SetFill(0);
  CapBtn_->OnClick({this, &ShipCapBtn::OnClickSkill_});
  FollowBtn_->OnClick({this, &ShipCapBtn::OnCameraFollow_});
}

void ShipCapBtn::OnCameraFollow_() {
  Host->SetCameraFollow(HostShip);
}

void ShipCapBtn::OnClickSkill_() {
  tLog::Log("点击了技能！", "", 3);
  OnCameraFollow_();
  if (!SkillActive) return Refuse_(NotActiveHint, "技能未生效！" + SkillObj->id);
  if (SkillObj->State != SkillState::Ready) return Refuse_(NotReadyHint, "技能还没准备好！" + SkillObj->id);
  if (Host->Pow.Cur < SkillObj->pow) return Refuse_(NotPow, NotPow);
  if (!SkillObj->CanSkillStart())
    return Refuse_(SkillNotActiveHint, "目标丢失或不在范围内",
                   HostShip->State == BattleNPCState::Occupy ? "船动弹不得，缓一缓" : "太远了，等船靠近些");
  KeldBattleMain::PlaySound(SoundKey::KXBattleSkill);
  Host->StarCapSkill(*SkillObj);
}

void ShipCapBtn::Refuse_(const char* hint, const std::string& log, const char* why) {
  tLog::Log(log, "", 3);
  BattleHintWidget::CreatMe(hintSpot_.Get(), hint, why);
}

void ShipCapBtn::Update() {
  if (!HostShip || State == SkillIconState::Disable) return;
  if (!HostShip->IsAlive) return DisableMe_();
  bool lacks = Host->Pow.Cur < SkillObj->pow, ready = SkillObj->State == SkillState::Ready;
  Pow_->SetColor(lacks ? Color{1, 0, 0, 1} : Color{0, 1, 0, 1});
  if (!ready)
    State = SkillIconState::NotReady;
  else if (!lacks)
    State = SkillIconState::Ready;
  CDMask_->SetFill(ready ? 0 : 1 - SkillObj->CDTimer / SkillObj->SkillCD);
  FireObj_->SetActive(!lacks && State == SkillIconState::Ready);
}

void ShipCapBtn::DisableMe_() {
  State = SkillIconState::Disable;
  CDMask_->SetFill(0);
  FireObj_->SetActive(false);
  DisableObj_->SetActive(true);
  CapBtn_->SetInteractable(false);
  FollowBtn_->object()->SetActive(false);
}

}  // namespace KeldSea
