#include "battle/sea/captainskills/KeldSummonSkills.h"

#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"

namespace KeldSea {

static std::array<Vector2, 5> Ring() {
  std::array<Vector2, 5> places;
  for (size_t i = 0; i < places.size(); ++i)
    places[i] = Utils::RotateByAngle({0, 2}, 72 * static_cast<float>(i), 1);
  return places;
}

// --- Krakens

KeldCapSkill_Kraken::KeldCapSkill_Kraken(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), KrakenDmg(NewPacket_(atkRat)), KrakenPos(Ring()) {
  KrakenDmg->SetElement(KeldConfig::Element_Water);
  KrakenDmg->LifeTime = KrakenLifeTime;
  KrakenDmg->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Dizz, 4.0f, 0));
}

void KeldCapSkill_Kraken::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  Host->IsAlive ? Begin() : SkillEnd();
}

void KeldCapSkill_Kraken::Begin() {
  CreatKraken();
  SkillEnd();
}

void KeldCapSkill_Kraken::CreatKraken() {
  for (Vector2 offset : KrakenPos) KeldKraken::CreatMe(KrakenDmg, Host->Faction, Host->GetPos() + offset);
}

// --- Ghosts

KeldCapSkill_SummonGhost::KeldCapSkill_SummonGhost(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), GhostDmg(NewPacket_(atkRat)) {
  GhostDmg->SetElement(KeldConfig::Element_Thunder);
}

void KeldCapSkill_SummonGhost::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return SkillEnd();
  Host->myView->DelayDo({this, &KeldCapSkill_SummonGhost::SkillEnd}, SkillTime);
  CreatGhost_(0);
}

void KeldCapSkill_SummonGhost::CreatGhost_(int ghostC) {
  Ghosts.push_back(KeldGhost::CreatMe(Host, GhostDmg, Host->GetPos()));
  if (ghostC + 1 < GhostCount)
    Host->myView->DelayDo({this, &KeldCapSkill_SummonGhost::CreatGhost_, ghostC + 1}, GhostGap);
}

void KeldCapSkill_SummonGhost::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  for (auto& ghost : std::exchange(Ghosts, {}))
    if (ghost) ghost->ReadyDead();
}

// --- Thunder clouds

KeldCapSkill_ThunderCloud::KeldCapSkill_ThunderCloud(const std::string& sid, float atkRat,
                                                     KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), CloudDmg(NewPacket_(atkRat)), KrakenPos(Ring()) {
  Range = 5;
  CloudDmg->SetElement(KeldConfig::Element_Water);
  CloudDmg->LifeTime = CloudLifeTime;
}

bool KeldCapSkill_ThunderCloud::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_ThunderCloud::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return SkillEnd();
  for (Vector2 offset : KrakenPos)
    Clouds.push_back(
        std::make_unique<SummonThunderClound>(Host->myTarget->GetPos() + offset, CloudDmg, Host->Faction));
  Host->myView->DelayDo({this, &KeldCapSkill_ThunderCloud::SkillEnd}, CloudLifeTime);
}

void KeldCapSkill_ThunderCloud::SkillUpdate() {
  KeldCapSkillBase::SkillUpdate();
  for (auto& cloud : Clouds) cloud->BattleNPCUpdate();
}

void KeldCapSkill_ThunderCloud::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  for (auto& cloud : std::exchange(Clouds, {})) cloud->Kill();
}

}  // namespace KeldSea
