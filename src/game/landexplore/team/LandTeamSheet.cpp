/*
 * Writes the head line that the team sheets share, and ties buttons to callback fields.
 */
#include "game/landexplore/team/LandTeamSheet.h"

#include "engine/base/Number.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

void LandTeamSheet::ShowHeadInfo(const PairDataInt& moral, const PairDataInt& team, int curSailor,
                                 int maxSailor) {
  txt_Morale->SetText(KeldStrUtils::GetFleetMoralStr(moral));
  txt_ResSailor->SetText(Format("{0}/{1}", curSailor, maxSailor));
  txt_TeamNum->SetText(team.ToString());
}

// The field is captured by reference: it may be assigned later, but must live as long as the
// button can be clicked.
void LandTeamSheet::Forward(const Child<Button>& button, const SimpleCallback& field) {
  button->SetClick({this, [&field] { field(); }});
}

}  // namespace KeldSea
