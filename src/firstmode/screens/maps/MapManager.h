// The first mode's map, at sea and ashore: one sea, all seas, or the world, one at a time, and a way out of
// all three. A port or village that the player confirms becomes the fleet's target.
//
// Made with MakeHeld. Its buttons keep it; an opener need only hold it to close it himself.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/scene/Ref.h"

class ExitWidget;
class PanelBase;
class PortData;
class VillageData;

class MapManager : public Held {
 public:
  MapManager(Object* parent, SimpleCallback onExitCallback);  // the scene's TeamInfoPanel must be open
  ~MapManager() override;

  void OpenSeaAreaPanel(const std::string& seaID);
  void OpenSeaMapPanel();
  void OpenWorldMapPanel();

  void OnPortClick(Shared<PortData> port);
  void OnVillageClick(Shared<VillageData> village);
  void PortNavigationConfirm(Shared<PortData> port);
  void VillageNavigationConfirm(Shared<VillageData> village);

  void OnExit();
  void Kill();

  bool isExploreScene = false;

 private:
  template <class Panel>
  Panel* Switch_();
  void OpenCurSea_();
  void Ask_(const std::string& question, SimpleCallback onConfirm);

  Ref<Object> Parent;
  Ref<PanelBase> view_;
  Ref<ExitWidget> exitWidget;
  SimpleCallback OnExitCallback;
};
