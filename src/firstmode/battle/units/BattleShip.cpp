#include "firstmode/battle/units/BattleShip.h"

#include "core/GameMain.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/skills/CapSkillBase.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "firstmode/battle/units/Cannons.h"
#include "firstmode/battle/units/ShipAIs.h"
#include "firstmode/records/ShipSlotData.h"

BattleShip::BattleShip(Shared<BattleShipData> data, Vector2 pos, const Rect& mRect, ShipFaction faction)
    : BattleNpcBase(faction, std::move(data), BuffOffsetY),
      myView(ShipViewObj::CreateMe<BattleShipViewObj>(myData->ResId, myData->Size, mRect, faction)),
      SailDir(myView->CurDir),
      targetTagObj(StagioUtils::CreateObj(TargetTagRes, myView->object())) {
  myView->SetMe(Keep(this));
  myView->ChangeSpeed(static_cast<float>(myData->ssp));
  myView->SetPos(pos);
  targetTagObj->SetActive(false);
  InitHpBar(HpBarOffsetY);
  InitCapSkills();
  InitCannons_();
}

void BattleShip::InitCapSkills() {
  if (myData->CapSkill.empty()) return;
  for (const std::string& id : Split(myData->CapSkill, ','))
    if (auto skill = CapSkillMgr::CapSkill(id, *this)) CapSkillList.push_back(skill);
}

void BattleShip::InitCannons_() {
  if (myData->IsNPC) return SkillList.push_back(MakeHeld<AutoCannon>(*this, *myData->CannonAtRoom));
  auto mount = [this](const Shared<CannonData>& cannon) {
    if (auto skill = cannon ? cannon->GetCannonSkill(*this) : nullptr) SkillList.push_back(skill);
  };
  mount(myData->CannonAtRoom);
  for (auto& cannon : myData->CannonSlot) mount(cannon);
}

void BattleShip::BattleNPCUpdate() {
  BattleNpcBase::BattleNPCUpdate();
  if (!IsAlive) return;
  if (State == BattleNPCState::Move) {
    if (AIMod && AIMod->AIType == AIModType::Player) SailByHelm();
    myView->MovingUpdate();
  }
  for (auto& skill : CapSkillList) skill->SkillUpdate();
  ClashCount = std::max(0.0f, ClashCount - Time::Step);
}

void BattleShip::DisplayTargetTag(bool show) {
  if (IsAlive) targetTagObj->SetActive(show);
}

SFXObject* BattleShip::PlayAboard(const char* effect, Vector2 facing, Vector2 offset) const {
  SFXObject* played = SfxManager::PlaySFX(effect, GetPos() + offset, facing, true);
  played->object()->SetParent(myView->object());
  return played;
}

// --- Sailing

void BattleShip::SetAIMod(Shared<BattleShipAIBase> AI) {
  BattleNpcBase::SetAIMod(std::move(AI));
  CleanHelmDegree();
}

void BattleShip::CleanHelmDegree() {
  HelmDegree = 0;
  SailDir = myView->CurDir;
  myView->SetSailDir(SailDir);  // at the helm the picture follows at once
}

void BattleShip::SailByHelm() {
  if (Faction != ShipFaction::MyShip) return;
  float turn = Global::battleMain->battleUI->SailDegree / RudderPerDegree;
  HelmDegree = turn == 0 ? 0 : HelmDegree + turn;
  if (std::abs(HelmDegree) < TurnDegree) return;
  SailDir = Utils::RotateByAngle(SailDir, -HelmDegree, 1);
  myView->SetSailDir(SailDir);
  HelmDegree = 0;
}

void BattleShip::ChangeSpeed(float rat) {
  myView->ChangeSpeed(std::ceil(static_cast<float>(myData->ssp) * rat));
}

// --- Fighting

void BattleShip::FireAutoCannons(Vector2 tPos, const std::vector<Shared<DmgData>>& bullets) {
  constexpr float Gap = 0.1f;
  myView->ResetCannon();
  float place = 0;
  for (auto& bullet : bullets) {
    auto scatter = [&] { return Random::Game().Range(-bullet->Offset, bullet->Offset); };
    Vector2 aim = tPos + Vector2{scatter(), scatter()};
    Global::Main->DelayDo({this, &BattleShip::FireOneCannon, aim, bullet}, Gap * place++);
  }
}

void BattleShip::FireOneCannon(Vector2 tPos, const Shared<DmgData>& bullet) {
  if (IsAlive) myView->FireOneCannon(tPos, bullet);
}

void BattleShip::EndCapSkill() {
  for (auto& skill : CapSkillList)
    if (skill->State == SkillState::On) skill->SkillEnd();
}

void BattleShip::OnDead() {
  tLog::Log("船舰沉没:" + myData->Id);
  EndCapSkill();
  DisplayTargetTag(false);
  Killed();
  myView->Dying();
}
