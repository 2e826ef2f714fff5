#include "firstmode/port/workshop/ShipWidget.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"

static const MadeFrom<ShipWidget> madeShipWidget{ShipWidget::ResPath};
static const MadeFrom<ScrollViewWidget> madeScrollViewWidget{ScrollViewWidget::ResPath};

void ShipWidget::Show(const std::string& shipId, int lv, bool isLock, SimpleCallback onClick) {
  const Row& ship = GameConfig::ShipCfg[shipId];
  btn_Main->SetClick([] { tLog::Log("点击了"); });
  btn_Main->OnClick(std::move(onClick));
  txt_Lv->SetText(Format("lv{0}", lv));
  LockMask->SetActive(isLock);
  img_BG->SetSprite(BGPath + ship.Str("rank"));
  img_ShipIcon->SetSprite(ShipPath + ship.Str("logoid"));
}

void ScrollViewWidget::Init() {
  for (int i = 0; i < 8; ++i) Grids.push_back(object()->Find(Format("Grids/pos{0}", i)));
}
