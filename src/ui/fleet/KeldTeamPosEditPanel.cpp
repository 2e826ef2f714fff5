/*
 * Shows a formation as numbered places with ships on them and swaps two places when a ship is
 * dropped. RefreshShipPos takes in the flagship's place and the map, ShowShipPos_ builds the
 * widgets from them, and a finished drag returns through OnDragShipEnd, which edits the map and
 * builds the widgets anew.
 */
#include "ui/fleet/KeldTeamPosEditPanel.h"

#include <utility>

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "ui/fleet/KeldShipWidget.h"

namespace KeldSea {

static const MadeFrom<KeldTeamPosEditPanel> madeKeldTeamPosEditPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/TeamPosEdit"};

void KeldTeamPosEditPanel::InitPanel() {
  btn_Confirm->SetClick({this, &KeldTeamPosEditPanel::OnConfirm});
}

void KeldTeamPosEditPanel::RefreshShipPos(int flagship, const Dic<int, int>& positions) {
  FlagShipIdx = flagship;
  TeamShipPos = positions;
  ShowShipPos_();
}

void KeldTeamPosEditPanel::ShowShipPos_() {
  // The exchange empties the member list before its widgets are killed, so the loop below fills a
  // fresh one.
  for (auto& old : std::exchange(TeamShips, {})) old->KillSelf();
  for (auto& old : std::exchange(ShipPosLs, {})) old->KillSelf();
  for (auto& [pos, key] : TeamShipPos) {
    Object* place = ts_Father->Find("list" + ToText(pos));
    ShipPosLs.emplace_back(ShipPosWidget::CreatMe(place, pos));
    // An empty place still has its number widget, which is what makes it a target for a drop.
    if (key == 0) continue;
    auto* ship = KeldShipWidget::CreatMe(place, key);
    ship->DragEndCb = {this, &KeldTeamPosEditPanel::OnDragShipEnd};
    if (pos == FlagShipIdx) ship->SetFalg();
    TeamShips.emplace_back(ship);
  }
}

void KeldTeamPosEditPanel::OnDragShipEnd(int shipKey, Object* target) {
  int from = GetShipPos_(shipKey), to = -1;
  if (auto* ship = target->GetAbove<KeldShipWidget>())
    to = GetShipPos_(ship->GetShipKey());
  else if (auto* place = target->GetAbove<ShipPosWidget>())
    to = place->Pos;
  if (from != -1 && to != -1) SetShipPos_(from, to);
  // Redrawn even when nothing moved, which puts a ship dropped elsewhere back in its place.
  ShowShipPos_();
}

int KeldTeamPosEditPanel::GetShipPos_(int shipKey) const {
  for (auto& [pos, key] : TeamShipPos)
    if (key == shipKey) return pos;
  tLog::LogError("获取位置错误");
  return -1;
}

// The flag follows its ship.
void KeldTeamPosEditPanel::SetShipPos_(int from, int to) {
  // Moving to an empty place is the same swap: with 7 at place 1 and 0 at place 4, place 1 ends
  // with 0 and place 4 with 7. If the flagship's place was 1, it becomes 4.
  std::swap(TeamShipPos[from], TeamShipPos[to]);
  if (FlagShipIdx == from)
    FlagShipIdx = to;
  else if (FlagShipIdx == to)
    FlagShipIdx = from;
}

}  // namespace KeldSea
