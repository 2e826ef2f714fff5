/*
 * Makes the bars from their prefab, setting each maximum before its current value, since the fill
 * is their quotient.
 */
#include "firstmode/battle/units/HpBarWeidget.h"

static const MadeFrom<HpBarWeidget> madeHpBarWeidget{HpBarWeidget::Res};

HpBarWeidget* HpBarWeidget::CreateMe(float maxR, float curR, float maxY, float curY) {
  auto* bars = CreateObjBinding<HpBarWeidget>(Res);
  bars->MaxValueRed = maxR;
  bars->MaxValueYel = maxY;
  bars->SetCurValueRed(curR);
  bars->SetCurValueYel(curY);
  return bars;
}
