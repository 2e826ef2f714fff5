#include "battle/sea/units/KeldBattleShipViewObj.h"

#include <algorithm>

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/SeenApart.h"
#include "core/views/ShipWake.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

static constexpr Color FriendColor{10 / 255.0f, 171 / 255.0f, 24 / 255.0f, 134 / 255.0f},
    EnemyColor{238 / 255.0f, 82 / 255.0f, 30 / 255.0f, 134 / 255.0f};

void KeldBattleShipViewObj::Init(const std::string& shipName, const Rect& mRect, ShipFaction faction) {
  for (int gun = 1; gun <= 5; ++gun) UpCannonPos.Set(gun, {0, CannonPosOffset * static_cast<float>(3 - gun)});
  CannonPosDic = UpCannonPos;
  ShipViewObj::Init(shipName, mRect, faction);
  ShipWake::CreateMe(object(), 1);
  hull_ = BattleHull::CreateMe(object(), Renderer.Get());
  object()->Add<SeenApart>()->SetRoom(0.6f * Renderer->object()->WorldScale().x,
                                      0.42f * object()->LocalScale().x);
  FactionTag = object()->Find("FactionTag");
  if (!FactionTag) return;
  FactionTag->SetActive(true);
  for (const char* part : {"frame", "mid"})
    if (Object* one = FactionTag->FindOptional(part))
      one->Find<Picture>("")->SetColor(faction == ShipFaction::Enemy ? EnemyColor : FriendColor);
  FactionTag->Find("foe")->SetActive(faction == ShipFaction::Enemy);
}

void KeldBattleShipViewObj::ChangeDirection(Vector2 Dir) {
  ResetCannonPosByDir_(Dir);
  ShipViewObj::ChangeDirection(Dir);
}

void KeldBattleShipViewObj::ResetCannonPosByDir_(Vector2 dir) {
  static const std::pair<Vector2, float> turns[] = {
      {GameConfig::dirUp, 0.0f},      {GameConfig::dirRightUp, -45.0f},
      {GameConfig::dirRight, -90.0f}, {GameConfig::dirRightDown, -135.0f},
      {GameConfig::dirDown, 180.0f},  {GameConfig::dirLeftDown, 135.0f},
      {GameConfig::dirLeft, 90.0f},   {GameConfig::dirLeftUp, 45.0f}};
  if (dir == CurDir) return;
  for (auto& [heading, angle] : turns)
    if (dir == heading)
      for (auto& [gun, pos] : UpCannonPos) CannonPosDic.Set(gun, Utils::RotateByAngle(pos, angle, 1));
}

void KeldBattleShipViewObj::ChangeSpeed(float speed) {
  ShipSpeed = speed * KeldConfig::SeaBattleKnotUnit;
}
void KeldBattleShipViewObj::SetSailDir(Vector2 dir, bool restless) {
  SetRestless(restless, dir);
  ChangeDirection(Utils::GetAnim8DirTag(dir));
}

Object* KeldBattleShipViewObj::GetFlagPos() const {
  return object()->Find("Mark/FlagshipMarkPos");
}

void KeldBattleShipViewObj::FireOneCannon(Vector2 tPos, const Shared<KeldDmgData>& bullet) {
  const Vector2* gun = CannonPosDic.Find(FireIdx);
  if (!gun) return tLog::LogError("没有这个炮位：" + ToText(FireIdx));
  Vector2 muzzle = GetPos() + *gun, aim = (tPos - muzzle).Unit();
  if (!bullet->Buff) {
    KeldBulletManager::CreatePBullet<KeldCannonBullet>("CannonBullet", bullet, muzzle, tPos, myFaction);
    hull_->Fire("CannonFire", muzzle, aim);
  } else if (bullet->Buff->Name == KeldBuffName::Fire) {
    KeldBulletManager::CreatePBullet<KeldFireBullet>("FireBullet", bullet, muzzle, tPos, myFaction);
    hull_->Fire("FireCannonFire", muzzle, aim);
  }
  FireIdx = FireIdx % 5 + 1;
}

void KeldBattleShipViewObj::LateUpdate() {
  if (Me && hull_) hull_->Show(Me->myData->CurSta, Me->myData->MaxSta);
}

void KeldBattleShipViewObj::OnHit(const KeldDmgData& bData) {
  if (!Me) return;
  hull_->Suffer(CurDir);
  Me->OnHit(bData);
}

void KeldBattleShipViewObj::ShipCollision(Collider& collision) {
  if (myFaction == ShipFaction::Enemy || collision.object()->Tag() != "enemy") return;
  tLog::Log(collision.object()->Get<KleddBattleViewObj>() ? "撞到海怪" : "撞到战船");
}

void KeldBattleShipViewObj::Dying() {
  SetSailDir(CurDir.x > 0 ? GameConfig::dirRight : GameConfig::dirLeft);
  FactionTag->SetActive(false);
  hull_->Sink();
  for (auto* collider : object()->GetAllBelow<Collider>())
    collider->SetEnabled(false);  // shells fly on over a wreck
  Anim->Play(DyingAnim);
  Renderer->SetMasked(true);
  if (!ActionOnAnimEnd(Anim.Get(), DyingAnim, {this, [this] { KillSelf(); }})) KillSelf();
}

}  // namespace KeldSea
