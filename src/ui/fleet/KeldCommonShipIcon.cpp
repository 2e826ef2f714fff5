#include "ui/fleet/KeldCommonShipIcon.h"

#include "config/Table.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/Port/Shipyard/CommonShipIcon";
static const char* const BGRes = "Sprite/KeldSea/UI/Icon/Icon_Quality/BG_";
static const char* const IconRes = "Sprite/UI/Icon/Icon_ship/";
static const MadeFrom<KeldCommonShipIcon> made{Res};

KeldCommonShipIcon* KeldCommonShipIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldCommonShipIcon>(Res, parent);
}

void KeldCommonShipIcon::RefreshData(const std::shared_ptr<KeldShipData>& ship) {
  ShipData = ship;
  const Row& cfg = *ship->ShipCfg;
  img_BG->SetSprite(BGRes + cfg.Str("rank"));
  img_Icon->SetSprite(IconRes + cfg.Str("resid"));
  txt_Name->SetText(cfg.Str("name"));
  txt_Lv->SetText(ToText(ship->Level));
  KeldSelectableShipIcon::ShowType(ts_Type.Get(), ship->Type);
}

}  // namespace KeldSea
