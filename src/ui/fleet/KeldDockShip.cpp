#include "ui/fleet/KeldDockShip.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const MadeFrom<KeldDockShip> madeDockShip{KeldDockShip::ResPath};

KeldDockShip* KeldDockShip::CreatMe(Object* parent) {
  auto* self = StagioUtils::CreateObjBinding<KeldDockShip>(ResPath, parent);
  self->MainButton->SetClick({self, &KeldDockShip::OnClick_});
  auto* drag = self->object()->GetOrAdd<DragCard>();
  drag->picked = {self, [self](Object*) { self->BeginDragCb(self); }};
  drag->dropped = {self, [self](Object*, Object* below) { self->DragEndCallback(self->Ship, below); }};
  return self;
}

void KeldDockShip::Show(const Shared<KeldShipData>& ship) {
  Ship = ship;
  Index = KeldPlayerGameData::Me->FleetData->GetShipFlag(ship);
  IndexGo->SetActive(Index != -1);
  txt_ShipIndex->SetText(ToText(Index + 1));
  img_ShipIcon->SetSprite(Format(ShipIconPath, ship->ShipCfg->Str("resid")));
}

void KeldDockShip::SetInteractable(bool on) {
  MainButton->SetInteractable(on);
  object()->Find<DragCard>("")->SetOn(on);
}

void KeldDockShip::OnClick_() {
  tLog::Log("点击了", "", 3);
  ClickCallback(this);
}

}  // namespace KeldSea
