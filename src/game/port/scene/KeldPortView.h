// The town itself: its model, the places in it that code asks for, and the camera that the player drags over
// it.
//
// People walk on the port's grid, whose corner is `Orign`; their places are told relative to it. While the
// player is inside a building the town stands far above, out of sight.
#pragma once

#include <memory>
#include <vector>

#include "config/GridPos.h"
#include "core/views/SeaCamera.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldPortData;

class KeldPortView : public ViewObjBase {
 public:
  static constexpr const char *PortResPath = "Prefab/KeldSeaMod/BuildPort/PortView/",
                              *PortScaleKey = "BuildPortScale";
  static constexpr const char *BirthPotName = "BirthPot", *CollidePotName = "CollidePot";
  static constexpr Rect LimitRectx1{0, 0, 16.5f, 12}, LimitRectExpandx1{0, 0, 15, 12},
      LimitRectx06{0, 0, 13.6f, 0.08f}, LimitRectExpandx06{0, 0, 12.5f, 0.08f};

  static constexpr float smoothRat = 0.01f;  // world units for each unit of a drag
  static KeldPortView* CreatMe(const Shared<KeldPortData>& portData);

  float PortScale = 1;  // or 0.6: the whole town
  Ref<SeaCamera> BuildPortCamera;
  Rect LimitRect;  // where the camera may stand
  Vector2 ViewCenter, OrignPos;
  Ref<Object> Orign, gridsFather, RoundNpcPots;
  std::vector<int> MapGridInfo;
  Shared<KeldPortData> PortData;
  std::vector<Vector2> BirthPots;    // doors, relative to Orign
  std::vector<GridPos> CollidePots;  // the cell before each

  void PortViewUpdate() { DragPort(); }
  void DragPort() { Drag(*BuildPortCamera, LimitRect); }
  // Every frame: what the camera shows follows the finger. Villages, too.
  static void Drag(SeaCamera& camera, const Rect& limit);
  static Vector2 Clamp(const Rect& limit, Vector2 pos);
  // A land has several plans (`model`, `model`_2 …), which its ports take by turns; a capital has its own.
  static std::string PlanOf(const std::string& model, const std::string& portId);
  static void ShowFleet(const Object* model);  // the player's ships lie at the piers as they are now
  Vector2 LimitMove_(Vector2 pos) const { return Clamp(LimitRect, pos); }
  Vector2 WorldToRelative(Vector2 worldPos) const { return worldPos - Orign->Pos(); }
  Vector2 RelativeToWorld(Vector2 relative) const { return Orign->Pos() + relative; }
  float SwitchPortScale();
  void SetPortScale();

  Object* GetInfoNpcPos() const { return object()->Find("body/InfoNpc"); }
  Object* GetSaveNpcPos() const { return object()->Find("body/SaveNpc"); }
  Object* GetExploreNpcPos() const { return object()->Find("body/AdventureNpc"); }
  Object* GetAchNpcPos() const { return object()->Find("body/MarketArea/body/npc/Carriage"); }
  void ShowMapGrids(bool shown) { gridsFather->SetActive(shown); }
  void HidePortView() {
    SetPos(OrignPos + Vector2{0, 9999});
  }  // while a room is shown, as large as the screen
  void ShowPortView();

 private:
  void Init_(const Shared<KeldPortData>& portData);
  void InitMap_();
  void InitPots_();
  float Size_() const { return PortScale == 1 ? 9.0f : 12.0f; }
  float otherHeight_ = 0;  // the camera's at the other zoom
};

}  // namespace KeldSea
