#include "core/views/HeatDistorionEffect.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Template.h"

static const Behaviour<HeatDistorionEffect> behavesHeatDistorionEffect{
    "HeatDistorionEffect", [](HeatDistorionEffect& heat, const Values& values) {
      heat.HeatTime = values.Number("HeatTime", heat.HeatTime);
      heat.HeatForce = values.Number("HeatForce", heat.HeatForce);
    }};

void HeatDistorionEffect::LateUpdate() {
  if (auto* camera = object()->Get<Camera>()) camera->SetShimmer(HeatForce, HeatTime);
}

void HeatDistorionEffect::OnDestroyed() {
  if (auto* camera = object()->Get<Camera>()) camera->SetShimmer(0, HeatTime);
}
