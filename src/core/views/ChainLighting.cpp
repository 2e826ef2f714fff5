#include "core/views/ChainLighting.h"

#include "core/views/StagioUtils.h"

static const MadeFrom<ChainLighting> madeChainLighting{ChainLighting::ResPath};
static constexpr float width = 2;

ChainLighting* ChainLighting::CreatMe(Object* start, Object* end) {
  auto* self = StagioUtils::CreateObjBinding<ChainLighting>(ResPath);
  self->Init(start, end);
  return self;
}

void ChainLighting::Init(Object* start, Object* end) {
  StartPos = start;
  EndPos = end;
  lineRenderer_->SetWidth(width, width / 2);
  Join();
}

bool ChainLighting::CheackLive() {
  if (StartPos && EndPos) return true;
  KillSelf();
  return false;
}

void ChainLighting::FixedUpdate() {
  if (CheackLive()) Join();
}

void ChainLighting::Join() {
  lineRenderer_->SetPoints({object()->LocalPoint(StartPos->Pos()), object()->LocalPoint(EndPos->Pos())});
}
