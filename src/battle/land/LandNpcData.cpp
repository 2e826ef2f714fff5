#include "battle/land/LandNpcData.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/landexplore/KeldLandCalculator.h"

namespace KeldSea {

LandNpcData::LandNpcData(int atk, int hp, int armor, int npcTypeInt) {
  switch (npcTypeInt) {
    case 0:
      NpcType = NpcAtkType::None;
      break;
    case 1:
      NpcType = NpcAtkType::Foot;
      break;
    case 2:
      NpcType = NpcAtkType::Spear;
      break;
    case 4:
      NpcType = NpcAtkType::Knight;
      break;
    default:
      tLog::LogError("npc类型数字错误：" + ToText(npcTypeInt));
      return;
  }
  HP = {hp, hp};
  Atk = static_cast<float>(atk);
  Armor = armor;
  ArmorRat = static_cast<float>(armor) / MaxArmor;
}

bool LandNpcData::Lose_(float dmg) {
  HP.SetCur(HP.Cur - RoundToInt(dmg));
  return HP.Cur == 0;
}

bool LandNpcData::OnHit(const LandDmgData& dmg, float dmgRat) {
  float base = KeldLandCalculator::GetAtkDmg(dmg.NpcType, NpcType, dmg.Atk);
  return Lose_(base * dmgRat * (1 - GetArmor()) * (1 - GetImmune()));
}

bool LandNpcData::OnPureHit(int dmg, float dmgRat) {
  float final = static_cast<float>(dmg) * dmgRat * (1 - GetImmune());
  tLog::Log(Format("npcType:{0}-dmgRat:{1}-finalDmg{2}", KeldLandCalculator::NameOf(NpcType), dmgRat,
                   RoundToInt(final)),
            "", 3);
  return Lose_(final);
}

void LandNpcData::ChangeAtkByMoral(const PairDataInt& morale) {
  tLog::Log(Format("ATK:{0}-moralRat:{1}", Atk, morale.GetRealRat()), "", 3);
  AtkRat += KeldLandCalculator::GetMoraleEffectRat(morale);
  tLog::Log(Format("Atk:{0}", Atk), "ChangeAtkByMoral", 3);
}

float LandNpcData::GetAtkRat() const {
  return std::max(AtkRat, MinAtkRat);
}
float LandNpcData::GetArmor() const {
  return std::clamp(ArmorRat, -MaxArmorRat, MaxArmorRat);
}
float LandNpcData::GetImmune() const {
  return std::clamp(ImmuneRat, 0.0f, 1.0f);
}
float LandNpcData::GetSpeedRate() const {
  return std::clamp(SpRat, MinSpRat, MaxSpRat);
}
float LandNpcData::GetMissRat() const {
  return std::clamp(MissRat, 0.0f, MaxMissRat);
}
bool LandNpcData::CanMiss() const {
  return MissRat != 0 && Utils::RandomRealBool(MissRat);
}

}  // namespace KeldSea
