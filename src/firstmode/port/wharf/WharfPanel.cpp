#include "firstmode/port/wharf/WharfPanel.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DragCard.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<WharfShipWidget> madeWharfShipWidget{WharfShipWidget::ResPath};
static const MadeFrom<ShipSlotWidget> madeShipSlotWidget{ShipSlotWidget::ResPath};
static const MadeFrom<BagShipSlotWidget> madeBagShipSlotWidget{BagShipSlotWidget::ResPath};
static const MadeFrom<WharfPanel> madeWharfPanel{"Prefab/UI/Panel/Dock/DockPanel"};

static constexpr int DockOrder = 40;

WharfShipWidget* WharfShipWidget::CreatMe(Object* parent) {
  auto* card = CreateAtSpot<WharfShipWidget>(parent);
  card->object()->GetOrAdd<Canvas>()->SetOrder(DockOrder + 1);  // and so still below the map and the bars
  card->MainButton->SetClick({card, [card] { card->ClickCallback(card); }});
  auto* drag = card->object()->GetOrAdd<DragCard>();
  drag->picked = {card, [card](Object*) { card->BeginDragCb(card); }};
  drag->dropped = {card, [card](Object*, Object* target) { card->DragEndCallback(card->Ship, target); }};
  return card;
}

void WharfShipWidget::Show(const Shared<ShipData>& shipData) {
  Ship = shipData;
  object()->SetActive(Ship != nullptr);
  if (!Ship) return;
  const int index = MyFleetData().GetShipFlag(Ship);
  IndexGo->SetActive(index != -1);
  txt_ShipIndex->SetText(ToText(index + 1));
  img_ShipIcon->SetSprite(Icons::Ship + Ship->ShipCfg.Str("logoid"));
}

ShipSlotWidget* ShipSlotWidget::CreatMe(Object* parent, int pos) {
  auto* slot = CreateAtSpot<ShipSlotWidget>(parent);
  slot->PosIndex = pos;
  return slot;
}

void WharfPanel::Init(SimpleCallback exitCallback) {
  SetSortingOrder(DockOrder);
  SelectPos = MyFleetData().FlagShipIdx;
  btn_SelectFlagShip->SetClick({this, &WharfPanel::OnSelectFlagShipClick});
  btn_LastPage->SetClick({this, &WharfPanel::TurnPage_, -1});
  btn_Nextpage->SetClick({this, &WharfPanel::TurnPage_, 1});
  CreatWidgets();
  ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(),
                      {this, [this, exitCallback] { Kill(exitCallback); }});
  Show();
  ShowShipInfo(MyFleetData().GetFlagShipData());
}

void WharfPanel::CreatWidgets() {
  for (int i = 0; i < GameConfig::MaxShipNum; ++i) {
    shipSlots.push_back(ShipSlotWidget::CreatMe(Formation->Find(Format("slot{0}", i)), i + 1));
    formationShips.push_back(CreateShip_(shipSlots.back()->GetShipPos()));
  }
  Mark = StagioUtils::CreateObj("Prefab/UI/Panel/Dock/FlagshipMark", object());
  for (int i = 0; i < PageCap; ++i)
    bagShips.push_back(
        CreateShip_(BagShipSlotWidget::CreatMe(bagSlotsFather->Find(Format("pos{0}", i)))->GetShipPos()));
}

WharfShipWidget* WharfPanel::CreateShip_(Object* parent) {
  auto* card = WharfShipWidget::CreatMe(parent);
  card->ClickCallback = {this, &WharfPanel::OnShipClick};
  card->BeginDragCb = {this, &WharfPanel::OnShipDrag_};
  card->DragEndCallback = {this, &WharfPanel::OnShipDragEnd};
  return card;
}

void WharfPanel::Show() {
  ShowFormationSlots();
  ShowFormationShips();
  ShowCurBagShips();
}

void WharfPanel::ShowFormationSlots() {
  for (auto& slot : shipSlots)
    slot->SetHighlight(slot->PosIndex == SelectPos && MyFleetData().ShipDataDic.Has(SelectPos));
}

void WharfPanel::ShowFormationShips() {
  const FleetData& fleet = MyFleetData();
  int pos = 0;
  for (auto& card : formationShips) {
    card->Show(fleet.ShipDataDic.Get(++pos));
    if (pos == fleet.FlagShipIdx) Mark->SetParent(card->GetFlagPos(), false);
  }
}

// The last page always has an empty place to drop a ship on.
void WharfPanel::ShowCurBagShips() {
  const auto& bag = MyFleetData().ShipsBag;
  const int maxPage = CountOf(bag) / PageCap;
  curPage = std::clamp(curPage, 0, maxPage);
  auto next = static_cast<size_t>(curPage * PageCap);
  for (auto& card : bagShips) card->Show(next < bag.size() ? bag[next++] : nullptr);
  btn_LastPage->object()->SetActive(curPage != 0);
  btn_Nextpage->object()->SetActive(curPage != maxPage);
  txt_BagInfo->SetText(Format("{0}/{1}", CountOf(bag), GameConfig::ShipBagCap));
}

void WharfPanel::TurnPage_(int by) {
  curPage += by;
  ShowCurBagShips();
}

void WharfPanel::ShowShipInfo(const Shared<ShipData>& ship) {
  named_ = ship;
  txt_ShipName->SetText(Format("{0} {1}级", ship->ShipCfg.Str("name"), ship->ShipCfg.Str("rank")));
  txt_ShipLv->SetText(ToText(ship->Level));
}

void WharfPanel::OnShipClick(WharfShipWidget* card) {
  ShowShipInfo(card->Ship);
  if (MyFleetData().IsShipOnFormation(card->Ship)) SelectPos = MyFleetData().GetShipFormationPos(card->Ship);
  ShowFormationSlots();
}

void WharfPanel::OnShipDragEnd(Shared<ShipData> ship, Object* target) {
  ShipDropEndCallBack(std::move(ship), target);
  SelectPos = -1;
  Show();
}

// The ship that is named beside the button need not be the one whose place is lit.
void WharfPanel::OnSelectFlagShipClick() {
  if (MyFleetData().ShipDataDic.Get(SelectPos) == named_) SetFlagShip(SelectPos);
  ShowFormationShips();
  if (MyFleetData().GetFlagShipData() != named_) UIManager::MessageBox(NotChosenHint);
}
