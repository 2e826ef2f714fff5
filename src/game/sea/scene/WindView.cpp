#include "game/sea/scene/WindView.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<WindView> madeWindView{WindView::ResPath};

WindView* WindView::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<WindView>(ResPath, parent);
}

void WindView::InitWind(WindType type, WindDirTag dir) {
  WType = type;
  WindDir = dir;
  if (type == WindType::Normal) InitNormal();
  if (type == WindType::Null) InitNull();
}

void WindView::InitNormal() {
  auto setup = particle->Get();
  tLog::Log(setup.velocity.x, "velocityOverLifetime.x");
  setup.velocity = KeldConfig::WindDirDic.Get(WindDir).Unit() * (SpeedRat / 100);  // from screen units
  particle->Set(setup);
  particle->Emit();
}

void WindView::InitNull() {
  particle->Stop();
}

}  // namespace KeldSea
