#include "ui/fleet/WarshipCommandPanel.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const char* const AtkRangHint = "只能攻击或保护相邻海域港口";
static const char* const BesiegeHint = "(围城中 {0}天)";
static const char* const ChaosHint = "(混乱中 {0}天)";
static const char* const EventCostHint = "挑战{0}需要消耗<color=#F8B000>{1}</color>点{2}（当前持有{3}/{4}）";
static const char* const AttackProtectCostHint =
    "攻击或保护需要消耗<color=#F8B000>{0}</color>点命令书（当前持有{1}/{2}）";
static const char* const BesiegerHint = "\n围城的舰队战力<color=#F8B000>{0}</color>";
static const char* const ComingHint = "\n敌舰还在路上，先到就等等它们";
static const char* const NoBesiegerHint = "\n眼下没人围城，保护它多半是数海鸥";
static const MadeFrom<WarshipCommandPanel> madeWarshipCommandPanel{
    "Prefab/KeldSeaMod/UI/Warship/WarshipCommand"};

struct OrderLook {
  std::string label, sprite;
};
static const Dic<std::string, OrderLook> Orders = {{"Attack", {"攻击", "Btn_MainButton_Red"}},
                                                   {"Stay", {"驻扎", "Btn_MainButton_Green"}},
                                                   {"Protect", {"保护", "Btn_MainButton_Purple"}}};

using Tools = KeldBattleFleetTools;

void WarshipCommandPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Cancel->SetClick({this, &WarshipCommandPanel::OnCancel_});
  btn_Right->SetClick({this, &WarshipCommandPanel::OnBtn_, 0});
  btn_Right1->SetClick({this, &WarshipCommandPanel::OnBtn_, 1});
}

void WarshipCommandPanel::InitPortMod(const Team& teamData, const Shared<KeldPortData>& portData,
                                      const std::string& curMap) {
  BattleTeam = teamData;
  PortData = portData;
  CurMap = curMap;
  RefreshPortInfo_();
}

void WarshipCommandPanel::InitEventMod(const Team& teamData, const Shared<KXEventData>& eventData,
                                       const std::string& curMap) {
  BattleTeam = teamData;
  EventData = eventData;
  CurMap = curMap;
  RefreshEventInfo_();
}

// --- A port

static std::string Stock(int held, int needed) {
  return KeldGameUtils::GetColorStr(ToText(held), held < needed ? "FF0000" : "00FF00");
}

void WarshipCommandPanel::RefreshPortInfo_() {
  const KeldPortData& port = *PortData;
  std::string name = port.Name;
  if (port.WarState == PortWarState::Chaos && port.ChaosData)
    name += Format(ChaosHint, port.ChaosData->GetRemainDays());
  if (port.WarState == PortWarState::Besieged && port.BesiegeData)
    name += Format(BesiegeHint, port.BesiegeData->GetRemainDays());
  txt_PortName->SetText(name);
  txt_DefLv->SetText(KeldSeaBattleTools::GetPortDefLv(port.PortId) + "级");
  ShowGarrison_();
  txt_PortFriend->SetText(KeldStrUtils::GetFriendStr(port));
  txt_RepairTime->SetText(port.CheckDefRecover() ? ToText(port.GetRecoverDay()) + KeldStrConfig::Day : "无");
  PairDataInt defence = port.PortDefence ? port.PortDefence->Sta : PairDataInt();
  txt_PortHP->SetText(defence.ToString());
  sld_PortHP->SetFill(defence.GetRat());
  ShowBtns_(GetPortOperate_(), true);
  ShowFleet_(Tools::GetDispatchDays(*BattleTeam, BattleTeam->HomePort, port.PortId));
}

// Who protects a port has to beat its besiegers; without any he pays for the walk.
static std::string SiegeHint(const KeldPortData& port) {
  if (KeldFactionTools::CheckPlayerEnemyPort(port)) return "";
  auto besiegers = KeldFactionTools::GetSiegeFleetOfPort(port.PortId);
  if (besiegers.empty()) return KeldFactionTools::CheckAIAttacking(port.PortId) ? ComingHint : NoBesiegerHint;
  return Format(BesiegerHint, KeldBattleCalculator::GetBattleFleetPow(SeaBattleFleetData(*besiegers[0])));
}

void WarshipCommandPanel::ShowGarrison_() {
  const KeldPortData& port = *PortData;
  std::string fleet = "无", strength = "无";
  if (KeldGameUtils::IsMyForcePort(port)) {
    if (auto mine = Tools::GetMyBfleetInPort(port.PortId); !mine.empty()) {
      fleet = Tools::GetBattleTeamName(*mine[0]);
      strength = ToText(Tools::GetBattleTeamPower(*mine[0]));
    }
  } else {
    int books = KeldPlayerGameData::Me->PlayerRoleData->PolicyBook;
    txt_Tips->SetText(Format(AttackProtectCostHint, KeldConfig::BattlePolicyCost,
                             Stock(books, KeldConfig::BattlePolicyCost), KeldConfig::PolicyMax) +
                      SiegeHint(port));
    if (!port.CheckDefRecover()) {
      fleet = KeldStrUtils::GetPortBFleetRankInfo(port.PortClass);
      strength = KeldSeaBattleTools::GetPortWarFleetLv(port.PortId);
    }
  }
  txt_StayTeam->SetText(fleet);
  txt_FleetLv->SetText(strength);
}

std::vector<std::string> WarshipCommandPanel::GetPortOperate_() const {
  if (KeldGameUtils::IsMyForcePort(*PortData)) return {"Stay"};
  if (PortData->Nation == "0") return {"Protect"};
  if (KeldFactionTools::CheckPlayerEnemyPort(*PortData)) return {"Attack"};
  return {"Attack", "Protect"};
}

// --- A storm

void WarshipCommandPanel::RefreshEventInfo_() {
  std::string name = KeldSeaEventsTools::GetEventName(EventData->ID);
  txt_PortName->SetText(name);
  txt_DefLv->SetText("无");
  txt_StayTeam->SetText("神秘舰队");
  txt_FleetLv->SetText(KeldSeaEventsTools::GetEventSeaBattleDiff(*EventData) + "级");
  txt_PortFriend->SetText("神秘势力");
  txt_RepairTime->SetText("无");
  hpBar_->SetActive(false);
  txt_NoneHp->object()->SetActive(true);

  auto cost = Split(KeldConfig::KXEventCfg[EventData->ID].Str("cost"), ',');
  auto& role = *KeldPlayerGameData::Me->PlayerRoleData;
  bool wallet = cost[0] == KeldConfig::WalletId, policy = cost[0] == KeldConfig::PolicyBookId;
  int held = wallet ? role.Wallet : policy ? role.PolicyBook : 0;
  int most = wallet ? KeldConfig::WalletMax : policy ? KeldConfig::PolicyMax : 0;
  txt_Tips->SetText(Format(EventCostHint, name, cost[1], KeldConfig::KXMatesCfg[cost[0]].Str("name"),
                           Stock(held, ParseInt(cost[1])), most));
  ShowBtns_({"Attack"}, false);
  ShowFleet_(Tools::GetEventDispatchDays(*BattleTeam, BattleTeam->HomePort, EventData->MapIdx));
}

// --- Both

void WarshipCommandPanel::ShowFleet_(int days) {
  txt_TeamName->SetText(Tools::GetBattleTeamName(*BattleTeam));
  txt_ShipCount->SetText(Format("（{0}）", BattleTeam->GetTeamScale().ToString()));
  txt_Sta->SetText(Tools::GetStaNum(*BattleTeam).ToString());
  txt_Sailor->SetText(Tools::GetSailorNum(*BattleTeam).ToString());
  txt_TeamPow->SetText(ToText(Tools::GetBattleTeamPower(*BattleTeam)));
  txt_DispatchTime->SetText(ToText(days) + KeldStrConfig::Day);
}

void WarshipCommandPanel::ShowBtns_(const std::vector<std::string>& keys, bool isCheckBtn) {
  BtnKeys = keys;
  Button* const btns[] = {&*btn_Right, &*btn_Right1};
  for (size_t i = 0; i < keys.size(); ++i) {
    if (i >= std::size(btns)) return LogFault("超出按钮数量：" + keys[i]);
    SetBtn_(btns[i], keys[i], isCheckBtn);
  }
}

void WarshipCommandPanel::SetBtn_(Button* btn, const std::string& key, bool isCheckBtn) {
  btn->object()->SetActive(true);
  btn->SetLabel(Orders.Find(key)->label);
  btn->SetLook(Button::Look::Normal,
               StagioUtils::LoadAsset<Sprite>(Icons::Common + Orders.Find(key)->sprite));
  if (!isCheckBtn || key == "Stay") return;
  if (Tools::CheckBattleTeamAtkMap(*BattleTeam, key == "Attack" ? CurMap : PortData->PortMap)) return;
  txt_Tips->SetText(AtkRangHint);
  btn->SetInteractable(false);
}

void WarshipCommandPanel::RegistCallback(const std::string& Btnkey, SimpleCallback Cb) {
  if (auto* callback = BtnCbDic.Find(Btnkey))
    *callback = std::move(Cb);
  else
    LogFault("key不存在：" + Btnkey);
}

void WarshipCommandPanel::Answer_(const std::string& key) {
  BtnCbDic.Get(key)();
  if (!Gone()) Kill();
}

}  // namespace KeldSea
