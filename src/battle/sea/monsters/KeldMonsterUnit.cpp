#include "battle/sea/monsters/KeldMonsterUnit.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBuffIcon.h"
#include "battle/sea/units/KeldBuffs.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Tween.h"

namespace KeldSea {

// --- The body

void KeldMonsterBody::Init(KeldBattleNpcBase* host, Vector2 pos, const char* figure) {
  Host = host;
  Object* moves = object()->FindOptional(figure);
  Anim = (moves ? moves : object())->GetBelow<Animator>();
  SetPos(pos);
}

void KeldMonsterBody::PlayAnim(const std::string& state, SimpleCallback end) {
  Anim->Play(state);
  if (end && !ActionOnAnimEnd(Anim.Get(), state, end)) end();
}

Vector2 KeldMonsterBody::PlaceOf(const std::string& child) const {
  return object()->Find(child)->Pos();
}

bool KeldMonsterBody::Flip() {
  Vector2 scale = Anim->object()->LocalScale();
  Anim->object()->SetLocalScale({-scale.x, scale.y});
  return IsFlip = !IsFlip;
}

void KeldMonsterBody::OnHit(const KeldDmgData& dmg) {
  if (Host) Host->OnHit(dmg);
}

static constexpr Vector2 Below{0, -1.2f};

bool KeldMonsterBody::IsGreat_() const {
  return Anim->object() != object() && object()->FindOptional("ring");
}

void KeldMonsterBody::Lurk() {
  Tween::Alpha(Anim->object(), 0, 0);
  if (IsGreat_()) Anim->object()->SetLocalPos(Below);
}

void KeldMonsterBody::Rise() {
  Tween::Alpha(Anim->object(), 1, 0.3f);
  if (!IsGreat_()) return;
  Tween::LocalMove(Anim->object(), {}, 0.6f);
  SfxManager::PlaySFX("MonsterRise", PlaceOf("ring"), true);
}

void KeldMonsterBody::Sink() {
  object()->StopAllDelays();
  for (auto* part : object()->GetAllBelow<ViewObjBase>())  // its bar, signs and effects
    if (part != this) part->KillSelf();
  for (auto* collider : object()->GetAllBelow<Collider>()) collider->SetEnabled(false);
  if (!Anim->HasClip(Dying)) return KillSelf();
  PlayAnim(Dying, {this, [this] { KillSelf(); }});
}

// --- The unit

KeldMonsterUnit::KeldMonsterUnit(KeldBattleNpcType type, Record data, const Rect& rect, ShipFaction faction,
                                 float buffOffsetY)
    : KeldBattleNpcBase(type, faction), BattleRect(rect), buffOffsetY_(buffOffsetY) {
  myData = std::move(data);
}

void KeldMonsterUnit::Show_(KeldMonsterBody* body, Vector2 pos) {
  View = body;
  InitTag();
  InitHpBar();
  SetPos(pos);
  DisplayHpBar(false);
  body->Lurk();
}

void KeldMonsterUnit::BattleNPCUpdate() {
  if (!hasRisen_) {
    hasRisen_ = true;
    View->Rise();
    DisplayHpBar(true);
  }
  KeldBattleNpcBase::BattleNPCUpdate();
}

void KeldMonsterUnit::SetPos(Vector2 pos) {
  View->SetPos(Utils::SetPosInRect(pos, BattleRect));
}

void KeldMonsterUnit::OnDead() {
  if (!IsAlive) return;
  Killed();
  BuffIcons.Clear();
  if (View) View->Sink();
}

KeldMonsterUnit::Record KeldMonsterUnit::LimbRecord_(const KeldBattleShipData& whole, int limbs) {
  auto limb = std::make_shared<KeldBattleShipData>();
  limb->MaxSta = limb->CurSta = limb->MaxSn = limb->CurSn = whole.MaxSta / limbs;
  limb->fAtkRat = whole.fAtkRat;
  limb->kper = whole.kper;
  limb->fAtk = whole.fAtk;
  limb->Amor = whole.Amor;
  limb->IsNPC = whole.IsNPC;
  return limb;
}

Vector2 KeldMonsterUnit::LimbPlace_(int limb) {
  static constexpr Vector2 places[] = {{-3, 0}, {-2, -2.5f}, {2, -2.5f}, {3, 0}, {-2, 3.5f}, {2, 3.5f}};
  return places[limb % 6];
}

// --- What lies on it

void KeldMonsterUnit::ShowBuffIcon(KeldBuffName name) {
  BuffIcons.Set(name, KeldBuffIcon::CreateMe(View->object(), BuffDic[name]->IconRes));
  RefreshIconPos_();
}

void KeldMonsterUnit::RemoveBuffIcon(KeldBuffName name) {
  if (auto* icon = BuffIcons.Find(name)) (*icon)->KillSelf();
  BuffIcons.Remove(name);
  RefreshIconPos_();
}

void KeldMonsterUnit::RefreshIconPos_() {
  Vector2 first = buffOffsetY_ == 0 ? View->PlaceOf("BuffPos") - View->GetPos() : Vector2{0, buffOffsetY_};
  float x = 0;
  for (auto& [name, icon] : BuffIcons) {
    icon->SetLocalPos(first + Vector2{x, 0});
    x += 0.4f;
  }
}

// --- Skills

void KeldMonsterSkillBase::AutoSkill() {
  if (CanSkillStart()) StartSkill();
}

bool KeldMonsterSkillBase::CanSkillStart() {
  return State == SkillState::Ready && Host->State != BattleNPCState::Occupy;
}

void KeldMonsterSkillBase::SkillEnd() {
  State = SkillState::NotReady;
  Host->ChangeState(BattleNPCState::Move);
}

Shared<KeldDmgData> KeldMonsterSkillBase::NewPacket_(float times) const {
  return std::make_shared<KeldDmgData>(static_cast<float>(Host->myData->fAtk) * times, Host->myData->kper, 0,
                                       0.3f);
}

}  // namespace KeldSea
