// The shipyard: the shipwright takes orders for ships and equipment, a card shows the slips, and behind it
// lies the dock. Orders are paid for here, and what is finished is collected here; the queue keeps the time
// itself.
#pragma once

#include "engine/ui/Widgets.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/indoor/BuildingIndoorBase.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

class BuildingData_Shipyard;
class KeldEquipData;
class ShipyardInfoWidget;

class KeldShipyardIndoor : public BuildingIndoorBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/ShipYardIndoor";
  static constexpr const char *CantLvUpTalk = "fnchat331", *ShipFinishTalk = "fnchat264",
                              *EquipFinishTalk = "fnchat286", *DockEmptyTalk = "fnchat50";
  static constexpr const char *ShipMaxHint = "当前船坞容量达到上限，无法领取",
                              *CancelShipHint = "是否要终止【{0}】的建造？建造的花费不会返还",
                              *CancelShipCompleteHint = "建造已完成，不可取消建造";

  void Open() override;

  void OnBoss() { OpenShipYardTalk(Line_().GetEmptyPos()); }
  void OnBuildLine(int pos);
  void OnDock();
  void OnLevelUp();

  Ref<ShipyardInfoWidget> YardInfo;
  int CurPos = 0;  // the slip that is being dealt with

 protected:
  void OnDialogExit() override;

 private:
  ShipBuildLine& Line_() const;
  SimpleCallback Back_() { return {this, &KeldShipyardIndoor::OnDialogExit}; }

  void OpenShipYardTalk(int pos);
  template <class T>
  T* OpenOrderPanel_(int pos);
  void OpenBuildPanel(int pos);
  void OpenEquipBuildPanel(int pos);
  void BuildShip(const Shared<KeldShipData>& ship);
  void BuildEquip(const Shared<KeldEquipData>& piece);
  void StartJob_(const ShipBuildLine::Job& job, const KeldGameUtils::Mats& costs);
  void GetShip();
  void CancelShip();

  Shared<BuildingData_Shipyard> shipyard_;
  Child<Button> btn_Boss{this, "body/UI/btn_Boss"};
};

}  // namespace KeldSea
