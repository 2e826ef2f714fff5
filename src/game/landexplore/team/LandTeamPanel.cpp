#include "game/landexplore/team/LandTeamPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/team/LandTeamSelectBtn.h"

namespace KeldSea {

static const MadeFrom<LandTeamPanel> boardMade{"Prefab/KeldSeaMod/UI/LandExplore/ExploreTeamBoard"};

void LandTeamPanel::Init() {
  Forward(btn_Exit, ExitCb);
  Forward(btn_Start, StartCb);
  Forward(btn_DeployAll, DeployCb);
}

void LandTeamPanel::ShowTeamInfos(const ExploreFleetData& fleetData,
                                  const std::vector<Shared<LandExploreBattleTeam>>& teams) {
  for (auto& card : std::exchange(Infos, {})) card->KillSelf();
  for (int i = 0; i < std::min(fleetData.FleetMaxCount + 1, LandExploreTeamData::MaxTeamCount); ++i) {
    auto* card = LandTeamSelectBtn::CreatMe(InfosFather.Get(), i);
    Infos.emplace_back(card);
    if (i >= std::ssize(teams)) {
      card->ShowLock(KeldFleetCaculator::GetTeamUnlockLv(i + 1));
      continue;
    }
    if (teams[i])
      card->ShowDetail(*teams[i], true);
    else
      card->ShowAdd();
    card->ClickCb = {this, &LandTeamPanel::TeamInfoClick};
  }
}

void LandTeamPanel::TeamInfoClick(int idx) {
  tLog::Log("TeamInfoClick" + ToText(idx));
  TeamInfoCb(idx);
}

}  // namespace KeldSea
