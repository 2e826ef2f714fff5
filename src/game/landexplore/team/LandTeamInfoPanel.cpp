#include "game/landexplore/team/LandTeamInfoPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/team/LandTeamSelectBtn.h"

namespace KeldSea {

static const char* const TroopInfoRes = "Prefab/KeldSeaMod/UI/LandExplore/TroopInfo";
static const MadeFrom<LandTeamSoldierInfo> troopInfoMade{TroopInfoRes};
static const MadeFrom<LandTeamInfoPanel> troopPanelMade{
    "Prefab/KeldSeaMod/UI/LandExplore/ExploreTeamInfoPanel"};

LandTeamSoldierInfo* LandTeamSoldierInfo::CreatMe(Object* parent) {
  auto* me = CreateObjBinding<LandTeamSoldierInfo>(TroopInfoRes, parent);
  me->sld_Num->OnChange({me, &LandTeamSoldierInfo::OnValueChange});
  return me;
}

void LandTeamSoldierInfo::InitShow(const LandExploreBattleTeam& team) {
  const Row& troop = KeldConfig::KXLandSoldierCfg[team.SoliderId];
  txt_Lv->SetText(ToText(KeldLandCalculator::GetMySailorData(team.CapId)->lv));
  txt_Info->SetText(troop.Str("info"));
  txt_Spec->SetText(troop.Str("spec"));
  img_Icon->SetSprite(Icons::Troop + troop.Str("icon"));
  SailorNum = team.HeadCount;
  sld_Num->SetRange(0, static_cast<float>(SailorNum.Max));
  sld_Num->SetValue(static_cast<float>(SailorNum.Cur), false);
  RefreshShow(team);
}

void LandTeamSoldierInfo::RefreshShow(const LandExploreBattleTeam& team) {
  txt_Num->SetText(Format("{0}/{1}", team.HeadCount.Cur, SailorNum.Max));
}

void LandTeamSoldierInfo::OnValueChange(float value) {
  ChangeCb(RoundToInt(value));
}

void LandTeamInfoPanel::Init() {
  Forward(btn_Ok, OKCb);
  Forward(btn_Down, DownCb);
  Forward(btn_Change, ChangeCb);
  Forward(btn_Return, ReturnCb);
}

void LandTeamInfoPanel::Show(Shared<LandExploreBattleTeam> teamData) {
  TeamData = std::move(teamData);
  LandTeamSelectBtn::CreatMe(ts_TeamRoot.Get(), 0)->ShowDetail(*TeamData, false);
  soldierInfo = LandTeamSoldierInfo::CreatMe(ts_TroopRoot.Get());
  soldierInfo->InitShow(*TeamData);
  soldierInfo->ChangeCb = {this, &LandTeamInfoPanel::OnTroopNumChange};
}

void LandTeamInfoPanel::SetExchange(bool isShow) {
  SetNewTeam = !isShow;
  btn_Change->object()->SetActive(isShow);
  btn_Down->object()->SetActive(isShow);
}

void LandTeamInfoPanel::OnTroopNumChange(int num) {
  TeamData->InitTroopNum(num);
  soldierInfo->RefreshShow(*TeamData);
}

}  // namespace KeldSea
