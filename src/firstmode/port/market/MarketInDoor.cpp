/*
 * Builds the market's room and opens the dialog of whoever is clicked. CreateMe decides from the
 * port's row whether there is a vendor, adds the speakers, and only then starts the talk. Each
 * dialog is given what PauseTalk_ returns as its exit callback.
 */
#include "firstmode/port/market/MarketInDoor.h"

#include "config/GameConfig.h"
#include "firstmode/port/market/MarketDialog.h"
#include "firstmode/records/PortData.h"

static const MadeFrom<MarketInDoor> madeMarketInDoor{MarketInDoor::ResPath};

MarketInDoor* MarketInDoor::CreateMe(const Shared<PortData>& port) {
  auto* room = StagioUtils::CreateObjBinding<MarketInDoor>(ResPath);
  room->Open_("市场");
  room->btnChairManT->SetClick({room, &MarketInDoor::OnChairClick});
  room->btnVenDorT->SetClick({room, &MarketInDoor::OnVenDorTClick});
  // A bgoods of "0" means no black market here. Figure and button are separate objects, so both
  // are switched, and the vendor gets no line either.
  const bool hasVendor = GameConfig::PortCfg[port->PortID].Str("bgoods") != "0";
  room->VenDorT->SetActive(hasVendor);
  room->btnVenDorT->object()->SetActive(hasVendor);
  room->AddSpeaker_(room->ChairManT.Get(), "nchat71");
  if (hasVendor) room->AddSpeaker_(room->VenDorT.Get(), "nchat77");
  room->SwitchTalk_();
  return room;
}

void MarketInDoor::OnChairClick() {
  MakeHeld<MarketDialog>("1203", PauseTalk_());
}

void MarketInDoor::OnVenDorTClick() {
  MakeHeld<BlackMarketDialog>("1601", PauseTalk_());
}
