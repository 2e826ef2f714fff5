#include "battle/land/ui/LandHpBarWeidget.h"

namespace KeldSea {

static const char* const HpBarRes = "Prefab/KeldSeaMod/LandExplore/LandBattle/LandHPBar";
static const MadeFrom<LandHpBarWeidget> hpBarMade{HpBarRes};

LandHpBarWeidget* LandHpBarWeidget::CreateMe(Object* parent, const PairDataInt& hp, bool isEnemy) {
  auto* me = CreateObjBinding<LandHpBarWeidget>(HpBarRes, parent);
  me->HPBar->SetColor(isEnemy ? Color{1, 0, 0, 1} : Color{0, 1, 0, 1});
  me->SetCurValue(hp);
  return me;
}

}  // namespace KeldSea
