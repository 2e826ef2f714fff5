// What a shot, a cloud or a skill carries to the unit it hits.
#pragma once

#include <memory>
#include <string>

#include "config/KeldConfig.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBuffData;

enum class KeldBattleNpcType {
  All = 0,
  BattleType_Ship = 1,
  BattleType_Monster = 2,
  BattleType_MonsterPart = 3,
  BattleType_Port = 4,
  BattleType_PortCannon = 5
};

class KeldDmgData {
 public:
  KeldDmgData(float atk, float ksRat, int type, float offset)
      : Atk(atk), KsRat(ksRat), Type(type), Offset(offset) {}

  float Atk = 0;
  std::string Effect;
  Shared<KeldBuffData> Buff;
  float KsRat = 0;  // sailors killed for each point of damage
  int Type = 0;     // 0 is fire
  std::string Element = KeldConfig::Element_None;
  KeldBattleNpcType HostType = KeldBattleNpcType::All;  // who fired
  float Speed = 0, LifeTime = 0;
  float Offset = 0;  // how far shots spread
  float BuildingAtkRat = 0;

  void SetBuff(Shared<KeldBuffData> buff) { Buff = std::move(buff); }
  void SetElement(const std::string& element) { Element = element; }
  void SetBuildingAtkRat(float rat) { BuildingAtkRat = rat; }
  void SetAtk(float atk) { Atk = atk; }
  void SetHostType(KeldBattleNpcType type) { HostType = type; }
};

}  // namespace KeldSea
