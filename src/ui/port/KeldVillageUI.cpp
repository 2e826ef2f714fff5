#include "ui/port/KeldVillageUI.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/ui/Graphic.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/map/hud/KeldHeadInfo.h"
#include "ui/port/KeldPortPanel.h"

namespace KeldSea {

static const MadeFrom<VillageStaWidget> madeState{VillageStaWidget::Res};
static const MadeFrom<VillageSailorWidget> madeVillageSailor{VillageSailorWidget::Res};
static const MadeFrom<KeldVillageInfoWidget> madeVillageInfo{KeldVillageInfoWidget::Res};
static const MadeFrom<VillageUIPanel> madeVillageUIPanel{VillageUIPanel::Res};

VillageStaWidget* VillageStaWidget::CreatMe(Object* parent, Shared<KeldPortData> portData) {
  auto* widget = StagioUtils::CreateObjBinding<VillageStaWidget>(Res, parent);
  widget->PortData = std::move(portData);
  widget->Show();
  return widget;
}

void VillageStaWidget::Show() {
  const KeldPortData& port = *PortData;
  const Row& goods = KeldConfig::KXGoodsCfg[port.Speciality];
  auto set = [this](const char* path, const std::string& text) {
    object()->Find<Text>(std::string("root/") + path)->SetText(text);
  };
  object()->SetActive(true);
  set("Name", port.Name);
  set("Relation", KeldStrUtils::GetFriendStr(port));
  set("Goods", goods.Str("good"));
  object()->Find<Image>("root/GoodsIcon")->SetSprite(Icons::Goods + goods.Str("goodtype"));
  set("Type", KeldConfig::KXGoodsTypeCfg[goods.Str("goodtype")].Str("good"));
  set("Supply", port.Support.ToString());
  set("Level", KeldStrUtils::GetPortTypeString(port.PortId, "{0}级"));
  Object* mine = object()->Find("root/Mine");
  mine->SetActive(port.Mine != "null");
  if (port.Mine != "null")
    mine->Find<Image>("")->SetSprite(
        MineIconRes + KeldConfig::KXMatesCfg[KeldConfig::KXMineCfg[port.Mine].Str("mate")].Str("icon"));
}

VillageSailorWidget* VillageSailorWidget::CreatMe(Object* parent, Shared<KeldPortData> portData) {
  auto* widget = StagioUtils::CreateObjBinding<VillageSailorWidget>(Res, parent);
  widget->PortData = std::move(portData);
  widget->RefreshShow();
  return widget;
}

void VillageSailorWidget::RefreshShow() {
  const PairDataInt& crew = PortData->GotSailor;
  object()->SetActive(true);
  object()->Find<Text>("root/num")->SetText(crew.ToString());
  object()
      ->Find<Image>("root/bar/fill")
      ->SetFill(crew.Max > 0 ? static_cast<float>(crew.Cur) / static_cast<float>(crew.Max) : 0);
  object()->Find<Text>("root/time")->SetText(LongExtend::ToHM_CN(KeldWorldData::me->GetSailorRemainTimes()));
}

KeldVillageInfoWidget* KeldVillageInfoWidget::CreatMe(Object* parent, Shared<KeldPortData> portData,
                                                      SimpleCallback clickCb) {
  auto* widget = StagioUtils::CreateObjBinding<KeldVillageInfoWidget>(Res, parent);
  widget->PortData = std::move(portData);
  widget->ClickCb = std::move(clickCb);
  widget->object()->Find<Button>("root/Close")->SetClick({widget, &KeldVillageInfoWidget::OnClick});
  widget->Show();
  return widget;
}

void KeldVillageInfoWidget::Show() {
  const KeldPortData& port = *PortData;
  auto set = [this](const char* path, const std::string& text) {
    object()->Find<Text>(std::string("root/") + path)->SetText(text);
  };
  set("Title/Text", port.Name);
  set("About", port.Info);
  set("Facts/Level/num", port.PortClass + "级");
  set("Facts/Nation/num", KeldStrUtils::GetNationName(port.Nation));
  set("Facts/Goods/num", KeldConfig::KXGoodsCfg[port.Speciality].Str("good"));
  set("Facts/Relation/num", KeldStrUtils::GetFriendStr(port));
  set("Facts/Explored/num", KeldStrUtils::GetExploreStr(port));
}

VillageUIPanel* VillageUIPanel::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<VillageUIPanel>(Res, parent);
}

void KeldVillageUI::Open(Shared<KeldPortData> port) {
  Open_(port, 0);
  StaWidget = VillageStaWidget::CreatMe(PortPanel->GetVillageStaSport(), port);
  SailorWidget = VillageSailorWidget::CreatMe(PortPanel->GetVillageSailorSpot(), port);
  HeadInfo->SetHelpType(ShowHelpType::VillageHelp);
  PortPanel->GetViewScaleSpot()->SetActive(false);
}

void KeldVillageUI::SetBotActive(bool isActive) {
  BotInfo->object()->SetActive(isActive);
}

Object* KeldVillageUI::GetHelpBtnPos() const {
  return HeadInfo->GetHelpPos();
}

void KeldVillageUI::Tips_() {
  RefreshBotInfo();
  if (BotInfo && CheckDeepthEmpty()) BotInfo->CheckShowTips();
}

void KeldVillageUI::RefreshShow() {
  if (StaWidget) StaWidget->Show();
  if (SailorWidget) SailorWidget->RefreshShow();
  Tips_();
}

void KeldVillageUI::RefreshInfo() {
  Tips_();
  if (StaWidget) StaWidget->Show();
}

void KeldVillageUI::OnSecondRefresh() {
  if (SailorWidget) SailorWidget->RefreshShow();
  Tips_();
}

}  // namespace KeldSea
