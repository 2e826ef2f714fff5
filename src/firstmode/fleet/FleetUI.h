// The screen around the ship that is cut open: the two bars, the ship's values, and the ways to the next
// ship, the sailors, the equipment and the cabins. It applies what the player decides in their panels.
#pragma once

#include <string>

#include "firstmode/fleet/FleetWidgets.h"
#include "firstmode/records/FleetData.h"
#include "ui/framework/SeaSceneUIBase.h"
#include "ui/framework/UIManager.h"

class EquipmentMgrPanel;
class HeadPanel;
class HintChoicePanelThree;
class MarinerInfoPanel;
class MarinerManagePanel;
class QuestDialog;
class ShipBodyView;
class TeamInfoPanel;

class FleetUI : public SeaSceneUIBase {
 public:
  using Sailor = Shared<SailorData>;
  using Slot = Shared<ShipSlotData>;
  using Equip = Shared<EquipData>;
  static constexpr const char *FireTalk = "nchat108", *StarUpTalk = "nchat109";
  static constexpr const char *NoReplaceEquipTalk = "80249", *AdjustSailorTalk = "25057",
                              *AdjustOverTalk = "25058";
  static constexpr const char *equipmentHint = "选择当前装备的状态", *FireSailorHint = "是否解雇该船员？",
                              *LackLevelHint = "船舰等级不够，不能装备";
  static constexpr const char* SlideCoverPath = "Prefab/UI/ShipManagement/SlideCover";

  FleetUI();
  ~FleetUI() override;

  // For the scene's panels: one under the screen's root, and a quit button on the fleet's bar.
  template <class Panel>
  static Panel* OpenPanel() {
    Panel* panel = UIManager::CreatePanel<Panel>(GetRoot());
    if (!panel) throw ParseError("a panel of the fleet scene is open already");
    return panel;
  }
  static ExitWidget* AddExit(SimpleCallback onExit);
  static Object* GetRoot();

  void ExitHomePage() override;
  void ReturnHomePage() override;
  void SelectPage(int targetPage);
  void OpenCabinPanel(const Shared<CabinData>& cabinData, const Shared<ShipData>& shipData);
  void OnSlotClick(const Slot& slot);

  int CurPage = 0, MaxPage = 0;
  SimpleCallback OnExitCallback;

 private:
  static ShipBodyView& View_();
  void InitBars_();
  void InitWidgets_();
  void MakeShipInfo_(bool isFold);
  void OnExit() { OnExitCallback(); }

  void RefreshShow();
  void ShowCurShip();
  void ShowShipHintInfo();
  void ShowStarUp();
  void SetWidgetsActive_(bool isActive);
  void CoverHomePage_();  // for a sub-screen

  void LastPage();
  void NextPage();
  void OnPageShown_(int page);
  void BlowUp();
  void Narrow();
  void OnShipInfoFold(bool isFold);

  void OpenProtaInfo();
  void OpenTechnologyPanel();
  void AdjustSailor();
  void AdjustCancel();
  void AdjustConfirm();

  // --- FleetUI_Changes.cpp
  void OpenMarinerManagePanel();
  void OnMarinerClick(const std::string& mariner);
  void OnMrinerInfoExit();
  void OnMarinerFire(const Sailor& sailor);
  void OnMarinerFireConfirm(const Sailor& sailor);
  void OnMarinerStarlUp(const Sailor& sailor);

  void OnEquipClick();
  void Unfreeze_();
  void DischargeEquip(const Slot& slot);
  void OpenEquipPanel(const Slot& slot);
  void OnEquipWidgetClick(const Equip& equip);
  void OnEquipDestroy(const Equip& equip);

  Ref<HeadPanel> HeadUI;
  Ref<TeamInfoPanel> TeamInfoUI;
  Ref<PageScrollWidget> PageScroll;
  Ref<ShipHintInfoWidget> ShipHintInfo;
  Ref<ShipInforWidget> shipInfor;
  Ref<FleetSceneLeft> leftWidget;
  Ref<FleetSceneRight> rightWidget;
  Ref<FleetManageMenu> manageMenu;
  Ref<Object> slideCover_;  // takes every touch while one ship gives way to another

  Ref<MarinerManagePanel> marinersPanel;
  Ref<MarinerInfoPanel> marinerInfo;
  Ref<HintChoicePanelThree> hintChoice;
  Ref<EquipmentMgrPanel> equipmentMgr;
  Ref<QuestDialog> questDialog;
  Slot curSlot;
};
