#include "ui/sailor/StoreGoodsItem.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/widgets/KeldCaptainFragItem.h"

namespace KeldSea {

static const char* const ResPath = "Prefab/KeldSeaMod/UI/FragStore/StoreItemBlock";
static const char* const IconBGPath = "Sprite/KeldSea/UI/Icon/Icon_Quality/Role_";
static const char* const MatsIconPath = "Sprite/KeldSea/UI/Icon/Icon_Mates/";
static const MadeFrom<StoreGoodsItem> made{ResPath};

static std::string MatIcon(const std::string& matId) {
  return MatsIconPath + KeldConfig::KXMatesCfg[matId].Str("icon");
}

StoreGoodsItem* StoreGoodsItem::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<StoreGoodsItem>(ResPath, parent);
}

void StoreGoodsItem::Init() {
  btn_Main->SetClick({this, &StoreGoodsItem::OnClick});
}

void StoreGoodsItem::SetData(const Good& good) {
  GoodsData = good;
  Show();
}

void StoreGoodsItem::Show() {
  txt_Name->SetText(GoodsData->GetName());
  txt_Count->SetText("x" + KeldGameUtils::GetSimpleNumStr(GoodsData->Count));
  img_BG->SetSprite(IconBGPath + GoodsData->Rare);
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
