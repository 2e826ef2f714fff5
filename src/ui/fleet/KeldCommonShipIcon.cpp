#include "ui/fleet/KeldCommonShipIcon.h"

#include "config/IconPaths.h"
#include "config/Table.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"

namespace KeldSea {

static const MadeFrom<KeldCommonShipIcon> madeKeldCommonShipIcon{KeldCommonShipIcon::Res};

KeldCommonShipIcon* KeldCommonShipIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldCommonShipIcon>(Res, parent);
}

void KeldCommonShipIcon::RefreshData(const Shared<KeldShipData>& ship) {
  ShipData = ship;
  const Row& cfg = *ship->ShipCfg;
  img_BG->SetSprite(Icons::QualityBG + cfg.Str("rank"));
  img_Icon->SetSprite(Icons::ShipUnderway + cfg.Str("resid"));
  txt_Name->SetText(cfg.Str("name"));
  txt_Lv->SetText(ToText(ship->Level));
  txt_MaxLv_->SetText("/" + cfg.Str("maxlv"));
  KeldSelectableShipIcon::ShowType(*ts_Type, ship->Type);
}

}  // namespace KeldSea
