#include "ui/sailor/KeldSailorStarUpPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const Anim_StarUp = "StarUp";
static const char* const StarMaxStr = "已经到达该角色星级上限。";
static const char* const LimitStr = "角色等级不足，无法继续突破。";
static const char* const LackMatStr = "材料不足，无法继续突破。";
static const MadeFrom<KeldSailorStarUpPanel> madeKeldSailorStarUpPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorBurst"};

void KeldSailorStarUpPanel::Init(const Sailor& sailor, SimpleCallback exitCb) {
  for (Object* star : stars_->Children()) {
    star->SetActive(false);
    StarLs.emplace_back(star);
  }
  Open_(sailor, std::move(exitCb), {this, &KeldSailorStarUpPanel::OnStarUpClick});
}

void KeldSailorStarUpPanel::RefreshInfo() {
  int star = SailorData->star;
  for (int i = 0; i < SailorData->MaxStar && i < static_cast<int>(StarLs.size()); ++i) {
    StarLs[i]->Find<Image>("root/Star1")->SetSprite(i < star ? Icons::StarA : Icons::StarB);
    StarLs[i]->SetActive(true);
  }
  bool top = star >= SailorData->MaxStar;
  Line_("Lv/Cur").SetText(ToText(KeldConfig::SailorLvStarDic.Get(star)));
  ShowPart_("Lv/arrow", !top);
  if (top) return ShowPrice_({}, "", false);
  Line_("Lv/arrow/Next").SetText(ToText(KeldConfig::SailorLvStarDic.Get(star + 1)));
  ShowPrice_(KeldSailorProgressMgr::GetSailorStarUpNeedsDic(star + 1), "",
             KeldSailorProgressMgr::CheckSailorStarUp(SailorData));
}

void KeldSailorStarUpPanel::PlayStarUpAnim() {
  StarLs[SailorData->star]->Find<Animator>("")->Play(Anim_StarUp);
}

void KeldSailorStarUpPanel::OnStarUpClick() {
  if (SailorData->star >= SailorData->MaxStar) return KeldUIManager::FloatingHint(StarMaxStr);
  if (!SailorData->CanStarUp()) return KeldUIManager::FloatingHint(LimitStr);
  if (!KeldSailorProgressMgr::CheckSailorStarUp(SailorData)) return KeldUIManager::FloatingHint(LackMatStr);
  PlayStarUpAnim();
  KeldSailorProgressMgr::SailorStarUp(SailorData);
  RefreshInfo();
  Celebrate_();
}

}  // namespace KeldSea
