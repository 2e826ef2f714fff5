#include "ui/port/college/ResearchLineWidget.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/port/KeldTechMgr.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/port/KeldDiscoveryIcon.h"

namespace KeldSea {

static const MadeFrom<ResearchLineWidget> madeResearchLine{ResearchLineWidget::ResPath};

ResearchLineWidget* ResearchLineWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<ResearchLineWidget>(ResPath, parent);
}

void ResearchLineWidget::Init() {
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &ResearchLineWidget::OnSecondRefresh});
  Show();
}

void ResearchLineWidget::OnDestroyed() {
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &ResearchLineWidget::OnSecondRefresh});
}

void ResearchLineWidget::Show() {
  const DiscoveryReserachLine& line = KeldPlayerGameData::Me->TechMgr->ReserchLine;
  object()->SetActive(line.CheckIsResearch());
  if (!line.CheckIsResearch()) return;
  tLog::Log(line.DiscoveryId, "DiscoveryId", 3);
  const Row& cfg = KeldConfig::KXDiscoveryCfg[line.DiscoveryId];
  img_Icon->SetSprite(KeldDiscoveryIcon::IconPath + line.DiscoveryId);
  txt_Rank->SetText(KeldDiscoveryTools::GetDiscoveryRankName(cfg.Str("rare")));
  txt_Name->SetText(cfg.Str("name"));
  txt_Time->SetText(LongExtend::ToHMS(line.GetRemainTime()));
  sld_Progress->SetFill(line.GetRemainRat());
}

}  // namespace KeldSea
