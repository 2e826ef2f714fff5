#include "ui/fleet/KeldShipUpPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "engine/scene/Tween.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldGameUtils.h"
#include "ui/fleet/KeldCommonShipIcon.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const char* const MatsNeedHint = "材料不足，无法升级";
static const char* const CantLvUpHint = "船只满级，无法继续升级";
static const MadeFrom<KeldShipUpPanel> madeKeldShipUpPanel{"Prefab/KeldSeaMod/UI/Port/Shipyard/ShipUpPanel"};

void KeldShipUpPanel::Init(const Shared<KeldShipData>& ship) {
  ShipData = ship;
  SetSortingOrder(61);
  ShipIcon = KeldCommonShipIcon::CreatMe(iconSpot_.Get());
  btn_Cancel->SetClick({this, &KeldShipUpPanel::OnCancelClick_});
  btn_LevelUp->SetClick({this, &KeldShipUpPanel::OnLevelUpClick});
  ShowInfo_();
}

void KeldShipUpPanel::ShowRow_(const char* row, const std::string& value, const std::string& gain) {
  rows_->Find<Text>(std::string(row) + "/text")->SetText(value);
  rows_->Find<Text>(std::string(row) + "/add")->SetText(gain);
}

static std::string Gain(int gain) {
  return gain >= 1 ? Format("+{0}", gain) : "";
}

void KeldShipUpPanel::ShowInfo_() {
  using Calculator = KeldShipDataCalculator;
  ShipIcon->RefreshData(ShipData);
  const KeldShipData& ship = *ShipData;
  const Row& cfg = *ship.ShipCfg;
  bool grows = ship.CanLevelUp();
  auto gain = [&](const char* column) { return Gain(grows ? cfg.Int(column) : 0); };
  int speed = grows ? Calculator::GetSpeedLvAdd(ship.ID, ship.Level + 1) -
                          Calculator::GetSpeedLvAdd(ship.ID, ship.Level)
                    : 0;
  float attack = grows ? cfg.Float("atklv") : 0;
  ShowRow_("Sta", ToText(Calculator::CalculatorStaMax(ship)), gain("stalv"));
  ShowRow_("Sailor", ToText(Calculator::CalculatorSailorMax(ship)), gain("saillv"));
  ShowRow_("Cargo", ToText(Calculator::CalculatorCargoMax(ship)), gain("cargolv"));
  ShowRow_("Cannon", cfg.Str("cannon0") + "门", attack > 0 ? Format("+{0}%", RoundToInt(attack * 100)) : "");
  ShowRow_("Speed", ToText(Calculator::CalculatorSpeedMax(ship)), Gain(speed));
  ShowRow_("Armor", cfg.Str("armor"));
  ShowRow_("DeckSlot", cfg.Str("DeckSlot"));
  ShowRow_("ArmSlot", cfg.Str("ArmSlot"));
  txt_Info->SetText(cfg.Str("info"));
  ShowCostInfo_();
}

void KeldShipUpPanel::ShowCostInfo_() {
  for (auto& old : std::exchange(CostLs, {})) old->KillSelf();
  bool grows = ShipData->CanLevelUp();
  btn_LevelUp->object()->SetActive(grows);
  gold_->SetActive(grows);
  maxText_->SetActive(!grows);
  if (!grows) return;
  auto costs = KeldGameUtils::GetMatsDic(KeldConfig::KXShipUpCfg[ToText(ShipData->Level + 1)].AsString());
  int gold = costs.Get(KeldConfig::GoldID);
  std::string number = KeldGameUtils::GetSimpleNumStr(gold);
  bool enough = KeldGameUtils::CheckMat(KeldConfig::GoldID, -gold);
  txt_Gold->SetText(enough ? number : KeldGameUtils::GetColorStr(number, KeldConfig::NegativeCol));
  costs.Remove(KeldConfig::GoldID);
  for (auto& [mat, amount] : costs) {
    CostLs.emplace_back(KeldCostItem::CreatMe(ts_Cost.Get(), mat, amount));
    CostLs.back()->ShowEnough();
  }
}

void KeldShipUpPanel::OnLevelUpClick() {
  if (!ShipData->CanLevelUp()) return KeldUIManager::FloatingHint(CantLvUpHint);
  if (!KeldShipDataTools::CheckShipUpMats(ShipData->Level + 1))
    return KeldUIManager::FloatingHint(MatsNeedHint);
  KeldShipDataTools::ShipLevelUp(ShipData);
  ShowInfo_();
  ShipIcon->SetLocalScale(1.14f, 1.14f);
  Tween::Scale(ShipIcon->object(), 1, 0.3f);
}

}  // namespace KeldSea
