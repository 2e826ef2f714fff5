// What lies over the workshop's lists: a ship's large picture, and the moment of building.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class ShowShipPanel : public PanelBase {
 public:
  static constexpr const char* InfoImagePath = "Sprite/UI/Icon/Icon_cabinBody/";
  using PanelBase::Init;
  void Init(const std::string& ship);

 private:
  Child<Image> img_Ship{this, "root/ShipArea/Icon_cabinBody"};
  Child<Text> txt_Info{this, "root/IntroduceArea/Introduce"}, txt_Name{this, "root/ShipArea/ShipName/Text"};
};

class BuildAnimationPanel : public PanelBase {
 public:
  static constexpr const char* AnimName = "ShipBuilding";
  using PanelBase::Init;
  void Init(SimpleCallback buildCompleteCallback);
};
