#include "firstmode/battle/monsters/MonsterUnit.h"

#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Animator.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/monsters/Hydrophis.h"
#include "firstmode/battle/monsters/Octopus.h"
#include "firstmode/battle/units/PlayThen.h"

Shared<BattleNpcBase> MonsterMgr::CreateBattleMonster(const std::string& monsterId, Vector2 pos,
                                                      const Rect& mRect, ShipFaction faction) {
  const std::string& mid = GameConfig::MonsterCfg[monsterId].Str("mid");
  for (int parts : {0, 4, 6}) {
    if (mid == "Oct_" + ToText(parts))
      return MakeHeld<Monster_Octopus>(monsterId, parts, pos, mRect, faction);
    if (mid == "Hyd_" + ToText(parts))
      return MakeHeld<Monster_Hydrophis>(monsterId, parts, pos, mRect, faction);
  }
  tLog::LogError("没有处理这个怪物id：" + mid);
  return nullptr;
}

void MonsterUnit::Adopt_(BattleViewObj* view, Vector2 pos) {
  View = view;
  view->SetHost(Keep(this));
  view->object()->SetTag(GameConfig::ObjectTag_Enemy);
  SetPos(pos);
}

Shared<BattleShipData> MonsterUnit::PartRecord_(int count) const {
  auto part = std::make_shared<BattleShipData>();
  part->MaxSta = part->CurSta = part->MaxSn = part->CurSn = myData->MaxSta / count;
  part->fAtk = myData->fAtk;
  part->fAtkRat = myData->fAtkRat;
  return part;
}

Vector2 MonsterUnit::PartOffset_(int index) {
  constexpr Vector2 TOffsetDic[] = {{-3, 0}, {-2, -2.5f}, {2, -2.5f}, {3, 0}, {-2, 3.5f}, {2, 3.5f}};
  return TOffsetDic[index];
}

void MonsterUnit::BattleNPCUpdate() {
  BattleNpcBase::BattleNPCUpdate();
  if (!IsAlive) return;
  Act_();
  for (auto& part : parts_) part->BattleNPCUpdate();
}

BattleNpcBase::Units MonsterUnit::GetAllParts() {
  Units all{Keep(this)};
  for (auto& part : parts_)
    if (part->IsAlive) all.push_back(part);
  return all;
}

void MonsterUnit::SetPos(Vector2 pos) {
  View->SetPos(Utils::SetPosInRect(pos, BattleRect));
}

void MonsterUnit::Watch_() {
  if (Time::StepTimer(SelectTargetCounter, SelectTargetDeltaTime))
    Target = Global::battleMain->FindClosetFriendShip(GetPos());
  if (!CanAttack) CanAttack = Time::StepTimer(CDCounter, AttackCoolDown);
}

bool MonsterUnit::HasTarget_() const {
  return Target && Target->IsAlive;
}

Vector2 MonsterUnit::ToTarget_() const {
  return Target->GetPos() - GetPos();
}

Shared<DmgData> MonsterUnit::Blow_(int type) const {
  return std::make_shared<DmgData>(static_cast<float>(myData->fAtk), myData->kper, type);
}

// It is out of the battle at once, and goes under.
void MonsterUnit::OnDead() {
  Killed();
  Object* body = View->object();
  body->StopAllDelays();
  for (auto* collider : body->GetAllBelow<Collider>()) collider->object()->Remove(collider);
  for (auto* animator : body->GetAllBelow<Animator>())
    for (const char* clip : {"Die", "CloudDie"})
      if (animator->HasClip(clip))
        return PlayThen(*View, *animator, clip, {&*View, &BattleViewObj::KillSelf});
  View->KillSelf();
}
