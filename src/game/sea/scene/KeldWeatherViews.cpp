#include "game/sea/scene/KeldWeatherViews.h"

#include "core/tLog.h"
#include "core/views/LightingWidget.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static const std::string Res = KeldWeatherViewBase::ResPath;
static const MadeFrom<KeldWeather_Sunny> madeSunny{Res + "Sunny", {"SunLight_FadeIn", "SunLight_Continue"}};
static const MadeFrom<KeldWeather_SRain> madeSRain{Res + "SRain"};
static const MadeFrom<KeldWeather_HRain> madeHRain{Res + "HRain"};
static const MadeFrom<KeldWeather_Snow> madeSnow{Res + "Snow"};
static const MadeFrom<KeldWeather_Wind> madeWind{Res + "WindWeather"};
static const MadeFrom<KeldWeather_Blizz> madeBlizz{Res + "Blizz", {"Frozen", "Fade"}};
static const MadeFrom<KeldWeather_Dry> madeDry{Res + "Dry", {"Fade_in", "Fade_out", "DryFrame"}};

const Dic<std::string, std::string> KeldWeatherViewBase::WeatherDicPaht = {
    {"0", "Sunny"},   {"SRAIN", "SRain"},      {"HRAIN", "HRain"}, {"TSTORM", "HRain"}, {"LSTORM", "HRain"},
    {"SNOW", "Snow"}, {"WIND", "WindWeather"}, {"BLIZZ", "Blizz"}, {"DRY", "Dry"}};

// Over the whole world as the camera sees it, clouds and fog included.
static void CoverWorld(Object* view) {
  auto* canvas = view->Get<Canvas>();
  canvas->SetWorld("Weather");
  canvas->SetCamera(Camera::Main());
}

KeldWeatherViewBase* KeldWeatherViewBase::CreatWeatherView(const std::string& weather, Object* parent) {
  const std::string name = WeatherDicPaht.Get(weather), path = ResPath + name;
  tLog::Log(path, "路径");
  auto make = [&]<class T>(T*) -> KeldWeatherViewBase* {
    return StagioUtils::CreateObjBinding<T>(path, parent);
  };
  KeldWeatherViewBase* view = name == "Sunny"   ? make((KeldWeather_Sunny*)nullptr)
                              : name == "SRain" ? make((KeldWeather_SRain*)nullptr)
                              : name == "HRain" ? make((KeldWeather_HRain*)nullptr)
                              : name == "Snow"  ? make((KeldWeather_Snow*)nullptr)
                              : name == "Blizz" ? make((KeldWeather_Blizz*)nullptr)
                              : name == "Dry"   ? make((KeldWeather_Dry*)nullptr)
                                                : make((KeldWeather_Wind*)nullptr);
  CoverWorld(view->object());
  view->Init(weather);
  return view;
}

// --- What they share

void KeldWeatherViewParts::Rate(Particles& spray, float from, float to) {
  auto set = [&spray](float rate) {
    auto setup = spray.Get();
    setup.rate = rate, setup.rateEnd = -1;
    spray.Set(setup);
  };
  Tween& running = rates_[&spray];
  running.Kill();
  set(from);
  if (from != to)
    running = Tween::Value(spray.object(), from, to, spray.Get().cycle, {&spray, set}).SetEase(Ease::Linear);
}

void KeldWeatherViewParts::ContinueThen(SimpleCallback cb) {
  Continue();
  cb();
}

// --- Clear

void KeldWeather_Sunny::FadeIn(SimpleCallback cb) {
  light_->SetActive(true);
  auto* anim = object()->Get<Animator>();
  ActionOnAnimEnd(anim, "SunLight_FadeIn", {this, &KeldWeather_Sunny::ContinueThen, std::move(cb)});
  anim->Play("SunLight_FadeIn");
}

void KeldWeather_Sunny::Continue() {
  object()->Find<Animator>("")->Play("SunLight_Continue");
}

void KeldWeather_Sunny::FadeOut(SimpleCallback cb) {
  tween_ = Tween::Alpha(light_.Get(), 0, 5).OnEnd(std::move(cb));
}

// --- Light rain

void KeldWeather_SRain::FadeIn(SimpleCallback cb) {
  Rate(*rain_, 0, 50);
  rain_->Emit();
  ground_->SetAlpha(0);
  tween_ = Tween::Tint(ground_->object(), {1, 1, 1, 0.5f}, 3);
  DelayDo({this, &KeldWeather_SRain::ContinueThen, std::move(cb)}, 5);
}

void KeldWeather_SRain::Continue() {
  Rate(*rain_, 50);
}

void KeldWeather_SRain::FadeOut(SimpleCallback cb) {
  Rate(*rain_, 25, 0);
  tween_ = Tween::TintAlpha(ground_->object(), 0, 3);
  DelayDo({this,
           [this, cb] {
             rain_->Stop();
             DelayDo(cb, 2);
           }},
          3);
}

// --- Heavy rain and both storms

void KeldWeather_HRain::Init() {
  CoverWorld(LightingWidget::CreatMe(object())->object());
}

void KeldWeather_HRain::FadeIn(SimpleCallback cb) {
  rain_->GetOrAdd<AlphaGroup>()->SetAlpha(0);
  tween_ = Tween::Alpha(rain_.Get(), 1, 5).OnEnd(std::move(cb));
}

void KeldWeather_HRain::FadeOut(SimpleCallback cb) {
  tween_ = Tween::Alpha(rain_.Get(), 0, 5).OnEnd(std::move(cb));
}

// --- Snow

void KeldWeather_Snow::FadeIn(SimpleCallback cb) {
  Rate(*snow_, 0, 20);
  snow_->Emit();
  DelayDo({this, &KeldWeather_Snow::ContinueThen, std::move(cb)}, 5);
}

void KeldWeather_Snow::Continue() {
  Rate(*snow_, 20);
}

void KeldWeather_Snow::FadeOut(SimpleCallback cb) {
  Rate(*snow_, 10, 0);
  DelayDo({this,
           [this, cb] {
             snow_->Stop();
             DelayDo(cb, 3);
           }},
          2);
}

// --- Blizzard

static constexpr Color FrostLight{0.75f, 0.75f, 0.75f, 0.35f};

void KeldWeather_Blizz::FadeIn(SimpleCallback cb) {
  frozen_->SetActive(true);
  object()->Find<Animator>("")->Play("Frozen");
  ground_->SetColor({0, 0, 0, 0});
  tween_ = Tween::Tint(ground_->object(), FrostLight, 3);
  Rate(*fast_, 0, 100);
  fast_->Emit();
  slow_->Emit();
  DelayDo({this, &KeldWeather_Blizz::ContinueThen, std::move(cb)}, 5);
}

void KeldWeather_Blizz::Continue() {
  frozen_->SetActive(true);
  ground_->SetColor(FrostLight);
  Rate(*fast_, 100);
}

void KeldWeather_Blizz::FadeOut(SimpleCallback cb) {
  object()->Find<Animator>("")->Play("Fade");
  tween_ = Tween::TintAlpha(ground_->object(), 0, 3);
  Rate(*fast_, 0);
  DelayDo({this,
           [this, cb] {
             fast_->Stop();
             slow_->Stop();
             DelayDo(cb, 2);
           }},
          3);
}

// --- Drought

void KeldWeather_Dry::Init() {
  heat_ = Camera::Main()->object()->Add<HeatDistorionEffect>();
  heat_->HeatForce = 0;
}

void KeldWeather_Dry::OnDestroyed() {
  KeldWeatherViewParts::OnDestroyed();
  if (heat_) heat_->object()->Remove(heat_.Get());
}

void KeldWeather_Dry::Heat(float to, float seconds) {
  tween_ = Tween::Value(object(), heat_->HeatForce, to, seconds,
                        {heat_.Get(), [heat = heat_](float force) { heat->HeatForce = force; }});
}

void KeldWeather_Dry::FadeIn(SimpleCallback cb) {
  for (auto* fire : {&*left_, &*right_}) Rate(*fire, 0, 5), fire->Emit();
  Heat(HeatRate, 5);
  DelayDo({this,
           [this, cb] {
             auto* anim = object()->Get<Animator>();
             ActionOnAnimEnd(anim, "Fade_in", {this, &KeldWeather_Dry::Continue});
             anim->Play("Fade_in");
             cb();
           }},
          2);
}

void KeldWeather_Dry::Continue() {
  object()->Find<Animator>("")->Play("DryFrame");
  tween_.Kill();
  heat_->HeatForce = HeatRate;
  Rate(*left_, 5);
  Rate(*right_, 5);
}

void KeldWeather_Dry::FadeOut(SimpleCallback cb) {
  Heat(0, 5);
  for (auto* fire : {&*left_, &*right_}) Rate(*fire, 5, 0);
  DelayDo({this,
           [this, cb] {
             object()->Find<Animator>("")->Play("Fade_out");
             left_->Stop();
             right_->Stop();
             DelayDo(cb, 2);
           }},
          3);
}

void KeldWeather_Dry::PlayRedBG() {
  auto* anim = object()->Get<Animator>();
  ActionOnAnimEnd(
      anim, "DryFrame",
      {this, [this] { DelayDo({this, &KeldWeather_Dry::PlayRedBG}, Random::Decor().Range(5.0f, 10.0f)); }});
  anim->Play("DryFrame");
}

}  // namespace KeldSea
