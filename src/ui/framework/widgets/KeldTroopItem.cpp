#include "ui/framework/widgets/KeldTroopItem.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldTroopItem> madeKeldTroopItem{KeldTroopItem::Res};

KeldTroopItem* KeldTroopItem::CreatMe(Object* parent, bool isEnemy, const std::string& id, int num) {
  auto* item = StagioUtils::CreateObjBinding<KeldTroopItem>(Res, parent);
  item->img_Icon->SetSprite(isEnemy ? Icons::LandMonster + KeldConfig::KXLandMonsterCfg[id].Str("res")
                                    : Icons::Troop + KeldConfig::KXLandSoldierCfg[id].Str("icon"));
  item->txt_Num->SetText(KeldGameUtils::GetSimpleNumStr(num));
  return item;
}

}  // namespace KeldSea
