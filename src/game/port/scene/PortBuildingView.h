// How a building of a town looks: in the manner of its land, under scaffolding or at work, larger with its
// level; with its sign, and the places where effects go.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "game/port/BuildingIconWidget.h"

namespace KeldSea {

class BuildingDataBase;

class PortBuildingView : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/BuildPort/BuildPortBuilding/FunctionalBuilding/";
  static constexpr const char *Anim_Repair = "Repair", *Anim_Normal = "Normal", *Anim_Work = "Work",
                              *Anim_Build = "Build";
  static PortBuildingView* CreatMe(Object* parent, const BuildingDataBase& record, const std::string& land);
  static PortBuildingView* CreatMe(Object* parent, const std::string& name);  // what only stands there

  Ref<Animator> Anim;
  Ref<BuildingIconWidget> Icon;

  Object* GetSFXPot() const { return object()->Find("body/BuildingPos"); }
  Object* GetIconpot() const { return object()->FindOptional("body/Icon"); }
  Object* GetBirthPot() const { return object()->FindOptional("body/BirthPot"); }
  Object* GetOutPos() const { return object()->Find("body/OutPos"); }
  Object* GetBodyPot() const { return object()->Find("body"); }
  Object* GetCollidePot() const { return object()->Find("body/CollidePot"); }
  void PlayAnim(const char* name) { Anim->Keep(name); }
  void SetLevel(int level);  // shows what has been added up to it
  void Touched();            // it gives way a little

  void SetIconNormal() { Icon->SetNormal(); }
  void SetIconNoBuild() { Icon->SetNoBuild(); }
  void SetIconCanBuild() { Icon->SetCanBuild(); }
  void SetIconBuildOn() { Icon->SetBuildOn(); }
  void SetIconBuildFin() { Icon->SetBuildFin(); }
  void SetIconBlink() { Icon->SetBlink(); }
  void SetSideTask(bool show) { Icon->SetSideTask(show); }
  void ShowNation(const std::string& nation) { Icon->ShowNationSprite(nation); }
  void SetIconRedDot(BoolSimpleCallback check) { Icon->SetRedDot(std::move(check)); }
  void RefreshIconRedDot() { Icon->RefreshRedDot(); }

 protected:
  void Open_(const std::string& iconName, const std::string& land);
};

class PortMineView : public PortBuildingView {
 public:
  static constexpr const char
      *ResPath = "Prefab/KeldSeaMod/BuildPort/BuildPortBuilding/FunctionalBuilding/Mine/Mine_",
      *BackStonePath = "Sprite/KeldSea/BuildingMats/kc_suoyoushitou_",
      *FrontStonePath = "Sprite/KeldSea/BuildingMats/kc_qianjingshitou_";
  static PortMineView* CreatMineView(Object* parent, const std::string& mineType, const std::string& land);
};

}  // namespace KeldSea
