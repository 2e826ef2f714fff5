/*
 * Pages through the sailors it is given and then lets the voyage go on into the port. InitPages_
 * receives the cells, the count and the page buttons, and ShowCell_ fills one cell from the sailor
 * at its index.
 */
#include "firstmode/screens/explore/MarinerLvUpPanel.h"

#include "config/IconPaths.h"
#include "engine/base/Number.h"
#include "firstmode/records/SailorData.h"

static const MadeFrom<MarinerLvUpPanel> madeMarinerLvUpPanel{"Prefab/UI/Panel/SailorLvupInfoPanel"};

void MarinerLvUpPanel::Init(std::vector<Shared<SailorData>> mariners, SimpleCallback enterPort) {
  // Must be stored before InitPages_, which is given their count.
  Mariners = std::move(mariners);
  EnterPort = std::move(enterPort);
  SetSortingOrder(70);
  btn_EnterPort->SetClick({this, &MarinerLvUpPanel::OnEnterPort});
  InitPages_(*MarinerFather, "sailor", PageCap, CountOf(Mariners), *btn_LastPage, *btn_Nextpage);
}

void MarinerLvUpPanel::ShowCell_(Object& cell, size_t index) {
  const SailorData& sailor = *Mariners[index];
  cell.Find<Image>("Face/icon")->SetSprite(Icons::Role + sailor.cfg.icon);
  cell.Find<Text>("Name")->SetText(sailor.cfg.name);
  cell.Find<Text>("LevelData")->SetText(ToText(sailor.lv));
  cell.Find("StarInfo")->SetActive(sailor.CanStarUp());
}

void MarinerLvUpPanel::OnEnterPort() {
  Kill();
  // The callback is a member read after Kill(), so the object has to outlast that call.
  EnterPort();
}
