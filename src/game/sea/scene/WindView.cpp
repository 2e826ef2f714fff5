#include "game/sea/scene/WindView.h"

#include "config/KeldConfig.h"
#include "core/StagioUtils.h"
#include "core/tLog.h"
#include "engine/draw/Picture.h"

namespace KeldSea {

static constexpr const char* ResPath = "Prefab/KeldSeaMod/Environment/KeldWeather/Wind";
static const MadeFrom<WindView> made{ResPath};

WindView* WindView::CreatMe(Object* parent) { return StagioUtils::CreateObjBinding<WindView>(ResPath, parent); }

void WindView::InitWind(WindType type, WindDirTag dir) {
  WType = type;
  WindDir = dir;
  if (type == WindType::Normal) InitNormal();
  if (type == WindType::Null) InitNull();
}

void WindView::InitNormal() {
  Vector2 drift = KeldConfig::WindDirDic.Get(WindDir).Unit() * SpeedRat;
  tLog::Log(drift.x, "velocityOverLifetime.x");
  particle->SetDrift(drift / 100);  // screen units on the camera's canvas
  particle->Emit();
}

void WindView::InitNull() { particle->Stop(); }

}  // namespace KeldSea
