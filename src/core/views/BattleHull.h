// A ship's hull in battle, for the eye only: it heels and recoils with every shot and blow and swings back,
// throws planks, and what the shots have left of it smokes, then lists and burns. The winners throw their
// caps.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

class BattleHull : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/Environment/Ship/Damage";
  static BattleHull* CreateMe(Object* ship, Picture* hull);
  // She fires: `muzzle` is where the rules have the gun, the flash comes from where she is seen.
  void Fire(const char* flash, Vector2 muzzle, Vector2 aim);
  void Suffer(Vector2 course);  // she is hit
  void Show(int durability, int most);
  void Sink();                               // what floats of her stays for a while
  void Cheer() { cheer_->SetActive(true); }  // the battle is won

 protected:
  void LateUpdate() override;

 private:
  void Push_(float heel, Vector2 thrust);
  void Feel_(float left);
  void Tear_();
  bool Clouds_();

  Child<Particles> smoke_{this, "smoke"};
  Child<Object> fire_{this, "fire"}, cheer_{this, "cheer"};
  Ref<Object> hull_;
  Ref<Picture> picture_;
  const Sprite* torn_ = nullptr;  // or one that has no torn sails
  float heel_ = 0, heeling_ = 0;  // degrees, and degrees a second
  Vector2 aside_, thrust_;        // out of its place, and a second
  float list_ = 0, side_ = 1;
  double struck_ = -1;
  double clouded_ = -10;       // when a bank of smoke last left her guns
  float left_ = 0, pain_ = 0;  // of her durability: what is left, and what the last blows took
};
