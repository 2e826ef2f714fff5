// What learned technologies and the sailors' passive skills add to ships and prices.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Single.h"

class CabinData;
class SailorData;

class TechnologyEffect {
 public:
  using Tree = Dic<std::string, bool>;
  // The newest fleet's own; when its load fails, that of the fleet before it counts again.
  static inline Single<Tree> TechnologyTree;
  static void SetTechnologyTree(Tree& tree) { TechnologyTree = &tree; }

  static float GetShipStaRat();
  static float GetFAtkRat();
  static float GetFAmrRat();
  static float GetMAtkRat();
  static float GetMAmrRat();
  static float GetCargoRat();
  static float GetTradeDiscount();
  static float GetVillageFriendRat();
  static float GetFoodSaveRat();

  static bool CheckShipLocked(const std::string& shipId);
  static bool CheckEquipLocked(const std::string& equipId);
};

class AutoSkill {
 public:
  static float AutoSkillEffect(const SailorData& sailor,
                               const CabinData& cabin);  // a bonus, in ordinary cabins
  static void CapAutoSKillEffect(const SailorData& sailor, CabinData& cabin);
};
