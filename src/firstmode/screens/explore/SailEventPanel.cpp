/*
 * Leads through an event with a single button, whose presses Step counts. Init_ fills in all the
 * texts at once but hides the picture and the ending, and OnExit reveals them in turn. The third
 * press closes the panel and calls ExitCb.
 */
#include "firstmode/screens/explore/SailEventPanel.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"

static const MadeFrom<SailEventPanel> madeSailEventPanel{"Prefab/UI/Panel/OnSea/HistoricalEventPanel"};

void SailEventPanel::Init_(const std::string& eventId, SimpleCallback onExit) {
  const Row& event = GameConfig::SailEventCfg[eventId];
  ExitCb = std::move(onExit);
  SetSortingOrder(70);
  txt_Title->SetText(event.Str("name"));
  txt_UpInfo->SetText(event.Str("begin"));
  img_Main->SetSprite("Sprite/UI/Icon/Icon_historyevent/" + event.Str("icon"));
  txt_Bottom->SetText(event.Str("end"));
  Mid->SetActive(false);
  Bottom->SetActive(false);
  btn_Main->SetClick({this, &SailEventPanel::OnExit});
}

void SailEventPanel::OnExit() {
  // Step is not set back anywhere, so a panel serves one event.
  if (++Step == 1) {
    Global::Main->soundMgr->PlaySound(SoundKey::HistoryEvent);
    Mid->SetActive(true);
  } else if (Step == 2) {
    Bottom->SetActive(true);
    btn_Main->SetLabel("离开");
  } else {
    Kill();
    ExitCb();
  }
}
