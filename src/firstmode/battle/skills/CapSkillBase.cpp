#include "firstmode/battle/skills/CapSkillBase.h"

#include "config/GameConfig.h"
#include "core/views/SeaCamera.h"
#include "core/views/SfxManager.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/records/BattleCalculator.h"

CapSkillBase::CapSkillBase(const std::string& sid, BattleShip& host, Needs needs)
    : SkillBase(GameConfig::SkillCfg[sid].Float("cooldown")),
      id(sid),
      Host(host),
      Range(needs.range),
      isActive_(!needs.cannons || host.myData->CannonCount != 0) {
  const Row& row = GameConfig::SkillCfg[sid];
  icon = row.Str("icon");
  name = row.Str("name");
  talk = row.Str("dialog");
  rat = row.Float("rat");
  if (!isActive_) tLog::Log("没有船舰炮击伤害");
}

void CapSkillBase::SkillUpdate() {
  if (CanSkillActive()) SkillBase::SkillUpdate();
}

bool CapSkillBase::CanSkillStart() const {
  return State == SkillState::Ready && CanSkillActive() && !Global::battleMain->CapSkillIsOn &&
         !(WaitsForItsShip_() && Host.State == BattleNPCState::Occupy) &&
         (Range == 0 || Host.HasTargetWithin(Range));
}

void CapSkillBase::StartSkill() {
  if (!Host.IsAlive || !HasAim_()) return SkillBase::SkillEnd();
  SkillBase::StartSkill();
  Begin();
}

void CapSkillBase::DealCannons_(float times) {
  Dmg = std::make_shared<DmgData>(BattleCalculator::GetAllCannonAtk(*Host.myData) * times, 0.0f,
                                  DmgData::Cannon);
}

void CapSkillBase::DealClash_(float times) {
  Dmg =
      std::make_shared<DmgData>(BattleCalculator::GetClashAttack(*Host.myData) * times, 0.0f, DmgData::Clash);
}

void CapSkillBase::Later_(SimpleCallback step, float seconds) const {
  Host.myView->DelayDo(std::move(step), seconds);
}

SFXObject* CapSkillBase::Wear_(const char* effect, bool goesByItself) const {
  return SfxManager::PlaySFX(effect, Host.myView->object(), goesByItself);
}

SFXObject* CapSkillBase::StartBulltTime(SimpleCallback end) const {
  SeaCamera* camera = &*Global::battleMain->BattleCamera;
  SFXObject* flash = SfxManager::PlayFullscreenSfx("FullStart", false);
  flash->Anim->SetRealTime(true);  // its rays have faded before time runs on
  SfxManager::BulletTimeEffect(std::move(end));
  camera->Zoom(Host.myView->object(), 0.3f, 0.5f, {camera, &SeaCamera::ResetFollow});
  return flash;
}

// Slow motion belongs to no scene: by its end the ship may have sunk and the battle be gone.
void CapSkillBase::StartBriefBulltTime_(SimpleCallback end) {
  sfx_Screen = StartBulltTime({this, [this, end, view = Host.myView] {
                                 sfx_Screen->Kill();
                                 if (view && Host.IsAlive) end();
                               }});
}

void HoldingCapSkill::SkillEnd() {
  CapSkillBase::SkillEnd();
  Host.ChangeState(BattleNPCState::Move);
}
