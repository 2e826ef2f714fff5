#include "firstmode/records/ShipData.h"

#include <algorithm>
#include <utility>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/FleetData.h"
#include "firstmode/records/SaveTexts.h"
#include "firstmode/records/TechnologyEffect.h"

ShipData::ShipData(const std::string& shipID) : ID(shipID), ShipCfg(GameConfig::ShipCfg[shipID]) {
  for (std::string kind : CabinKeys)
    for (Cabins& cabins = CabinDic[kind]; CountOf(cabins) < ShipCfg.Int(kind);)
      cabins.push_back(std::make_shared<CabinData>(kind));
  CabinDic.Set(EngineKey, {std::make_shared<CabinData>(EngineKey)})
      .front()
      ->SetEngineeType(ShipCfg.Str(EngineKey));
  for (std::string kind : ShipSlotData::SlotKeys)
    for (Slots& slots = SlotDic[kind]; CountOf(slots) < ShipCfg.Int(kind);)
      slots.push_back(std::make_shared<ShipSlotData>(kind));
  auto main =
      SlotDic
          .Set(GameConfig::CannonSlot, {std::make_shared<ShipSlotData>(std::string(GameConfig::CannonSlot))})
          .front();

  SetEquip(GameConfig::DefaultCannon, *SlotsOf(GameConfig::DeckSlot).at(0));
  if (!CabinsOf(GameConfig::CannonCabin).empty()) SetEquip(GameConfig::DefaultCannon, *main);
  BuildShipData_(true);
}

ShipData::ShipData(const Json& save, const SailorDic& allSailorDic)
    : ID(SaveTexts::Str(save, "id")),
      ShipCfg(GameConfig::ShipCfg[ID]),
      Level(SaveTexts::Int(save, "lv")),
      CurSailorNum(SaveTexts::Int(save, "sn")),
      CurSta(SaveTexts::Int(save, "sta")),
      lastSta(SaveTexts::Int(save, "laststa")) {
  for (auto& [kind, records] : SaveTexts::Entries(save, "cabindic"))
    for (Cabins& cabins = CabinDic[kind]; const Json& record : records.Items())
      cabins.push_back(std::make_shared<CabinData>(record, allSailorDic));
  for (auto& [kind, records] : SaveTexts::Entries(save, "slotdic"))
    for (Slots& slots = SlotDic[kind]; const Json& record : records.Items())
      slots.push_back(std::make_shared<ShipSlotData>(record));
  if (CabinsOf(EngineKey).empty() || CabinsOf(GameConfig::CapCabin).empty() ||
      SlotsOf(GameConfig::CannonSlot).empty())
    throw ParseError("ship " + ID + " is not whole");
  BuildShipData_(false);
  CurSta = std::clamp(CurSta, 0, Sta);
  CurSailorNum = std::clamp(CurSailorNum, 0, SailorAmount);
}

Json ShipData::SaveToJson() const {
  Json cabins = Json::Object(), slots = Json::Object();
  for (auto& [kind, list] : CabinDic) cabins[kind] = SaveTexts::SaveList(list);
  for (auto& [kind, list] : SlotDic) slots[kind] = SaveTexts::SaveList(list);
  return Json::Object({{"id", ID},
                       {"sta", CurSta},
                       {"laststa", lastSta},
                       {"sn", CurSailorNum},
                       {"lv", Level},
                       {"cabindic", cabins},
                       {"slotdic", slots}});
}

const ShipData::Cabins& ShipData::CabinsOf(const std::string& kind) const {
  static const Cabins none;
  const Cabins* cabins = CabinDic.Find(kind);
  return cabins ? *cabins : none;
}

const ShipData::Slots& ShipData::SlotsOf(const std::string& kind) const {
  static const Slots none;
  const Slots* slots = SlotDic.Find(kind);
  return slots ? *slots : none;
}

// --- Its values

void ShipData::RefreshData() {
  for (auto& [kind, cabins] : CabinDic)
    for (auto& cabin : cabins) cabin->RefreshData();
  BuildShipData_(false);
}

void ShipData::BuildShipData_(bool isInit) {
  static_cast<ShipValues&>(*this) = {.Speed = ShipCfg.Int("speed"),
                                     .Steer = static_cast<float>(ShipCfg.Int("Steer")),
                                     .Sta = ShipCalculator::BaseSta(ID, Level),
                                     .FAmmor = ShipCfg.Int("famr"),
                                     .MAmmor = ShipCfg.Int("mamr"),
                                     .RamAtk = ShipCfg.Int("RamAtk")};
  AddCabins_();
  AddEquips_();
  AddTechnologies_();
  FinalizeData_(isInit);
}

void ShipData::AddCabins_() {
  for (auto& [kind, cabins] : CabinDic)
    for (auto& cabin : cabins) {
      const bool isFirst = cabin == cabins.front();
      CargoAmount += cabin->CargoNum;
      SailorAmount += cabin->SailorNum;
      FoodSaveRat += cabin->foodRat;
      if (kind == GameConfig::CannonCabin || (!isFirst && kind != GameConfig::SailorCabin)) continue;
      SpRat += cabin->rsp;  // and no rste: only hull and equipment steer
      FAmrRat += cabin->fAmrRat;
      MAmrRat += cabin->mAmrRat;
      FAtkRat += cabin->fAtkRat;
      MAtkRat += cabin->mAtkRat;
      rangeRat += cabin->rangeRat;
      MeleeRat += cabin->MeleeRat;
      OneOnOneRat += cabin->OneOnOneRat;
      MeleeAtkRat += cabin->MeleeAtkRat;
    }
}

void ShipData::AddEquips_() {
  for (auto& [kind, slots] : SlotDic)
    for (auto& slot : slots) {
      if (slot->IsEmpty()) continue;
      const EquipData& piece = *slot->Equip;
      FAtkRat += piece.fAtkRat;
      MAtkRat += piece.mAtkRat;
      FAmrRat += piece.fAmrRat;
      MAmrRat += piece.mAmrRat;
      SpRat += piece.rspRat;
      StaRat += piece.StaRat;
      FAmmor += piece.fAmr;
      MAmmor += piece.mAmr;
      Steer += piece.rste;
    }
}

void ShipData::AddTechnologies_() {
  StaRat += TechnologyEffect::GetShipStaRat();
  FAtkRat += TechnologyEffect::GetFAtkRat();
  MAtkRat += TechnologyEffect::GetMAtkRat();
  FAmrRat += TechnologyEffect::GetFAmrRat();
  MAmrRat += TechnologyEffect::GetMAmrRat();
  CargoRat += TechnologyEffect::GetCargoRat();
  FoodSaveRat *= 1 + TechnologyEffect::GetFoodSaveRat();
}

void ShipData::FinalizeData_(bool isInit) {
  constexpr int DriftSpeed = 4;  // with too few hands, or nobody at the engine
  auto raised = [](int value, float rat) { return static_cast<float>(value) * (1 + rat); };
  FAmmor = CutToInt(raised(FAmmor, FAmrRat));
  MAmmor = CutToInt(raised(MAmmor, MAmrRat));
  CargoAmount = CutToInt(raised(CargoAmount, CargoRat));
  Speed = RoundToInt(raised(Speed, SpRat));
  RamAtk = CutToInt(raised(RamAtk, MAtkRat));
  Sta = CutToInt(raised(Sta, StaRat));
  CurSta =
      isInit ? Sta
             : RoundToInt(static_cast<float>(CurSta) / static_cast<float>(lastSta) * static_cast<float>(Sta));
  lastSta = Sta;
  if (CurSailorNum < FleetCalculator::GetShipNecessarySailorC(*this) || !CabinsOf(EngineKey).front()->Role)
    Speed = DriftSpeed;
}

bool ShipData::CanShipLvUp() const {
  auto* levels = GameConfig::ShipUpgradCfg.Find(ShipCfg.Str("rank"));
  return levels && Level < static_cast<int>(levels->Count());
}

void ShipData::ShipLvUp() {
  if (!CanShipLvUp()) return tLog::LogError("船只已达最大等级限制");
  ++Level;
  BuildShipData_(true);
}

// --- Crew and guns

int ShipData::ClearSailor() {
  return std::exchange(CurSailorNum, 0);
}

int ShipData::AddSailor(int sailorC) {
  const int all = CurSailorNum + sailorC;
  CurSailorNum = std::min(FleetCalculator::GetShipMaxSailorC(*this), all);
  return all - CurSailorNum;
}

int ShipData::ReduceSailor(int sailorC) {
  const int lost = std::min(CurSailorNum, sailorC);
  CurSailorNum -= lost;
  return lost;
}

void ShipData::RemoveAllEquipAndSailor(FleetData& fleet) {
  for (auto& [kind, slots] : SlotDic)
    for (auto& slot : slots)
      if (!slot->IsEmpty()) fleet.AddEquipToBag(std::make_shared<EquipData>(slot->RemoveEquip()));
  for (auto& [kind, cabins] : CabinDic)
    for (auto& cabin : cabins) cabin->RemoveSailor();
  CurSailorNum = 0;
}

Shared<CannonData> ShipData::GetCannonSlotData() const {
  auto& slot = SlotsOf(GameConfig::CannonSlot).front();
  return slot->Equip ? slot->Equip->cannonData : nullptr;
}

std::vector<float> ShipData::GetCannonAtks() const {
  const auto cannon = GetCannonSlotData();
  const Cabins& rooms = CabinsOf(GameConfig::CannonCabin);
  std::vector<float> attacks;
  if (!cannon || rooms.empty()) return attacks;
  tLog::Log(CountOf(rooms), "gun cabin num");
  for (auto& room : rooms) {
    if (!room->Role) continue;
    attacks.push_back(ShipCalculator::CannonAtk(cannon->CannonAtk, *room, *this));
    tLog::Log(room->Role->id, "Sailor");
  }
  return attacks;
}
