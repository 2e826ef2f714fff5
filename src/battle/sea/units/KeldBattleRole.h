// A captain of the second mode in a duel. No battle comes to one yet.
#pragma once

#include "core/views/BattleRole.h"

namespace KeldSea {

using KeldDuelAttackType = DuelAttackType;

class KeldBattleRole : public BattleRole {
 public:
  static KeldBattleRole* CreatMe(Vector2 pos, const std::string& sailorId, Object* parent, int layer);
};

}  // namespace KeldSea
