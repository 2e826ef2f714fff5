#include "core/views/cabins/CabinRole.h"

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "engine/draw/Picture.h"

static const MadeFrom<CabinRole> madeCabinRole{
    CabinRole::SailorRoleRes,
    {"Idle_Normal", "Idle_Happy", "Idle_Special", "Walk_Normal", "Training", "Kitchen", "Sailor", "EngineA",
     "EngineB", "EngineC"}};

static CabinCrew CrewFrom(const std::string& id, const Table& sailors, const char* column,
                          const RoleBase::Avatars& avatars, int quartersRaise) {
  bool named = !id.empty() && id != CabinCrew::PlainSailor;
  return {!id.empty(), named ? sailors[id].Str(column) : "", &avatars, quartersRaise};
}

CabinCrew CabinCrew::OfFirstMode(const std::string& id) {
  return CrewFrom(id, GameConfig::SailorCfg, "anime", GameConfig::RoleAvatars, 10);
}

CabinCrew CabinCrew::OfSecondMode(const std::string& id) {
  using KeldSea::KeldConfig;
  return CrewFrom(id, KeldConfig::KXSailorCfg, "avatar", KeldConfig::KXRoleAvatars, 0);
}

CabinRole* CabinRole::CreatMe(Vector2 pos, const CabinCrew& crew, CabinState roleState, Object* parent,
                              int layer) {
  if (crew.avatar.empty()) return CreateSailorRole<CabinRole>(pos, roleState, parent, layer);
  return CreateRole<CabinRole>(pos, crew.avatar, roleState, parent, layer, crew.avatars);
}

void CabinRole::Init(Vector2 pos, CabinState roleState, Object* parent, int layer) {
  RoleBase::Init(pos, roleState, parent, layer);
  object()->Find("UI")->SetActive(false);  // taps belong to the cabin
}

void CabinRole::RoleUpdate() {
  if (IsWalking) SetLocalPos(GetLocalPos() + Vector2{IsFaceLeft ? -wkSpeed : wkSpeed, 0});
}

void CabinRole::Walk() {
  IsWalking = true;
  PlayWalkAnim();
}

void CabinRole::Idle() {
  IsWalking = false;
  PlayIdleAnim({this, &CabinRole::Walk});
}

void CabinRole::SpecialIdel() {
  IsWalking = false;
  PlaySpecialIdleAnim({this, &CabinRole::Walk});
}

void CabinRole::Raise(int orders) {
  for (Picture* part : object()->GetAllBelow<Picture>()) part->SetOrder(part->Order() + orders);
}

void CabinRole::PlayIdleAnim(SimpleCallback OnAnimEnd) {
  PlayIdleAnim(Anim->ClipLength(AnimIdle + StateAnim(meState)), std::move(OnAnimEnd));
}

void CabinRole::PlayIdleAnim(float idleTime, SimpleCallback OnAnimEnd) {
  if (!object()->Visible()) return;
  Anim->Play(AnimIdle + StateAnim(meState));
  if (OnAnimEnd) DelayDo(std::move(OnAnimEnd), idleTime);
}

void CabinRole::PlaySpecialIdleAnim(SimpleCallback OnAnimEnd) {
  Anim->Play(AnimIdleSpecial);
  if (OnAnimEnd) DelayDo(std::move(OnAnimEnd), Anim->ClipLength(AnimIdleSpecial));
}

void SailorRole::Idle(float idleTime) {
  IsWalking = false;
  PlayIdleAnim(idleTime, {this, &CabinRole::Walk});
}
