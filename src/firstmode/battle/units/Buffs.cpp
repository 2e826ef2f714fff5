/*
 * Puts timed effects on a unit and takes them off again. CreateBuff picks the class, and its
 * constructor already acts on the host. BuffUpdate then counts the time down and, once it has run
 * out, has the host drop the buff and calls OnRemove to undo the change. Stun and freeze hold the
 * host in Occupy, slow halves its speed, and fire deals its damage from Effecting.
 */
#include "firstmode/battle/units/Buffs.h"

#include "core/views/SfxManager.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "firstmode/battle/units/BattleNpcBase.h"

static const MadeFrom<BuffIcon> madeBuffIcon{BuffIcon::Res};

BuffBase::BuffBase(BattleNpcBase& host, const BuffData& data)
    : Name(data.Name), IconRes(BuffMgr::NameOf(data.Name)), Host(host) {
  Reset(data.LifeTime, data.Dmg);
}

// Can also start a running buff afresh with a new time and damage, without repeating what the
// constructor did to the host.
void BuffBase::Reset(float lfTime, int atk) {
  Dmg = atk;
  LifeTime = curLifeTime = lfTime;
  ON = true;
}

void BuffBase::BuffUpdate() {
  if (!ON) return;
  if (curLifeTime > 0) {
    curLifeTime -= Time::Step;
  } else {
    ON = false;
    Host.RemoveBuff(Name);
    OnRemove();
  }
  Effecting();
}

SFXObject* BuffBase::Attach_(const char* effect) const {
  return SfxManager::PlaySFX(effect, Host.GetMainViewObj()->object(), false);
}

// The first burn waits a full count. With a step of 0.25, four steps empty the count of 1 and the
// fifth burns, so a buff of 5 seconds burns on steps 5, 10, 15 and 20 and ends on step 21.
void FireBuff::Effecting() {
  if (curCountDown > 0) {
    curCountDown -= Time::Step;
    return;
  }
  curCountDown = FireDmgTime;
  tLog::Log("受到火焰伤害" + ToText(Dmg), "buff 生效");
  Host.OnHit({static_cast<float>(Dmg), 0, DmgData::Cannon});
}

DizzBuff::DizzBuff(BattleNpcBase& host, const BuffData& data)
    : BuffBase(host, data), sFX(Attach_("DizzBuff")) {
  Host.ChangeState(BattleNPCState::Occupy);
}

void DizzBuff::OnRemove() {
  Host.ChangeState(BattleNPCState::Move);
  sFX->Kill();
}

FreezeBuff::FreezeBuff(BattleNpcBase& host, const BuffData& data)
    : BuffBase(host, data), sFX(Attach_("FreezeBuff")) {
  Host.ChangeState(BattleNPCState::Occupy);
}

void FreezeBuff::OnRemove() {
  Host.ChangeState(BattleNPCState::Move);
  sFX->EndWith(Disappera);
}

SlowBuff::SlowBuff(BattleNpcBase& host, const BuffData& data) : BuffBase(host, data) {
  Host.ChangeSpeed(0.5f);
}

void SlowBuff::OnRemove() {
  Host.ChangeSpeed(1);
}

Shared<BuffBase> BuffMgr::CreateBuff(BattleNpcBase& host, const BuffData& data) {
  switch (data.Name) {
    case BuffName::Fire:
      return std::make_shared<FireBuff>(host, data);
    case BuffName::Dizz:
      return std::make_shared<DizzBuff>(host, data);
    case BuffName::Slow:
      return std::make_shared<SlowBuff>(host, data);
    case BuffName::Freeze:
      return std::make_shared<FreezeBuff>(host, data);
    // Fast has a name but no class, so it ends here and the caller gets null.
    default:
      LogFault("没有处理这个buff" + NameOf(data.Name));
      return nullptr;
  }
}

std::string BuffMgr::NameOf(BuffName name) {
  // Indexed by the value of BuffName, so the order here must match the enum. IconRes takes the
  // same words.
  constexpr const char* names[] = {"Fire", "Dizz", "Slow", "Freeze", "Fast"};
  return names[static_cast<int>(name)];
}

BuffIcon* BuffIcon::CreateMe(Object* host, const std::string& buffIcon) {
  auto* icon = CreateObjBinding<BuffIcon>(Res, host);
  icon->myRenderer->SetSprite(IconPath + buffIcon);
  return icon;
}
