#include "ui/sailor/MeetEncounterPanel.h"

namespace KeldSea {

static const MadeFrom<MeetEncounterPanel> madeMeetEncounterPanel{"Prefab/KeldSeaMod/UI/SeaEvent/Encounter"};

void MeetEncounterPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Main->SetClick({this, &MeetEncounterPanel::OnClick});
}

void MeetEncounterPanel::OnClick() {
  Kill();
  QuitCb();
}

}  // namespace KeldSea
