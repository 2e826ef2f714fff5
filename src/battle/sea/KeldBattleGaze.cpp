#include "battle/sea/KeldBattleGaze.h"

#include <cmath>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "engine/scene/Time.h"

namespace KeldSea {

KeldBattleGaze* KeldBattleGaze::CreateMe(Camera* camera) {
  auto* gaze = Object::Make("Gaze")->Add<KeldBattleGaze>();
  gaze->camera_ = camera;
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

static bool IsBesieged(const KeldBattleNpcBase& unit, const KeldBattleNpcBase& ship) {
  return unit.NpcType == KeldBattleNpcType::BattleType_PortCannon && &unit == ship.myTarget;
}

std::vector<BattleGaze::Seen> KeldBattleGaze::Others_() const {
  constexpr float Near = 5.5f, NearMonster = 8, Monster = 1.5f;  // half its width
  constexpr Vector2 Town{2.4f, 2.4f};
  std::vector<Seen> others;
  for (auto& unit : KeldSeaBattleTools::AllBattleNpc()) {
    const Vector2 at = unit->GetPos();
    const float distance = Distance(at, unit_->GetPos());
    // A port under fire belongs to the scene from afar, and with the town behind its gun.
    const bool besieged = IsBesieged(*unit, *unit_);
    const bool monster = unit->NpcType == KeldBattleNpcType::BattleType_Monster;
    if (!unit->IsAlive || (!besieged && distance > (monster ? NearMonster : Near))) continue;
    const float size = monster ? Monster : 0;
    const bool first = besieged || monster || &*unit == unit_->myTarget;
    others.push_back({first ? 0 : distance, at - Vector2{size, size / 2},
                      at + (besieged ? Town : Vector2{size, size * 1.5f})});
  }
  return others;
}

void KeldBattleGaze::LateUpdate() {
  if (!unit_ || !unit_->IsAlive || !KeldBattleMain::Me) return;
  constexpr float WayBack = 2.2f;  // seconds, from a far place to the ship
  const float nearest = 4.2f * Tall_(), far = 6.4f * Tall_(), siegeFar = 7.6f * Tall_();
  const bool besieges = unit_->myTarget && IsBesieged(*unit_->myTarget, *unit_);
  if (glancing_ > WayBack && besieges) {
    const Vector2 away = unit_->GetPos() - glance_;
    const bool arrives =
        std::abs(away.x) < siegeFar * Wide_() - Margin.x / 2 && std::abs(away.y) < siegeFar - Margin.y / 2;
    if (arrives) glancing_ = 0;
  }
  if (glancing_ > 0) {
    const bool back = (glancing_ -= Time::Delta()) < WayBack;
    if (!back) Zoom_(siegeFar);
    return Glide_(back ? unit_->GetPos() : glance_);
  }
  Frame_(unit_->GetPos(), Others_(), nearest, besieges ? siegeFar : far, KeldBattleMain::Me->CameraRect());
}

}  // namespace KeldSea
