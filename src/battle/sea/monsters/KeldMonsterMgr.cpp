#include "battle/sea/monsters/KeldMonsterMgr.h"

#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/units/KeldBattleNpcBase.h"
#include "core/tLog.h"

namespace KeldSea {

std::shared_ptr<KeldBattleNpcBase> KeldMonsterMgr::CreateBattleMonster(const SeaBattleMonsterData& monsterData, Vector2,
                                                                       const Rect&, ShipFaction) {
  tLog::LogError("没有处理这个怪物id：" + monsterData.MId);
  return nullptr;
}

// Bodies are drawn looking to the left.
void KeldMonsterMoveAIBase::MoveUpdate() {
  const KeldBattleNpcBase* target = Host->myTarget;
  if (!target || !target->IsAlive) return;
  bool looksRight = Host->GetMainViewObj()->IsFlip, isRight = target->GetPos().x >= Host->GetPos().x;
  if (looksRight != isRight) Host->GetMainViewObj()->Flip();
}

}  // namespace KeldSea
