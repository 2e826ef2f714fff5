#include "battle/sea/KeldBattleShipData.h"

#include <algorithm>

#include "battle/sea/KeldBattleCalculator.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldCannonData.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const Row& LevelRow(int lv) {
  return KeldConfig::KXFleetLvCfg[ToText(lv)];
}

// What ships and monsters of the computer are worth: the row's share of what the level gives.
void KeldBattleShipData::ReadStrength_(const Row& row, int lv) {
  auto& level = LevelRow(lv);
  fAtk = CutToInt(level.Float("fp") * row.Float("fatk"));
  MaxSta = CurSta = CutToInt(level.Float("end") * row.Float("sta"));
  MaxSn = CurSn = CutToInt(level.Float("sn") * row.Float("sn"));
  fpRange = static_cast<float>(CutToInt(row.Float("fprange") * static_cast<float>(level.Int("fprange"))));
  fpSp = CutToInt(row.Float("fpsp") * static_cast<float>(level.Int("fpsp")));
  kper = level.Float("kper");
  IsNPC = true;
  CannonAtRoom = std::make_shared<KeldCannonData>();
  CannonAtRoom->CannonAtk = fAtk;
  CannonAtRoom->CannonFsp = static_cast<float>(fpSp);
  CannonAtRoom->CannonRange = fpRange / 100;
}

KeldBattleShipData::KeldBattleShipData(const std::string& npcShipId, int lv, bool isFlag)
    : Id(npcShipId), IsFlag(isFlag), ssp(BattleSpeed) {
  auto& ship = KeldConfig::KXNpcShipCfg[npcShipId];
  ReadStrength_(ship, lv);
  ResId = ship.Str("resid");
  Size = ship.Str("bodysize");
  CannonCount = ship.Int("ccount");
  ste = ship.Float("ste");
  Amor = ship.Int("famor");
  CannonAtRoom->CannonKsrat = kper;
  if (ship.Str("slot") == "0") return;
  for (auto& id : Split(ship.Str("slot"), ',')) {
    KeldEquipData gun(id);
    if (gun.Type != KeldConfig::DeckSlot) continue;
    gun.cannonData->CannonAtk = LevelRow(lv).Int("deck");
    CannonSlot.push_back(gun.cannonData);
  }
}

KeldBattleShipData::KeldBattleShipData(int lv, const Row& monster) : Id(monster.Str("id")) {
  ReadStrength_(monster, lv);
  ResId = monster.Str("mid");
  kper *= monster.Float("kper");
  Amor = monster.Int("amr");
}

KeldBattleShipData::KeldBattleShipData(Shared<KeldShipData> ship, bool isFlag)
    : shipData(ship), Id(ship->ID), IsFlag(isFlag), ssp(BattleSpeed) {
  ResId = ship->ShipCfg->Str("resid");
  Size = ship->ShipCfg->Str("bodysize");
  if (ship->CheckCap()) {
    auto cap = KeldPlayerGameData::Me->GetMySailorData(ship->Cap);
    SetNpcCapSkill(ship->Cap, cap ? cap->SeaBattleSkill() : "0");
  }
  ste = ship->Steer;
  BattleEnergy = ship->SeaBattleEnergy;
  Amor = ship->Ammor;
  MaxSta = ship->EdtAmount.Max, CurSta = ship->EdtAmount.Cur;
  MaxSn = ship->SailorAmount.Max, CurSn = ship->SailorAmount.Cur;
  fAtkRat = ship->FAtkRat;
  rangeRat = ship->rangeRat;
  BuildingAtkRat = ship->BuildingAtkRat;
  BuildingDmgReduce = ship->BuildingDmgReduce;
  CannonAtRoom = ship->GetMainCannonData();
  if (CannonAtRoom) {
    CannonCount = ship->CannonCount;
    fAtk = CannonAtRoom->CannonAtk;
  }
  for (auto& slot : ship->SlotDic.Get(KeldConfig::DeckSlot))
    if (slot->Equip && slot->Equip->cannonData) CannonSlot.push_back(slot->Equip->cannonData);
  tLog::Log("己方" + Id + "船只火炮护甲：" + ToText(Amor), "", 3);
}

void KeldBattleShipData::SetNpcCapSkill(const std::string& capId, const std::string& skill) {
  CapId = CapCid = capId;
  if (skill != "0") CapSkill = skill;
}

bool KeldBattleShipData::LossSta(int loss) {
  return (CurSta = std::max(0, CurSta - loss)) > 0;
}
bool KeldBattleShipData::LossSn(int loss) {
  return (CurSn = std::max(0, CurSn - loss)) > 0;
}
void KeldBattleShipData::AddSta(int add) {
  CurSta = std::min(MaxSta, CurSta + add);
}
void KeldBattleShipData::AddSn(int add) {
  CurSn = std::min(MaxSn, CurSn + add);
}

float KeldBattleShipData::GetImmune() const {
  return std::clamp(ImmuneRat, 0.0f, 0.8f);
}

void KeldBattleShipData::ChangeFAtkByMoral(const PairDataInt& morale) {
  float rat = KeldBattleCalculator::GetMoraleEffectRat(morale);
  tLog::Log(Format("fAtkRat:{0}-moralRat:{1}", fAtkRat, rat), "", 3);
  ChangeFAtkRat(rat);
  tLog::Log(Format("fAtkRat:{0}", fAtkRat), "ChangeFAtkByMoral", 3);
}

}  // namespace KeldSea
