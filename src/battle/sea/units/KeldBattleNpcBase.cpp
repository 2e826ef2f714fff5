#include "battle/sea/units/KeldBattleNpcBase.h"

#include <algorithm>

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/BattleNpcMoveAIBase.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle/sea/units/KeldBuffIcon.h"
#include "battle/sea/units/KeldBuffs.h"
#include "battle/sea/units/KeldHpBarWeidget.h"
#include "battle/sea/weapons/KeldSkillBase.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/SfxText.h"
#include "core/views/Wound.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "game/fleet/KeldElementCalculator.h"

namespace KeldSea {

static bool IsMySide(ShipFaction faction) {
  return faction == ShipFaction::MyShip || faction == ShipFaction::Friend;
}

// What happens to a unit, in the log.
static void Tell(ShipFaction faction, const std::string& what, int num) {
  static constexpr const char* Sides[] = {"MyShip", "Enemy", "Friend", "Neutral"};
  tLog::Log(Sides[static_cast<int>(faction)] + what + ToText(num), "", 3);
}

KeldBattleNpcBase::KeldBattleNpcBase(KeldBattleNpcType npcType, ShipFaction faction)
    : Faction(faction), NpcType(npcType) {}
KeldBattleNpcBase::~KeldBattleNpcBase() = default;

void KeldBattleNpcBase::InitTag() {
  if (IsMySide(Faction)) GetMainViewObj()->object()->SetTag("MyShip");
  if (Faction == ShipFaction::Enemy) GetMainViewObj()->object()->SetTag("enemy");
}

void KeldBattleNpcBase::InitHpBar() {
  Object* view = GetMainViewObj()->object();
  auto* bar = KeldHpBarWeidget::CreateMe(*myData);
  Object* place = view->Find("HPPos");
  bar->object()->SetParent(view, false);
  bar->SetLocalPos(place->LocalPos());
  bar->SetLocalScale(1, 1);
  bar->object()->Find("Canvas")->SetLocalScale(place->LocalScale());  // a limb has a small one
  hpBar = bar;
}

void KeldBattleNpcBase::DisplayHpBar(bool show) {
  hpBar->object()->SetActive(show);
}
void KeldBattleNpcBase::SetAIMod(Shared<KeldBattleNpcAIBase> ai) {
  AIMod = std::move(ai);
}
void KeldBattleNpcBase::SetMoveAIMod(Shared<BattleNpcMoveAIBase> MoveAI) {
  MoveAIMod = std::move(MoveAI);
}

void KeldBattleNpcBase::BattleNPCUpdate() {
  if (!IsAlive) return;
  if (State == BattleNPCState::Move) {
    if (AIMod) AIMod->AIUpdate();
    if (MoveAIMod) MoveAIMod->AIUpdate();
  }
  for (size_t i = 0; i < SkillList.size(); ++i) SkillList[i]->SkillUpdate();
  for (auto& [name, buff] : BuffDic) buff->BuffUpdate();
  for (KeldBuffName name : std::exchange(DeadBuffs, {})) BuffDic.Remove(name);
}

void KeldBattleNpcBase::ChangeState(BattleNPCState state) {
  if (state == State || State == BattleNPCState::Die) return;  // nobody comes back from the dead
  State = state;
  if (state == BattleNPCState::None) OnStateNone();
  if (state == BattleNPCState::Move) OnStateMove();
  if (state == BattleNPCState::Occupy) OnStateOccupy();
  if (state == BattleNPCState::Die) OnStateDie();
}

// --- Hits

void KeldBattleNpcBase::OnHit(const KeldDmgData& bData) {
  if (!IsAlive || (KeldBattleMain::Me && KeldBattleMain::Me->BattlePause)) return;
  tLog::Log("攻击力：" + ToText(bData.Atk), "", 3);
  float ratio = ElementBuff ? KeldElementCalculator::CalDmgRat(ElementBuff->Element, bData.Element) : 1;
  if (bData.Type == 0) {
    int dmg = RoundToInt(ratio * KeldBattleCalculator::GetFireStaReduce(*myData, NpcType, bData));
    Tell(Faction, "受到火炮伤害:", dmg);
    LossSta(dmg);
    if (bData.KsRat > 0) LossSailor(RoundToInt(bData.KsRat * static_cast<float>(dmg)));
  } else {
    LogFault("没有处理这种伤害类型！:" + ToText(bData.Type));
  }
  if (!IsAlive) return;
  if (bData.Buff) AddBuff(*bData.Buff);
  if (bData.Element != KeldConfig::Element_None) AddElementBuff(bData.Element);
}

// On the view, so that the last one is seen too; and beside the captain's face.
void KeldBattleNpcBase::ShowLoss_(int num, int column, int whole) {
  SfxText::ShowLoss(GetBotPos(), GetSfxPos()->Pos() + Vector2{0.25f, 0}, column,
                    IsMySide(Faction) ? SfxTextType::Red : SfxTextType::Yellow, num,
                    static_cast<float>(num) / static_cast<float>(whole));
}

void KeldBattleNpcBase::LossSta(int num) {
  if (num < 1 || Invincible || (IsLockLife && num >= myData->CurSta)) return;
  ShowLoss_(num, 1, myData->MaxSta);
  bool floats = myData->LossSta(num);
  if (hpBar) hpBar->SetCurValueRed(static_cast<float>(myData->CurSta));
  Wound::Show(*GetMainViewObj()->object(), myData->CurSta, myData->MaxSta);
  if (!floats) OnDead();
}

void KeldBattleNpcBase::LossSailor(int num) {
  Tell(Faction, "损失水手", num);
  if (num < 1 || Invincible || (IsLockLife && num >= myData->CurSn)) return;
  if (IsAlive) ShowLoss_(num, 0, myData->MaxSn);
  bool anyLeft = myData->LossSn(num);
  if (hpBar) hpBar->SetCurValueYel(static_cast<float>(myData->CurSn));
  if (!anyLeft) return OnDead();
  tLog::Log("水手剩余:" + ToText(myData->CurSn), "", 3);
}

void KeldBattleNpcBase::AddSta(int num) {
  tLog::Log(Format("增加了耐久:{0}", num), "", 3);
  myData->AddSta(num);
  if (hpBar) hpBar->SetCurValueRed(static_cast<float>(myData->CurSta));
}

void KeldBattleNpcBase::AddSailor(int num) {
  tLog::Log(Format("增加了水手:{0}", num), "", 3);
  myData->AddSn(num);
  if (hpBar) hpBar->SetCurValueYel(static_cast<float>(myData->CurSn));
}

void KeldBattleNpcBase::SetInvinvible(bool ok, float speed) {
  if (ok)
    guards_.insert(speed);
  else
    guards_.extract(speed);
  Invincible = !guards_.empty();
  if (speed != 1) ChangeSpeed(Invincible ? *guards_.rbegin() : 1);
}

Object* KeldBattleNpcBase::GetSfxPos() {
  return hpBar ? hpBar->object() : GetBotPos();
}
Object* KeldBattleNpcBase::GetBotPos() {
  return GetMainViewObj()->object();
}

void KeldBattleNpcBase::OnDestory() {
  if (AIMod) AIMod->OnDestory();
}

// --- Buffs

void KeldBattleNpcBase::AddBuff(const KeldBuffData& buff) {
  if (auto* running = BuffDic.Find(buff.Name)) {
    std::erase(DeadBuffs, buff.Name);
    if (!BuffIcons.Has(buff.Name)) ShowBuffIcon(buff.Name);
    return (*running)->Reset(buff.LifeTime, buff.Dmg);
  }
  auto made = KeldBuffMgr::CreateBuff(this, buff.Name, buff.LifeTime, buff.Dmg);
  if (!made) return;
  BuffDic.Set(buff.Name, made);
  ShowBuffIcon(buff.Name);
}

void KeldBattleNpcBase::RemoveBuff(KeldBuffName name) {
  if (!BuffDic.Has(name)) return LogFault("没有这个buff" + ToText(static_cast<int>(name)));
  DeadBuffs.push_back(name);
  RemoveBuffIcon(name);
}

void KeldBattleNpcBase::AddElementBuff(const std::string& element) {
  if (ElementBuff)
    ElementBuff->ResetElement(element);
  else
    ElementBuff = MakeHeld<KeldElementBuff>(this, element);
}

}  // namespace KeldSea
