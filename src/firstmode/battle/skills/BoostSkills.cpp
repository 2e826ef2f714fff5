#include "firstmode/battle/skills/BoostSkills.h"

#include "core/views/SfxManager.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/units/Cannons.h"

namespace {

// The clip of a closing shield leads on to that of the standing one.
constexpr const char *ShieldCloses = "Shield_Staet2", *ShieldBursts = "Shield_end";

// Those of its side that float.
BattleMain::Ships EffectShips(const BattleShip& host) {
  BattleMain::Ships side = host.IsMySide() ? Global::battleMain->MySide() : Global::battleMain->EnemyShipList;
  std::erase_if(side, [](auto& ship) { return !ship->IsAlive; });
  return side;
}

std::vector<AutoCannon*> MainGunsOf(const BattleShip& ship) {
  std::vector<AutoCannon*> guns;
  for (auto& skill : ship.SkillList)
    if (auto* gun = dynamic_cast<AutoCannon*>(skill.get())) guns.push_back(gun);
  return guns;
}

}  // namespace

// --- Shields

void CapSkill_GodGuard::Begin() {
  for (auto& ship : EffectShips(Host)) ship->SetInvinvible(true, SpeedOf_(*ship));
  SFXObject* guardian = Wear_("GodGuard", true);
  guardian->SetPos(Host.GetPos() + Vector2{0, 1});
  guardian->SetEndCallback({this, &CapSkill_GodGuard::ShowShields_});
  if (IsOnStage_()) sfx_Screen = StartBulltTime();
  EndAfter_(SkillTime);
}

void CapSkill_GodGuard::ShowShields_() {
  sfx_Screen->Kill();
  if (State != SkillState::On) return;
  for (auto& ship : EffectShips(Host)) {
    shields.push_back(SfxManager::PlaySFX("Shield", ship->myView->object(), false));
    shields.back()->PlayAnim(ShieldCloses, {this, &CapSkill_GodGuard::ShowTail_, ship->myView});
  }
}

void CapSkill_GodGuard::ShowTail_(Ref<BattleShipViewObj> ship) {
  if (State == SkillState::On) tails.push_back(FastMoveTail::CreatMe(ship.Get(), ship->object()));
}

void CapSkill_GodGuard::SkillEnd() {
  CapSkillBase::SkillEnd();
  for (auto& shield : std::exchange(shields, {})) shield->EndWith(ShieldBursts);
  for (auto& tail : std::exchange(tails, {}))
    if (tail) tail->KillSelf();
  for (auto& ship : EffectShips(Host)) ship->SetInvinvible(false, SpeedOf_(*ship));
}

void CapSkill_GuardLight::Begin() {
  Wear_("GuardLight", true)->SetEndCallback({this, &CapSkill_GuardLight::Guard_});
  if (IsOnStage_()) Later_({this, [this] { sfx_Screen = StartBulltTime(); }}, 0.5f);
}

void CapSkill_GuardLight::Guard_() {
  sfx_Screen->Kill();
  if (State != SkillState::On) return;  // sunk while the light rose
  Host.SetInvinvible(true);
  EndAfter_(SkillTime);
  sfx_Shield = Wear_("Shield");
  sfx_Shield->PlayAnim(ShieldCloses);
}

void CapSkill_GuardLight::SkillEnd() {
  CapSkillBase::SkillEnd();
  sfx_Shield->EndWith(ShieldBursts);
  Host.SetInvinvible(false);
}

void CapSkill_Rush::Begin() {
  Host.SetInvinvible(true, 2);
  Host.myData->ChangeMAtkRat(1);
  sfx_Shield = Wear_("Shield0");
  sfx_Shield->SetScale(0.8f);
  Tail = FastMoveTail::CreatMe(Host.myView.Get(), Host.myView->object());
  EndAfter_(SkillTime);
}

void CapSkill_Rush::SkillEnd() {
  CapSkillBase::SkillEnd();
  Host.SetInvinvible(false, 2);
  Host.myData->ChangeMAtkRat(-1);
  sfx_Shield->Kill();
  Tail->KillSelf();
}

// --- Broadsides

void CapSkill_FastShot::Begin() {
  sFX = Wear_("Fast");
  for (auto* gun : MainGunsOf(Host)) gun->ChangeSp(0.6666667f);
  EndAfter_(SkillTime);
}

void CapSkill_FastShot::SkillEnd() {
  CapSkillBase::SkillEnd();
  for (auto* gun : MainGunsOf(Host)) gun->ChangeSp(1);
  sFX->Kill();
}

void CapSkill_FireShot::Begin() {
  firSfx = Wear_("FireShot");
  for (auto* gun : MainGunsOf(Host)) gun->AddBuff(BuffName::Fire, 5, 0.3f);
  EndAfter_(SkillTime);
}

void CapSkill_FireShot::SkillEnd() {
  CapSkillBase::SkillEnd();
  firSfx->EndWith("fireshotend");
  for (auto* gun : MainGunsOf(Host)) gun->RemoveBuff();
}

// --- Healing

void CapSkill_MiracleLight::Begin() {
  auto healed = [](int most) { return (most * 15 + 99) / 100; };  // 15 in a hundred, rounded up
  for (auto& ship : EffectShips(Host)) {
    SfxManager::PlaySFX("MiracleLight", ship->myView->object(), true);
    ship->AddSailor(healed(ship->myData->MaxSn));
    ship->AddSta(healed(ship->myData->MaxSta));
  }
  SkillEnd();
}
