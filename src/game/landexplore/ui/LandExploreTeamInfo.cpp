#include "game/landexplore/ui/LandExploreTeamInfo.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/LandSprites.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const char* const TeamCardRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/LandTeamInfo";
static const MadeFrom<LandExploreTeamInfo> teamCardMade{TeamCardRes};

LandExploreTeamInfo* LandExploreTeamInfo::CreatMe(Object* parent, const LandExploreBattleTeam& team) {
  auto* me = CreateObjBinding<LandExploreTeamInfo>(TeamCardRes, parent);
  if (team.CapId == "0")
    me->ShowLeaderless_(team);
  else
    me->ShowCaptain_(team);
  me->txt_CapLv->SetText(Format("{0}级", team.SoliderLv));
  me->txt_Solider->SetText(team.HeadCount.ToString());
  me->img_SoldierC->SetFill(team.HeadCount.GetRat());
  return me;
}

void LandExploreTeamInfo::ShowCaptain_(const LandExploreBattleTeam& team) {
  LandSprites::ShowCaptain(team.CapId, *img_Cap, *img_CapBG, *img_FrontMask);
  txt_CapName->SetText(KeldStrUtils::GetSailorNameStr(team.CapId));
  txt_TroopType->SetText(KeldConfig::KXLandSoldierCfg[team.SoliderId].Str("name"));
}

void LandExploreTeamInfo::ShowLeaderless_(const LandExploreBattleTeam& team) {
  bool isMonster = team.TeamType == KeldConfig::LandMonster;
  if (isMonster || team.TeamType == KeldConfig::LandSoldier) {
    const Row& troop =
        (isMonster ? KeldConfig::KXLandMonsterCfg : KeldConfig::KXLandSoldierCfg)[team.SoliderId];
    txt_CapName->SetText(troop.Str("name"));
    img_Cap->SetSprite((isMonster ? Icons::LandMonster : Icons::Troop) + troop.Str("res"));
  }
  img_CapBG->SetSprite(Icons::Quality + std::string("C"));
  img_Solider->object()->SetActive(false);
  img_FrontMask->object()->SetActive(false);
}

}  // namespace KeldSea
