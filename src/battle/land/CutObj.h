// A damage area: it lies on the collider "cut" of an effect, and every fighter of another side who begins to
// touch that takes its packet. The fighter does the rest (LandNpcBase::OnCollision).
#pragma once

#include "battle/land/LandDmgData.h"
#include "core/views/ViewObjBase.h"

namespace KeldSea {

class CutObj : public ViewObjBase {
 public:
  LandDmgData Dmg{0, NpcAtkType::None, NpcFaction::Neutral, AtkEffect::None};

  static CutObj* BlendSFX(Object* area, const LandDmgData& dmg) {
    auto* cut = area->Add<CutObj>();
    cut->Init(dmg);
    return cut;
  }
  void Init(const LandDmgData& dmg) { Dmg = dmg; }

 protected:
  using ViewObjBase::Init;
};

}  // namespace KeldSea
