#include "firstmode/battle/records/BattleShipData.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/records/SailorData.h"
#include "firstmode/records/ShipData.h"

BattleShipData::BattleShipData(const std::string& id, int lv, bool isFlag) : Id(id), IsFlag(isFlag) {
  const Row& row = GameConfig::NpcShipCfg[id];
  ResId = row.Str("resid");
  Size = row.Str("bodysize");
  CannonCount = row.Int("ccount");
  ssp = row.Int("ssp");
  ste = row.Float("ste");
  ScaleToLevel_(row, lv);
  CannonAtRoom->CannonKsrat = kper;
}

BattleShipData::BattleShipData(const std::string& mid) : Id(mid) {
  const Row& row = GameConfig::MonsterCfg[mid];
  ResId = row.Str("mid");
  int least = row.Int("minlevel");
  ScaleToLevel_(row, row.Str("area") == "0" ? least : std::max(least, BattleFleetData::SeaLevel()));
}

void BattleShipData::ScaleToLevel_(const Row& row, int lv) {
  const Row& level = GameConfig::FleetLvCfg[ToText(lv)];
  auto scaled = [&](const char* base, const char* share) {
    return CutToInt(level.Float(base) * row.Float(share));
  };
  IsNPC = true;
  fAtk = scaled("fp", "fatk");
  mAtk = scaled("fgt", "matk");
  CurSta = MaxSta = scaled("end", "sta");
  CurSn = MaxSn = scaled("sn", "sn");
  fpRange = static_cast<float>(scaled("fprange", "fprange"));
  fpSp = scaled("fpsp", "fpsp");
  kper = level.Float("kper");

  CannonAtRoom = std::make_shared<CannonData>();
  CannonAtRoom->CannonAtk = fAtk;
  CannonAtRoom->CannonFsp = static_cast<float>(fpSp);
  CannonAtRoom->CannonRange = fpRange / 100;
}

BattleShipData::BattleShipData(const Shared<ShipData>& sData, bool isFlag)
    : shipData(sData),
      Id(sData->ID),
      ResId(sData->ShipCfg.Str("resid")),
      Size(sData->ShipCfg.Str("bodysize")),
      IsFlag(isFlag),
      ssp(sData->Speed),
      ste(sData->Steer),
      mAtk(sData->RamAtk),
      mAmor(sData->MAmmor),
      fAmor(sData->FAmmor),
      MaxSn(sData->SailorAmount),
      CurSn(sData->CurSailorNum),
      MaxSta(sData->Sta),
      CurSta(sData->CurSta),
      fAtkRat(sData->FAtkRat),
      rangeRat(sData->rangeRat),
      MeleeRat(sData->MeleeRat),
      OneOnOneRat(sData->OneOnOneRat),
      MeleeAtkRat(sData->MeleeAtkRat) {
  if (auto captain = Captain()) {
    CapId = captain->id;
    CapCid = captain->cid;
    SetNpcCapSkill(captain->cfg.skill);
  }
  TakeCannons_();
  tLog::Log(Format("己方{0}船只火炮护甲：{1}", Id, fAmor));
  tLog::Log(Format("己方{0}船只撞击护甲：{1}", Id, mAmor));
}

void BattleShipData::TakeCannons_() {
  CannonAtRoom = shipData->GetCannonSlotData();
  if (CannonAtRoom) {
    RoomCannonAtks = shipData->GetCannonAtks();
    CannonCount = CountOf(*RoomCannonAtks);
  }
  for (auto& slot : shipData->SlotsOf(GameConfig::DeckSlot))
    if (slot->Equip && slot->Equip->cannonData) CannonSlot.push_back(slot->Equip->cannonData);
}

Shared<SailorData> BattleShipData::Captain() const {
  if (!shipData) return nullptr;
  auto& cabins = shipData->CabinsOf(GameConfig::CapCabin);
  return cabins.empty() ? nullptr : cabins.front()->Role;
}
