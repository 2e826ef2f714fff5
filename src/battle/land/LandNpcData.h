// The values of one fighter on land: life, attack, armour, and the ratios that buffs and morale shift. A buff
// adds its value when it begins and takes the same away when it ends; what is read stays within its bounds.
#pragma once

#include "battle/land/LandDmgData.h"
#include "core/values/PairDataInt.h"

namespace KeldSea {

class LandNpcData {
 public:
  static constexpr float MaxArmorRat = 0.8f, MinSpRat = 0.1f, MaxSpRat = 3, MaxMissRat = 0.8f,
                         MinAtkRat = -0.9f;
  static constexpr int MaxArmor = 300;

  LandNpcData(int atk, int hp, int armor, int npcTypeInt);  // the number is the troop table's

  PairDataInt HP;
  float Atk = 0;
  int Armor = 0;
  float ArmorRat = 0, SpRat = 1, MissRat = 0, AtkRat = 0, ImmuneRat = 0;
  NpcAtkType NpcType = NpcAtkType::None;

  bool OnHit(const LandDmgData& dmg, float dmgRat);  // true when no life is left
  bool OnPureHit(int dmg, float dmgRat);             // past troop types and armour
  void SetHp(int hp) { HP.SetCur(hp); }
  void ChangeAtkByMoral(const PairDataInt& morale);
  void ChangeAtkRat(float rat) { AtkRat += rat; }
  void ChangeArmorRat(float rat) { ArmorRat += rat; }
  void ChangeSpeedRat(float rat) { SpRat += rat; }
  void ChangeMissRat(float rat) { MissRat += rat; }
  void ChangeImmune(float rat) { ImmuneRat += rat; }
  void SetAtk(float atk) { Atk = atk; }

  float GetAtk() const { return Atk * (1 + GetAtkRat()); }
  float GetAtkRat() const;
  float GetArmor() const;
  float GetImmune() const;
  float GetSpeedRate() const;
  float GetMissRat() const;
  bool CanMiss() const;  // draws whether it dodges, with the ratio as it stands: GetMissRat is for show

 private:
  bool Lose_(float dmg);
};

}  // namespace KeldSea
