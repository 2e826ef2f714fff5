#include "ui/framework/widgets/KeldCostItem.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/CommonWidget/Cost_Item";
static const char* const IconRes = "Sprite/KeldSea/UI/Icon/Icon_Mates/";
static const MadeFrom<KeldCostItem> made{Res};

KeldCostItem* KeldCostItem::CreatMe(Object* parent, const std::string& rewardId, int num, bool showHave) {
  auto* item = StagioUtils::CreateObjBinding<KeldCostItem>(Res, parent);
  item->ID = rewardId;
  item->Num = num;
  item->img_Icon->SetSprite(IconRes + KeldConfig::KXMatesCfg[rewardId].Str("icon"));
  std::string amount = KeldGameUtils::GetSimpleNumStr(num);
  item->SetText(showHave ? KeldGameUtils::GetSimpleNumStr(KeldGameUtils::GetMatCount(rewardId)) + "/" + amount
                         : amount);
  return item;
}

bool KeldCostItem::Enough() const {
  return KeldGameUtils::CheckMat(ID, -Num);
}

void KeldCostItem::ShowEnough() {
  if (!Enough()) SetText(KeldGameUtils::GetColorStr(txt_Num->GetText(), KeldConfig::NegativeCol));
}

void KeldCostItem::ShowNumCol() {
  SetText(KeldGameUtils::GetColorStr(txt_Num->GetText(),
                                     Enough() ? KeldConfig::PositiveCol : KeldConfig::NegativeCol));
}

}  // namespace KeldSea
