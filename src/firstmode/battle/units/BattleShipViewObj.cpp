/*
 * Shows a battle ship and turns what touches it into calls on the ship it stands for. SetMe must
 * come first, since hits, contacts and the hull's display go through Me and hull_. Hits arrive in
 * OnHit; contacts come as collisions with ships or as triggers from other battle views, and go on
 * only from the player's side. Dying ends it: the colliders go off, the sinking clip plays and the
 * view then removes itself.
 */
#include "firstmode/battle/units/BattleShipViewObj.h"

#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "core/views/SeenApart.h"
#include "core/views/ShipWake.h"
#include "engine/contact/Collider.h"
#include "firstmode/battle/shells/Bullets.h"
#include "firstmode/battle/units/BattleShip.h"

void BattleShipViewObj::SetMe(Shared<BattleShip> me) {
  constexpr Color Ours{0.04f, 0.67f, 0.09f, 0.5f}, Theirs{0.93f, 0.32f, 0.12f, 0.5f};
  Me = std::move(me);
  ShipWake::CreateMe(object(), 1.5f);
  hull_ = BattleHull::CreateMe(object(), Renderer.Get());
  object()->Add<SeenApart>()->SetRoom(0.6f * Renderer->object()->WorldScale().x,
                                      0.42f * object()->LocalScale().x);
  Object* ring = object()->Find("FactionTag");
  ring->SetActive(true);
  for (const char* part : {"frame", "mid"})
    ring->Find<Picture>(part)->SetColor(Me->IsMySide() ? Ours : Theirs);
  ring->Find("foe")->SetActive(!Me->IsMySide());
}

void BattleShipViewObj::ChangeSpeed(float speed) {
  ShipViewObj::ChangeSpeed(speed * GameConfig::BattleShipSpRat);
}

void BattleShipViewObj::SetSailDir(Vector2 Dir, bool restless) {
  SetRestless(restless, Dir);
  ChangeDirection(Utils::GetAnim8DirTag(Dir));
}

void BattleShipViewObj::ShowMark_(const char* mark) {
  StagioUtils::CreateObj(mark, object()->Find("Mark/FlagshipMarkPos"));
}

// The middle port lies at the ship's position and the others along its heading: port 1 is 0.15 *
// (3 - 1) = 0.3 ahead, port 5 is 0.3 astern.
Vector2 BattleShipViewObj::GetCannonFirePos_(int idx) const {
  constexpr int Amidships = 3;
  return GetPos() + CurDir * (CannonPosOffset * static_cast<float>(Amidships - idx));
}

void BattleShipViewObj::FireOneCannon(Vector2 tPos, const Shared<DmgData>& bullet) {
  Vector2 port = GetCannonFirePos_(FireIdx);
  // Runs from 1 to 5 and round again: 4 % 5 + 1 = 5, then 5 % 5 + 1 = 1.
  FireIdx = FireIdx % CannonSpots + 1;
  if (!bullet->Buff) {
    BulletManager::CreatePBullet<CannonBullet>("CannonBullet", bullet, port, tPos, myFaction);
    hull_->Fire("CannonFire", port, tPos - port);
  } else if (bullet->Buff->Name == BuffName::Fire) {
    BulletManager::CreatePBullet<FireBullet>("FireBullet", bullet, port, tPos, myFaction);
    hull_->Fire("FireCannonFire", port, tPos - port);
  }
}

void BattleShipViewObj::LateUpdate() {
  // Before SetMe there is neither a ship nor a hull to read.
  if (Me && hull_) hull_->Show(Me->myData->CurSta, Me->myData->MaxSta);
}

void BattleShipViewObj::OnHit(const DmgData& bData) {
  hull_->Suffer(CurDir);
  Me->OnHit(bData);
}

void BattleShipViewObj::OnCollisionEnter(Collider& other, Vector2 at) {
  auto* ship = other.object()->Get<BattleShipViewObj>();
  // Only the view on the player's side goes on, so that one touch isn't settled twice.
  if (!ship || !Me->IsMySide() || ship->Me->IsMySide()) return;
  tLog::Log("撞到战船");
  Me->OnShipClashShip(*ship, at);
}

void BattleShipViewObj::OnTriggerEnter(Collider& other) {
  constexpr float ToTheBow = 0.4f;
  auto* part = other.object()->Get<BattleViewObj>();
  if (!part || !Me->IsMySide() || !part->CanBeRammed()) return;
  tLog::Log("撞到海怪");
  // Puts the clash 0.4 from this ship's position towards what it hit, not at the other's position.
  Me->OnShipClashMonster(*part, GetPos() + (part->GetPos() - GetPos()).Unit() * ToTheBow);
}

void BattleShipViewObj::Dying() {
  object()->StopAllDelays();
  SetSailDir(CurDir.x > 0 ? GameConfig::dirRight : GameConfig::dirLeft);
  hull_->Sink();
  // A sinking ship must not be struck or rammed while its clip still plays.
  for (auto* collider : object()->GetAllBelow<Collider>()) collider->SetEnabled(false);
  for (const char* sign : {"FactionTag", "Mark"}) object()->Find(sign)->SetActive(false);
  Renderer->SetMasked(true);
  Anim->Play(DyingAnim);
  ActionOnAnimEnd(Anim.Get(), DyingAnim, {this, &BattleShipViewObj::KillSelf});
}
