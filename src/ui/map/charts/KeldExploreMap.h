// The map for finding one's way: marks of one's own, and the place that the fleet is bound for. Each tap
// opens a small panel; until that closes the map hears no others.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "ui/map/charts/KeldMapBase.h"

namespace KeldSea {

class MapControlPanel;
class MapTagWidget;
class MarkData;
class NavigationData;

class KeldExploreMap : public KeldMapBase {
 public:
  using KeldMapBase::KeldMapBase;
  using Mark = Shared<MarkData>;
  static constexpr const char *NavIconType = "m013", *SelectIconType = "m015";

  std::string TempTagType = "m001";  // offered for the next mark
  std::vector<Ref<MapTagWidget>> Icons;
  Ref<MapTagWidget> NavMark;   // where the fleet is bound
  Ref<MapTagWidget> TempMark;  // what has been tapped
  SimpleCallbackOf<MapTagWidget*> OnNavMarkClickCall, OnTagClickCall;

  void InitMapView() override;
  void SetupMapClickAction() override;
  void ClearMapClickAction() override;
  void EnterRegionMap() override;
  void OnClickMap(Vector2 pos) override;
  void OnClickPort(const std::string& portId) override;
  void OnClickSeaEvent(const Event& eventData) override;
  void RecoverMapUI() override;

 private:
  void SetSelectMod_(Vector2 mapPos, const Mark& cursor = {});
  template <class T>
  T* OpenPanel_();
  static bool PanelGoesUp_(Vector2 tapped) { return tapped.y <= 0; }  // clear of that place
  void SetNavigation_(Shared<NavigationData> target);

  void SetPosMark_(Vector2 seaPos);
  void OnChangeTag_(const std::string& tagType);
  void OnConfirmCreatTag_(const std::string& tagType);
  void OnSelectTag_(MapTagWidget* mark);
  void DeletMark_(const Mark& mark);
  void ControlTagType_(MapTagWidget* mark, const std::string& tagType);
  void OnSelectNav_(MapTagWidget* mark);
  bool CheckMarkPos_(Vector2 pos) const;
  void CancelNavMark_();
  void SailTo_(Vector2 seaPos);
  void SetPortNav_(const std::string& portId);
  void RefreshTags_();
  void RefreshNavMark_();
};

}  // namespace KeldSea
