// The kinds of buildings in a town, each with what it is busy with: taxes and ore rise, bars tell how long an
// investment, a piece of research or a ship still takes, and at the market somebody sells treasures.
#pragma once

#include "engine/base/Shared.h"
#include "game/port/scene/KeldPortBuildingBase.h"

namespace KeldSea {

class KeldPortNPC;

class KeldPortBuildingMgr {
 public:
  static Shared<KeldPortBuildingBase> CreatBuilding(Object* parent, const KeldPortBuildingBase::Port& port,
                                                    const KeldPortBuildingBase::Record& record);
};

class PortBuilding_Command : public KeldPortBuildingBase {
 public:
  static constexpr float TaxAnimTimer = 2;
  float timer = 0;
  void Update() override;
  void SetBuildComplete() override;
  bool CheckRedDotShow() override;
};

class PortBuilding_Gov : public KeldPortBuildingBase {
 public:
  static constexpr float TaxAnimTimer = 2;
  float timer = 0;
  bool isWorking = false;
  Ref<BuildingBuildSFX> ProgressSFX;
  void SetWorking(bool on) { isWorking = on; }
  void Update() override;
  void UpdateView() override;
};

class PortBuilding_College : public KeldPortBuildingBase {
 public:
  Ref<BuildingBuildSFX> ProgressSFX;
  void UpdateView() override;
  bool CheckRedDotShow() override;
};

class PortBuilding_Shipyard : public KeldPortBuildingBase {
 public:
  Ref<BuildingBuildSFX> ProgressSFX;
  void UpdateView() override;
  bool CheckRedDotShow() override;
};

class PortBuilding_Pub : public KeldPortBuildingBase {};
class PortBuilding_Wharf : public KeldPortBuildingBase {};
class PortBuilding_Transfer : public KeldPortBuildingBase {};

class PortBuilding_Palace : public KeldPortBuildingBase {
 public:
  void UpdateView() override;
};

class PortBuilding_Market : public KeldPortBuildingBase {
 public:
  static constexpr float DefaultTimer = 5.5f, TalkInterval = 6;
  Shared<KeldPortNPC> TreasureNpc;
  float talkTimer = DefaultTimer;
  bool treasureEmpty = false;
  void SetTreasureEmpty(bool empty);
  void InitView() override;
  void Update() override;
  bool CheckRedDotShow() override;

 protected:
  int LookLevel() const override;
};

class PortBuilding_Mine : public KeldPortBuildingBase {
 public:
  static constexpr float MineAnimTimer = 2;
  bool isWorking = false;
  float timer = 0;
  void SetWorking(bool on) { isWorking = on; }
  void ClickMine() { OnBuildingClick(); }
  void CreatBuildingView(Object* parent) override;
  void OnBuildingClick() override;
  void Update() override;
  void UpdateView() override;
};

}  // namespace KeldSea
