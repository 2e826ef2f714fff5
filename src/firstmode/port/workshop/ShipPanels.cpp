#include "firstmode/port/workshop/ShipPanels.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "firstmode/port/workshop/ShipWidget.h"
#include "firstmode/port/workshop/ShowShipPanel.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/screens/maps/MapWidgets.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<ShipProductionPanel> madeShipProductionPanel{
    "Prefab/UI/Panel/ShipbuildingPlant/ShipProductionPanel"};
static const MadeFrom<SellShipPanel> madeSellShipPanel{"Prefab/UI/Panel/ShipbuildingPlant/SellShipPanel"};
static const MadeFrom<ShipUpgradePanel> madeShipUpgradePanel{
    "Prefab/UI/Panel/ShipbuildingPlant/ShipUpgradePanel"};

void ShipListPanel::ShowPicture_(const ShipData& ship) {
  shown_ = ship.ID;
  txt_ShipName->SetText(ship.ShipCfg.Str("name"));
  txt_ShipLv->SetText(Format("lv{0}", ship.Level));
  img_Frame->SetSprite(ShipWidget::BGPath + ship.ShipCfg.Str("rank"));
  img_ShowShipIcon->SetSprite(ShipWidget::ShipPath + ship.ShipCfg.Str("logoid"));
  btn_ShowInfo->SetClick({this, &ShipListPanel::ShowShipInfoPanel});
  SetInfo_("QualityData", ship.ShipCfg.Str("rank"));
}

void ShipListPanel::ShowValues_(const ShipData& ship, const ShipValues& values) {
  int cabins = 0;
  for (auto& [kind, ofKind] : ship.CabinDic) cabins += CountOf(ofKind);
  SetInfo_("CabinsNumData", ToText(cabins));
  SetInfo_("DurabilityData", ToText(values.Sta));
  SetInfo_("CollisionArmorData", ToText(values.MAmmor));
  SetInfo_("ArtilleryArmorData", ToText(values.FAmmor));
  SetInfo_("SpeedData", Format("{0}/{1}", values.Speed, values.Steer));
  SetInfo_("RamAtkData", ToText(values.RamAtk));
  SetInfo_("SailorsMaxNumData", ToText(FleetCalculator::GetShipMaxSailorC(ship)));
  SetInfo_("Introduce", ship.ShipCfg.Str("info"));
}

void ShipListPanel::ShowShipInfoPanel() {
  if (auto* panel = UIManager::CreatePanel<ShowShipPanel>(object()->Parent())) panel->Init(shown_);
}

// --- Building

void ShipProductionPanel::Init(std::vector<std::string>& ships, SimpleCallback_String buildCallback,
                               SimpleCallback exitCallback) {
  std::ranges::stable_sort(ships, std::greater(), [](const std::string& id) {
    return GameConfig::RankDic.Get(GameConfig::ShipCfg[id].Str("rank"));
  });
  Ships = ships;
  Open_({this, [this, buildCallback] { buildCallback(CurShip()); }}, std::move(exitCallback));
}

void ShipProductionPanel::ShowCell_(Object& cell, size_t index) {
  WidgetIn_<ShipWidget>(cell)->Show(Ships[index], 1, TechnologyEffect::CheckShipLocked(Ships[index]),
                                    {this, &WorkshopPanel::Choose, static_cast<int>(index)});
}

// The values are the drawing's, without cabins and technologies.
void ShipProductionPanel::ShowChosen_() {
  const ShipData ship(CurShip());
  const Row& row = ship.ShipCfg;
  ShowPicture_(ship);
  ShowValues_(ship, {.Speed = row.Int("speed"),
                     .Steer = row.Float("Steer"),
                     .Sta = row.Int("edc"),
                     .FAmmor = row.Int("famr"),
                     .MAmmor = row.Int("mamr"),
                     .RamAtk = row.Int("RamAtk")});
  ShowCost_(WorkshopCost::OfShip(ship.ID), "建造", TechnologyEffect::CheckShipLocked(ship.ID));
}

// --- Selling

void OwnShipsPanel::ShowCell_(Object& cell, size_t index) {
  const ShipData& ship = *Ships->at(index);
  WidgetIn_<ShipWidget>(cell)->Show(ship.ID, ship.Level, false,
                                    {this, &WorkshopPanel::Choose, static_cast<int>(index)});
}

void SellShipPanel::Init(const FleetData::Ships& ships, ShipCallback sellCallback,
                         SimpleCallback exitCallback) {
  Ships = &ships;
  SellCallback = std::move(sellCallback);
  Open_({this, &SellShipPanel::OnSell}, std::move(exitCallback));
}

void SellShipPanel::ShowChosen_() {
  const ShipData& ship = *CurShip();
  ShowPicture_(ship);
  ShowValues_(ship, ship);
  txt_Price->SetText(ship.ShipCfg.Str("price"));
}

void SellShipPanel::OnSell() {
  SellCallback(CurShip());
}

// --- Raising

void ShipUpgradePanel::Init(int flag, const FleetData::Ships& ships, ShipCallback lvUpCallback,
                            SimpleCallback exitCallback) {
  flagIndex = flag;
  Ships = &ships;
  Mark = MarkWidget::CreatMe(Grids.Get());  // the flagship's pennant
  Mark->object()->Find("Ring")->SetActive(false);
  Mark->object()->Find<Image>("Pin")->SetSprite("Sprite/UI/thing/pennant");
  Open_({this, [this, lvUpCallback] { lvUpCallback(CurShip()); }}, std::move(exitCallback));
}

void ShipUpgradePanel::ShowChosen_() {
  const ShipData& ship = *CurShip();
  const std::string& rank = ship.ShipCfg.Str("rank");
  const bool isMax = ship.Level >= GameConfig::ShipMaxLevel.Get(rank);
  ShowPicture_(ship);
  ShowMark_();
  SetInfo_("LevelData", ToText(ship.Level));
  SetInfo_("DurabilityData", ToText(ShipCalculator::BaseSta(ship.ID, ship.Level)));
  SetInfo_("UpperLimitOfClassData", ToText(ship.Level));
  infos_->Find("NextLevelName")->SetActive(!isMax);
  Mats->SetActive(!isMax);
  MaxLvHint->SetActive(isMax);
  if (isMax) {
    txt_Price->SetText("—");
    return btn_Act->SetInteractable(false);
  }
  SetInfo_("NextLevelName/QualityNextData", rank);
  SetInfo_("NextLevelName/LevelNextData", ToText(ship.Level + 1));
  SetInfo_("NextLevelName/DurabilityNextData", ToText(ShipCalculator::BaseSta(ship.ID, ship.Level + 1)));
  SetInfo_("NextLevelName/UpperLimitOfClassNextData", ToText(ship.Level + 1));
  ShowCost_(WorkshopCost::OfLevelUp(ship), "升级", false);
}

void ShipUpgradePanel::ShowMark_() {
  const bool onPage = flagIndex >= 0 && flagIndex / PageCap == curPage;
  Mark->object()->SetActive(onPage);
  if (!onPage) return;
  constexpr Vector2 corner{44, -50};
  PutAtCell_(*Mark, flagIndex);
  Mark->SetLocalPos(Mark->GetLocalPos() + corner);
  Mark->SetLocalScale(0.55f, 0.55f);
}
