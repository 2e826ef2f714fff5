// A small sign beside the weather: what it does to the fleet. Held, it explains itself.
#pragma once

#include "ui/framework/widgets/PressHelp.h"

namespace KeldSea {

class WeatherBuffWidget : public PressHelp {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/UIWeighet/WeatherBuff";
  static WeatherBuffWidget* CreatMe(Object* parent, const std::string& weatherBuffer);

  std::string BufferType;

 private:
  Child<Image> img_BG{this, ""};
  Child<Image> img_Icon{this, "Icon"};
  Child<Image> img_ArrowUp{this, "arrowUp"};
  Child<Image> img_ArrowDown{this, "arrowDown"};
  Child<Object> HelpInfoPos{this, "helpInfoPos"};
};

}  // namespace KeldSea
