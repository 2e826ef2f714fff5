#include "ui/framework/widgets/KeldCostItem_2.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldCostItem_2> madeKeldCostItem_2{KeldCostItem_2::Res};

KeldCostItem_2* KeldCostItem_2::CreatMe(Object* parent, const std::string& rewardId, int num) {
  auto* item = StagioUtils::CreateObjBinding<KeldCostItem_2>(Res, parent);
  item->img_Icon->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[rewardId].Str("icon"));
  std::string amount = KeldGameUtils::GetSimpleNumStr(num);
  item->txt_Num->SetText(num < 0 ? KeldGameUtils::GetColorStr(amount, "FF0000") : amount);
  return item;
}

}  // namespace KeldSea
