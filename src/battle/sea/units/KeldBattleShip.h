// A ship in battle. Its guns and its captain's skills come from its record; it is steered by its movement AI,
// or by the helm when the player steers himself.
#pragma once

#include "battle/sea/units/KeldBattleNpcBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleShipViewObj;
class KeldCannonData;
class KeldCapSkillBase;
class KeldSailorData;

class KeldBattleShip : public KeldBattleNpcBase {
 public:
  using Bullet = Shared<KeldDmgData>;
  static constexpr float BuffOffsetY = 1.3f;

  static Shared<KeldBattleShip> CreateMe(Shared<KeldBattleShipData> record, Vector2 pos,
                                         const Rect& battleRect, ShipFaction faction, Vector2 heading);

  Ref<KeldBattleShipViewObj> myView;
  float HelmDegree = 0;
  Vector2 SailDir;
  float MinCannonRange = 0;  // the longest of its guns'
  std::vector<Shared<KeldCapSkillBase>> CapSkillList;

  void SetAIMod(Shared<KeldBattleNpcAIBase> ai) override;
  void BattleNPCUpdate() override;
  void ChangeSpeed(float rat) override;
  Vector2 GetPos() const override;
  void SetPos(Vector2 pos) override;
  void OnDead() override;
  void ShowBuffIcon(KeldBuffName name) override;
  void RemoveBuffIcon(KeldBuffName name) override;
  ViewObjBase* GetMainViewObj() const override;

  void InitCapSkills();
  Object* GetSpriteObj() const;
  void CleanHelmDegree();  // after something else has turned it
  void SailByHelm();
  const std::vector<Shared<KeldCapSkillBase>>& GetCapSkills() const { return CapSkillList; }
  void FireAutoCannons(Vector2 tPos, const std::vector<Bullet>& bullets);  // one after the other
  void FireOneCannon(Vector2 tPos, const Bullet& bullet);
  void OnShipClashShip(KeldBattleShipViewObj*, Vector2) {}
  void OnShipClashMonster(ViewObjBase*, Vector2) {}
  Shared<KeldSailorData> GetCapData() const;
  void EndCapSkill();
  void RefreshIconPos();

 private:
  template <class T, class... A>
  friend Shared<T>(::MakeHeld)(A&&...);
  KeldBattleShip(Shared<KeldBattleShipData> record, ShipFaction faction);
  void Open_(Vector2 pos, const Rect& battleRect, Vector2 heading);
  void InitBattleSkill_();
  void AddCannon_(Shared<KeldSkillBase> skill);
};

}  // namespace KeldSea
