// The skills by their ids: each class owns four that follow one another, one a level.
#include <array>

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

using Skill = std::shared_ptr<KeldCapSkillBase>;
struct SkillKind {
  int firstId;
  std::array<float, 4> values;  // by level
  Skill (*make)(const std::string& id, float value, KeldBattleShip* ship);
};

template <class T>
[[maybe_unused]] static Skill Make(const std::string& id, float value, KeldBattleShip* ship) {
  return MakeHeld<T>(id, value, ship);
}

static const std::vector<SkillKind> kinds{};

Skill KeldCapSkillMgr::CapSkill(const std::string& skillId, KeldBattleShip* ship) {
  int id = 0;
  if (skillId.size() == 4 && TryInt(skillId, id))
    for (auto& kind : kinds)
      if (id >= kind.firstId && id < kind.firstId + 4) return kind.make(skillId, kind.values[id - kind.firstId], ship);
  tLog::LogError("此技能ID错误:" + skillId);
  return nullptr;
}

}  // namespace KeldSea
