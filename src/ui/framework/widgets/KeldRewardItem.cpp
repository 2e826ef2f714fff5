#include "ui/framework/widgets/KeldRewardItem.h"

#include <algorithm>
#include <vector>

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
    item->Show(KeldConfig::ShipFragId, Format(ShipFragStr, KeldConfig::KXShipCfg[id].Str("name"), num),
               num > 1);
  else if (kind == KeldConfig::SailorMatTag)
    item->Show(KeldConfig::SelfSoulId, Format(SailorFragStr, KeldConfig::KXSailorCfg[id].Str("name"), num),
               num > 1);
  else
    item->Show(rewardId, KeldGameUtils::GetSimpleNumStr(num), num > 1);
  item->ShowGreatest_();
  return item;
}

// What players are gladder of stands further ahead; what is missing counts least.
int KeldRewardItem::Worth_() const {
  static const std::vector<std::string> order{"2015", "2016", "1015", "1014", "2014", "2013", "2012",
                                              "2011", "6008", "6007", "6601", "6104", "1013", "1011",
                                              "1012", "6006", "6103", "6102", "6101", "6004", "6003"};
  return static_cast<int>(order.end() - std::find(order.begin(), order.end(), mat_));
}

void KeldRewardItem::ShowGreatest_() const {
  std::vector<const KeldRewardItem*> all;
  for (Object* one : object()->Parent()->Children())
    if (auto* item = one->Get<KeldRewardItem>()) all.push_back(item);
  auto less = [](const KeldRewardItem* a, const KeldRewardItem* b) { return a->Worth_() < b->Worth_(); };
  const auto greatest = std::max_element(all.begin(), all.end(), less);
  for (auto* item : all)
    item->img_Icon->object()->SetLocalScale(all.size() > 1 && item == *greatest ? 1.22f : 1);
}

void KeldRewardItem::Show(const std::string& matId, const std::string& text, bool several) {
  mat_ = matId;
  more_->SetActive(several);
  for (auto* icon : {&*img_Icon, &*left_, &*right_})
    icon->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon"));
  txt_Num->SetText(text);
}

}  // namespace KeldSea
