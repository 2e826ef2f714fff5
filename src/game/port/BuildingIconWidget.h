// The sign at a building's foot: its picture and name, or that it can be built or collected; with a red dot,
// the mark of a side story, and for a palace the nation's arms.
#pragma once

#include <string>

#include "config/IconPaths.h"
#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Graphic.h"

class Picture;

namespace KeldSea {

class RedDotControl;

class BuildingIconWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/BuildPort/BuildingShow/BuildingIconWidget",
                              *IconPath = "Sprite/KeldSea/PortBuildingIcon/", *NationRestPath = Icons::Nation;
  static BuildingIconWidget* CreatMe(Object* parent, const std::string& iconName);

  void SetNormal() { Show_(icon); }
  void SetNoBuild() { Show_("wufaxiufu"); }
  void SetCanBuild() { Show_("xiufu"); }
  void SetBuildFin() { Show_("lingqu"); }
  void SetBuildOn() { spr_Icon->SetActive(false); }
  void ResetColor() { spr_Icon->SetActive(true); }
  void SetBlink();
  void SetRedDot(BoolSimpleCallback check);
  void RefreshRedDot();
  Object* GetRedDotPos() const { return object()->Find("body/Icon/TipsPos"); }
  void SetSideTask(bool show) { object()->Find("body/Icon/TaskTips")->SetActive(show); }
  void ShowNationSprite(const std::string& nation);

  std::string icon;
  Ref<RedDotControl> RedDot;

 private:
  void Show_(const std::string& name);
  void BlinkEnd_() { object()->Find<Animator>("")->Play("Normal"); }

  Child<Object> spr_Icon{this, "body/Icon"}, spr_Nation{this, "body/Icon/NationIcon"};
  Child<Text> txt_Name{this, "body/Name/Sign/Text"};
};

}  // namespace KeldSea
