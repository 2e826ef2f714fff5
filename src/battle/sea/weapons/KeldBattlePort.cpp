#include "battle/sea/weapons/KeldBattlePort.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/weapons/KeldPortCannonSkills.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/talks/NpcDialogBox.h"

namespace KeldSea {

// --- The port

Shared<KeldBattlePort> KeldBattlePort::CreateMe(Shared<SeaBattlePortData> battlePortData, Vector2 pos,
                                                ShipFaction faction) {
  auto port = MakeHeld<KeldBattlePort>(std::move(battlePortData), faction);
  port->portView = KeldBattlePortView::CreatMe(port->BattlePortData->PortId);
  port->SetPos(pos);
  for (auto& [place, cannon] : port->BattlePortData->PortDefData->PortCannons) {
    Object* spot = port->portView->GetCannonPos(place);
    port->portView->ShowCannonPos(place);
    port->CannonLs.push_back(KeldBattleCannon::CreateMe(KeldSeaBattleTools::GetBattleCannonData(cannon),
                                                        port.get(), cannon->Id, spot, faction));
  }
  return port;
}

KeldBattlePort::KeldBattlePort(Shared<SeaBattlePortData> battlePortData, ShipFaction faction)
    : KeldBattleNpcBase(KeldBattleNpcType::BattleType_PortCannon, faction),
      BattlePortData(std::move(battlePortData)) {}

KeldBattleNpcs KeldBattlePort::GetAllParts() {
  return {CannonLs.begin(), CannonLs.end()};
}
Vector2 KeldBattlePort::GetPos() const {
  return portView->GetPos();
}
void KeldBattlePort::SetPos(Vector2 pos) {
  portView->SetPos(pos);
}
ViewObjBase* KeldBattlePort::GetMainViewObj() const {
  return portView.operator->();
}
void KeldBattlePort::OnDead() {}

void KeldBattlePort::LossSta(int num) {
  if (num <= 0) return;
  if (auto port = KeldWorldData::me->GetPortData(BattlePortData->PortId)) port->LossDef(num);
  // The lower its walls, the more of the town burns.
  const auto& walls = BattlePortData->PortDefData->Sta;
  const auto fires = portView->object()->Find("body/Fires")->Children();
  for (Object* fire : fires)
    fire->SetActive(walls.Cur * static_cast<int>(fires.size()) < walls.Max * (fire->SiblingIndex() + 1));
  if (walls.Cur <= 0)
    for (Object* fire : fires) SfxManager::PlaySFX("HighCannonExplo", fire->Pos(), true);
}

// --- Its cannons

Shared<KeldBattleCannon> KeldBattleCannon::CreateMe(Shared<KeldBattleShipData> shipData, KeldBattlePort* port,
                                                    const std::string& cid, Object* parent,
                                                    ShipFaction faction) {
  const Row& row = KeldConfig::KXPortCannonCfg[cid];
  auto cannon = MakeHeld<KeldBattleCannon>(std::move(shipData), port, faction);
  cannon->Parent = parent;
  cannon->ResId = row.Str("resid");
  cannon->cannonView = KeldBattleCannonView::CreatMe(cannon->ResId, parent);
  cannon->cannonView->SetHost(cannon.get());
  cannon->NearCannonSkill =
      KeldPortCannonSkillMgr::GetCannonSkill(cannon.get(), KeldConfig::NearPortCannon, row.Str("effect2"));
  cannon->FarCannonSkill =
      KeldPortCannonSkillMgr::GetCannonSkill(cannon.get(), KeldConfig::FarPortCannon, row.Str("effect"));
  for (auto& skill : {cannon->NearCannonSkill, cannon->FarCannonSkill})
    if (skill) cannon->SkillList.push_back(skill);
  cannon->InitTag();
  return cannon;
}

KeldBattleCannon::KeldBattleCannon(Shared<KeldBattleShipData> shipData, KeldBattlePort* port,
                                   ShipFaction faction)
    : KeldBattleNpcBase(KeldBattleNpcType::BattleType_PortCannon, faction), HostPort(port) {
  myData = std::move(shipData);
}

void KeldBattleCannon::BattleNPCUpdate() {
  if (!IsAlive) return;
  KeldBattleNpcBase::BattleNPCUpdate();
  SelectTargetCounter += Time::Step;
  if (SelectTargetCounter > SelectTargetDeltaTime) {
    SelectTargetCounter = 0;
    Target = KeldSeaBattleTools::SelectClosetNpc(GetPos(), KeldSeaBattleTools::SelectEnemyNpcs(Faction));
  }
  if (!Target || !Target->IsAlive) return;
  auto& skill = Distance(GetPos(), Target->GetPos()) < NearFireRange ? NearCannonSkill : FarCannonSkill;
  if (skill && skill->CanSkillStart()) skill->StartSkill();
}

Vector2 KeldBattleCannon::GetPos() const {
  return cannonView->GetPos();
}
void KeldBattleCannon::SetPos(Vector2 pos) {
  cannonView->SetPos(pos);
}
ViewObjBase* KeldBattleCannon::GetMainViewObj() const {
  return cannonView.operator->();
}
void KeldBattleCannon::LossSailor(int) {
  tLog::Log("港口炮不损失水手", "", 3);
}
void KeldBattleCannon::OnDead() {}

void KeldBattleCannon::LossSta(int num) {
  if (num == 0) return;
  ShowLoss_(num, 1, HostPort->BattlePortData->PortDefData->Sta.Max);
  HostPort->LossSta(num);
}

// --- What is seen

KeldBattleCannonView* KeldBattleCannonView::CreatMe(const std::string& resId, Object* parent) {
  return StagioUtils::CreateObjBinding<KeldBattleCannonView>("Prefab/KeldSeaMod/Battle/PortCannon/" + resId,
                                                             parent);
}

void KeldBattleCannonView::OnHit(const KeldDmgData& dmg) {
  tLog::Log("港口炮台受到伤害", "", 3);
  if (Host) Host->OnHit(dmg);
}

Vector2 KeldBattleCannonView::GetFirePos() const {
  return object()->Find("body/FirPos")->Pos();
}

const Dic<int, std::string> KeldBattlePortView::NpcChatDic{{1, "nchat14"}, {2, "nchat15"}, {3, "nchat16"},
                                                           {4, "nchat17"}, {5, "nchat18"}, {6, "nchat19"}};

KeldBattlePortView* KeldBattlePortView::CreatMe(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  bool isPort = port && port->CheckBuildComplete();
  return StagioUtils::CreateObjBinding<KeldBattlePortView>(
      isPort ? ResPath + KeldConfig::KXPortCfg[portId].Str("terrain") : VillagePath);
}

Object* KeldBattlePortView::GetCannonPos(const std::string& pos) const {
  return object()->Find("body/Cannons/Cannon" + pos);
}
void KeldBattlePortView::ShowCannonPos(const std::string& pos) {
  GetCannonPos(pos)->SetActive(true);
}

void KeldBattlePortView::Update() {
  static constexpr float Pause = 2, Shown = 4, Occupied = 5;
  talkTimer += Time::UnscaledDelta();
  if (talkTimer < Pause) return;
  talkTimer = 0;
  for (auto& [place, chat] : NpcChatDic) {
    if (PosDialogDic.Get(place)) continue;
    PosDialogDic.Set(place, true);
    Object* spot = object()->Find("body/NchatPos/NchatPos" + ToText(place));
    auto* bubble = NpcDialogBox::CreateMe(KeldGameUtils::GetRandomNpcPao(chat), spot->Pos(), spot);
    bubble->SetLocalPos(-0.03f, -0.41f);
    bubble->SetLocalScale(1.2f, 1.2f);
    bubble->DelayDo({bubble, [bubble] { bubble->KillSelf(); }}, Shown, true);
    int free = place;
    DelayDo({this, [this, free] { PosDialogDic.Set(free, false); }}, Occupied, true);
    return;
  }
}

}  // namespace KeldSea
