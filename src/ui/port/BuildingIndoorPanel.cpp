#include "ui/port/BuildingIndoorPanel.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/port/BuildingInfoWidget.h"
#include "ui/port/PriceInfoDialog.h"

namespace KeldSea {

using Cfg = PortBuildingCfg;
static const MadeFrom<BuildingIndoorPanel> madeBuildingIndoorPanel{
    "Prefab/KeldSeaMod/UI/PortIndoor/BuildingIndoorPanel"};

void BuildingIndoorPanel::Init(Shared<BuildingDataBase> buildingData) {
  BuildingData = std::move(buildingData);
  PortData = KeldPortMain::me->portData;
  KeldSeaDate::Me->RegisterRefreshCb({this, &BuildingIndoorPanel::OnDayRefresh});
  SetSortingOrder(UIOrderLayer::WindowFrame);
  btn_Exit->SetClick({this, &BuildingIndoorPanel::OnQuit});
  btn_LvUp->SetClick({this, &BuildingIndoorPanel::OnLeveUp});
  btn_Dock->object()->SetActive(false);
  for (auto* block : {"InfoLeft", "DockInfoLeft", "PalaceInfoLeft"})
    object()->Find(std::string("root/top/") + block)->SetActive(false);
  Head_()->SetActive(true);
  buildingInfo = BuildingInfoWidget::CreatMe(GetBuildingInfoPos());
  redDot = RedDotControl::CreatMe(btn_LvUp->object()->Find("RedDot"),
                                  {this, &BuildingIndoorPanel::CheckBuildingUpdate}, true);
  CheckLevelUp();
  RefreshShow();
}

void BuildingIndoorPanel::Kill(SimpleCallback cb) {
  KeldSeaDate::Me->UnRegisterRefreshCb({this, &BuildingIndoorPanel::OnDayRefresh});
  KeldPanelBase::Kill(std::move(cb));
}

Object* BuildingIndoorPanel::Head_() const {
  const std::string& id = BuildingData->ID;
  return object()->Find(id == Cfg::BuildingWharf    ? "root/top/DockInfoLeft"
                        : id == Cfg::BuildingPalace ? "root/top/PalaceInfoLeft"
                                                    : "root/top/InfoLeft");
}

void BuildingIndoorPanel::SetDock(SimpleCallback cb) {
  DockCb = std::move(cb);
  btn_Dock->object()->SetActive(true);
  btn_Dock->SetClick({this, &BuildingIndoorPanel::OnDockClick});
}
void BuildingIndoorPanel::SetChangeSupRatCb(SimpleCallback cb) {
  buildingInfo->SetChangeSupRatCallback(std::move(cb));
}
void BuildingIndoorPanel::SetChangeFleetCb(SimpleCallback cb) {
  buildingInfo->SetFleetCallback(std::move(cb));
}

void BuildingIndoorPanel::OnLeveUp() {
  LeveUpCb();
  tLog::Log("点击升级", "", 3);
}

void BuildingIndoorPanel::CheckLevelUp() {
  btn_LvUp->object()->SetActive(BuildingData->CanLevelUp());
}

bool BuildingIndoorPanel::CheckBuildingUpdate() {
  int next = BuildingData->Lv + 1;
  return BuildingData->CanLevelUp() && KeldBuildingCalculator::CheckBuildingLevelUp(BuildingData->ID, next) &&
         KeldGameUtils::CheckMats(KeldBuildingCalculator::GetBuildMatsCost(BuildingData->ID, next));
}

void BuildingIndoorPanel::RefreshShow() {
  ShowBuildingInfo();
  redDot->RefreshShow();
}

void BuildingIndoorPanel::ShowBuildingInfo() {
  const std::string& id = BuildingData->ID;
  if (id == Cfg::BuildingPalace) return ShowPalaceInfo();
  Head_()->Find<Text>("Name/Text")->SetText(KeldConfig::KXBuildingCfg[id].Str("name"));
  Head_()
      ->Find<Text>("Level/Text")
      ->SetText(id == Cfg::BuildingMarket ? Format("商业等级{0}", PortData->TradeLv)
                                          : Format("等级{0}", BuildingData->Lv));
  if (id == Cfg::BuildingGovernment) buildingInfo->ShowPortAuthority(PortData->PortClass);
  if (id == Cfg::BuildingMarket)
    buildingInfo->ShowMarketInfo({this, &BuildingIndoorPanel::OpenPriceInfoDialog});
  if (id == Cfg::BuildingWharf) buildingInfo->ShowWharfInfo();
}

void BuildingIndoorPanel::OpenPriceInfoDialog() {
  SetPanelActive(false);
  PriceInfoDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), PortData,
                           {this, &BuildingIndoorPanel::OnPriceDialogQuit});
}

void BuildingIndoorPanel::OnPriceDialogQuit() {
  SetPanelActive(true);
  RefreshShow();
}

void BuildingIndoorPanel::ShowPalaceInfo() {
  auto set = [this](const char* name, const std::string& text) { Head_()->Find<Text>(name)->SetText(text); };
  bool isRuled = KeldWorldData::me->FactionMgr->CheckHasFaction(PortData->Nation);
  for (auto* line : {"Board", "Force", "Relation", "Growth", "Ports", "War"})
    Head_()->Find(line)->SetActive(isRuled);
  if (!isRuled) return set("Name/Text", KeldConfig::KXBuildingCfg[BuildingData->ID].Str("name"));
  auto nation = KeldWorldData::me->FactionMgr->GetFactionObj(PortData->Nation);
  set("Name/Text", Format("{0}总督府", KeldStrUtils::GetNationName(PortData->Nation)));
  set("Force/num", KeldGameUtils::GetSimpleNumStr(KeldFactionTools::GetFactionValue(PortData->Nation)));
  set("Relation/num", KeldStrUtils::GetFactionFriendNumStr(PortData->Nation));
  set("Growth/num", ToText(nation->GetDevelopLv()));
  set("Ports/num", ToText(static_cast<int>(nation->OwnPorts.size())));
  set("War/num", KeldStrUtils::GetFactionWarStateStr(nation->WarState));
}

void BuildingIndoorPanel::RefreshWharfPanel() {
  const PairDataInt& crew = PortData->GotSailor;
  Object* head = Head_();
  head->Find<Image>("Sailor/bar/fill")
      ->SetFill(crew.Max > 0 ? static_cast<float>(crew.Cur) / static_cast<float>(crew.Max) : 0);
  head->Find<Text>("Sailor/num")->SetText(crew.ToString());
  head->Find<Text>("Sailor/time")
      ->SetText(LongExtend::ToHM_CN(KeldWorldData::me->GetSailorRemainTimes()) + "后补充");
}

}  // namespace KeldSea
