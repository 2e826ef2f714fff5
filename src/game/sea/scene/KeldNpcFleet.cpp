#include "game/sea/scene/KeldNpcFleet.h"

#include "config/KeldConfig.h"
#include "core/views/ShipWake.h"
#include "core/views/SmoothMove.h"
#include "engine/contact/Collider.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"

namespace KeldSea {

void KeldNpcFleetView::ShipTrigger(Collider& collision) {
  if (auto host = Host.lock()) host->OnTrigger(collision);
}

void KeldNpcFleetView::ShipCollision(Collider& collision) {
  if (auto host = Host.lock()) host->OnCollision(collision);
}

void KeldNpcFleet::Init() {
  const Row& ship = KeldConfig::KXNpcShipCfg[fleetData->GetFlagShip()];
  fleetView = ShipViewObj::CreateMe<KeldNpcFleetView>(ship.Str("resid"), ship.Str("bodysize"),
                                                      KeldMapData::MapRect, Faction);
  fleetView->object()->SetTag("Untagged");
  fleetView->StopMoving();
  ShipWake::CreateMe(fleetView->object());
  fleetView->object()->Add<SmoothMove>();
  if (fleetData->Nation.empty()) return;
  Object* flag =
      StagioUtils::CreateObj(KeldNpcFleetView::FlagPath, fleetView->object()->Find("Mark/FlagshipMarkPos"));
  flag->Find<Picture>("root/Force")
      ->SetSprite(KeldNpcFleetView::NationIconPath + KeldFactionTools::GetFactoinIcon(fleetData->Nation));
}

void KeldNpcFleet::NpcFleetUpdate() {
  fleetView->MovingUpdate();
}
void KeldNpcFleet::Kill() {
  fleetView->KillSelf();
}
void KeldNpcFleet::SetPos(Vector2 pos) {
  fleetView->SetPos(pos);
}
Vector2 KeldNpcFleet::GetPos() const {
  return fleetView->GetPos();
}

}  // namespace KeldSea
