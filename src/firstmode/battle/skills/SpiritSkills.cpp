#include "firstmode/battle/skills/SpiritSkills.h"

#include "core/views/SfxManager.h"
#include "firstmode/battle/shells/Bullets.h"
#include "firstmode/battle/units/PlayThen.h"

static const MadeFrom<FireTile> madeFireTile{FireTile::ResPath, {FireTile::AnimEnd}};
static const MadeFrom<FireManRole> madeFireManRole{FireManRole::Respath,
                                                   {FireManRole::animBorn, FireManRole::animMoving}};
static const MadeFrom<ManRole> madeManRole{
    ManRole::Respath, {ManRole::AngryAinm, ManRole::DownHowl, ManRole::UpHowl, ManRole::EndAnim}};
static const MadeFrom<MagicRole> madeMagicRole{MagicRole::Respath, {MagicRole::BornAinm}};

static constexpr Vector2 OnDeck{0, 0.25f};

// --- A sea of fire

CapSkill_FireSea::CapSkill_FireSea(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {}) {
  DealClash_(3);
  BuffData burning{BuffName::Fire, 7, CeilToInt(Dmg->Atk * 0.3f)};
  *Dmg = {0, 0, DmgData::Cannon};  // only the burning hurts
  Dmg->SetBuff(burning);
}

void CapSkill_FireSea::Begin() {
  Host.ChangeState(BattleNPCState::Occupy);
  FireManRole* spirit = FireManRole::CreatMe(Host);
  spirit->MakeFire = {this, &CapSkill_FireSea::MakeFire_};
  spirit->EndCb = {this, &CapSkill_FireSea::OnFireManDead};
  if (IsOnStage_()) StartBriefBulltTime_();
  EndAfter_(FireLifeTime);
}

void CapSkill_FireSea::SkillEnd() {
  CapSkillBase::SkillEnd();
  for (auto& tile : std::exchange(fireTiles, {})) tile->Kill();
}

FireTile* FireTile::CreatMe(Vector2 pos, Shared<DmgData> dmg, ShipFaction faction) {
  auto* tile = CreateObjBinding<FireTile>(ResPath);
  tile->SetPos(pos);
  tile->Init(faction, std::move(dmg));
  return tile;
}

FireManRole* FireManRole::CreatMe(BattleShip& host) {
  auto* spirit = CreateObjBinding<FireManRole>(Respath);
  spirit->SetPos(host.GetPos());
  spirit->Host = BattleNpcBase::Keep(&host);
  spirit->DelayDo({spirit, &FireManRole::Kill}, LifeTime);
  PlayThen(*spirit, *spirit->animator, animBorn, {spirit, &FireManRole::EndBorn});
  return spirit;
}

void FireManRole::EndBorn() {
  animator->Play(animMoving);
  isMoving_ = true;
  GetBezier();
}

void FireManRole::GetBezier() {
  way_ = {GetPos() - Host->GetPos(), Utils::GetRandomPosCircle({}, 0, Range), Speed};
}

void FireManRole::FixedUpdate() {
  if (!Host->IsAlive) return Kill();
  if (!isMoving_) return;
  makeFireTimer += Time::Step;
  if (makeFireTimer > MakeFireGap) {
    MakeFire(GetPos());
    makeFireTimer = 0;
  }
  Vector2 ahead = Host->GetPos() + way_.Step();
  if (IsFlip != (ahead.x < GetPos().x)) Flip();
  SetPos(ahead);
  if (way_.IsDone()) GetBezier();
}

void FireManRole::Kill() {
  KillSelf();
  EndCb();
}

// --- The roar

CapSkill_ManHowl::CapSkill_ManHowl(const std::string& sid, BattleShip& host)
    : HoldingCapSkill(sid, host, {.range = 3}) {
  DealClash_(4);
  Dmg->SetBuff({BuffName::Dizz, 3});
}

void CapSkill_ManHowl::Begin() {
  HoldShip_();
  ManRole::CreatMe(Host.myView->object(), Host, Dmg)->EndCb = {this, &CapSkill_ManHowl::SkillEnd};
  if (IsOnStage_()) StartBriefBulltTime_();
}

ManRole* ManRole::CreatMe(Object* parent, BattleShip& host, Shared<DmgData> dmg) {
  auto* giant = CreateObjBinding<ManRole>(Respath, parent);
  giant->SetLocalPos(OnDeck);
  giant->Host = BattleNpcBase::Keep(&host);
  giant->Dmg = std::move(dmg);
  giant->Dir = host.ToTarget();
  PlayThen(*giant, *giant->animator, AngryAinm, {giant, &ManRole::Howl});
  return giant;
}

void ManRole::Howl() {
  if (Host->HasTarget()) Dir = Host->ToTarget();
  PlayThen(*this, *animator, Dir.y > 0 ? UpHowl : DownHowl, {this, &ManRole::PlayEndAnim});
  if (Dir.x < 0) Flip();
  DelayDo({this, &ManRole::MakeNoise}, 0.2f);
}

void ManRole::MakeNoise() {
  SFXObject* roar = SfxManager::PlaySFX("Howl", mouth_->Pos(), Dir, true);
  DmgObj::BlindSfx(roar->object()->Find("body/cut"), Host->Faction, Dmg);
}

void ManRole::Kill() {
  EndCb();
  KillSelf();
}

// --- Falling stones

CapSkill_Sundering::CapSkill_Sundering(const std::string& sid, BattleShip& host)
    : HoldingCapSkill(sid, host, {.range = 5}) {
  DealClash_(3);
}

void CapSkill_Sundering::Begin() {
  HoldShip_();
  Dir = Host.ToTarget();
  MagicRole::CreatMe(Host.myView->object())->EndCb = {this, &CapSkill_Sundering::SkillEnd};
  SimpleCallback firstStone{this, &CapSkill_Sundering::CreatStone, 0};
  IsOnStage_() ? StartBriefBulltTime_(firstStone) : Later_(firstStone, 0.5f);
  StonePos.resize(StoneCount);
  for (Vector2& place : StonePos) place = Utils::GetRandomPosCircle(Host.myTarget->GetPos(), 0, 4);
}

void CapSkill_Sundering::CreatStone(int stoneIdx) {
  if (stoneIdx == StoneCount) return;
  Vector2 place = StonePos[static_cast<size_t>(stoneIdx)];
  Vector2 sky = place + Vector2{Dir.x > 0 ? Offset.x : -Offset.x, Offset.y};
  BulletManager::CreatePBullet<FallingStone>("FallingStone", Dmg, sky, place, Host.Faction);
  Later_({this, &CapSkill_Sundering::CreatStone, stoneIdx + 1}, Random::Game().Range(0.2f, 0.4f));
}

MagicRole* MagicRole::CreatMe(Object* parent) {
  auto* sprite = CreateObjBinding<MagicRole>(Respath, parent);
  sprite->SetLocalPos(OnDeck);
  SfxManager::PlaySFX("Power", sprite->GetPos(), true);
  PlayThen(*sprite, *sprite->animator, BornAinm, {sprite, &MagicRole::Kill});
  return sprite;
}

void MagicRole::Kill() {
  EndCb();
  KillSelf();
}
