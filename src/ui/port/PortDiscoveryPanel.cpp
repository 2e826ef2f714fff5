#include "ui/port/PortDiscoveryPanel.h"

#include "config/KeldConfig.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/state/FlowScreens.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/KeldDiscoveryIcon.h"

namespace KeldSea {

static const MadeFrom<PortDiscoveryPanel> madePortDiscoveryPanel{
    "Prefab/KeldSeaMod/UI/Port/College/FindTrove"};

bool FlowScreens::Discovery(const std::string& discovery, SimpleCallback closed) {
  auto* panel = KeldUIManager::CreatePanel<PortDiscoveryPanel>();
  if (panel) panel->SetData(discovery, std::move(closed));
  return panel != nullptr;
}

void PortDiscoveryPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Background->SetClick({this, &PortDiscoveryPanel::OnClick});
}

void PortDiscoveryPanel::SetData(const std::string& discoveryId, SimpleCallback exitCb) {
  DiscoveryId = discoveryId;
  ExitCb = std::move(exitCb);
  Show();
}

void PortDiscoveryPanel::Show() {
  const Row& cfg = KeldConfig::KXDiscoveryCfg[DiscoveryId];
  img_Icon->SetSprite(KeldDiscoveryIcon::IconPath + DiscoveryId);
  txt_Rank->SetText(KeldDiscoveryTools::GetDiscoveryRankName(cfg.Str("rare")));
  txt_Name->SetText(cfg.Str("name"));
  txt_Info->SetText(cfg.Str("info"));
}

void PortDiscoveryPanel::OnClick() {
  Kill();
  ExitCb();
}

}  // namespace KeldSea
