/*
 * Holds a ship's state and turns it into the values used at sea. Both constructors find the hull's
 * row first, then fill the slots, then call BuildData. BuildMainData_ starts again from the hull,
 * gathers bonuses from slots, captain and technology and applies them, after which FinalizeData_
 * slows a ship that lacks hands. Changing captain, level or equipment through the ship rebuilds
 * these values; changing the crew does not, so a caller who needs the right speed afterwards has
 * to call BuildData.
 */
#include "game/fleet/KeldShipData.h"

#include <algorithm>
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTag.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/port/KeldTechCalculator.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TreasureData.h"

namespace KeldSea {

KeldShipData::KeldShipData(const std::string& shipID, int lv)
    : ID(shipID), ShipCfg(&KeldConfig::KXShipCfg[shipID]), Level(lv) {
  // Durability starts full, crew and cargo empty. These are the plain hull's figures, which
  // BuildData then replaces with those for the level.
  EdtAmount = {ShipCfg->Int("sta"), ShipCfg->Int("sta")};
  SailorAmount = {0, ShipCfg->Int("sailorc")};
  CargoAmmount = {0, ShipCfg->Int("cargo")};
  LoadCfg_();
  InitSlot_();
  BuildData();
}

KeldShipData::KeldShipData(const Json& data) {
  // Must come first, because it sets ShipCfg, which LoadCfg_ reads. It does neither of the two
  // steps below itself.
  KeldShipData::InitFromJson(data);
  LoadCfg_();
  BuildData();
}

void KeldShipData::LoadCfg_() {
  Type = ShipCfg->Str("type");
  Rank = ShipCfg->Str("rank");
  TRoom = ShipCfg->Int("troom");
  CannonCount = ShipCfg->Int("cannon0");
}

void KeldShipData::InitSlot_() {
  SlotDic.Clear();
  for (auto& type : KeldShipSlotData::SlotKeys) {
    // Indexing creates the list even if the hull has no such slot, so a new ship has an entry for
    // each slot type. The hull's column of the same name gives the number of slots.
    auto& slots = SlotDic[type];
    for (int i = 0; i < ShipCfg->Int(type); ++i) slots.push_back(std::make_shared<KeldShipSlotData>(type));
  }
  auto& cannons = SlotDic[KeldConfig::CannonSlot];
  // However many cannons a ship has, one slot arms them all.
  if (ShipCfg->Int("cannon0") >= 1)
    cannons.push_back(std::make_shared<KeldShipSlotData>(KeldConfig::CannonSlot));
}

void KeldShipData::InitFromJson(const Json& data) {
  constexpr int MostLevel = 10'000;  // far above any table's
  ID = data["id"].AsString();
  ShipCfg = &KeldConfig::KXShipCfg[ID];
  Cap = data["cap"].AsString();
  IsWorking = data["work"].AsInt();
  Level = data.Int("lv", 1);
  IsRecover = data.Int("recover");
  // BuildData multiplies the level by the growth per level, so a damaged save is refused before
  // absurd values can come of it.
  if (Level < -MostLevel || Level > MostLevel) throw ParseError("a ship of level " + ToText(Level));
  if (data.Has("recoverday")) RecoverStartDay = SavedDays(data["recoverday"]);
  Treasures.clear();
  for (auto& treasure : data["treas"].Items()) Treasures.push_back(std::make_shared<TreasureData>(treasure));
  EdtAmount = PairDataInt(data["edt"].AsString());
  SailorAmount = PairDataInt(data["sailor"].AsString());
  CargoAmmount = PairDataInt(data["cargo"].AsString());
  // A save without slots gets empty ones as the hull prescribes. This returns, so anything added
  // below is skipped for such a save.
  if (!data.Has("slotdic")) return InitSlot_();
  SlotDic.Clear();
  for (auto& [type, slots] : data["slotdic"].Entries())
    for (auto& list = SlotDic[type]; auto& slot : slots.Items())
      list.push_back(std::make_shared<KeldShipSlotData>(slot));
}

Json KeldShipData::SaveToJson() {
  Json treasures = Json::Array(), slots = Json::Object();
  for (auto& treasure : Treasures) treasures.Add(treasure->SaveToJson());
  for (auto& [type, list] : SlotDic) {
    // A type without slots is saved as an empty array, so its key survives loading.
    Json saved = Json::Array();
    for (auto& slot : list) saved.Add(slot->SaveToJson());
    slots[type] = std::move(saved);
  }
  return Json::Object({{"id", ID},
                       {"cap", Cap},
                       {"work", IsWorking},
                       {"edt", EdtAmount.SaveToJson()},
                       {"sailor", SailorAmount.SaveToJson()},
                       {"cargo", CargoAmmount.SaveToJson()},
                       {"lv", Level},
                       {"recover", IsRecover},
                       {"recoverday", RecoverStartDay},
                       {"treas", std::move(treasures)},
                       {"slotdic", std::move(slots)}});
}

// --- Derived values

void KeldShipData::BuildData() {
  BuildMainData_();
  FinalizeData_();
}

void KeldShipData::BuildMainData_() {
  using Ability = KeldAbilityCalculator;
  using Tech = KeldTechCalculator;

  // Bonuses are added to these with +=, so they must go back to zero or each rebuild would pile up
  // on the last. Speed, Steer and Ammor start from the hull for the same reason.
  FoodSaveRat = FAtkRat = rangeRat = BuildingAtkRat = BuildingDmgReduce = 0;
  SeaBattleEnergy = 0;
  Speed = ShipCfg->Int("speed") + KeldShipDataCalculator::GetSpeedLvAdd(ID, Level);
  Steer = ShipCfg->Float("steer");
  Ammor = ShipCfg->Int("armor");
  FAtkRat += KeldShipDataCalculator::GetFAtkRatLvAdd(ID, Level);

  // Ratios from all sources are summed and applied once: two bonuses of 0.1 give 0.2, not 0.21.
  float staRat = 0, ammorRat = 0, speedRat = 0, sailorRat = 0, cargoRat = 0;
  for (auto& [type, slots] : SlotDic)
    for (auto& slot : slots) {
      if (slot->IsEmpty()) continue;
      auto& piece = *slot->Equip;
      FAtkRat += piece.fAtkRat;
      // Flat armor goes in before the ratio is applied and is raised with it: hull 40, piece 10
      // and ratio 0.2 give 60.
      Ammor += piece.Amr;
      Steer += piece.rste;
      staRat += piece.StaRat;
      ammorRat += piece.AmrRat;
      speedRat += piece.rspRat;
    }

  // Without a captain none of these bonuses apply. They depend on the ship's type as well as on
  // the captain.
  if (CheckCap()) {
    staRat += Ability::GetStaRat(Cap, Type);
    sailorRat = Ability::GetSailAmountRat(Cap, Type);
    cargoRat = Ability::GetCargoRat(Cap, Type);
    speedRat += Ability::GetSailSpeedRat(Cap, Type);
    FoodSaveRat += Ability::GetFoodSaveRat(Cap, Type);
    FAtkRat += Ability::GetFAtkRat(Cap, Type);
    ammorRat += Ability::GetAmmorRat(Cap, Type);
    BuildingAtkRat += Ability::GetBuildAtkRat(Cap, Type);
    BuildingDmgReduce += Ability::GetBuildDmgReduce(Cap, Type);
    SeaBattleEnergy += Ability::GetSeaBattleEnergy(Cap, Type);
    rangeRat += Ability::GetCannonRangeAdd(Cap, Type);
  }

  BuildingAtkRat += Tech::GetTechEffect_Wdb();
  FAtkRat += Tech::GetTechEffect_Fatk();
  // Cargo technology is separate for trade and exploring ships; other types get none.
  if (Type == KeldConfig::TradeShipType) cargoRat += Tech::GetTechEffect_Tss();
  if (Type == KeldConfig::ExploreShipType) cargoRat += Tech::GetTechEffect_Aca();

  // A ratio of 0.25 turns 200 into 250.
  auto raised = [](float rat, int value) { return RoundToInt((rat + 1) * static_cast<float>(value)); };
  // The maxima are worked out from hull and level, not from the present maximum, so repeated
  // rebuilds don't compound.
  int sailors = raised(sailorRat, KeldShipDataCalculator::CalculatorSailorMax(*this));
  int cargo = raised(cargoRat, KeldShipDataCalculator::CalculatorCargoMax(*this));
  EdtAmount.ChangeMaxKeepRat(
      raised(staRat + Tech::GetTechEffect_Sta(), KeldShipDataCalculator::CalculatorStaMax(*this)));
  // Crew and cargo keep their number and are only cut to the new maximum: 80 hands stay 80 when it
  // rises from 100 to 120, but become 60 when it falls to 60.
  SailorAmount = {std::min(SailorAmount.Cur, sailors), sailors};
  CargoAmmount = {std::min(CargoAmmount.Cur, cargo), cargo};
  Speed = raised(speedRat, Speed);
  Ammor = raised(ammorRat + Tech::GetTechEffect_Arm(), Ammor);
  Steer = std::nearbyint(Steer);
}

// With too few hands the ship sails slower.
void KeldShipData::FinalizeData_() {
  // Needs the crew maximum and speed that BuildMainData_ has just set. A crew ratio of 0.4 turns
  // speed 50 into 20, and the slowed speed doesn't go below 5. At exactly 0.75 the ship keeps its
  // full speed.
  if (CheckLackSailor())
    Speed = RoundToInt(std::max(SailorAmount.GetRealRat() * static_cast<float>(Speed), 5.0f));
}

bool KeldShipData::CheckLackSailor() const {
  return SailorAmount.GetRealRat() < 0.75f;
}

// --- Crew, captain and treasures

int KeldShipData::AddSailor(int n) {
  // The difference tells how many really came aboard: with 90 of 100 hands, adding 20 returns 10.
  // Speed is not rebuilt.
  int before = SailorAmount.Cur;
  return SailorAmount.AddCur(n) - before;
}

int KeldShipData::LossSailor(int n) {
  return -AddSailor(-n);
}

std::string KeldShipData::SetCap(const std::string& id) {
  // An empty id takes the captain off. The sailor's own record isn't touched here, so the former
  // id is returned for the caller to free him.
  std::string former = std::exchange(Cap, id);
  BuildData();
  return former;
}

void KeldShipData::AddTreasure(const Treasure& treasure) {
  // A full ship only logs and drops the treasure; the caller gets no result, so ask
  // CheckTreasureFull first.
  if (CheckTreasureFull()) return tLog::LogError("珍宝已经满了，不可以再买");
  Treasures.push_back(treasure);
}

bool KeldShipData::RemoveTreasure(const Treasure& treasure) {
  auto it = std::find(Treasures.begin(), Treasures.end(), treasure);
  if (it == Treasures.end()) return false;
  Treasures.erase(it);
  return true;
}

int KeldShipData::GetTreasurePrice() const {
  int sum = 0;
  for (auto& treasure : Treasures) sum += treasure->Price;
  return sum;
}

// --- Level and equipment

bool KeldShipData::CanLevelUp() const {
  return Level < ShipCfg->Int("maxlv");
}

void KeldShipData::LevelUp() {
  // Takes no payment; that is up to the caller, as in KeldShipDataTools::ShipLevelUp.
  if (!CanLevelUp()) return tLog::LogError("不可升级！当前等级：" + ToText(Level));
  ++Level;
  BuildData();
}

KeldShipData::Slot KeldShipData::GetCannonSlotData() const {
  // Find is used because indexing would create a missing entry. InitSlot_ makes at most one cannon
  // slot, so the first is enough.
  auto* cannons = SlotDic.Find(KeldConfig::CannonSlot);
  return cannons && !cannons->empty() ? cannons->front() : nullptr;
}

Shared<KeldCannonData> KeldShipData::GetMainCannonData() const {
  auto slot = GetCannonSlotData();
  // Null if the ship has no cannon slot, if the slot is empty, or if the piece has no cannon data.
  return slot && slot->Equip ? slot->Equip->cannonData : nullptr;
}

KeldShipData::Equip KeldShipData::SetEquip(const Slot& slot, const Equip& piece) {
  // The former piece goes to the caller and not into the bag.
  auto former = slot->SetEquip(piece);
  BuildData();
  return former;
}

KeldShipData::Equip KeldShipData::RemoveEquip(const Slot& slot) {
  auto former = slot->RemoveEquip();
  BuildData();
  return former;
}

std::string KeldShipData::ClearData(KeldPlayerGameData& gameData) {
  RemoveAllSailor();
  ClearTreasure();
  std::string captain = SetCap("");
  // The ship has already let go of the captain; this frees the sailor's side as well. An id that
  // finds no sailor is passed over.
  if (auto sailor = captain.empty() ? nullptr : gameData.GetMySailorData(captain)) sailor->CancelOccupy();
  // Empties the slots directly instead of through the ship's RemoveEquip, which would rebuild the
  // ship for each piece. One BuildData at the end covers them all.
  for (auto& [type, slots] : SlotDic)
    for (auto& slot : slots)
      if (auto piece = slot->RemoveEquip()) gameData.AddEquipToBag(piece);
  CancelWorking();
  BuildData();
  return captain;
}

// --- Recovery

void KeldShipData::SetRecover() {
  IsRecover = 1;
  RecoverStartDay = TimeTagTools::GetGameDay();
}

int KeldShipData::GetRecoverRemain() const {
  // If recovery takes 3 days and began on day 10, day 12 leaves 1, and from day 13 on it stays 0.
  return std::max(0, RecoverStartDay + KeldConfig::ShipRecoverDay - TimeTagTools::GetGameDay());
}

void KeldShipData::RefreshTimeData(int) {
  // The day passed in isn't used; GetRecoverRemain asks for the game day itself.
  RefreshRecover();
}

void KeldShipData::RefreshRecover() {
  // Flag and start day are cleared together, so no old day remains once the ship is ready.
  if (CheckRecover() && GetRecoverRemain() == 0) IsRecover = RecoverStartDay = 0;
}

}  // namespace KeldSea
