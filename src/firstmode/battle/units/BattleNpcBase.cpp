#include "firstmode/battle/units/BattleNpcBase.h"

#include "core/views/SfxText.h"
#include "core/views/Wound.h"
#include "engine/base/Log.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/units/Buffs.h"
#include "firstmode/battle/units/HpBarWeidget.h"
#include "firstmode/battle/units/ShipAIs.h"
#include "firstmode/battle/units/SkillBase.h"

BattleNpcBase::BattleNpcBase(ShipFaction faction, Shared<BattleShipData> data, float buffOffsetY)
    : Faction(faction), myData(std::move(data)), BuffOffsetY(buffOffsetY) {}

void BattleNpcBase::BattleNPCUpdate() {
  if (!IsAlive) return;
  if (State == BattleNPCState::Move && AIMod) AIMod->AIUpdate();
  for (auto& skill : SkillList) skill->SkillUpdate();
  for (auto& [name, buff] : BuffDic) buff->BuffUpdate();
  for (BuffName name : DeadBuffs) BuffDic.Remove(name);
  DeadBuffs.clear();
}

void BattleNpcBase::ChangeState(BattleNPCState state) {
  if (State == BattleNPCState::Die) return;
  State = state;
  if (state != BattleNPCState::Die) return;
  diedAt_ = GetPos();
  IsAlive = false;
}

void BattleNpcBase::Killed() {
  ChangeState(BattleNPCState::Die);
  if (hpBar) hpBar->KillSelf();
  for (BuffName name : BuffIcons.Keys()) RemoveBuffIcon(name);
}

// --- Hits

void BattleNpcBase::OnHit(const DmgData& bData) {
  if (!IsAlive || Global::battleMain->BattlePause()) return;
  tLog::Log("攻击力：" + ToText(bData.Atk));
  if (bData.Type == DmgData::Cannon || bData.Type == DmgData::Clash) {
    bool shot = bData.Type == DmgData::Cannon;
    int lost = shot ? BattleCalculator::GetFireStaReduce(*myData, bData.Atk)
                    : BattleCalculator::GetClashStaReduce(*myData, bData.Atk);
    tLog::Log((shot ? "受到火炮伤害:" : "受到撞击伤害:") + ToText(lost));
    LossSta(lost);
    LossSailor(RoundToInt(bData.KsRat * static_cast<float>(lost)));
  } else if (bData.Type == DmgData::Sailors) {
    LossSailor(RoundToInt(bData.Atk));
  } else {
    LogFault("没有处理这种伤害类型！:" + ToText(bData.Type));
  }
  if (bData.Buff) AddBuff(*bData.Buff);
}

void BattleNpcBase::LossSta(int num) {
  if (ShowLoss_(num, 1, myData->MaxSta)) AfterChange_(myData->LossSta(num));
}

void BattleNpcBase::LossSailor(int num) {
  if (ShowLoss_(num, 0, myData->MaxSn)) AfterChange_(myData->LossSn(num));
}

void BattleNpcBase::AddSta(int num) {
  myData->AddSta(num);
  AfterChange_(true);
}

void BattleNpcBase::AddSailor(int num) {
  myData->AddSn(num);
  AfterChange_(true);
}

void BattleNpcBase::SetInvinvible(bool ok, float speed) {
  if (ok)
    guards_.insert(speed);
  else
    guards_.extract(speed);
  Invincible = !guards_.empty();
  if (speed != 1) ChangeSpeed(Invincible ? *guards_.rbegin() : 1);
}

// On the view, so that the last one is seen too.
bool BattleNpcBase::ShowLoss_(int num, int column, int whole) {
  if (num < 1 || Invincible) return false;
  SfxText::ShowLoss(GetMainViewObj()->object(), GetSfxPos()->Pos(), column,
                    IsMySide() ? SfxTextType::Red : SfxTextType::Yellow, num,
                    static_cast<float>(num) / static_cast<float>(whole));
  return true;
}

void BattleNpcBase::AfterChange_(bool survives) {
  if (!IsAlive) return;
  hpBar->SetCurValueRed(static_cast<float>(myData->CurSn));
  hpBar->SetCurValueYel(static_cast<float>(myData->CurSta));
  Wound::Show(*GetMainViewObj()->object(), myData->CurSta, myData->MaxSta);
  if (!survives) OnDead();
}

void BattleNpcBase::InitHpBar(float HpBarOffsetY, float scale) {
  hpBar = HpBarWeidget::CreateMe(static_cast<float>(myData->MaxSn), static_cast<float>(myData->CurSn),
                                 static_cast<float>(myData->MaxSta), static_cast<float>(myData->CurSta));
  hpBar->object()->SetParent(GetMainViewObj()->object(), false);
  hpBar->SetLocalPos(0, HpBarOffsetY);
  hpBar->SetLocalScale(scale, scale);
}

void BattleNpcBase::DisplayHpBar(bool show) {
  hpBar->object()->SetActive(show);
}

Object* BattleNpcBase::GetSfxPos() const {
  return hpBar ? hpBar->object() : GetMainViewObj()->object();
}

// --- Buffs

void BattleNpcBase::AddBuff(const BuffData& buff) {
  if (!IsAlive) return;
  if (auto* running = BuffDic.Find(buff.Name)) return (*running)->Reset(buff.LifeTime, buff.Dmg);
  if (auto made = BuffMgr::CreateBuff(*this, buff)) ShowBuffIcon(*BuffDic.Set(buff.Name, made));
}

void BattleNpcBase::RemoveBuff(BuffName name) {
  if (!BuffDic.Has(name)) return LogFault("没有这个buff" + BuffMgr::NameOf(name));
  DeadBuffs.push_back(name);
  RemoveBuffIcon(name);
}

void BattleNpcBase::ShowBuffIcon(const BuffBase& buff) {
  BuffIcons.Set(buff.Name, BuffIcon::CreateMe(GetMainViewObj()->object(), buff.IconRes));
  LayOutBuffIcons_();
}

void BattleNpcBase::RemoveBuffIcon(BuffName name) {
  if (auto icon = BuffIcons.Get(name)) icon->KillSelf();
  BuffIcons.Remove(name);
  LayOutBuffIcons_();
}

void BattleNpcBase::LayOutBuffIcons_() {
  constexpr float Gap = 0.4f;
  float place = 0;
  for (auto& [name, icon] : BuffIcons) icon->SetLocalPos(Gap * place++, BuffOffsetY);
}
