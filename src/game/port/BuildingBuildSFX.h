// The bar over a building that is being built or at work, with a title and the time left; before the bar a
// dark haze. Full, it hides itself for good.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class BuildingBuildSFX : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/Building";
  static BuildingBuildSFX* CreatMe(Object* parent);

  void RefreshInfo(const std::string& title, const std::string& time, float fill);
  void SetScale(float factor) { object()->SetLocalScale(object()->LocalScale() * factor); }
  void HideInfo() { go_Info->SetActive(false); }
  void HideSFX() { go_SFX->SetActive(false); }
  void SetBarUp();
  void SetCanvasLayer(const std::string& layer);

 private:
  Child<Text> txt_Title{this, "GG/Title"}, txt_Time{this, "GG/Time"};
  Child<Slider> sld_Fill{this, "GG/Slider"};
  Child<Object> go_SFX{this, "BlackBG"}, go_Info{this, "GG"};
};

}  // namespace KeldSea
