#include "ui/sailor/KeldSailorAdditionInfoWidget.h"

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

using Calculator = KeldAbilityCalculator;

static const char* const AddColor = "00FF2C";
static const char* const StatusColor = "F8B000";
static const char* const NothingStr = "无";

struct BonusRow {
  const char *row, *effect;
  float (*value)(const KeldSailorData&);
};
template <auto Bonus>
static float Value(const KeldSailorData& sailor) {
  return static_cast<float>(Bonus(sailor));
}
template <float (*Bonus)(const KeldSailorData&)>
static constexpr auto Rat = Bonus;
template <int (*Bonus)(const KeldSailorData&)>
static constexpr auto Whole = Value<Bonus>;

static const BonusRow Rows[] = {
    {"Sea/TextList/Sail", Calculator::ES, Rat<Calculator::GetSailSpeedRat>},
    {"Sea/TextList/Cargo", Calculator::EC, Rat<Calculator::GetCargoRat>},
    {"Sea/TextList/Cannon", Calculator::FA, Rat<Calculator::GetFAtkRat>},
    {"Sea/TextList/Edt", Calculator::STA, Rat<Calculator::GetStaRat>},
    {"Sea/TextList/Armor", Calculator::MM, Rat<Calculator::GetAmmorRat>},
    {"Sea/TextList/Building", Calculator::BA, Rat<Calculator::GetBuildAtkRat>},
    {"Sea/TextList/Sailor", Calculator::SC, Rat<Calculator::GetSailAmountRat>},
    {"Sea/TextList/Food", Calculator::EFR, Rat<Calculator::GetFoodSaveRat>},
    {"Sea/TextList/Float", Calculator::EG, Rat<Calculator::GetFloatingAddRat>},
    {"Sea/TextList/Morale", Calculator::ESR, Whole<Calculator::GetMoralAddDay>},
    {"Sea/TextList/Range", Calculator::MS, Rat<Calculator::GetCannonRangeAdd>},
    {"Sea/TextList/SeaEnergy", Calculator::ME, Whole<Calculator::GetSeaBattleEnergy>},
    {"Sea/TextList/DefBuilding", Calculator::BWR, Rat<Calculator::GetBuildDmgReduce>},
    {"Sea/TextList/WarShipTime", Calculator::BTR, Whole<Calculator::GetBattleTimeReduce>},
    {"Sea/TextList/WarShipReady", Calculator::BRR, Whole<Calculator::GetBattleHostTimeReduce>},
    {"Land/TextList/SelfAtk", Calculator::LSA, Rat<Calculator::GetLandFighterRat>},
    {"Land/TextList/SelfHP", Calculator::LSH, Rat<Calculator::GetLandStrongRat>},
    {"Land/TextList/TroopAtk", Calculator::LTA, Rat<Calculator::GetLandAtkRat>},
    {"Land/TextList/TroopHP", Calculator::LTH, Rat<Calculator::GetLandLifeRat>},
    {"Land/TextList/LandEnergy", Calculator::LE, Whole<Calculator::GetLandBattleEnergy>},
    {"Trade/TextList/Cargo", Calculator::TC, Rat<Calculator::GetTradeCapacityAddRat>},
    {"Trade/TextList/BuyPrice", Calculator::TBP, Rat<Calculator::GetTradeGoodCheapRat>},
    {"Trade/TextList/SellPrice", Calculator::TSP, Rat<Calculator::GetTradeGoodSellRat>},
    {"Trade/TextList/Risk", Calculator::TL, Rat<Calculator::GetTradeLuckyRat>},
    {"Trade/TextList/TradeTime", Calculator::TTR, Rat<Calculator::GetTradeTimeRat>},
};

void KeldSailorAdditionInfoWidget::SetData(const Shared<KeldSailorData>& sailor) {
  SailorData = sailor;
  btn_Close->SetClick({this, &KeldSailorAdditionInfoWidget::OnClose_});
  Show();
}

void KeldSailorAdditionInfoWidget::ShowRow_(const std::string& row, const std::string& text) {
  Object* line = object()->Find("root/" + row);
  line->Find<Text>("Num")->SetText(text);
  line->SetActive(text != NothingStr);
  if (line->ActiveSelf()) line->Parent()->Parent()->SetActive(true);
}

// Only what there is: lines that say 无 are hidden, and so is a group of none but these.
void KeldSailorAdditionInfoWidget::Show() {
  for (const char* group : {"root/Sea", "root/Land", "root/Trade"}) object()->Find(group)->SetActive(false);
  for (auto& row : Rows) ShowRow_(row.row, GetInfoStr(row.value(*SailorData), row.effect, *SailorData));
  ShowRow_("Land/TextList/Atk", KeldGameUtils::GetColorStr(ToText(SailorData->LandAtk()), StatusColor));
  ShowRow_("Land/TextList/HP", KeldGameUtils::GetColorStr(ToText(SailorData->LandHp()), StatusColor));
}

std::string KeldSailorAdditionInfoWidget::GetInfoStr(float value, const std::string& effect,
                                                     const KeldSailorData& sailor) {
  if (!(value > 0)) return NothingStr;
  std::string ability;  // the last one counts
  for (auto& one : sailor.GetActiveAbils())
    if (one->CheckEffect(effect)) ability = one->Id;
  if (ability.empty()) {
    tLog::LogError(Format("未找到：{0}--{1}", effect, value));
    return "";
  }
  return KeldGameUtils::GetColorStr(Calculator::GetAbilityValueStr(value, ability), AddColor);
}

}  // namespace KeldSea
