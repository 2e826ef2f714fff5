// One visit to a village: its view, which is dragged a little way, its wharf and its chief's house, its
// people and its screen. It has no rooms; its buildings open dialogs, during which it stands still.
#pragma once

#include <string>
#include <vector>

#include "core/Global.h"
#include "core/scenes/VillageScene.h"
#include "firstmode/port/PortNpcBase.h"
#include "firstmode/port/TownUI.h"

class VillageUI : public TownUI {
 public:
  explicit VillageUI(const Shared<VillageData>& village);
  void ExitHomePage() override { SetHome_(false); }
  void ReturnHomePage() override { SetHome_(true); }

 private:
  void SetHome_(bool isHome);
};

class VillageBuildBase : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/Port/Seaport/Builds/Builds_Village/", *Wharf = "Wharf",
                              *VillageHeadHouse = "VillageHeadHouse";
  static VillageBuildBase* CreateMe(const std::string& bid, Object* spot);
  void OnClick();

  std::string BuildId;

 private:
  Child<Button> Btn{this, "body/Canvas/Button"};
};

class VillageNpcBase : public PortNpcBase {
 public:
  static VillageNpcBase* CreateMe(const std::string& npcId, Object* root);
  void EndAction() override;
};

class VillageMain : public VillageMainBase {
 public:
  static constexpr const char* VillageViewResPath = "Prefab/Port/Seaport/";
  static constexpr float smoothRat = 0.01f;

  explicit VillageMain(Shared<VillageData> vData);
  void VillageMainUpdate() override;
  void OnDestroy() override { Global::villageMain.Leave(this); }

  void OpenSupplyDialog();
  void OpenRobDialog();  // the chief's
  // No building leads to these two.
  void OpenRepairDialog();
  void OpenExploreDialog(const std::string& roleId);
  void OnDialog() { Freaze = true; }
  void OnDialogExit() { Freaze = false; }

  const Shared<VillageData> villageData;
  Ref<ViewObjBase> VillageObj;
  Shared<VillageUI> villageUI;
  Rect LimitRect{0, 0, 8, 4};
  bool Freaze = false;
  std::vector<Ref<VillageBuildBase>> BuildList;
  std::vector<Ref<VillageNpcBase>> NpcList;

 private:
  void InitBuildings_();
  void InitNpcs_();
  SimpleCallback FreezeForDialog_();  // answers its exit

  Single<VillageMain>::Seat seat_{Global::villageMain, this};
};
