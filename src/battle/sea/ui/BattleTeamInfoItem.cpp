#include "battle/sea/ui/BattleTeamInfoItem.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "core/views/StagioUtils.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/port/FactionIcon.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const MadeFrom<BattleTeamInfoItem> madeBattleTeamInfoItem{BattleTeamInfoItem::ResPath};

BattleTeamInfoItem* BattleTeamInfoItem::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<BattleTeamInfoItem>(ResPath, parent);
}

void BattleTeamInfoItem::Init() {
  btn_Main_->OnClick({this, [this] {
                        if (TeamData) ClickCb(TeamData);
                      }});
}

void BattleTeamInfoItem::SetData(const Team& team) {
  TeamData = team;
  Show();
}

void BattleTeamInfoItem::SetCaptain_(ViewObjBase* captain) {
  if (captain_) captain_->Destroy();
  captain_ = captain->object();
}

void BattleTeamInfoItem::Show() {
  using Tools = KeldBattleFleetTools;
  const KeldBattleTeamData& team = *TeamData;
  txt_Name_->SetText(Tools::GetBattleTeamName(team));
  txt_ShipCount_->SetText(KeldStrUtils::HighLightStr(ToText(team.GetShipCount())) + "/" +
                          ToText(team.MaxShipCount));
  auto* captain = KeldSailorImageWidget::CreatMe(CapPos_.Get(), team.GetFleetCap());
  captain->SetLocalScale(0.8f, 0.8f);
  SetCaptain_(captain);
  const bool refits = team.TeamState == BattleTeamState::Recover;
  go_Normal_->SetActive(!refits);
  go_Recover_->SetActive(refits);
  if (refits && team.RecoverData) {
    sld_Recover_->SetValue(team.RecoverData->GetProcess());
    txt_RecoverDay_->SetText(Format(RecoverDayStr, team.RecoverData->GetRemainDays()));
  }
  ShowStrength_(Tools::GetBattleTeamPower(team), Tools::GetStaNum(team).Cur, Tools::GetSailorNum(team).Cur);
}

void BattleTeamInfoItem::ShowNpcFleet(const AttackNpcWarFleetData& record) {
  const SeaBattleFleetData fleet(record);
  const std::string ships = ToText(fleet.GetShipCount());
  txt_Name_->SetText(fleet.Name);
  txt_ShipCount_->SetText(KeldStrUtils::HighLightStr(ships) + "/" + ships);
  auto* sign = FactionIcon::CreatMe(CapPos_.Get());
  sign->SetFaction(record.FactionID);
  SetCaptain_(sign);
  go_Normal_->SetActive(true);
  go_Recover_->SetActive(false);
  ShowStrength_(KeldBattleCalculator::GetBattleFleetPow(fleet),
                KeldBattleCalculator::GetBattleFleetSta(fleet),
                KeldBattleCalculator::GetBattleFleetSailors(fleet));
}

void BattleTeamInfoItem::ShowStrength_(int power, int sta, int sailors) {
  txt_Power_->SetText(KeldGameUtils::GetSimpleNumStr(power));
  txt_Sta_->SetText(KeldGameUtils::GetSimpleNumStr(sta));
  txt_Sailor_->SetText(KeldGameUtils::GetSimpleNumStr(sailors));
}

}  // namespace KeldSea
