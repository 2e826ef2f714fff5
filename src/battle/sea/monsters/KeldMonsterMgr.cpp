#include "battle/sea/monsters/KeldMonsterMgr.h"

#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/monsters/KeldMonster_Dragon.h"
#include "battle/sea/monsters/KeldMonster_GoldFish.h"
#include "battle/sea/monsters/KeldMonster_Hydrophis.h"
#include "battle/sea/monsters/KeldMonster_Octopus.h"
#include "battle/sea/monsters/KeldMonster_Puffer.h"
#include "battle/sea/monsters/KeldMonster_Whale.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Resources.h"

namespace KeldSea {

template <class T, class... Limbs>
static Shared<KeldBattleNpcBase> Make(const SeaBattleMonsterData& record, Vector2 pos, const Rect& rect,
                                      ShipFaction faction, Limbs... limbs) {
  auto monster = MakeHeld<T>(record.Data, rect, faction);
  monster->Open(pos, limbs...);
  return monster;
}

Shared<KeldBattleNpcBase> KeldMonsterMgr::CreateBattleMonster(const SeaBattleMonsterData& monsterData,
                                                              Vector2 pos, const Rect& mRect,
                                                              ShipFaction faction) {
  static const Dic<std::string, int> octopuses{{"Oct_0", 0}, {"Oct_4", 4}, {"Oct_6", 6}},
      serpents{{"Hyd_0", 0}, {"Hyd_4", 4}, {"Hyd_6", 6}};
  const std::string& id = monsterData.MId;
  if (id == "Dra") return Make<KeldMonster_Dragon>(monsterData, pos, mRect, faction);
  if (id == "GF") return Make<KeldMonster_GoldFish>(monsterData, pos, mRect, faction);
  if (id == "Puf") return Make<KeldMonster_Puffer>(monsterData, pos, mRect, faction);
  if (id == "Wha") return Make<KeldMonster_Whale>(monsterData, pos, mRect, faction);
  if (auto* arms = octopuses.Find(id))
    return Make<KeldMonster_Octopus>(monsterData, pos, mRect, faction, *arms);
  if (auto* clouds = serpents.Find(id))
    return Make<KeldMonster_Hydrophis>(monsterData, pos, mRect, faction, *clouds);
  tLog::LogError("没有处理这个怪物id：" + id);
  return nullptr;
}

std::string KeldMonsterMgr::PictureOf(const std::string& id, const std::string& path) {
  return path + (Resources::HasSprite(path + id) ? id : Split(id, '_')[0]);
}

// Bodies are drawn looking to the left.
void KeldMonsterMoveAIBase::MoveUpdate() {
  const KeldBattleNpcBase* target = Host->myTarget;
  if (!target || !target->IsAlive) return;
  bool looksRight = Host->GetMainViewObj()->IsFlip, isRight = target->GetPos().x >= Host->GetPos().x;
  if (looksRight != isRight) Host->GetMainViewObj()->Flip();
}

}  // namespace KeldSea
