// The looks of each weather. All lie before the camera; each fades in, goes on, and fades out before the next
// comes.
#pragma once

#include <map>

#include "core/views/HeatDistorionEffect.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "game/sea/scene/KeldWeatherMgr.h"

namespace KeldSea {

// What they share: changes of how dense a spray is, and one running tween that ends with the view.
class KeldWeatherViewParts : public KeldWeatherViewBase {
 protected:
  void Rate(Particles& spray, float from, float to);  // over its cycle
  void Rate(Particles& spray, float rate) { Rate(spray, rate, rate); }
  void ContinueThen(SimpleCallback cb);
  void OnDestroyed() override { tween_.Kill(); }
  Tween tween_;

 private:
  std::map<const Particles*, Tween> rates_;  // those that change now
};

class KeldWeather_Sunny : public KeldWeatherViewParts {
 public:
  void FadeIn(SimpleCallback cb) override;
  void Continue() override;
  void FadeOut(SimpleCallback cb) override;

 private:
  Child<Object> light_{this, "SunLight"};
};

class KeldWeather_SRain : public KeldWeatherViewParts {
 public:
  void FadeIn(SimpleCallback cb) override;
  void Continue() override;
  void FadeOut(SimpleCallback cb) override;

 private:
  Child<Particles> rain_{this, "SRainParticale"};
  Child<Image> ground_{this, "BG"};
};

class KeldWeather_HRain : public KeldWeatherViewParts {
 public:
  void FadeIn(SimpleCallback cb) override;
  void FadeOut(SimpleCallback cb) override;

 protected:
  void Init() override;
  using KeldWeatherViewBase::Init;

 private:
  Child<Object> rain_{this, "RainViewObj"};
};

class KeldWeather_Snow : public KeldWeatherViewParts {
 public:
  void FadeIn(SimpleCallback cb) override;
  void Continue() override;
  void FadeOut(SimpleCallback cb) override;

 private:
  Child<Particles> snow_{this, "SnowParticale"};
};

class KeldWeather_Blizz : public KeldWeatherViewParts {
 public:
  void FadeIn(SimpleCallback cb) override;
  void Continue() override;
  void FadeOut(SimpleCallback cb) override;

 private:
  Child<Particles> fast_{this, "SnowFast"}, slow_{this, "SnowSlow"};
  Child<Image> ground_{this, "BG"};
  Child<Object> frozen_{this, "Frozen"};
};

class KeldWeather_Wind : public KeldWeatherViewParts {};

class KeldWeather_Dry : public KeldWeatherViewParts {
 public:
  static constexpr float HeatRate = 0.01f;
  void FadeIn(SimpleCallback cb) override;
  void Continue() override;
  void FadeOut(SimpleCallback cb) override;
  void PlayRedBG();  // now, and again after a while

 protected:
  void Init() override;
  using KeldWeatherViewBase::Init;
  void OnDestroyed() override;

 private:
  void Heat(float to, float seconds);
  Child<Particles> left_{this, "FireParticaleL"}, right_{this, "FireParticaleR"};
  Ref<HeatDistorionEffect> heat_;
};

}  // namespace KeldSea
