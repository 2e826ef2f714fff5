#include "ui/fleet/yard/KeldEquipStockPanel.h"

#include <algorithm>

#include "game/fleet/KeldEquipTools.h"
#include "game/state/TheGame.h"

namespace KeldSea {

static const MadeFrom<KeldEquipStockPanel> madeKeldEquipStockPanel{
    "Prefab/KeldSeaMod/UI/Port/Shipyard/EquipdockPanel"};

void KeldEquipStockPanel::Init() {
  EquipInfoPanel = sheet_->Add<EquipSheet>();
  Open_({{"All", "全部"}, {"DeckSlot", "甲板炮"}, {"Cannon", "火炮"}, {"ArmSlot", "装甲"}}, DestoryHint);
}

std::vector<KeldEquipStockPanel::Item> KeldEquipStockPanel::List_() {
  std::ranges::stable_sort(Game().EquipBag, KeldEquipTools::EquipSort);
  return Game().EquipBag;
}

void KeldEquipStockPanel::DressCard_(KeldEquiIcon& card, const KeldEquipData&) {
  card.SetLocalScale(0.85f, 0.85f);
  card.ShowRank();
}

int KeldEquipStockPanel::RecycleGold_(const KeldEquipData& piece) const {
  return KeldEquipTools::GetEquipRecycleGold(piece.Id);
}

void KeldEquipStockPanel::Recycle_(const Item& piece) {
  KeldEquipTools::DestoryEquip(piece);
}

}  // namespace KeldSea
