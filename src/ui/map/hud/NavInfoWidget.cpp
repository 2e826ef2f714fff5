#include "ui/map/hud/NavInfoWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/sea/KeldIslandData.h"
#include "ui/map/hud/KeldSailPanel.h"

namespace KeldSea {

static const MadeFrom<NavInfoWidget> madeNavInfoWidget{NavInfoWidget::ResPath};

NavInfoWidget* NavInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<NavInfoWidget>(ResPath, parent);
}

void NavInfoWidget::Init() {
  btn_Cancel->OnClick({this, [this] { CancelCb(); }});
}

void NavInfoWidget::Show(const NavigationData& data) {
  Vector2 cell = data.Pos / KeldSailPanel::GridSize;
  txt_Map->SetText(KeldConfig::KXMapCfg[data.MapID].Str("name"));
  txt_Pos->SetText(Format("({0},{1})", RoundToInt(cell.x), RoundToInt(cell.y)));
  bool isPort = data.NavType == NavigationType::PortTarget;
  txt_Port->object()->SetActive(isPort);
  if (isPort) txt_Port->SetText(KeldConfig::KXPortCfg[data.ID].Str("name"));
}

}  // namespace KeldSea
