#include "ui/sailor/SellEssPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<SellEssPanel> madeSellEssPanel{"Prefab/KeldSeaMod/UI/FragStore/EssenceSellPanel"};

void SellEssPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  for (auto& [rare, essence] : KeldConfig::SailorRareEssDic) {
    Object* button = essences_->Find(rare);
    button->Find<Text>("Text")->SetText(ToText(KeldGameUtils::GetMatCount(essence)));
    button->Find<Button>("")->SetClick({this, [this, essence = essence] { SelectEss(essence); }});
  }
  btn_Add->SetClick({this, &SellEssPanel::OnAdd});
  btn_Reduce->SetClick({this, &SellEssPanel::OnReduce});
  btn_Cancel->SetClick({this, &SellEssPanel::OnCancel});
  btn_Sell->SetClick({this, &SellEssPanel::OnSell});
  sld_Amount->OnChange({this, &SellEssPanel::OnSliderChange});
  SelectEss(KeldConfig::SailorRareEssDic.Get("B"));
}

void SellEssPanel::SelectEss(const std::string& essence) {
  if (essence == CurEss) return;
  CurEss = essence;
  MaxCount = KeldGameUtils::GetMatCount(essence);
  RMaxVal = CalMaxEssConverCount(MaxCount);
  sld_Amount->SetRange(static_cast<float>(MinCount), static_cast<float>(MaxCount));
  sld_Amount->SetValue(static_cast<float>(RMaxVal), false);
  for (auto& [rare, one] : KeldConfig::SailorRareEssDic)
    essences_->Find(rare)->Find("Choiced")->SetActive(one == essence);
  ShowValue_();
}

int SellEssPanel::GetPrice() const {
  return KeldConfig::EssPriceDic.Get(CurEss);
}

int SellEssPanel::CalMaxEssConverCount(int held) const {
  int price = GetPrice(),
      room = KeldGameUtils::GetMatMax(KeldConfig::GoldID) - KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  return std::max(0, std::min(held, price == 0 ? 0 : room / price));
}

int SellEssPanel::Count_() const {
  return RoundToInt(sld_Amount->Value());
}

void SellEssPanel::ShowValue_() {
  txt_Amount->SetText(Format("{0}/{1}", Count_(), MaxCount));
  txt_Gold->SetText(ToText(Count_() * GetPrice()));
}

void SellEssPanel::OnSliderChange(float value) {
  sld_Amount->SetValue(std::max(static_cast<float>(MinCount), std::min(value, static_cast<float>(RMaxVal))),
                       false);
  ShowValue_();
}

void SellEssPanel::OnSell() {
  int count = Count_(), gold = count * GetPrice();
  if (count > 0) {
    KeldGameUtils::UseMat(CurEss, -count, true);
    KeldGameUtils::GetMat(KeldConfig::GoldID, gold, true);
  }
  Kill();
}

}  // namespace KeldSea
