// The pieces of the bag that fit a slot, the best first. Fitting one and throwing one away are left to the
// owner.
#pragma once

#include <vector>

#include "firstmode/fleet/FleetListPanel.h"

using EquipAction = SimpleCallbackOf<const Shared<EquipData>&>;

class EquipmentIntroWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/ShipManagement/EquipWIdget",
                              *DestroyEquipHint = "是否销毁这件装备";
  void Refresh(Shared<EquipData> equip);

  EquipAction OnEquipClick, OnDestroyCallback;

 protected:
  void Init() override;

 private:
  void OnMainClick() { OnEquipClick(Equip); }
  void OnDestroyClick();
  void OnEquipDestroy(const Shared<EquipData>& equip) { OnDestroyCallback(equip); }

  Shared<EquipData> Equip;
  Child<Image> img_Icon{this, "EquipmentIcon"};
  Child<Text> txt_Name{this, "EquipmentNameData"}, txt_UseLevel{this, "UsedLevelData"},
      txt_Quality{this, "QualityData"};
  Child<Button> btn_Main{this, "ButtonMain"}, btn_Destroy{this, "DestroyBtn"};
  Child<Object> Buffers{this, "Buffers"};
};

class EquipmentMgrPanel : public FleetListPanel {
 public:
  using PanelBase::Init;
  void Init(std::vector<Shared<EquipData>> equips, EquipAction onEquipClick, EquipAction onEquipDestroy,
            SimpleCallback onExit);

 protected:
  void ShowCell_(Object& cell, size_t index) override;
  void OnTurned_() override;

 private:
  void Show();
  void EquipDestroy(const Shared<EquipData>& equip);

  std::vector<Shared<EquipData>> equipDatas;
  EquipAction OnEquipDestroy;
  Child<Object> picture_{this, "root/mark"};
};

// Keeps a list of pieces, and makes their panel on the fleet's screen. Nobody uses it yet.
class EquipMgr {
 public:
  void Init(std::vector<Shared<EquipData>> equips) { Equips = std::move(equips); }
  void InitUI();
  static Object* GetUIRoot();

  std::vector<Shared<EquipData>> Equips;
  Ref<EquipmentMgrPanel> equipmentPanel;
};
