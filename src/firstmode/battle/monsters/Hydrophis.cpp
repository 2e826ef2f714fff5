#include "firstmode/battle/monsters/Hydrophis.h"

#include "core/values/Utils.h"
#include "core/views/ChainLighting.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/shells/DmgObj.h"

static const MadeFrom<HydrophisBody> madeHydrophisBody{HydrophisBody::ResPath};
static const MadeFrom<HydrophisCView> madeHydrophisCView{HydrophisCView::ResPath};

// --- The serpent

Monster_Hydrophis::Monster_Hydrophis(const std::string& monsterId, int ThunderCount, Vector2 pos,
                                     const Rect& mRect, ShipFaction faction)
    : MonsterUnit(std::make_shared<BattleShipData>(monsterId), mRect, faction, BuffOffertY) {
  Body = Appear_<HydrophisBody>(HydrophisBody::ResPath, pos, HpBarOffertY, 2);
  GrowParts_<HydrophisC>(ThunderCount);
}

void Monster_Hydrophis::Act_() {
  Watch_();
  BoostCount += Time::Step;
  if (MayMove_() && CanAttack) {
    if (Body->IsFlip != (ToTarget_().x > 0)) Body->Flip();
    Move_(ToTarget_(), BoostCount > BoostTime ? Speed * BoostRat : Speed);
  }
  if (!MayAttack_() || !HasTarget_() || ToTarget_().Length() > AttackRange) return;
  CanAttack = false;
  BoostCount = 0;
  Body->Bite(GetPos() + ToTarget_(), Blow_(DmgData::Clash));
}

bool HydrophisBody::Flip() {
  Anim->object()->SetLocalScale({IsFlip ? 1.0f : -1.0f, 1});
  return IsFlip = !IsFlip;
}

void HydrophisBody::Bite(Vector2 place, Shared<DmgData> dmgData) {
  Anim->Play(AttackAnim);
  auto close = [place, dmgData] {
    DmgObj::BlindSfx(SfxManager::PlaySFX("SnakeAtk", place, true)->object(), ShipFaction::Enemy, dmgData);
  };
  DelayDo(close, 0.5f);
}

// --- Its clouds

HydrophisC::HydrophisC(Shared<BattleShipData> data, Vector2 pos, const Rect& mRect)
    : MonsterUnit(std::move(data), mRect, ShipFaction::Enemy, BuffOffertY) {
  cloud_ = Appear_<HydrophisCView>(HydrophisCView::ResPath, pos, HpBarOffertY);
}

void HydrophisC::Act_() {
  Watch_();
  if (MayMove_()) Move_(Course_(), Speed);
  if (MayAttack_() && HasTarget_() && ToTarget_().Length() <= AttackRange) Attack_();
}

Vector2 HydrophisC::Course_() const {
  if (!CanAttack) return EscapeDir;
  Vector2 way = ToTarget_();
  return way.Length() < CircleRange ? Vector2{-way.y, way.x} : way;
}

void HydrophisC::Attack_() {
  CanAttack = false;
  for (auto& ship : Global::battleMain->MySide())
    if (ship->IsAlive && Distance(ship->GetPos(), GetPos()) < AttackRange)
      cloud_->Strike(*ship, *Blow_(DmgData::Cannon));
  EscapeDir = Utils::RotateByAngle(-ToTarget_(), Random::Game().Range(-90.0f, 90.0f), 1);
}

void HydrophisCView::Strike(BattleShip& ship, const DmgData& dmgData) {
  tLog::Log("雷云发动攻击", "发动攻击");
  ship.OnHit(dmgData);
  SFXObject* flash = SfxManager::PlaySFX("LightingHit", ship.myView->object(), false);
  ChainLighting::CreatMe(LightingPos.Get(), flash->object());
  flash->DelayDo({flash, &SFXObject::Kill}, 1);
}
