// Lightning between two objects that may move; it goes out a step after one of them has gone.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

class ChainLighting : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/SFX/EffectFolvar/Lighting/ChainLighting";
  static ChainLighting* CreatMe(Object* start, Object* end);
  void Init(Object* start, Object* end);
  bool CheackLive();

  Ref<Object> StartPos, EndPos;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override;

 private:
  void Join();
  Child<Line> lineRenderer_{this, ""};
};
