// The shore that a land battle is fought on, in front of the open sea. Where teams, labels and ships stand is
// marked in its template; slots count from 1 to 6, and 1 to 3 are the front rank.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Element.h"
#include "game/sea/scene/KeldViewManagerBase.h"

namespace KeldSea {

class LandBattleBackground : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/LandExplore/LandBattle/LandBattleBG",
                              *BGRes = "Sprite/KeldSea/LandExplore/BattleLandBG_",
                              *FarRes = "Sprite/KeldSea/LandExplore/BattleLandFar_",
                              *WayRes = "Sprite/KeldSea/LandExplore/LandExplore",
                              *CampRes = "Sprite/KeldSea/LandExplore/LandCamp_";

  Child<Object> LeftSide{this, "LeftSide"}, RightSide{this, "RightSide"};
  Child<AlphaGroup> Far{this, "Far"};  // coasts, and whatever lies at sea
  std::string Ground;                  // its picture

  static LandBattleBackground* CreateMe();
  void Init(const std::string& terrain);
  void ShowCamp(const std::string& whose) { camp_->SetSprite(CampRes + whose); }

 protected:
  using ViewObjBase::Init;
  void LateUpdate() override;

 private:
  Child<Object> pictures_{this, "BGGroup"}, near_{this, "Near"}, row_{this, "Near/row"};
  Child<Picture> sky_{this, "Sky"}, camp_{this, "RightSide/Camp"};
};

class LandBattleView : public KeldViewManagerBase {
 public:
  Ref<Object> BattleViewRoot, LeftPosGroup, RightPosGroup;
  Ref<LandBattleBackground> BGObj;

  // At a port the ground is that of the port being explored, elsewhere that of the sea's coasts.
  LandBattleView(const Rect& world, bool isAtPort) : KeldViewManagerBase(world), isAtPort_(isAtPort) {}
  void Open() override;
  void OnDestory() override;

  // A slot that does not exist is logged; it lies at (0, 0) and has no marks.
  Vector2 GetAreanLeftPos(int num) const;
  Vector2 GetAreanRightPos(int num) const;
  Object* GetLeftInfoPos(int num) const { return Mark_(true, num, "/InfoPos"); }
  Object* GetLeftCapInfoPos(int num) const { return Mark_(true, num, "/SailorInfoPos"); }
  Object* GetRightInfoPos(int num) const { return Mark_(false, num, "/InfoPos"); }
  Object* GetRightCapInfoPos(int num) const { return Mark_(false, num, "/SailorInfoPos"); }
  Vector2 GetLeftFleetPos() const;
  Vector2 GetRightFleetPos() const;
  Vector2 GetArenaLeftCenter() const { return LeftPosGroup->Pos(); }
  Vector2 GetArenaRightCenter() const { return RightPosGroup->Pos(); }
  Object* GetBattleViewRoot() const { return BattleViewRoot.Get(); }

 private:
  Object* Mark_(bool isLeft, int num, const char* below) const;
  std::string Ground_(const std::string& seaTerrain) const;

  bool isAtPort_;
};

}  // namespace KeldSea
