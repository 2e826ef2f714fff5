// What a blow, a shot or a spell carries to the fighter it hits on land, and the buff it may bring along.
#pragma once

#include <memory>
#include <string>

#include "config/KeldConfig.h"
#include "engine/base/Shared.h"

namespace KeldSea {

enum class LandBuffName {
  Fire = 0,
  Dizz,
  Slow,
  Freeze,
  Fast,
  Atk,
  DownAtk,
  Armor,
  DownArmor,
  Bleed,
  ImmuneOne,
  Element
};
enum class AtkEffect { None = 0, Knockback = 1, KnockUp = 2, RealDmg = 3 };
enum class LandAtkType { Melee = 0, Range = 1 };
enum class NpcFaction {
  Friend = 0,
  Enemy = 1,
  Neutral = 2
};  // the player's side, the other, damage over time
enum class NpcAtkType { None = 0, Foot = 1, Spear = 2, Knight = 3 };

class LandBuffData {
 public:
  LandBuffData(LandBuffName name, float lfTime, float rat, int dmg)
      : Name(name), LifeTime(lfTime), Dmg(dmg), Rat(rat) {}

  LandBuffName Name;
  float LifeTime = 0;  // seconds
  int Dmg = 0;         // each tick
  float Rat = 0;
};

class LandDmgData {
 public:
  LandDmgData(float atk, NpcAtkType npcType, NpcFaction faction, AtkEffect effect)
      : Atk(atk), Effect(effect), Faction(faction), NpcType(npcType) {}

  float Atk = 0;
  AtkEffect Effect = AtkEffect::None;
  Shared<LandBuffData> Buff;
  NpcFaction Faction = NpcFaction::Friend;  // of the attacker
  NpcAtkType NpcType = NpcAtkType::None;
  LandAtkType AtkType = LandAtkType::Melee;
  std::string Element = KeldConfig::Element_None;

  void SetAtkType(LandAtkType type) { AtkType = type; }
  void SetBuff(Shared<LandBuffData> buff) { Buff = std::move(buff); }
  void SetElement(const std::string& element) { Element = element; }
};

}  // namespace KeldSea
