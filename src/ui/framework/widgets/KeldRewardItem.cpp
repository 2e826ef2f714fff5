#include "ui/framework/widgets/KeldRewardItem.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const ShipFragStr = "{0}图纸*{1}";
static const char* const SailorFragStr = "{0}传闻*{1}";
static const MadeFrom<KeldRewardItem> madeKeldRewardItem{KeldRewardItem::Res};

KeldRewardItem* KeldRewardItem::CreatMe(Object* parent, const std::string& rewardId, int num) {
  auto* item = StagioUtils::CreateObjBinding<KeldRewardItem>(Res, parent);
  std::string kind = rewardId.substr(0, 2), id = rewardId.substr(std::min<size_t>(2, rewardId.size()));
  if (kind == "SH")
    item->Show(KeldConfig::ShipFragId, Format(ShipFragStr, KeldConfig::KXShipCfg[id].Str("name"), num));
  else if (kind == KeldConfig::SailorMatTag)
    item->Show(KeldConfig::SelfSoulId, Format(SailorFragStr, KeldConfig::KXSailorCfg[id].Str("name"), num));
  else
    item->Show(rewardId, KeldGameUtils::GetSimpleNumStr(num));
  return item;
}

void KeldRewardItem::Show(const std::string& matId, const std::string& text) {
  img_Icon->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon"));
  txt_Num->SetText(text);
}

}  // namespace KeldSea
