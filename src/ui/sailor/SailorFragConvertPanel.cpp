#include "ui/sailor/SailorFragConvertPanel.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const CurEssHint = "当前持有:<color=#FFC000>{0}</color>";
static const MadeFrom<SailorFragConvertPanel> madeSailorFragConvertPanel{
    "Prefab/KeldSeaMod/UI/FragStore/SingleEssencePanel"};

void SailorFragConvertPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Add->SetClick({this, &SailorFragConvertPanel::OnAdd});
  btn_Reduce->SetClick({this, &SailorFragConvertPanel::OnReduce});
  btn_Cancel->SetClick({this, &SailorFragConvertPanel::OnCancel});
  btn_Convert->SetClick({this, &SailorFragConvertPanel::OnConvert});
}

void SailorFragConvertPanel::SetData(const std::string& sailorId) {
  const Row& sailor = KeldConfig::KXSailorCfg[sailorId];
  SailorId = sailorId;
  Rare = sailor.Str("rare");
  MaxCount = KeldPlayerRoleData::me->SailorMatCount(sailorId);
  RMaxVal = std::min(MaxCount, KeldGameUtils::GetEssConvertMax(Rare));
  img_Face->SetSprite(Icons::Roles + sailor.Str("icon"));
  img_Ess->SetSprite(Icons::Mates +
                     KeldConfig::KXMatesCfg[KeldConfig::SailorRareEssDic.Get(Rare)].Str("icon"));
  sld_Amount->SetRange(static_cast<float>(MinCount), static_cast<float>(MaxCount));
  sld_Amount->SetValue(static_cast<float>(RMaxVal), false);
  sld_Amount->OnChange({this, &SailorFragConvertPanel::OnSliderChange});
  RefreshShow();
}

int SailorFragConvertPanel::Count_() const {
  return RoundToInt(sld_Amount->Value());
}

void SailorFragConvertPanel::RefreshShow() {
  int count = Count_();
  txt_Amount->SetText(Format("{0}/{1}", count, MaxCount));
  txt_Frag->SetText(KeldGameUtils::GetSimpleNumStr(count));
  txt_Ess->SetText(ToText(count));
  txt_Held->SetText(Format(CurEssHint, KeldGameUtils::GetEssenceCount(Rare)));
}

void SailorFragConvertPanel::OnSliderChange(float value) {
  sld_Amount->SetValue(std::max(static_cast<float>(MinCount), std::min(value, static_cast<float>(RMaxVal))),
                       false);
  RefreshShow();
}
void SailorFragConvertPanel::Move_(int by) {
  OnSliderChange(static_cast<float>(Count_() + by));
}

void SailorFragConvertPanel::OnConvert() {
  int count = Count_();
  Kill();
  KeldGameUtils::ConvertSailorFrag(SailorId, count);
  QuitCb();
}

}  // namespace KeldSea
