#include "game/sea/scene/KeldViewManagerBase.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Number.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldSeaTerrianManager.h"
#include "game/sea/scene/KeldWeatherMgr.h"
#include "game/sea/scene/WindView.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

using Cfg = KeldSeaWeatherCfg;

static bool IsRough(const std::string& weather) {
  return weather == Cfg::Wind || weather == Cfg::TStorm || weather == Cfg::HRain || weather == Cfg::LStorm ||
         weather == Cfg::Blizz;
}

static bool IsCalm(const std::string& weather) {
  return weather == Cfg::Sunny || weather == Cfg::Dry || weather == Cfg::Snow || weather == Cfg::SRain;
}

KeldViewManagerBase::KeldViewManagerBase(const Rect& world) : WorldRect(world) {}
KeldViewManagerBase::~KeldViewManagerBase() = default;

void KeldViewManagerBase::Open() {
  InitRootObjs();
  InitViewMgrs();
  TimeManager& timer = Global::Main->SeaTimer;
  timer.RegisterBattleTimer(WaveTimerKey, {this, &KeldViewManagerBase::InitWaves}, 5);
  timer.RegisterBattleTimer(CloudTimerKey, {this, &KeldViewManagerBase::InitCloudDoodas}, 18);
}

void KeldViewManagerBase::InitRootObjs() {
  ViewRootObj = Object::Make("ViewRoot");
  CloudBorderRoot = Object::Make("CloudBorader", ViewRootObj.Get());
}

void KeldViewManagerBase::InitViewMgrs() {
  WaveMgr = std::make_unique<WaveManager>(ViewRootObj.Get());
  CloudMgr = std::make_unique<CloudManager>(ViewRootObj.Get());
  WeatherMgr = std::make_unique<KeldWeatherMgr>(ViewRootObj.Get());
  InitWeather();
  windView = WindView::CreatMe(ViewRootObj.Get());
  InitWind();
}

void KeldViewManagerBase::ViewUpdate() {
  if (SeaTerrianMgr) SeaTerrianMgr->ViewUpdate(Global::SeaCam->GetPos());
}

void KeldViewManagerBase::InitWind() {
  windView->InitWind(IsRough(WeatherMgr->CurWeather) ? WindType::Normal : WindType::Null,
                     KeldWorldData::me->WeatherData->WindDir);
}

void KeldViewManagerBase::InitWeather() {
  WeatherMgr->InitWeather(Cfg::Sunny);
}

void KeldViewManagerBase::WeatherEnd(SimpleCallback cb) {
  WeatherMgr->WeatherEnd(std::move(cb));
}

void KeldViewManagerBase::ChangeWeather(const std::string& weather, SimpleCallback cb) {
  WeatherMgr->ChangeWeather(weather, std::move(cb));
  InitWind();
}

void KeldViewManagerBase::InitWaves() {
  const std::string& weather = WeatherMgr->CurWeather;
  if (!IsRough(weather) && !IsCalm(weather)) tLog::LogError("未处理该天气：" + weather);
  const auto& wind = *KeldWorldData::me->WeatherData;
  WaveMgr->GenarateWaves(IsRough(weather) ? WaveType::Heavy : WaveType::Normal, Global::SeaCam->GetPos(),
                         wind.WindPow, wind.WindDir);
}

void KeldViewManagerBase::InitCloudDoodas() {
  CloudMgr->GenarateClouds(Global::SeaCam->GetPos());
}

void KeldViewManagerBase::InitTerrian(const std::string& terrainId) {
  SeaTerrianMgr =
      std::make_unique<KeldSeaTerrianManager>(Global::SeaCam->GetPos(), ViewRootObj.Get(), terrainId);
}

// The pictures are drawn with the open sea below (W) and to their right (H); the other sides show them
// mirrored.
void KeldViewManagerBase::InitCloudMasks() {
  auto strip = [this](const char* res, float x, float y, Vector2 mirror) {
    Object* one = Resources::Create(res, CloudBorderRoot.Get());
    one->SetPos({WorldRect.x + x, WorldRect.y + y});
    Vector2 scale = one->LocalScale();
    one->SetLocalScale({scale.x * mirror.x, scale.y * mirror.y});
    CloudBorder.push_back(one);
  };
  const float w = WorldRect.width, h = WorldRect.height, half = CloudSize / 2, out = half + CloudOffsetY;
  for (int k = 1; k <= FloorToInt((w + CloudSize) / CloudSize) + 1; ++k) {
    float x = CloudSize * static_cast<float>(k) - half;
    strip(BorderWRes, x, -out, {1, -1});
    strip(BorderWRes, x, h + out, {1, 1});
  }
  for (int j = 0; j <= FloorToInt(h / CloudSize) + 2; ++j) {
    float y = CloudSize * static_cast<float>(j) - out;
    strip(BorderHRes, -half - CloudOffsetX, y, {1, 1});
    strip(BorderHRes, w + half + CloudOffsetX, y, {-1, 1});
  }
}

void KeldViewManagerBase::OnDestory() {
  TimeManager& timer = Global::Main->SeaTimer;
  timer.UnRegisterBattleTimer(WaveTimerKey);
  timer.UnRegisterBattleTimer(CloudTimerKey);
  ViewRootObj->Destroy();
  WeatherMgr->DestroyViwe();
}

}  // namespace KeldSea
