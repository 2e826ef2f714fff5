#include "ui/framework/widgets/KeldTroopItem.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/CommonWidget/Troop_Item";
static const char* const SelfIconRes = "Sprite/KeldSea/LandExplore/LandSoliderIcon/";
static const char* const MonsterIconRes = "Sprite/KeldSea/LandExplore/LandMonsterIcon/";
static const MadeFrom<KeldTroopItem> made{Res};

KeldTroopItem* KeldTroopItem::CreatMe(Object* parent, bool isEnemy, const std::string& id, int num) {
  auto* item = StagioUtils::CreateObjBinding<KeldTroopItem>(Res, parent);
  item->img_Icon->SetSprite(isEnemy ? MonsterIconRes + KeldConfig::KXLandMonsterCfg[id].Str("res")
                                    : SelfIconRes + KeldConfig::KXLandSoldierCfg[id].Str("icon"));
  item->txt_Num->SetText(KeldGameUtils::GetSimpleNumStr(num));
  return item;
}

}  // namespace KeldSea
