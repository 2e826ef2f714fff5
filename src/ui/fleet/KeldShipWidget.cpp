/*
 * Builds two prefab widgets, a draggable ship and a numbered place, and passes their input on to
 * whoever made them. Both come from a static CreatMe that instantiates the prefab and then fills
 * it. Drags and clicks reach private handlers, which call the stored callbacks with the ship or
 * place they concern.
 */
#include "ui/fleet/KeldShipWidget.h"

#include "config/IconPaths.h"
#include "config/Table.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const char* const PosResPath = "Prefab/KeldSeaMod/UI/Port/ShipPosWidget";
static const MadeFrom<KeldShipWidget> madeKeldShipWidget{KeldShipWidget::ResPath};
static const MadeFrom<ShipPosWidget> madePos{PosResPath};

void KeldShipWidget::Init() {
  drag_->picked = {this, &KeldShipWidget::OnPicked_};
  drag_->dropped = {this, &KeldShipWidget::OnDropped_};
}

// The key must name a ship the player has, since the result of GetShip is used at once. The
// callbacks are left for the caller to set on the returned widget.
KeldShipWidget* KeldShipWidget::CreatMe(Object* parent, int shipKey) {
  auto* widget = StagioUtils::CreateObjBinding<KeldShipWidget>(ResPath, parent);
  widget->ShipKey = shipKey;
  auto& game = *KeldPlayerGameData::Me;
  auto ship = game.GetShip(shipKey);
  widget->img_ShipIcon->SetSprite(Icons::Ship + ship->ShipCfg->Str("resid"));
  auto cap = ship->CheckCap() ? game.GetMySailorData(ship->Cap) : nullptr;
  widget->go_Cap->SetActive(cap != nullptr);
  widget->go_NoCap->SetActive(!cap);
  // Without a captain the portrait images keep what they had, which stays unseen because they lie
  // under the Cap node just switched off.
  if (!cap) return widget;
  widget->img_CapBg->SetSprite(Icons::Quality + cap->cfg.rare);
  widget->img_Cap->SetSprite(Icons::Roles + cap->cfg.icon);
  return widget;
}

ShipPosWidget* ShipPosWidget::CreatMe(Object* parent, int pos, SimpleCallback_Int callback) {
  auto* widget = StagioUtils::CreateObjBinding<ShipPosWidget>(PosResPath, parent);
  widget->Init(pos, std::move(callback));
  return widget;
}

void ShipPosWidget::Init(int pos, SimpleCallback_Int callback) {
  Pos = pos;
  ClickCb = std::move(callback);
  txt_Pos->SetText(ToText(pos));
  object()->Find<Button>("")->SetClick({this, &ShipPosWidget::OnClick_});
}

}  // namespace KeldSea
