#include "ui/port/KeldPortPanel.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/service/Settings.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/port/ForceGatherWidget.h"

namespace KeldSea {

static const MadeFrom<KeldPortPanel> madeKeldPortPanel{"Prefab/KeldSeaMod/UI/PortUI"};
static const MadeFrom<KeldPortPreviewPanel> madePreview{"Prefab/KeldSeaMod/UI/PortControlUI"};
static const MadeFrom<KeldPortInfoWidget> madeInfo{KeldPortInfoWidget::Res};

static std::string GoodsOf(const KeldPortData& port) {
  return KeldConfig::KXGoodsCfg[port.Speciality].Str("good");
}
static std::string LevelOf(const KeldPortData& port) {
  return KeldStrUtils::GetPortTypeString(port.PortId, "{0}级");
}
static void ShowMine(Image& image, const KeldPortData& port) {
  image.object()->SetActive(port.Mine != "null");
  if (port.Mine != "null")
    image.SetSprite(Icons::Mates +
                    KeldConfig::KXMatesCfg[KeldConfig::KXMineCfg[port.Mine].Str("mate")].Str("icon"));
}

// --- The sheet

KeldPortInfoWidget* KeldPortInfoWidget::CreatMe(Object* parent, Shared<KeldPortData> portData,
                                                SimpleCallback clickCb) {
  auto* widget = StagioUtils::CreateObjBinding<KeldPortInfoWidget>(Res, parent);
  widget->PortData = std::move(portData);
  widget->ClickCb = std::move(clickCb);
  widget->object()->Find<Button>("root/Close")->SetClick({widget, &KeldPortInfoWidget::OnClick});
  widget->Show();
  widget->SecondRefreshShow();
  return widget;
}

void KeldPortInfoWidget::Set_(const char* fact, const std::string& text) {
  object()->Find<Text>(std::string("root/") + fact)->SetText(text);
}

void KeldPortInfoWidget::SetBar_(const char* fact, int now, int most) {
  Object* bar = object()->Find(std::string("root/") + fact);
  bar->Find<Image>("")->SetFill(most > 0 ? Round(static_cast<float>(now) / static_cast<float>(most), 2) : 0);
}

void KeldPortInfoWidget::Show() {
  const KeldPortData& port = *PortData;
  Set_("Title/Text", port.Name);
  Set_("Facts/Level/num", LevelOf(port));
  Set_("Facts/Nation/num", KeldStrUtils::GetNationName(port.Nation));
  Set_("Facts/Goods/num", GoodsOf(port));
  Set_("Facts/Type/num",
       KeldConfig::KXGoodsTypeCfg[KeldConfig::KXGoodsCfg[port.Speciality].Str("goodtype")].Str("good"));
  Set_("Facts/Relation/num", KeldStrUtils::GetFriendStr(port));
  Set_("Facts/Trade/num", ToText(port.TradeLv) + "级");
  Set_("About", port.Info);
  ShowMine(*object()->Find<Image>("root/Title/Mine"), port);
}

void KeldPortInfoWidget::SecondRefreshShow() {
  const KeldPortData& port = *PortData;
  Set_("Facts/Price/num", Utils::GetPercentStr(port.GoodsPriceOffset, 0));
  Set_("Facts/Defence/num", port.PortClass);
  auto guard = KeldBattleFleetTools::GetMyBfleetInPort(port.PortId);
  Set_("Facts/Guard/num",
       guard.empty() ? "无" : KeldStrUtils::GetFleetTeamName(guard.front()->GetFleetCap()));
  Set_("Facts/Recover/num",
       port.CheckDefRecover() ? ToText(std::max(0, port.GetRecoverDay())) + KeldStrConfig::Day : "无");
  Set_("Sailor/num", port.GotSailor.ToString());
  SetBar_("Sailor/bar/fill", port.GotSailor.Cur, port.GotSailor.Max);
  Set_("Sailor/time", LongExtend::ToHMS(KeldWorldData::me->GetSailorRemainTimes()) + " 后补充");
  const PairDataInt& wall = port.PortDefence->Sta;
  Set_("Wall/num", wall.ToString());
  SetBar_("Wall/bar/fill", wall.Cur, wall.Max);
}

// --- What all of them share

void PortPanelBase::Open_(Shared<KeldPortData> portData) {
  PortData = std::move(portData);
  SetSortingOrder(UIOrderLayer::WindowFrame);
  go_Line->Find<Button>("")->SetClick({this, &PortPanelBase::ShowPortInfo});
  txt_Name->SetText(PortData->Name);
}

void PortPanelBase::ShowPortHide() {
  bool line = Settings::GetInt(PortInfoSetKey, 1) == 1;
  go_Detail->SetActive(!line);
  go_Line->SetActive(line);
}

void PortPanelBase::ShowPortInfo() {
  Settings::SetInt(PortInfoSetKey, 0);
  ShowPortHide();
}

void PortPanelBase::HidePortInfo() {
  Settings::SetInt(PortInfoSetKey, 1);
  ShowPortHide();
}

void PortPanelBase::SetPortPanelActive(bool shown) {
  for (auto* part : {"Top", "Bot", "Other"}) object()->Find(part)->SetActive(shown);
}

// --- Port and village

void KeldPortPanel::Init(int isPort, Shared<KeldPortData> portData) {
  IsPort = isPort;
  Open_(std::move(portData));
  if (IsPort == 0) {
    go_Detail->SetActive(false);
    go_Line->SetActive(false);
    return go_Relation->SetActive(false);
  }
  info_ = KeldPortInfoWidget::CreatMe(go_Detail.Get(), PortData, {this, &PortPanelBase::HidePortInfo});
  ShowPortHide();
  ShowPortHeadInfo();
}

void KeldPortPanel::ShowPortHide() {
  PortPanelBase::ShowPortHide();
  go_Relation->SetActive(go_Line->ActiveSelf());
}

void KeldPortPanel::ShowPortHeadInfo() {
  txt_Name->SetText(PortData->Name);
  txt_Relation->SetText(KeldStrUtils::GetFriendStr(*PortData));
  txt_Goods->SetText(GoodsOf(*PortData));
  img_Goods->SetSprite(Icons::Goods + KeldConfig::KXGoodsCfg[PortData->Speciality].Str("goodtype"));
  txt_Level->SetText(LevelOf(*PortData));
  ShowMine(*img_Mine, *PortData);
}

void KeldPortPanel::RefreshShow() {
  if (!info_) return;  // a village has no sheet
  txt_Relation->SetText(KeldStrUtils::GetFriendStr(*PortData));
  info_->Show();
}

void KeldPortPanel::SecondRefreshShow() {
  if (info_) info_->SecondRefreshShow();
}

// --- Preview

void KeldPortPreviewPanel::Init(Shared<KeldPortData> portData) {
  Open_(std::move(portData));
  info_ = KeldPortInfoWidget::CreatMe(go_Detail.Get(), PortData, {this, &PortPanelBase::HidePortInfo});
  Gather = ForceGatherWidget::CreatMe(object()->Find("Bot/PortClaimSpot"));
  Gather->ExitCb = {this, &KeldPortPreviewPanel::OnQuit};
  ShowPortHide();
  object()->Find<Image>("Top/Port/Line/Icon")->SetSprite("Sprite/KeldSea/UI/PortInfo/Port");
}

}  // namespace KeldSea
