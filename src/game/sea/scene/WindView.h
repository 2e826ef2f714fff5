// Streaks that drift with the wind.
#pragma once

#include "core/values/WindDirTag.h"
#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

namespace KeldSea {

enum class WindType { Null = 0, Normal = 1, Fierce = 2 };

class WindView : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/Environment/KeldWeather/Wind";
  static constexpr float SpeedRat = 1400;
  static WindView* CreatMe(Object* parent);

  Child<Particles> particle{this, "WindPartical"};
  WindDirTag WindDir = WindDirTag::Null;
  WindType WType = WindType::Null;

  void InitWind(WindType type, WindDirTag dir);
  void InitNormal();
  void InitNull();
};

}  // namespace KeldSea
