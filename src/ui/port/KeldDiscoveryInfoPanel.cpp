/*
 * Fills a panel with one discovery's story and research figures, and closes it on a click. SetData
 * must follow the creation of the panel, as Init sets just the order and the button.
 */
#include "ui/port/KeldDiscoveryInfoPanel.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldDiscoveryTools.h"
#include "ui/port/KeldDiscoveryIcon.h"

namespace KeldSea {

static const MadeFrom<KeldDiscoveryInfoPanel> madeKeldDiscoveryInfoPanel{
    "Prefab/KeldSeaMod/UI/Port/College/DiscoveryConfirm"};

void KeldDiscoveryInfoPanel::Init() {
  SetSortingOrder(71);
  btn_Mid->SetClick({this, &KeldDiscoveryInfoPanel::OnClick});
}

void KeldDiscoveryInfoPanel::SetData(Shared<KeldDiscoveryData> discovery) {
  DiscoveryData = std::move(discovery);
  Show();
}

void KeldDiscoveryInfoPanel::Show() {
  const Row& cfg = KeldConfig::KXDiscoveryCfg[DiscoveryData->Id];
  // The rank decides three of the texts: its own name, the research time and the research points.
  // State depends on CheckUsed instead.
  std::string rank = DiscoveryData->GetRank();
  img_Icon->SetSprite(KeldDiscoveryIcon::IconPath + DiscoveryData->Id);
  txt_Name->SetText(cfg.Str("name"));
  txt_Info->SetText(cfg.Str("info"));
  txt_Rank->SetText(KeldDiscoveryTools::GetDiscoveryRankName(rank));
  txt_State->SetText(KeldDiscoveryTools::GetResearchInfo(DiscoveryData->CheckUsed()));
  txt_Time->SetText(LongExtend::ToHM_CN(KeldDiscoveryTools::GetResearchTime(rank)));
  txt_Dot->SetText(ToText(KeldDiscoveryTools::GetResearchDot(rank)));
}

void KeldDiscoveryInfoPanel::OnClick() {
  // Called before Kill, so the listener runs while the panel has not yet been told to close.
  ExitCb();
  Kill();
}

}  // namespace KeldSea
