// A port in battle and its cannons. The port only stands there; its cannons are the units that join the
// battle. What they lose is taken off the port's own defence, and none of them can be destroyed.
#pragma once

#include "battle/sea/units/KeldBattleNpcBase.h"
#include "battle/sea/units/KleddBattleViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleCannon;
class KeldBattleCannonView;
class KeldBattlePortView;
class SeaBattlePortData;

class KeldBattlePort : public KeldBattleNpcBase {
 public:
  static Shared<KeldBattlePort> CreateMe(Shared<SeaBattlePortData> battlePortData, Vector2 pos,
                                         ShipFaction faction);
  KeldBattlePort(Shared<SeaBattlePortData> battlePortData, ShipFaction faction);

  std::vector<Shared<KeldBattleCannon>> CannonLs;
  Ref<KeldBattlePortView> portView;
  Shared<SeaBattlePortData> BattlePortData;

  KeldBattleNpcs GetAllParts() override;
  Vector2 GetPos() const override;
  void SetPos(Vector2 pos) override;
  void LossSta(int num) override;
  void OnDead() override;
  void ShowBuffIcon(KeldBuffName) override {}
  void RemoveBuffIcon(KeldBuffName) override {}
  ViewObjBase* GetMainViewObj() const override;
};

class KeldBattleCannon : public KeldBattleNpcBase {
 public:
  static constexpr float NearFireRange = 5, SelectTargetDeltaTime = 0.5f;
  static Shared<KeldBattleCannon> CreateMe(Shared<KeldBattleShipData> shipData, KeldBattlePort* port,
                                           const std::string& cid, Object* parent, ShipFaction faction);
  KeldBattleCannon(Shared<KeldBattleShipData> shipData, KeldBattlePort* port, ShipFaction faction);

  float SelectTargetCounter = 0;
  std::string ResId;
  Ref<Object> Parent;
  Ref<KeldBattleCannonView> cannonView;
  Shared<KeldSkillBase> NearCannonSkill, FarCannonSkill;
  KeldBattleNpcBase* Target = nullptr;
  KeldBattlePort* HostPort;

  void BattleNPCUpdate() override;
  Vector2 GetPos() const override;
  void SetPos(Vector2 pos) override;
  void LossSta(int num) override;
  void LossSailor(int num) override;
  void OnDead() override;
  void AddBuff(const KeldBuffData&) override {}
  void ShowBuffIcon(KeldBuffName) override {}
  void RemoveBuffIcon(KeldBuffName) override {}
  ViewObjBase* GetMainViewObj() const override;
};

class KeldBattleCannonView : public KleddBattleViewObj {
 public:
  static KeldBattleCannonView* CreatMe(const std::string& resId, Object* parent);
  void OnHit(const KeldDmgData& dmg) override;
  Vector2 GetFirePos() const;
};

// The harbour, with people who comment on it.
class KeldBattlePortView : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/Battle/PortBattle/NewPortBattleBody_",
                              *VillagePath = "Prefab/KeldSeaMod/Battle/PortBattle/NewPortBattleBody_Village";
  static const Dic<int, std::string> NpcChatDic;
  static KeldBattlePortView* CreatMe(const std::string& portId);
  Object* GetCannonPos(const std::string& pos) const;
  void ShowCannonPos(const std::string& pos);

  Dic<int, bool> PosDialogDic;
  float talkTimer = 0;

 protected:
  void Update() override;
};

}  // namespace KeldSea
