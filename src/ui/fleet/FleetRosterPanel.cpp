#include "ui/fleet/FleetRosterPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const ShipGridRes = "Prefab/KeldSeaMod/UI/FleetManage/ShipGrid";
static const char* const PlaceUnlockStr = "总督府{0}级解锁";
static const char* const SetShipHint = "点击下方区域船只进行上阵操作";
static const char* const NoShipHint = "去造船厂造一艘{0}";

const Dic<std::string, std::string> FleetRosterPanel::FilterDic = {{"All", "全部"}, {"SS", "SS"}, {"S", "S"},
                                                                   {"A", "A"},      {"B", "B"},   {"C", "C"}};

int FleetRosterPanel::KeyOf_(const KeldShipData& ship) {
  return KeldPlayerGameData::Me->GetShipKey(&ship);
}

void FleetRosterPanel::Init() {
  SetSortingOrder(61);
  btn_DownShip->SetClick({this, &FleetRosterPanel::OnDownShip_});
  noShip_->Find<Text>("Text")->SetText(Format(NoShipHint, KeldConfig::ShipTypeNameDic.Get(ShipType_())));
}

// --- What is shown

void FleetRosterPanel::InitTeamSlots_() {
  for (auto& old : std::exchange(TeamShips, {})) old->KillSelf();
  Ships ships = FleetShips_();
  int count = static_cast<int>(ships.size());
  for (int i = 0; i < 8; ++i) {
    auto* slot = FleetSlotWidget::CreatMe(ts_ShipSlot->Find("grid" + ToText(i)), i);
    slot->ClickCb = {this, &FleetRosterPanel::OnSelectSlot_};
    if (i >= MaxShips_())
      slot->ShowLock(Format(PlaceUnlockStr, KeldFleetCaculator::GetTeamUnlockLv(i + 1)));
    else if (i < count)
      slot->ShowShip(ships[i]);
    slot->SetBtnActive(i < MaxShips_());
    TeamShips.emplace_back(slot);
  }
}

FleetRosterPanel::Ships FleetRosterPanel::Candidates_() const {
  Ships ships = KeldPlayerGameData::Me->GetAllBagShips_Type(ShipType_());
  if (FilterKey != "All") std::erase_if(ships, [&](const Ship& ship) { return ship->Rank != FilterKey; });
  KeldShipDataTools::SortShips(ships, RecoverCounts_());
  return ships;
}

void FleetRosterPanel::InitSelectShips_() {
  ShipInfos.clear();
  for (Object* old : ts_AllShips->Children()) old->Destroy();
  for (const Ship& ship : Candidates_()) {
    auto* icon = KeldSelectableShipIcon::CreatMe(ts_AllShips.Get());
    icon->SetShipData(ship);
    icon->SetSelect(false);
    icon->ShowBarAndCap();
    icon->Moor();
    if (RecoverCounts_()) icon->ShowRecover();
    icon->SelectCb = {this, &FleetRosterPanel::OnSelectShip_};
    ShipInfos.emplace_back(icon);
  }
  int count = static_cast<int>(ShipInfos.size());
  int empty = count < GridNum ? GridNum - count : (RowGridNum - count % RowGridNum) % RowGridNum;
  for (int berth = count; berth < count + empty; ++berth) {
    const Object* free = StagioUtils::CreateObj(ShipGridRes, ts_AllShips.Get());
    if (Object* guest = free->FindOptional("Guest" + ToText(berth))) guest->SetActive(true);
  }
}

void FleetRosterPanel::ShowFilterSailor_(const std::string& key) {
  FilterKey = key;
  InitSelectShips_();
}

void FleetRosterPanel::RefreshShipPos_() {
  auto places = TeamShips.begin() + std::min(MaxShips_(), 8);
  auto empty = std::find_if(TeamShips.begin(), places, [](auto& slot) { return !slot->shipData; });
  CurPos = empty == places ? 0 : static_cast<int>(empty - TeamShips.begin());
}

const FleetRosterPanel::Ship& FleetRosterPanel::Chosen_() const {
  return TeamShips[CurPos]->shipData;
}

void FleetRosterPanel::RefreshTeamSlots_() {
  Ship flagship = FlagShip_();
  for (auto& slot : TeamShips) {
    if (slot->shipData) slot->ShowFlagShipIcon(slot->shipData == flagship);
    slot->SetSelect(slot->SlotPos == CurPos);
    slot->RefreshShow();
  }
  bool chosen = Chosen_() != nullptr;
  btn_DownShip->SetInteractable(chosen);
  txt_Hint->SetText(chosen ? DownShipHint_() : SetShipHint);
  noShip_->SetActive(!chosen && KeldPlayerGameData::Me->GetAllBagShipsKey_Type(ShipType_()).empty());
  ShowTeam_();
}

// --- Ships join and leave

void FleetRosterPanel::OnSelectSlot_(int pos, const Ship&) {
  CurPos = pos;
  RefreshTeamSlots_();
}

void FleetRosterPanel::OnSelectShip_(const Ship& ship) {
  if (Chosen_()) return;
  if (RecoverCounts_() && ship->CheckRecover())
    return void(KeldUIManager::MessageBox("整备中的船只不可上阵！"));
  Ship joining = ship;  // its card goes with the list
  Join_(KeyOf_(*joining));
  TeamShips[CurPos]->ShowShip(joining);
  TeamShips[CurPos]->PlayArrive();
  InitSelectShips_();
  RefreshTeamSlots_();
}

void FleetRosterPanel::OnDownShip_() {
  Ship ship = Chosen_();
  if (!ship || KeldShipDataTools::CheckDownShipDockFull() || !CanLeave_(ship)) return;
  if (const char* question = LeaveQuestion_(ship))
    KeldUIManager::MessageBoxChoice(question, {this, &FleetRosterPanel::DownShip_});
  else
    DownShip_();
}

void FleetRosterPanel::DownShip_() {
  Leave_(KeyOf_(*Chosen_()));
  TeamShips[CurPos]->ShowUnlock();
  InitSelectShips_();
  RefreshTeamSlots_();
}

}  // namespace KeldSea
