// What one ship brings into a sea battle and what the battle leaves of it: also used for monsters and port
// cannons. Made from a computer ship's row and a level, from a ship of the player, or from a monster's row.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class PairDataInt;
class KeldCannonData;
class KeldPortCannonData;
class KeldShipData;

class KeldBattleShipData {
 public:
  static constexpr int BattleSpeed = 10;

  KeldBattleShipData() = default;
  KeldBattleShipData(const std::string& npcShipId, int lv, bool isFlag);
  KeldBattleShipData(Shared<KeldShipData> ship, bool isFlag);
  KeldBattleShipData(int lv, const Row& monster);

  Shared<KeldShipData> shipData;              // the player's ship
  Shared<KeldPortCannonData> portCannonData;  // the port cannon
  std::string Id, CapId, CapCid, CapSkill;
  std::string ResId, Size;
  int CannonCount = 0;
  Shared<KeldCannonData> CannonAtRoom;  // the main cannon
  std::vector<Shared<KeldCannonData>> CannonSlot;
  bool IsNPC = false, IsFlag = false;
  float ImmuneRat = 0;
  int ssp = 0;
  float ste = 0;
  int fAtk = 0, Amor = 0, MaxSn = 0, CurSn = 0, MaxSta = 0, CurSta = 0;
  float fpRange = 0;  // hundredths of a world unit; whole units for port cannons
  int fpSp = 0;
  float kper = 0;
  int fAtk2 = 0;  // a port cannon's second weapon
  float fpRange2 = 0;
  int fpSp2 = 0;
  float kper2 = 0;
  float fAtkRat = 0, rangeRat = 0, MoraleEffectRat = 1;
  float BuildingAtkRat = 0, BuildingDmgReduce = 0;
  int BattleEnergy = 0;

  void SetNpcCapSkill(const std::string& capId, const std::string& skill);
  bool LossSta(int loss);  // true while it floats
  bool LossSn(int loss);   // true while sailors are left
  void AddSta(int add);
  void AddSn(int add);
  void ChangeImmune(float rat) { ImmuneRat += rat; }
  float GetImmune() const;
  void ChangeFAtkRat(float rat) { fAtkRat += rat; }
  void ChangeMoraleEffectRat(float rat) { MoraleEffectRat += rat; }
  void ChangeFAtkByMoral(const PairDataInt& morale);
  void ChangeAtkByMoral(const PairDataInt& morale) { ChangeFAtkByMoral(morale); }

 private:
  void ReadStrength_(const Row& row, int lv);
};

}  // namespace KeldSea
