#include "ui/map/lists/NpcAttackFleetsPanel.h"

#include "battle/sea/ui/BattleTeamInfoItem.h"

namespace KeldSea {

static const MadeFrom<NpcAttackFleetsPanel> madeBesiegers{"Prefab/KeldSeaMod/UI/Map/MapEnemyInfo"};

void NpcAttackFleetsPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Exit->SetClick({this, &NpcAttackFleetsPanel::OnExit});
}

void NpcAttackFleetsPanel::ShowFleets(const std::vector<Shared<AttackNpcWarFleetData>>& attackNpcs) {
  for (auto& fleet : attackNpcs) {
    auto* row = BattleTeamInfoItem::CreatMe(FleetsFather.Get());
    row->ShowNpcFleet(*fleet);
    row->ShowSelect(false);
  }
}

void NpcAttackFleetsPanel::OnExit() {
  ExitCb();
  Kill();
}

}  // namespace KeldSea
