// A ship cut open between sea and sky, in either mode: the player drags and zooms it, and it slides away for
// the next one. The heir knows the ship's record, and puts cabins and equipment on the spots of each body.
#pragma once

#include <string>
#include <vector>

#include "core/views/cabins/CabinBase.h"
#include "engine/scene/Tween.h"

class Camera;

class ShipBodyBase : public Held {
 public:
  static constexpr const char *SeaObjPath = "Prefab/FleetView/ShipBody_Sea",
                              *SkyObjPath = "Prefab/FleetView/ShipBody_Sky";
  static constexpr Vector2 OffsetPos{0, -1.8f};  // of the root, at rest
  static constexpr float minY = -2.5f, maxY = -1.8f, shipMinX = -4, shipMaxX = 4, smoothRat = 0.002f;
  static constexpr float minShipSize = 0.5f, maxShipSize = 1, normalShipSize = 0.6f, deltaSize = 0.15f;
  static constexpr float minXPos = -10, orignXpos = 0, maxXPos = 10, changeTime = 1;

  // Place and size at which a camera beside the root shows the whole ship, on screens of any height.
  static void AimCamera(Camera& camera);

  void ViewUpdate();  // the crew's step, then the finger's drag
  void BlowShipBody() { Zoom_(deltaSize); }
  void NarrowShipBody() { Zoom_(-deltaSize); }
  void Reset();
  void RefreshShow();  // cabins and equipment anew

  Ref<Object> Root, ShipBodyObj, SeaObj, SkyObj;
  std::vector<Ref<CabinBase>> CabinList;
  std::vector<Ref<Object>> EquipList;
  bool isFreeze = false;  // no drag, zoom or change of ship

 protected:
  void Open_(Object* parent);                             // no parent: at the top of the scene
  void Slide_(bool fromLeft, SimpleCallback onComplete);  // to the ship that the heir now shows

  virtual std::string BodyPath_() const = 0;
  virtual void Furnish_() = 0;  // of ShipBodyObj, with the two below
  CabinBase* AddCabin_(Object* spot, const std::string& cabinId, const CabinCrew& crew,
                       SimpleCallback onClick = {});
  void AddEquip_(Object* spot, const std::string& res, const std::string& sprite);

 private:
  void MakeBody_(float x);
  void Zoom_(float by);
  void Arrive_(Ref<Object> oldBody, SimpleCallback onComplete);
};
