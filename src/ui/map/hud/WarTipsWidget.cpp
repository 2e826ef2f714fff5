#include "ui/map/hud/WarTipsWidget.h"

#include <optional>

#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

static const MadeFrom<WarTipsWidget> madeWarTipsWidget{WarTipsWidget::ResPath};

const Dic<BattleTeamAction, std::string> WarTipsWidget::ActinStrDic = {
    {BattleTeamAction::DispatchBattle, "受袭"}, {BattleTeamAction::Siege, "围城"}};

WarTipsWidget* WarTipsWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<WarTipsWidget>(ResPath, parent);
}

void WarTipsWidget::Init() {
  btn_->OnClick({this, &WarTipsWidget::OnClick_});
}

void WarTipsWidget::OnClick_() {
  tLog::Log("点击了WarTipsWidget");
  ClickCb();
}

bool WarTipsWidget::CheckRefreshShow() {
  struct Threat {
    BattleTeamAction action;
    int days;
  };
  std::optional<Threat> nearest;
  for (auto& fleet : KeldFactionTools::GetAllNpcFactionFleet()) {
    bool isComing = fleet->State == BattleTeamAction::DispatchBattle && fleet->DispatchData;
    if (!isComing && fleet->State != BattleTeamAction::Siege) continue;
    auto port = KeldWorldData::me->GetPortData(isComing ? fleet->DispatchData->EPort : fleet->SiegePort);
    if (!port || port->Nation != KeldForceData::Me->Nation) continue;
    if (!isComing && !port->BesiegeData) continue;
    int days = isComing ? fleet->DispatchData->GetRemainDays() : port->BesiegeData->GetRemainDays();
    if (!nearest || days < nearest->days) nearest = {fleet->State, days};
  }
  if (nearest) ShowInfo(nearest->action, nearest->days);
  return nearest.has_value();
}

void WarTipsWidget::ShowInfo(BattleTeamAction action, int days) {
  txt_Info->SetText(Format("最短{0}仅剩", ActinStrDic.Get(action)));
  txt_Days->SetText(ToText(days));
}

}  // namespace KeldSea
