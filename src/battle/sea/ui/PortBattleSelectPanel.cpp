#include "battle/sea/ui/PortBattleSelectPanel.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/ui/BattleTeamInfoItem.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/ui/Widgets.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/port/FactionIcon.h"

namespace KeldSea {

static const MadeFrom<PortBattleSelectPanel> madePortBattleSelectPanel{
    "Prefab/KeldSeaMod/UI/FleetBattle/WarBattlePanel"};

void PortBattleSelectPanel::InitPortAttack(const std::string& port, const Enemy& enemy, const Teams& teams) {
  Open_(true);
  ShowPortInfo_(port);
  ShowFaction_(KeldWorldData::me->GetPortData(port)->Nation);
  ShowEnemyFleetInfo_(enemy);
  CreatTeamInfos_(teams);
}

void PortBattleSelectPanel::InitPortDefend(const std::string& port, const Enemy& enemy, const Teams& teams) {
  Open_(false);
  ShowPortInfo_(port);
  ShowEnemyFleetInfo_(enemy);
  if (enemy) ShowFaction_(enemy->Nation);
  CreatTeamInfos_(teams);
}

void PortBattleSelectPanel::InitEventAttack(const KXEventData& event, const Enemy& enemy,
                                            const Teams& teams) {
  Open_(true);
  ShowSeaEvent_(event);
  ShowEnemyFleetInfo_(enemy);
  CreatTeamInfos_(teams);
}

void PortBattleSelectPanel::Open_(bool isAttack) {
  SetSortingOrder(UIOrderLayer::UnderTop);
  infoParent_ = isAttack ? attacked_.Get() : attacking_.Get();
  attacked_->SetActive(isAttack);
  attacking_->SetActive(!isAttack);
}

void PortBattleSelectPanel::SetText_(const char* path, const std::string& text) {
  infoParent_->Find<Text>(path)->SetText(text);
}
void PortBattleSelectPanel::SetBar_(const char* path, float share) {
  infoParent_->Find<Slider>(path)->SetValue(share);
}

// --- Whom they would meet

void PortBattleSelectPanel::ShowPortInfo_(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  const std::string cannons = ToText(port->PortDefence->GetCannonCount().Cur);
  infoParent_->Find("PortInfo")->SetActive(true);
  if (Object* event = infoParent_->FindOptional("StormInfo")) event->SetActive(false);
  infoParent_->Find<Image>("PortInfo/PortIcon")->SetSprite(Icons::Port + KeldGameUtils::GetPortIcon(portId));
  SetText_("PortInfo/Name", port->Name);
  SetText_("PortInfo/Num", cannons + "/" + cannons);
  SetText_("PortInfo/TimeNum",
           port->CheckDefRecover()
               ? KeldStrUtils::HighLightStr(ToText(port->GetRecoverDay())) + KeldStrConfig::Day
               : KeldStrUtils::HighLightStr("无"));
  SetText_("PortInfo/FillBG/num", port->PortDefence->Sta.ToString());
  SetBar_("PortInfo/FillBG/Fill", port->PortDefence->Sta.GetRat());
}

void PortBattleSelectPanel::ShowSeaEvent_(const KXEventData& event) {
  infoParent_->Find("StormInfo")->SetActive(true);
  infoParent_->Find("PortInfo")->SetActive(false);
  SetText_("StormInfo/Name", KeldSeaEventsTools::GetEventNameInfo(event));
  SetText_("StormInfo/TimeName/TimeNum", KeldSeaEventsTools::GetEventSeaBattleDiff(event) + "级");
}

void PortBattleSelectPanel::ShowEnemyFleetInfo_(const Enemy& enemy) {
  const PairDataInt sta = enemy ? KeldBattleFleetTools::GetStaNum(*enemy) : PairDataInt(0, 1);
  const PairDataInt sailors = enemy ? KeldBattleFleetTools::GetSailorNum(*enemy) : PairDataInt(0, 1);
  SetText_("TeamInfoArea/TeamName", enemy ? enemy->Name : "无敌军");
  SetText_("TeamInfoArea/TeamName/PowerText/PowerNum",
           enemy ? KeldGameUtils::GetSimpleNumStr(KeldBattleCalculator::GetBattleFleetPow(*enemy)) : "无");
  SetText_("ShipNum/ShipNumBg/num", enemy ? ToText(enemy->GetShipCount()) : "无");
  SetText_("Durable/num", enemy ? sta.ToString() : "0");
  SetText_("Sailor/num", enemy ? sailors.ToString() : "0");
  SetBar_("Durable/Fill", sta.GetRat());
  SetBar_("Sailor/Fill", sailors.GetRat());
}

void PortBattleSelectPanel::ShowFaction_(const std::string& factionId) {
  if (factionId != "0")
    FactionIcon::CreatMe(infoParent_->Find("TeamInfoArea/TeamProfile"))->SetFaction(factionId);
}

// --- Who can go

void PortBattleSelectPanel::CreatTeamInfos_(const Teams& teams) {
  for (auto& item : teamInfoItems_) item->KillSelf();
  teamInfoItems_.clear();
  for (auto& team : teams) {
    auto* item = BattleTeamInfoItem::CreatMe(TeamInfoFather_.Get());
    item->SetData(team);
    item->ClickCb = {this, &PortBattleSelectPanel::OnSelectTeam};
    teamInfoItems_.push_back(item);
  }
  if (teams.empty())
    tLog::LogError("没有符合条件的战舰队");
  else
    OnSelectTeam(teams.front());
}

void PortBattleSelectPanel::OnSelectTeam(const Team& team) {
  SelectTeam = team;
  for (auto& item : teamInfoItems_) {
    item->ShowSelect(item->TeamData == team);
    if (item->TeamData == team) item->object()->GetAbove<ScrollArea>()->Show(item->object());
  }
}

}  // namespace KeldSea
