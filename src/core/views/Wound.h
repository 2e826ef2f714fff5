// What a fight leaves on a monster: seen as soon as less than this share of its durability is left.
#pragma once

#include "engine/scene/Component.h"

class Wound : public Component {
 public:
  static void Show(const Object& monster, int left, int whole);

  float Below = 0.5f;
};
