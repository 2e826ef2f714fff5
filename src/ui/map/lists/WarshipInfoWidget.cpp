#include "ui/map/lists/WarshipInfoWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<WarshipInfoWidget> madeWarFleetList{WarshipInfoWidget::Res};

WarshipInfoWidget* WarshipInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<WarshipInfoWidget>(Res, parent);
}

void KeldMapWarshipInfoWidget::RefreshInfo() {
  if (!BattleTeam) return;
  std::string captain = BattleTeam->GetFleetCap();
  TeamIcon->SetCapShow(captain, TeamIconType::Battle);
  txt_TeamName->SetText(Format("{0}({1})",
                               captain.empty() ? "空闲战舰队" : KeldConfig::KXSailorCfg[captain].Str("name"),
                               BattleTeam->GetTeamScale().ToString()));
  switch (BattleTeam->TeamAction) {
    case BattleTeamAction::Stay:
      ShowWay_(KeldGameUtils::GetPortName(BattleTeam->HomePort));
      return ShowState_("驻扎中");
    case BattleTeamAction::DispatchStaty:
      return ShowTrip_("行军中", "<color=#00DB00>已抵达</color>");
    case BattleTeamAction::DispatchBattle:
      return ShowTrip_("行军中", "<color=#FF0000>攻击就绪</color>");
    case BattleTeamAction::DispatchProtect:
      return ShowTrip_("行军中", "<color=#F800DB>保护中</color>");
    case BattleTeamAction::Back:
      return ShowTrip_("返航中", "返航中");
    case BattleTeamAction::Siege:
      return;
  }
}

void KeldMapWarshipInfoWidget::ShowTrip_(const char* onTheWay, const char* arrived) {
  const BattleTeamDispatchData& trip = *BattleTeam->DispatchData;
  std::string target = KeldBattleFleetTools::GetEndPosName(trip);
  if (BattleTeam->TeamAction == BattleTeamAction::Back)
    ShowWay_(target);
  else
    ShowWay_(KeldBattleFleetTools::GetStartPosName(trip), target);
  if (trip.CheckComplete())
    ShowState_(arrived);
  else
    ShowState_(onTheWay, trip.GetTimeStr());
}

}  // namespace KeldSea
