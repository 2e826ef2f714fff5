// The numbers with which one ship or monster fights. The battle lowers sailors and durability here, never in
// the player's own record; BattleCalculator carries a share over afterwards.
#pragma once

#include <algorithm>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Shared.h"

class CannonData;
class Row;
class SailorData;
class ShipData;

class BattleShipData {
 public:
  BattleShipData() = default;                                  // parts of monsters fill it themselves
  BattleShipData(const std::string& id, int lv, bool isFlag);  // a computer's ship
  explicit BattleShipData(const std::string& mid);             // a monster's body
  BattleShipData(const Shared<ShipData>& sData, bool isFlag);

  void SetNpcCapSkill(const std::string& skillStr) {
    if (skillStr != "0") CapSkill = skillStr;
  }
  Shared<SailorData> Captain() const;  // only the player's ships have one

  // Each answers whether something is left.
  bool LossSta(int sta) { return (CurSta = std::max(0, CurSta - sta)) > 0; }
  bool LossSn(int sn) { return (CurSn = std::max(0, CurSn - sn)) > 0; }
  void AddSta(int sta) { CurSta = std::min(MaxSta, CurSta + sta); }
  void AddSn(int sn) { CurSn = std::min(MaxSn, CurSn + sn); }
  void ChangeMAtkRat(float rat) { mAtkRat += rat; }

  Shared<ShipData> shipData;  // the player's record behind it, or none
  std::string Id, CapId, CapCid;
  std::string CapSkill;  // ids, joined by ","
  std::string ResId, Size;

  int CannonCount = 0;
  Shared<CannonData> CannonAtRoom;
  std::optional<std::vector<float>> RoomCannonAtks;  // the player's: one for each manned gun room
  std::vector<Shared<CannonData>> CannonSlot;        // deck guns

  bool IsNPC = false, IsFlag = false;
  int ssp = 0;                                   // speed
  float ste = 0;                                 // steering
  int mAtk = 0, fAtk = 0, mAmor = 0, fAmor = 0;  // m: ramming, f: cannon fire
  int MaxSn = 0, CurSn = 0, MaxSta = 0, CurSta = 0;
  float fpRange = 0;  // in hundredths of a unit
  int fpSp = 0;       // seconds between shots
  float kper = 0;     // sailors killed for each point of durability
  float fAtkRat = 0, mAtkRat = 0, rangeRat = 0, MeleeRat = 0, OneOnOneRat = 0, MeleeAtkRat = 0;

 private:
  void ScaleToLevel_(const Row& row, int lv);
  void TakeCannons_();
};
