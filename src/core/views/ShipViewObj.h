// A ship seen from above, in one of eight pictures: it sails straight ahead inside a rectangle, carries its
// side's tag and hears what it touches.
//
// The base of the fleets on both sea maps and of all ships in battle. Those call MovingUpdate once a step,
// turn it, start and stop it, and override what happens on contact.
#pragma once

#include <array>

#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

enum class ShakeMod { Peace = 0, Storm = 1 };
enum class ShipFaction { MyShip = 0, Enemy = 1, Friend = 2, Neutral = 3 };

class ShipViewObj : public ViewObjBase {
 public:
  // From the template of its body size; faces up and stands still until its speed is set.
  template <class T>
  static T* CreateMe(const std::string& shipName, const std::string& bodySize, const Rect& mRect,
                     ShipFaction faction);
  using ViewObjBase::Init;
  virtual void Init(const std::string& shipName, const Rect& mRect, ShipFaction faction);

  virtual void ChangeDirection(Vector2 Dir);  // one of the eight, exactly; others are refused
  void DirectChangeDir(Vector2 Dir);          // any: sails along it and shows the nearest of the eight
  // Who steers by itself goes to and fro about its course: the picture then follows only a turn that lasts.
  void SetRestless(bool on, Vector2 course);
  void ChangeShakeMod(ShakeMod sMod);

  virtual void ShipViewUpdate() {}
  virtual void MovingUpdate();
  virtual void ChangeSpeed(float speed);
  Vector2 ShownDir() const { return shown_; }  // the picture's heading
  void StopMoving() { IsMoving = false; }
  void SetMove() { IsMoving = true; }
  void CheckPos();  // back onto the rectangle's edge
  // A touch is told once. Who lies at a port and then taps it, touches it anew.
  void TouchAgain(Vector2 finger);
  bool CheckMapBoundary(Vector2 oPos) const { return MoveRect.Contains(oPos); }

  Ref<Animator> Anim;
  Ref<Picture> Renderer;  // of the child "body"
  std::string ShipName;
  ShakeMod shakeMod = ShakeMod::Peace;
  Vector2 CurDir{1, 0};
  float ShipSpeed = 0;  // units a step
  float UsualSize = 1;  // of her template
  ShipFaction myFaction = ShipFaction::MyShip;
  bool IsMoving = false;
  Rect MoveRect;

 protected:
  void OnTriggerEnter(Collider& collision) override { OnTriggerTouch(collision); }
  void OnCollisionEnter(Collider& collision, Vector2) override { OnCollisionTouch(collision); }
  virtual void OnTriggerTouch(Collider& collision) { ShipTrigger(collision); }
  virtual void OnCollisionTouch(Collider& collision);  // ships of one side never report each other
  virtual void ShipTrigger(Collider&) {}
  virtual void ShipCollision(Collider&) {}

 private:
  void InitSprites_();
  void Show_(Vector2 dir);
  void ShowLastingTurn_();
  std::array<const Sprite*, 8> DirSprites_{};
  Vector2 shown_, course_, lately_;  // the picture's heading; the mean course of the last moments
  bool isRestless_ = false;
};

template <class T>
T* ShipViewObj::CreateMe(const std::string& shipName, const std::string& bodySize, const Rect& mRect,
                         ShipFaction faction) {
  tLog::Log(bodySize, "bodySize", 3);
  T* ship = StagioUtils::CreateObjBinding<T>("Prefab/Environment/Ship/Ship_" + bodySize);
  static_cast<ShipViewObj*>(ship)->Init(shipName, mRect, faction);
  ship->ShipSpeed = 0;
  return ship;
}
