#include "battle/sea/captainskills/LaserView.h"

#include "core/tLog.h"
#include "core/views/SfxManager.h"

namespace KeldSea {

static const std::initializer_list<std::string_view> clips{LaserView::anim_Start, LaserView::anim_Attack,
                                                           LaserView::anim_End};
static const MadeFrom<LaserView> madeBlue{LaserView::BlueResPath, clips},
    madeRed{LaserView::RedResPath, clips};

LaserView* LaserView::CreatBlueLaser(Object* parent, Vector2 dir, Data data, ShipFaction faction) {
  return Make_(BlueResPath, parent, dir, std::move(data), faction);
}
LaserView* LaserView::CreatRedLaser(Object* parent, Vector2 dir, Data data, ShipFaction faction) {
  return Make_(RedResPath, parent, dir, std::move(data), faction);
}

LaserView* LaserView::Make_(const char* path, Object* parent, Vector2 dir, Data data, ShipFaction faction) {
  auto* self = StagioUtils::CreateObjBinding<LaserView>(path, parent);
  self->SetRotation(dir);
  KeldDmgObj::BlindSfx(self->object()->Find("cut"), faction, std::move(data))->HitCb = [](Object* hit) {
    tLog::Log("镭射技能命中");
    auto* burst = SfxManager::PlaySFX("LaserBlueExplore", hit, true);
    burst->SetRotation({0, 1});
    burst->SetScale(0.8f);
  };
  return self;
}

void LaserView::Init() {
  auto* animator = object()->GetBelow<Animator>();
  for (auto& clip : clips) LifeTime += StagioUtils::GetAnimatorClipLength(animator, clip);
}

}  // namespace KeldSea
