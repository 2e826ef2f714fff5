#include "ui/task/KeldFameTitle.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

static const MadeFrom<KeldFameTitle> madeKeldFameTitle{KeldFameTitle::ResPath};

KeldFameTitle* KeldFameTitle::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldFameTitle>(ResPath, parent);
}

void KeldFameTitle::Show() {
  auto& ranks = *KeldPlayerAchieveData::me;
  bool isTop = KeldAchieveTools::CheckAchieveDone();
  auto& rank = KeldConfig::KXRankCfg[isTop ? ranks.CurAchieve : ranks.NextAchieve];
  go_Max->SetActive(isTop);
  go_Next->SetActive(!isTop);
  txt_Hint->SetText(isTop ? "已到达最高声望" : "完成挑战所需声望");
  (isTop ? txt_Max : txt_Title)->SetText(rank.Str("title"));
  (isTop ? img_Max : img_Next)->SetSprite(Icons::Rank + rank.Str("icon"));
  PairDataInt done = ranks.GetAchieveDoneAmount();
  txt_Tasks->SetText(Format("{0}/{1}", done.Cur, done.Max));
  slider_->SetInteractable(false);
  int fame = KeldForceData::Me->Fame.Cur, needed = rank.Int("fame");
  slider_->SetValue(needed > 0 ? static_cast<float>(fame) / static_cast<float>(needed) : 1);
  txt_Fame->SetText(KeldGameUtils::GetSimpleNumStr(fame) + "/" + KeldGameUtils::GetSimpleNumStr(needed));
}

}  // namespace KeldSea
