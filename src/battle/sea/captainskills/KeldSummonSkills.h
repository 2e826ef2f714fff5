// Captains' skills that call creatures to help: krakens round the ship, ghosts out of its hold, thunder
// clouds over its target. None of them is a unit: nobody can aim at them.
#pragma once

#include <array>

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/captainskills/KeldGhost.h"
#include "battle/sea/captainskills/KeldKraken.h"
#include "battle/sea/captainskills/SummonThunderClound.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldCapSkill_Kraken : public KeldCapSkillBase {
 public:
  static constexpr int KrakenCount = 5;
  static constexpr float KrakenLifeTime = 18;
  KeldCapSkill_Kraken(const std::string& sid, float atkRat, KeldBattleShip* host);
  Shared<KeldDmgData> KrakenDmg;
  std::array<Vector2, KrakenCount> KrakenPos;  // from the ship
  void StartSkill(SimpleCallback cb = {}) override;
  void Begin();  // calls the krakens, which need the skill no longer
  void CreatKraken();
};

class KeldCapSkill_SummonGhost : public KeldCapSkillBase {
 public:
  static constexpr int GhostCount = 10;
  static constexpr float SkillTime = 25, GhostGap = 0.2f;
  KeldCapSkill_SummonGhost(const std::string& sid, float atkRat, KeldBattleShip* host);
  Shared<KeldDmgData> GhostDmg;
  std::vector<Ref<KeldGhost>> Ghosts;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void CreatGhost_(int ghostC);
};

class KeldCapSkill_ThunderCloud : public KeldCapSkillBase {
 public:
  static constexpr int KrakenCount = 5;
  static constexpr float CloudLifeTime = 18;
  KeldCapSkill_ThunderCloud(const std::string& sid, float atkRat, KeldBattleShip* host);
  Shared<KeldDmgData> CloudDmg;
  std::array<Vector2, KrakenCount> KrakenPos;  // from the target
  std::vector<std::unique_ptr<SummonThunderClound>> Clouds;
  void SkillUpdate() override;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
  bool CanSkillStart() override;
};

}  // namespace KeldSea
