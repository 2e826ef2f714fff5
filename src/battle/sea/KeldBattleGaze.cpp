#include "battle/sea/KeldBattleGaze.h"

#include <algorithm>
#include <cmath>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleModBase.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "core/views/SeenApart.h"
#include "engine/scene/Time.h"

namespace KeldSea {

KeldBattleGaze* KeldBattleGaze::CreateMe(SeaCamera* rig) {
  auto* gaze = Object::Make("Gaze")->Add<KeldBattleGaze>();
  gaze->rig_ = rig;
  return gaze;
}

void KeldBattleGaze::Follow(KeldBattleNpcBase* unit) {
  if (!unit_ && unit) SetPos(unit->GetPos());
  glancing_ = 0;
  unit_ = unit;
}

void KeldBattleGaze::Glance(Vector2 place, float seconds) {
  glance_ = place, glancing_ = seconds;
}

// Until then the ships sail there in a picture of their own.
static bool IsBesieged(const KeldBattleNpcBase& unit, const KeldBattleNpcBase& ship) {
  constexpr float Near = 11;
  return unit.NpcType == KeldBattleNpcType::BattleType_PortCannon && &unit == ship.myTarget &&
         Distance(unit.GetPos(), ship.GetPos()) < Near;
}

static bool IsMonster(const KeldBattleNpcBase& unit) {
  return unit.NpcType == KeldBattleNpcType::BattleType_Monster;
}

static Vector2 SeenAt(KeldBattleNpcBase& unit) {
  return SeenApart::Place(*unit.GetMainViewObj()->object());
}

std::vector<BattleGaze::Seen> KeldBattleGaze::Others_() const {
  constexpr float Near = 5.5f, InSight = 9.5f, Monster = 1.8f;  // half its width
  constexpr Vector2 Town{2.4f, 2.4f};
  const KeldBattleNpcBase* foe = unit_->myTarget;
  if (!foe || !foe->IsAlive) {  // until it has chosen one
    foe = KeldSeaBattleTools::SelectClosetNpc(unit_->GetPos(),
                                              KeldSeaBattleTools::SelectEnemyNpcs(unit_->Faction));
  }
  std::vector<Seen> others;
  for (auto& unit : KeldSeaBattleTools::AllBattleNpc()) {
    if (!unit->IsAlive) continue;
    const Vector2 at = SeenAt(*unit);
    const float distance = Distance(at, unit_->GetPos());
    // Monsters and a port under fire belong to the scene from afar, the port with the town behind its gun.
    const bool besieged = IsBesieged(*unit, *unit_), far = besieged || IsMonster(*unit);
    const bool isFoe = &*unit == foe;
    if (!far && distance > (isFoe ? InSight : Near)) continue;
    const float size = IsMonster(*unit) ? Monster : 0;
    others.push_back({far || isFoe ? 0 : distance, at - Vector2{size, size / 2},
                      at + (besieged ? Town : Vector2{size, size * 1.5f})});
  }
  return others;
}

void KeldBattleGaze::Look_() {
  if (!unit_ || !unit_->IsAlive || !KeldBattleMain::Me) return;
  const float nearest = 2.8f * Tall_(), town = 6.8f * Tall_(), widest = 8 * Tall_();
  const bool besieges = unit_->myTarget && IsBesieged(*unit_->myTarget, *unit_);
  constexpr float Near = 9;  // from there she has the whole town in her picture
  if (Distance(unit_->GetPos(), glance_) < Near) glancing_ = 0;
  if (glancing_ > 0) {
    if (!KeldBattleMain::Me->BattlePause) glancing_ -= Time::Delta();  // however long a talk is read
    return Glide_(glance_, town);
  }
  // A whole town leaves little room: who comes last is followed, so that all others are in the picture, too.
  Vector2 last = SeenAt(*unit_);
  if (besieges)
    for (auto& ship : KeldSeaBattleTools::SelectFrientNpcs(unit_->Faction)) {
      constexpr float Together = 3.5f;
      const Vector2 at = SeenAt(*ship), gun = unit_->myTarget->GetPos();
      const bool isLast = Distance(at, gun) > Distance(last, gun);
      if (ship->IsAlive && isLast && Distance(at, unit_->GetPos()) < Together) last = at;
    }
  Frame_(last, Others_(), besieges ? widest : nearest, widest);
}

}  // namespace KeldSea
