/*
 * Shows the fleets handed to it as pages of cells, each a button that passes its fleet to
 * ClickCallback. The list is fixed at Init, whereas ShowCell_ asks whether a fleet can be fought
 * each time it fills a cell. Choosing a fleet does not close the panel; OnCancel does.
 */
#include "firstmode/screens/explore/ObservePanel.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/Global.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/sea/NpcFleet.h"

static const MadeFrom<ObservePanel> madeObservePanel{"Prefab/UI/Panel/OnSea/MarineObservationPanel"};

void ObservePanel::Init(std::vector<Shared<NpcFleet>> fleets, FleetCallback clickcb,
                        SimpleCallback closeCallback) {
  SetSortingOrder(60);
  Fleets = std::move(fleets);
  ClickCallback = std::move(clickcb);
  CloseCallback = std::move(closeCallback);
  btn_Cancel->SetClick({this, &ObservePanel::OnCancel});
  if (Fleets.empty()) txt_Hint->SetText("附近似乎什么也没有");
  InitPages_(*WidgetsFather, "ShipInfo", PageCap, CountOf(Fleets), *btn_LastPage, *btn_Nextpage);
}

void ObservePanel::ShowCell_(Object& cell, size_t index) {
  const Shared<NpcFleet>& fleet = Fleets[index];
  // The picture is taken from the fleet's view on the sea, so that view must still exist when the
  // cell is filled.
  cell.Find<Image>("Ship")->SetSprite(fleet->fleetView->Renderer->GetSprite());
  cell.Find<Image>("Flag")->SetSprite(Icons::Banner + fleet->Nation);
  cell.Find<Text>("ShipNation")->SetText(GameConfig::NationDic.Get(fleet->Nation));
  cell.Find<Text>("ShipType")->SetText(fleet->Cfg.Str("name"));
  cell.Find<Text>("ShipType/AllowCombat")
      ->SetText(Global::exploreMain->myShip->CanFight(*fleet) ? "(可交战)" : "");
  // The click holds the fleet itself, not its index, so it does not depend on the page.
  cell.Find<Button>("")->SetClick({this, &ObservePanel::OnInfoClick, fleet});
}

void ObservePanel::OnCancel() {
  // The opener is told before the panel goes.
  CloseCallback();
  Kill();
}
