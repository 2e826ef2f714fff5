#include "firstmode/battle/skills/SummonSkills.h"

#include <algorithm>

#include "core/views/SfxManager.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/shells/DmgObj.h"
#include "firstmode/battle/units/PlayThen.h"

static const MadeFrom<Kraken> madeKraken{Kraken::ResPos,
                                         {Kraken::AnimBorn, Kraken::AnimAtack, Kraken::AnimDie}};
static const MadeFrom<Ghost> madeGhost{Ghost::ResPath};

// --- Krakens

CapSkill_Kraken::CapSkill_Kraken(const std::string& sid, BattleShip& host)
    : CapSkillBase(sid, host, {.cannons = true}) {
  DealCannons_(0.6f);
  Dmg->Type = DmgData::Clash;
  Dmg->LifeTime = KrakenLifeTime;
  Dmg->SetBuff({BuffName::Slow, 3});
}

void CapSkill_Kraken::Begin() {
  Vector2 corner{0, 2};
  for (int i = 0; i < KrakenCount; ++i) {
    Kraken::CreatMe(Dmg, Host.Faction, Host.GetPos() + corner);
    corner = Utils::RotateByAngle(corner, 360.0f / KrakenCount, 1);
  }
  SkillEnd();
}

Kraken* Kraken::CreatMe(const Shared<DmgData>& dmg, ShipFaction faction, Vector2 pos) {
  auto* kraken = CreateObjBinding<Kraken>(ResPos);
  kraken->SetPos(pos);
  kraken->Targets = Global::battleMain->Opponents(faction);
  PlayThen(*kraken, *kraken->animator, AnimBorn, {kraken, [kraken] { kraken->isCoolDown = true; }});
  kraken->DelayDo({kraken, &Kraken::Kill}, dmg->LifeTime);
  DmgObj::BlindSfx(kraken->cut_.Get(), faction, dmg)->HitCb = [](Object* bitten) {
    SfxManager::PlaySFX("WoodChip", bitten, true);
  };
  return kraken;
}

void Kraken::FixedUpdate() {
  if (!isCoolDown) {
    isCoolDown = (CDTimer += Time::Step) > AtkCD;
  } else if (CheckTarget()) {
    animator->Play(AnimAtack);
    isCoolDown = false;
    CDTimer = 0;
  }
}

bool Kraken::CheckTarget() const {
  return std::ranges::any_of(
      Targets, [this](auto& unit) { return unit->IsAlive && Distance(unit->GetPos(), GetPos()) < AtkRange; });
}

void Kraken::Kill() {
  SetEnabled(false);
  PlayThen(*this, *animator, AnimDie, {this, &Kraken::KillSelf});
}

// --- Ghosts

CapSkill_SummonGhost::CapSkill_SummonGhost(const std::string& sid, BattleShip& host)
    : CapSkillBase(sid, host, {.cannons = true}) {
  DealCannons_(0.16f);
  Dmg->Type = DmgData::Clash;
}

void CapSkill_SummonGhost::Begin() {
  EndAfter_(SkillTime);
  CreatGhost();
}

void CapSkill_SummonGhost::CreatGhost() {
  Ghosts.push_back(Ghost::CreatMe(Host, Dmg, Host.GetPos()));
  if (CountOf(Ghosts) < GhostCount) Later_({this, &CapSkill_SummonGhost::CreatGhost}, 0.2f);
}

void CapSkill_SummonGhost::SkillEnd() {
  CapSkillBase::SkillEnd();
  for (auto& ghost : std::exchange(Ghosts, {}))
    if (ghost) ghost->ReadyDead();
}

Ghost* Ghost::CreatMe(BattleShip& host, Shared<DmgData> dmg, Vector2 pos) {
  auto* ghost = CreateObjBinding<Ghost>(ResPath);
  ghost->SetPos(pos);
  ghost->Host = BattleNpcBase::Keep(&host);
  ghost->Dmg = std::move(dmg);
  ghost->EnemyLs = Global::battleMain->Opponents(host.Faction);
  return ghost;
}

void Ghost::FixedUpdate() {
  if (!Host->IsAlive) {
    tLog::Log("Host死亡");
    return Kill();
  }
  if (!isCoolDown) isCoolDown = (cdTimer += Time::Step) > AtkCd;
  float from = GetPos().x;
  if (State == GhostState::Dead) return Deading();
  State == GhostState::Chase ? Chasing() : Wandering();
  if (GetPos().x != from && (GetPos().x < from) != IsFlip) Flip();
}

void Ghost::ChangeToWandering() {
  way_ = {GetPos() - Host->GetPos(), Utils::GetRandomPosCircle({}, 0, Range), Speed};
  State = GhostState::Wandering;
}

void Ghost::Wandering() {
  Target = isCoolDown ? GetTarget() : nullptr;
  if (Target) {
    way_ = {GetPos(), Target->GetPos(), Speed};
    State = GhostState::Chase;
    return;
  }
  SetPos(Host->GetPos() + way_.Step());
  if (way_.IsDone()) ChangeToWandering();
}

BattleNpcBase* Ghost::GetTarget() const {
  auto nearTheShip = EnemyLs;
  std::erase_if(nearTheShip,
                [this](auto& unit) { return Distance(unit->GetPos(), Host->GetPos()) >= Range; });
  return BattleMain::SelectClosetNpc(GetPos(), nearTheShip);
}

void Ghost::Chasing() {
  if (!Target || !Target->IsAlive || Distance(Target->GetPos(), Host->GetPos()) > Range)
    return ChangeToWandering();
  way_.EndPos = Target->GetPos();
  SetPos(way_.Step());
  if (Distance(GetPos(), way_.EndPos) < AtkRange) CatchTarget();
}

void Ghost::CatchTarget() {
  Target->OnHit(*Dmg);
  isCoolDown = false;
  cdTimer = 0;
  ChangeToWandering();
  SfxManager::PlaySFX("GhostHit", Target->GetMainViewObj()->object(), true);
}

void Ghost::ReadyDead() {
  way_ = {};
  way_.StartPos = GetPos();
  way_.MoveTime = std::max(Distance(GetPos(), Host->GetPos()) / Speed, Time::Step);
  State = GhostState::Dead;
}

void Ghost::Deading() {
  if (Distance(GetPos(), Host->GetPos()) < TriggerRange || way_.IsDone()) return Kill();
  way_.Timer += Time::Step;
  SetPos(way_.StartPos + (Host->GetPos() - way_.StartPos) * (way_.Timer / way_.MoveTime));
}

void Ghost::Kill() {
  SfxManager::PlaySFX("GhostHit", GetPos(), true);
  KillSelf();
}
