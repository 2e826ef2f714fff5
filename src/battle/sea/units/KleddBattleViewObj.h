// The views that take hits for a unit. Shells hand their damage to whatever has a KeldHitView: a ship's view,
// or a KleddBattleViewObj, which is the body of every other unit (a monster, one of its parts, a port's
// cannon).
#pragma once

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class KeldBattleNpcBase;
class KeldDmgData;

class KeldHitView {
 public:
  virtual void OnHit(const KeldDmgData& dmg) = 0;

 protected:
  ~KeldHitView() = default;
};

class KleddBattleViewObj : public ViewObjBase, public KeldHitView {
 public:
  KeldBattleNpcBase* Host = nullptr;
  virtual void SetHost(KeldBattleNpcBase* host) { Host = host; }
  void OnHit(const KeldDmgData&) override {}
};

}  // namespace KeldSea
