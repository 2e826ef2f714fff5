#include "game/port/BuildingBuildSFX.h"

#include "core/views/StagioUtils.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static const MadeFrom<BuildingBuildSFX> madeBuildingBuildSFX{BuildingBuildSFX::Res};

BuildingBuildSFX* BuildingBuildSFX::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<BuildingBuildSFX>(Res, parent);
}

void BuildingBuildSFX::RefreshInfo(const std::string& title, const std::string& time, float fill) {
  txt_Title->SetText(title);
  txt_Time->SetText(time);
  sld_Fill->SetValue(fill);
  if (fill >= 1) object()->SetActive(false);
}

void BuildingBuildSFX::SetBarUp() {
  go_Info->SetLocalPos({go_Info->LocalPos().x, 80});
}

void BuildingBuildSFX::SetCanvasLayer(const std::string& layer) {
  object()->FindBelow<Canvas>()->SetWorld(layer);
}

}  // namespace KeldSea
