#include "ui/map/controls/MapControlPanel.h"

#include "engine/base/Number.h"
#include "ui/map/hud/KeldSailPanel.h"

namespace KeldSea {

void MapControlPanel::Init() {
  SetSortingOrder(UIOrderLayer::WindowFrame);
  On_(*btn_Close, {this, [this] { CloseCb(); }});
}

void MapControlPanel::On_(Button& button, SimpleCallback cb) {
  button.OnClick({this, [this, cb] {
                    cb();
                    Kill();
                  }});
}

void MapControlPanel::SetPanelPos(bool isUp) {
  Vector2 place{0.5f, isUp ? 1.0f : 0.0f};
  root_->SetAnchor(place);
  root_->SetPivot(place);
  root_->SetAt({0, isUp ? -86.0f : 176.0f});
}

std::string MapControlPanel::CellText_(Vector2 seaPos) {
  constexpr float Cell = KeldSailPanel::GridSize;
  return Format("({0},{1})", static_cast<int>(seaPos.x / Cell), static_cast<int>(seaPos.y / Cell));
}

}  // namespace KeldSea
