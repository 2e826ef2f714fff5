/*
 * Lists captains as cards, keeps one marked and hands the marked one to SelectCb on confirming.
 * The mark lives in CurSelect, which is an index into LandTeams and must match the Idx of the
 * cards.
 */
#include "game/landexplore/team/LandTeamSelectPanel.h"

#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/team/LandTeamSelectBtn.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const MadeFrom<LandTeamSelectPanel> pickerMade{
    "Prefab/KeldSeaMod/UI/LandExplore/ExploreTeamSelectPanel"};

void LandTeamSelectPanel::Init() {
  Forward(btn_Cancel, ExitCb);
  btn_Select->SetClick({this, &LandTeamSelectPanel::OnSelectClick});
}

void LandTeamSelectPanel::InitSailors(const std::vector<Sailor>& sailors) {
  for (auto& sailor : sailors) {
    // The list's size before the card is added becomes its Idx, so the first card gets 0 and Idx
    // equals its place in LandTeams.
    auto* card = LandTeamSelectBtn::CreatMe(SailorsFather.Get(), static_cast<int>(LandTeams.size()));
    // The team is built from the id just to fill the card, so its head count stays hidden.
    card->ShowDetail(LandExploreBattleTeam(sailor->id), false);
    card->ClickCb = {this, &LandTeamSelectPanel::OnTeamSelect};
    LandTeams.emplace_back(card);
  }
  OnTeamSelect(0);
}

void LandTeamSelectPanel::OnTeamSelect(int index) {
  CurSelect = index;
  for (auto& card : LandTeams) card->ShowSelect(card->Idx == index);
}

void LandTeamSelectPanel::OnSelectClick() {
  // With no cards CurSelect would point at nothing, so the callback gets null and has to expect
  // it.
  SelectCb(LandTeams.empty() ? nullptr
                             : KeldPlayerGameData::Me->GetMySailorData(LandTeams[CurSelect]->CapId));
}

}  // namespace KeldSea
