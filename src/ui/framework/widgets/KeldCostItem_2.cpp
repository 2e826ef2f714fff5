#include "ui/framework/widgets/KeldCostItem_2.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/CommonWidget/Cost_Item_2";
static const char* const IconRes = "Sprite/KeldSea/UI/Icon/Icon_Mates/";
static const MadeFrom<KeldCostItem_2> made{Res};

KeldCostItem_2* KeldCostItem_2::CreatMe(Object* parent, const std::string& rewardId, int num) {
  auto* item = StagioUtils::CreateObjBinding<KeldCostItem_2>(Res, parent);
  item->img_Icon->SetSprite(IconRes + KeldConfig::KXMatesCfg[rewardId].Str("icon"));
  std::string amount = KeldGameUtils::GetSimpleNumStr(num);
  item->txt_Num->SetText(num < 0 ? KeldGameUtils::GetColorStr(amount, "FF0000") : amount);
  return item;
}

}  // namespace KeldSea
