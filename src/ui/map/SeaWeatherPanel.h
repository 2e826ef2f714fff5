// The gloom that hangs over the screen while a sea monster is near.
#pragma once

#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class SeaWeatherPanel : public KeldMainUIObj {
 public:
  void FadeIn(SimpleCallback cb = {});
  void FadeOut(SimpleCallback cb = {});
};

}  // namespace KeldSea
