#include "battle/sea/captainskills/KeldSkillCutIn.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

static const MadeFrom<KeldSkillCutIn> madeKeldSkillCutIn{KeldSkillCutIn::ResPath, {KeldSkillCutIn::Run}};

static constexpr float Aside = 330;  // from the middle of the screen

// By element: none, water, thunder, fire, wind.
static const Dic<std::string, Color> grounds{{KeldConfig::Element_None, {0.48f, 0.3f, 0.18f}},
                                             {KeldConfig::Element_Water, {0.12f, 0.38f, 0.66f}},
                                             {KeldConfig::Element_Thunder, {0.38f, 0.2f, 0.6f}},
                                             {KeldConfig::Element_Fire, {0.7f, 0.2f, 0.12f}},
                                             {KeldConfig::Element_Wind, {0.14f, 0.48f, 0.3f}}};

void KeldSkillCutIn::Play(const KeldCapSkillBase& skill) {
  if (shown_) shown_->KillSelf();
  auto* self = StagioUtils::CreateObjBinding<KeldSkillCutIn>(ResPath);
  shown_ = self;
  bool isHigh = skill.Host->GetPos().y > Camera::Main()->object()->Pos().y;
  self->Band_->SetLocalPos({0, isHigh ? -Aside : Aside});
  self->Face_->SetSprite(Icons::Roles + skill.Host->myData->CapCid);
  self->Sign_->SetSprite(Icons::Skill + skill.icon);
  self->Ground_->SetColor(grounds.Get(KeldConfig::KXSkillCfg[skill.id].Str("element")));
  self->Name_->SetText(skill.name);
  if (skill.Host->Faction == ShipFaction::Enemy) self->Edge_->SetColor({0.93f, 0.16f, 0.1f});
  auto* animator = self->object()->FindBelow<Animator>();
  animator->SetRealTime(true);
  if (!self->ActionOnAnimEnd(animator, Run, {self, [self] { self->KillSelf(); }}, true)) self->KillSelf();
}

}  // namespace KeldSea
