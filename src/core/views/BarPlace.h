// What hangs over a ship or monster in battle: as large from afar as from near, and whole as long as she can
// be seen. What shares its foot keeps together.
#pragma once

#include "engine/draw/Aside.h"

class SeenApart;

class BarPlace : public Aside {
 protected:
  void Start() override;
  void LateUpdate() override;

 private:
  Ref<SeenApart> ship_;
};
