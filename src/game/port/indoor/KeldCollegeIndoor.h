// The college of the home port: its president takes discoveries and teaches technologies, and a card in the
// corner shows the research that is under way.
#pragma once

#include "engine/ui/Widgets.h"
#include "game/port/indoor/BuildingIndoorBase.h"

namespace KeldSea {

class RedDotControl;
class ResearchLineWidget;

class KeldCollegeIndoor : public BuildingIndoorBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/CollegeIndoor";

  Ref<ResearchLineWidget> ResearchLine;
  Ref<RedDotControl> PresidentRedDot;

  void Open() override;
  void OnDeanClick();
  void OnCollegeDialogExit();
  bool CheckShowDot();

 private:
  Child<Button> btn_Dean{this, "body/UI/PresidentButton"};
  Child<Object> dotSpot_{this, "college/RedDotPos"};
};

}  // namespace KeldSea
