#include "ui/port/college/CollegeDiscoveryWidget.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/state/KeldForceData.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/PageView.h"
#include "ui/port/KeldDiscoveryIcon.h"

namespace KeldSea {

static const MadeFrom<CollegeDiscoveryWidget> madeReport{CollegeDiscoveryWidget::Res};

CollegeDiscoveryWidget* CollegeDiscoveryWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<CollegeDiscoveryWidget>(Res, parent);
}

void CollegeDiscoveryWidget::Init() {
  KeldTalkChoice_Two::CreateMe(choiceSpot_.Get(), {this, &CollegeDiscoveryWidget::OnCloseClick},
                               {this, &CollegeDiscoveryWidget::OnSupportClick}, "不给看", "提供", false);
  Discoverys = KeldForceData::Me->GetUnusedDiscovery();
  std::stable_sort(Discoverys.begin(), Discoverys.end(),
                   [](auto& a, auto& b) { return KeldDiscoveryTools::DiscoverSort(*a, *b); });
  pageView = list_->Add<PageView>();
  pageView->InitPageView(PageCapacity, static_cast<int>(Discoverys.size()),
                         {this, &CollegeDiscoveryWidget::CreatDisIcon},
                         {this, &CollegeDiscoveryWidget::RefreshDisIcon});
  RefreshInfo();
}

void CollegeDiscoveryWidget::RefreshInfo() {
  txt_Count->SetText(Format("持有数：{0}", static_cast<int>(Discoverys.size())));
  if (!Discoverys.empty()) OnDiscClick(Discoverys.front());
}

ViewObjBase* CollegeDiscoveryWidget::CreatDisIcon(Object* parent) {
  auto* icon = KeldDiscoveryIcon::CreatMe(parent);
  icon->ClickCb = {this, &CollegeDiscoveryWidget::OnDiscClick};
  return icon;
}

void CollegeDiscoveryWidget::RefreshDisIcon(ViewObjBase* view, int pos) {
  auto* icon = static_cast<KeldDiscoveryIcon*>(view);
  Discovery shown = pos < static_cast<int>(Discoverys.size()) ? Discoverys[pos] : nullptr;
  icon->SetData(shown);
  icon->SetSelect(shown && shown == CurDis);
}

void CollegeDiscoveryWidget::OnDiscClick(Discovery discovery) {
  CurDis = std::move(discovery);
  pageView->ShowCurPage();
  ShowCurInfo(*CurDis);
}

void CollegeDiscoveryWidget::ShowCurInfo(const KeldDiscoveryData& discovery) {
  const Row& cfg = KeldConfig::KXDiscoveryCfg[discovery.Id];
  std::string rank = discovery.GetRank();
  img_Icon->SetSprite(KeldDiscoveryIcon::IconPath + discovery.Id);
  txt_Rank->SetText(KeldDiscoveryTools::GetDiscoveryRankName(rank));
  txt_Name->SetText(cfg.Str("name"));
  txt_Info->SetText(cfg.Str("info"));
  txt_Time->SetText(LongExtend::ToHM_CN(KeldDiscoveryTools::GetResearchTime(rank)));
  txt_Dot->SetText(ToText(KeldDiscoveryTools::GetResearchDot(rank)));
}

}  // namespace KeldSea
