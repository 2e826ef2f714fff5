#include "ui/framework/widgets/KeldCostItem.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/ui/Layout.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldCostItem> madeKeldCostItem{KeldCostItem::Res};

KeldCostItem* KeldCostItem::CreatMe(Object* parent, const std::string& rewardId, int num, bool showHave) {
  auto* item = StagioUtils::CreateObjBinding<KeldCostItem>(Res, parent);
  item->ID = rewardId;
  item->Num = num;
  item->img_Icon->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[rewardId].Str("icon"));
  std::string amount = KeldGameUtils::GetSimpleNumStr(num);
  item->SetText(showHave ? KeldGameUtils::GetSimpleNumStr(KeldGameUtils::GetMatCount(rewardId)) + "/" + amount
                         : amount);
  return item;
}

void KeldCostItem::LieOnCloth() {
  txt_Num->SetColor({1, 0.95f, 0.82f});
  for (Object* row : {object(), object()->Find("root")}) row->Get<Layout>()->SetEnabled(false);
  object()->Find<Element>("root")->SetAt({0, 0});
  object()->Find<Element>("root/Icon")->SetSize({74, 74});
  object()->Find<Element>("root/Icon")->SetAt({0, 20});
  object()->Find<Element>("root/Text")->SetAt({0, -38});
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
