#include "ui/task/KeldAchRewardPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

static const MadeFrom<KeldAchRewardPanel> madeKeldAchRewardPanel{"Prefab/KeldSeaMod/UI/Task/AchieveReward"};

void KeldAchRewardPanel::Init() {
  SetSortingOrder(UIOrderLayer::Top);
  auto& fame = *KeldPlayerAchieveData::me;
  const Row& next = KeldConfig::KXRankCfg[fame.NextAchieve];
  txt_Title->SetText(KeldConfig::KXRankCfg[fame.CurAchieve].Str("title"));
  txt_NextTitle->SetText(next.Str("title"));
  txt_Ports->SetText(next.Str("fport"));
  txt_Office->SetText(next.Str("mainlv"));
  img_Badge->SetSprite(Icons::Rank + next.Str("icon"));
  btn_Main->SetClick({this, &KeldAchRewardPanel::OnReturnClick});
}

}  // namespace KeldSea
