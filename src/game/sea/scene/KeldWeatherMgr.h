// What the player sees of the weather: one view at a time, fading out and in.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"

namespace KeldSea {

class KeldWeatherViewBase : public ViewObjBase {
 public:
  static constexpr const char *FadeInAnim = "FadeIn", *FadeOutAnim = "FadeOut",
                              *ResPath = "Prefab/KeldSeaMod/Environment/KeldWeather/";
  static const Dic<std::string, std::string> WeatherDicPaht;  // weather code to template
  static KeldWeatherViewBase* CreatWeatherView(const std::string& weather, Object* parent);

  std::string WeatherId;

  using ViewObjBase::Init;
  virtual void Init(const std::string& weatherId) { WeatherId = weatherId; }
  virtual void FadeIn(SimpleCallback cb) { cb(); }
  virtual void Continue() {}  // as it looks once it has come
  virtual void FadeOut(SimpleCallback cb) { cb(); }
};

class KeldWeatherMgr {
 public:
  explicit KeldWeatherMgr(Object* parent) : Parent(parent) {}

  Ref<KeldWeatherViewBase> weatherView;
  std::string CurWeather = "0";
  Ref<Object> Parent;

  void InitWeather(const std::string& weather);
  void ChangeWeather(const std::string& weather, SimpleCallback cb);
  void WeatherEnd(SimpleCallback cb);
  void DestroyViwe();
};

}  // namespace KeldSea
