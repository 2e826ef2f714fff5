// The bar over a ship in battle, which would lie on a neighbour's sails when two come close: then it is worn
// below the hull, and where that is no better, one sees through it.
#pragma once

#include "engine/draw/Aside.h"

class SeenApart;

class BarPlace : public Aside {
 protected:
  void Start() override;
  void LateUpdate() override;

 private:
  Ref<SeenApart> ship_;
  bool low_ = false, wanted_ = false;  // below the hull: is, and will be once it has faded
  float alpha_ = 1, rested_ = 0;       // seconds since it last changed its mind
};
