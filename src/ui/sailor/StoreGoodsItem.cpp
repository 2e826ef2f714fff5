#include "ui/sailor/StoreGoodsItem.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/widgets/KeldCaptainFragItem.h"

namespace KeldSea {

static const MadeFrom<StoreGoodsItem> madeStoreGoodsItem{StoreGoodsItem::ResPath};

static std::string MatIcon(const std::string& matId) {
  return Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon");
}

StoreGoodsItem* StoreGoodsItem::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<StoreGoodsItem>(ResPath, parent);
}

void StoreGoodsItem::Init() {
  btn_Main->SetClick({this, &StoreGoodsItem::OnClick});
}

void StoreGoodsItem::SetData(const Good& good) {
  if (std::exchange(GoodsData, good) != good)
    tLog::Log(KeldConfig::KXMatesCfg[good->Cost.first].Str("icon"), good->Id, 3);
  Show();
}

void StoreGoodsItem::Show() {
  txt_Name->SetText(GoodsData->GetName());
  txt_Count->SetText("x" + KeldGameUtils::GetSimpleNumStr(GoodsData->Count));
  img_BG->SetSprite(Icons::QualityRole + GoodsData->Rare);
  img_Light->SetColor(StagioUtils::ParseColor(KeldConfig::BGGlowColDic.Get(GoodsData->Rare)));
  ShowPicture_();
  auto& [mat, price] = GoodsData->Cost;
  img_Cost->SetSprite(MatIcon(mat));
  txt_CostCount->SetText(ToText(price));
  txt_UseWay->SetText(GoodsData->Info);
  go_SellOut->SetActive(GoodsData->CheckSellOut());
}

// Word of a sailor shows the sailor's face.
void StoreGoodsItem::ShowPicture_() {
  bool isSailor = GoodsData->GoodsType == PubGoodsType::SailorFrag;
  img_Mat->object()->SetActive(!isSailor);
  for (Object* old : frag_->Children()) old->Destroy();
  if (!isSailor) return img_Mat->SetSprite(MatIcon(GoodsData->Mid));
  KeldCaptainFragItem::CreatMe(frag_.Get())->InitOnlyIcon(GoodsData->Id);
}

}  // namespace KeldSea
