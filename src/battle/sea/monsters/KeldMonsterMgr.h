// Sea monsters: made from their record, each a unit with a body and skills of its own. Some look for the
// nearest ship and turn towards it; none of them swims by its AI.
#pragma once

#include <memory>
#include <string>

#include "battle/sea/units/BattleNpcMoveAIBase.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class SeaBattleMonsterData;

class KeldMonsterMgr {
 public:
  // None, with an error line, for an id that is no monster.
  static Shared<KeldBattleNpcBase> CreateBattleMonster(const SeaBattleMonsterData& monsterData, Vector2 pos,
                                                       const Rect& mRect, ShipFaction faction);
  // Of the pictures that begin with `path`, his own or that of his kind.
  static std::string PictureOf(const std::string& id, const std::string& path);
};

class KeldMonsterAIBase : public KeldBattleNpcAIBase {
 public:
  explicit KeldMonsterAIBase(KeldBattleNpcBase* host) : KeldBattleNpcAIBase(host) {
    AIType = KeldAIModType::Monster;
  }
};

class KeldMonsterMoveAIBase : public BattleNpcMoveAIBase {
 public:
  using BattleNpcMoveAIBase::BattleNpcMoveAIBase;
  void MoveUpdate() override;
};

}  // namespace KeldSea
