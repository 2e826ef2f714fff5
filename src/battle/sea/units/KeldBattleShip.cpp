#include "battle/sea/units/KeldBattleShip.h"

#include <algorithm>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/units/BattleNpcMoveAIBase.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffIcon.h"
#include "battle/sea/units/KeldBuffs.h"
#include "battle/sea/units/KeldHpBarWeidget.h"
#include "battle/sea/weapons/KeldCannonSkills.h"
#include "core/values/Utils.h"
#include "game/fleet/KeldCannonData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

Shared<KeldBattleShip> KeldBattleShip::CreateMe(Shared<KeldBattleShipData> record, Vector2 pos,
                                                const Rect& battleRect, ShipFaction faction,
                                                Vector2 heading) {
  auto ship = MakeHeld<KeldBattleShip>(std::move(record), faction);
  ship->Open_(pos, battleRect, heading);
  return ship;
}

KeldBattleShip::KeldBattleShip(Shared<KeldBattleShipData> record, ShipFaction faction)
    : KeldBattleNpcBase(KeldBattleNpcType::BattleType_Ship, faction) {
  myData = std::move(record);
}

void KeldBattleShip::Open_(Vector2 pos, const Rect& battleRect, Vector2 heading) {
  auto* view = ShipViewObj::CreateMe<KeldBattleShipViewObj>(myData->ResId, myData->Size, battleRect, Faction);
  myView = view;
  view->SetMe(this);
  view->ChangeSpeed(static_cast<float>(myData->ssp));
  view->SetPos(pos);
  view->SetSailDir(heading);
  SailDir = heading;
  InitHpBar();
  SetMoveAIMod(MakeHeld<BattleShipMoveAI_Cannon>(this));
  InitBattleSkill_();
}

// --- Its guns and its captain's skills

void KeldBattleShip::InitCapSkills() {
  if (myData->CapSkill.empty()) return;
  for (auto& id : Split(myData->CapSkill, ','))
    if (auto skill = KeldCapSkillMgr::CapSkill(id, this)) CapSkillList.push_back(skill);
}

void KeldBattleShip::InitBattleSkill_() {
  MinCannonRange = 0;
  InitCapSkills();
  if (auto& room = myData->CannonAtRoom)
    AddCannon_(myData->IsNPC ? MakeHeld<KeldAutoCannon>(this, room)
                             : KeldCannonSkillBase::GetCannonSkill(this, room));
  for (auto& cannon : myData->CannonSlot) AddCannon_(KeldCannonSkillBase::GetCannonSkill(this, cannon));
}

void KeldBattleShip::AddCannon_(Shared<KeldSkillBase> skill) {
  if (!skill) return;
  MinCannonRange = std::max(MinCannonRange, skill->SKillRange);
  SkillList.push_back(std::move(skill));
}

void KeldBattleShip::FireAutoCannons(Vector2 tPos, const std::vector<Bullet>& bullets) {
  static constexpr float Gap = 0.2f;
  myView->ResetCannon();
  for (size_t i = 0; i < bullets.size(); ++i) {
    float off = bullets[i]->Offset;
    Vector2 aim = tPos + Vector2{Random::Game().Range(-off, off), Random::Game().Range(-off, off)};
    KeldBattleMain::DelayDo({this, &KeldBattleShip::FireOneCannon, aim, bullets[i]},
                            Gap * static_cast<float>(i));
  }
}

void KeldBattleShip::FireOneCannon(Vector2 tPos, const Bullet& bullet) {
  if (myView) myView->FireOneCannon(tPos, bullet);
}

void KeldBattleShip::EndCapSkill() {
  for (auto& skill : CapSkillList)
    if (skill->State == SkillState::On) skill->SkillEnd();
}

Shared<KeldSailorData> KeldBattleShip::GetCapData() const {
  return KeldPlayerGameData::Me->GetMySailorData(myData->CapId);
}

// --- Sailing

void KeldBattleShip::SetAIMod(Shared<KeldBattleNpcAIBase> ai) {
  KeldBattleNpcBase::SetAIMod(std::move(ai));
  CleanHelmDegree();
}

void KeldBattleShip::CleanHelmDegree() {
  HelmDegree = 0;
  SailDir = myView->CurDir;
}

void KeldBattleShip::BattleNPCUpdate() {
  if (!IsAlive) return;
  KeldBattleNpcBase::BattleNPCUpdate();
  if (State == BattleNPCState::Move) {
    if (AIMod && AIMod->AIType == KeldAIModType::Player) SailByHelm();
    myView->MovingUpdate();
  }
  for (size_t i = 0; i < CapSkillList.size(); ++i) CapSkillList[i]->SkillUpdate();
}

void KeldBattleShip::SailByHelm() {
  static constexpr float RudderPerDegree = 40, LeastTurn = 23;
  auto& main = KeldBattleMain::Me;
  if (Faction != ShipFaction::MyShip || !main || !main->battleUI) return;
  float step = main->battleUI->SailDegree / RudderPerDegree;
  HelmDegree = step == 0 ? 0 : HelmDegree + step;
  if (std::fabs(HelmDegree) < LeastTurn) return;
  SailDir = Utils::RotateByAngle(SailDir, HelmDegree, -1);
  myView->SetSailDir(SailDir);
  HelmDegree = 0;
}

void KeldBattleShip::ChangeSpeed(float rat) {
  myView->ChangeSpeed(std::ceil(static_cast<float>(myData->ssp) * rat));
}

Vector2 KeldBattleShip::GetPos() const {
  return myView->GetPos();
}
void KeldBattleShip::SetPos(Vector2 pos) {
  myView->SetPos(Utils::SetPosInRect(pos, myView->MoveRect));
}
ViewObjBase* KeldBattleShip::GetMainViewObj() const {
  return myView.operator->();
}
Object* KeldBattleShip::GetSpriteObj() const {
  return myView->object();
}

// --- What lies on it

void KeldBattleShip::ShowBuffIcon(KeldBuffName name) {
  BuffIcons.Set(name, KeldBuffIcon::CreateMe(myView->object(), BuffDic[name]->IconRes));
  RefreshIconPos();
}

void KeldBattleShip::RemoveBuffIcon(KeldBuffName name) {
  if (auto* icon = BuffIcons.Find(name)) (*icon)->KillSelf();
  BuffIcons.Remove(name);
  RefreshIconPos();
}

void KeldBattleShip::RefreshIconPos() {
  float x = 0;
  for (auto& [name, icon] : BuffIcons) {
    icon->SetLocalPos(x, BuffOffsetY);
    x += 0.4f;
  }
}

// --- The end

void KeldBattleShip::OnDead() {
  if (!IsAlive) return;
  tLog::Log("船舰沉没:" + myData->Id);
  EndCapSkill();
  Killed();
  if (hpBar) hpBar->KillSelf();
  for (auto& [name, icon] : BuffIcons) icon->KillSelf();
  BuffIcons.Clear();
  myView->object()->StopAllDelays();
  myView->Dying();
}

}  // namespace KeldSea
