#include "ui/map/charts/KeldMapPortWidget.h"

#include <cmath>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const char *const MineIconRes = Icons::Mates, *const NationIcon = Icons::Nation,
                         *const VillageIconPath = "Sprite/KeldSea/UI/PortInfo/Village",
                         *const PortIconPath = Icons::Port;
static const MadeFrom<KeldMapPortWidget> madeKeldMapPortWidget{KeldMapPortWidget::ResPath};

KeldMapPortWidget* KeldMapPortWidget::CreatMe(Object* parent, Vector2 localPos,
                                              const Shared<KeldPortData>& portData) {
  auto* widget = StagioUtils::CreateObjBinding<KeldMapPortWidget>(ResPath, parent);
  widget->SetLocalPos(localPos);
  widget->PortData = portData;
  widget->ShowPortInfo_();
  return widget;
}

void KeldMapPortWidget::Init() {
  btn_Main->OnClick({this, &KeldMapPortWidget::OnClick});
}
void KeldMapPortWidget::OnClick() {
  ClickCb(PortData->PortId);
}

void KeldMapPortWidget::DayEndRefreshInfo() {
  if (isRefresh) ShowPortInfo_();
}

void KeldMapPortWidget::ShowPortInfo_() {
  auto& port = *PortData;
  go_PortName->SetActive(true);
  txt_Info->SetText(port.Name + " " + port.PortClass + "级");
  txt_Special->object()->SetActive(true);
  txt_Special->SetText(KeldConfig::KXGoodsCfg[port.Speciality].Str("good"));
  txt_State->object()->SetActive(true);
  txt_State->SetText(KeldStrUtils::GetPortStateStr(port.PortId));
  ShowNation_();
  bool hasMine = port.Mine != "null";
  img_Mine->object()->SetActive(hasMine);
  if (hasMine)
    img_Mine->SetSprite(MineIconRes +
                        KeldConfig::KXMatesCfg[KeldConfig::KXMineCfg[port.Mine].Str("mate")].Str("icon"));

  ts_Build->SetActive(false);
  if (port.CheckVillageIsBuilding())
    ShowBuild_(LongExtend::ToHMS(port.GetBuildDay()), port.GetBuildProgress());
  else if (port.CheckPortIsInvesting())
    ShowBuild_(LongExtend::ToHMS(port.GetInvestDay()), port.GetInvestProgress());
  ShowPortSieged_();

  bool isBuilt = port.CheckBuildComplete();
  img_PortIcon->SetSprite(isBuilt ? PortIconPath + KeldGameUtils::GetPortIcon(port.PortId) : VillageIconPath);
  img_PortIcon->SetGray((isBuilt ? port.CheckVisited() : port.CheckExploreComplete()) ? 0 : 1);
  go_TaskIcon->SetActive(isBuilt && KeldTaskMgr::me->CheckPortHaveSideTask(port.PortId));
}

void KeldMapPortWidget::ShowNation_() {
  const bool isOwned = PortData->Nation != "0";
  img_Faction->object()->SetActive(isOwned);
  if (isOwned) img_Faction->SetSprite(NationIcon + KeldFactionTools::GetFactoinIcon(PortData->Nation));
}

void KeldMapPortWidget::ShowBuild_(const std::string& time, float progress) {
  ts_Build->SetActive(true);
  txt_State->object()->SetActive(false);
  txt_BuildTime->SetText(time);
  sld_Build->SetFill(progress);
}

void KeldMapPortWidget::ShowPortSieged_() {
  bool isBesieged = PortData->WarState == PortWarState::Besieged && PortData->BesiegeData;
  go_Attacking->SetActive(isBesieged);
  if (!isBesieged) return;
  sld_Siege->SetFill(PortData->BesiegeData->GetProcess());
  txt_SiegeDays->SetText(ToText(PortData->BesiegeData->GetRemainDays()) + KeldStrConfig::Day);
}

// --- Looks

static void Move(Object& part, Vector2 by) {
  part.SetLocalPos(part.LocalPos() + by);
}

void KeldMapPortWidget::TakeLook(const PortLook& look) {
  constexpr Vector2 Line{0, 26}, Siege{0, 92};
  go_CanSelect->SetLocalPos(look.offer);
  if (look.offer.y < 0) ts_Trade->SetLocalPos(-ts_Trade->LocalPos());  // the profit lies farther off
  for (Object* part : {&*go_PortName, txt_TradeTime->object(), txt_State->object(), &*ts_Build})
    Move(*part, look.name - PortLook::Below);
  if (look.name != PortLook::Above) return;
  if (txt_State->GetText().empty() && !ts_Build->ActiveSelf()) Move(*go_PortName, -Line);
  Move(*go_Attacking, Siege);
  const bool isOverSiege = go_Attacking->ActiveSelf() && look.offer.x == 0 && look.offer.y > look.name.y;
  if (isOverSiege) Move(*go_CanSelect, Line);
}

void KeldMapPortWidget::Hide_(std::initializer_list<Object*> parts) {
  for (Object* part : parts) part->SetActive(false);
}

void KeldMapPortWidget::InitIconMod() {
  isRefresh = false;
  object()->element()->SetTouchable(false);  // the sea takes the tap
  Hide_({txt_State->object(), &*go_PortName, img_Mine->object(), &*ts_Build, &*go_TaskIcon,
         txt_Special->object(), img_Faction->object(), &*go_Attacking});
}

void KeldMapPortWidget::Select_(const std::string& label) {
  go_CanSelect->SetActive(!label.empty());
  txt_Select->SetText(label);
}

void KeldMapPortWidget::InitTradeSport(bool canSelect) {
  isRefresh = false;
  Hide_({&*go_CanSelect, txt_State->object(), &*ts_Build});
  if (!canSelect) return;
  Select_("可选择(" + Utils::GetPercentStr(PortData->GoodsPriceOffset, 0) + ")");
  txt_Special->SetText(KeldStrUtils::GetPortGoodsInfoStr(*PortData));
  txt_TradeTime->object()->SetActive(true);
  txt_TradeTime->SetText("(" + KeldStrUtils::GetPortGoodsSupplyStr(*PortData) + ")");
}

void KeldMapPortWidget::InitTradeInfo(bool isSPort, float rat) {
  constexpr float ProfitOfAMark = 0.3f;
  isRefresh = false;
  Hide_({&*go_CanSelect, txt_State->object(), &*ts_Build});
  if (isSPort || !TradeTools::CheckPortTradeConditon(PortData->PortId)) return;
  Select_("港口物价(" + Utils::GetPercentStr(PortData->GoodsPriceOffset, 0) + ")");
  txt_Special->SetText(KeldStrUtils::GetPortGoodsInfoStr(*PortData));
  txt_TradeTime->object()->SetActive(true);
  txt_TradeTime->SetText("(" + KeldStrUtils::GetPortGoodsSupplyStr(*PortData) + ")");
  go_PortName->SetActive(true);
  ts_Trade->SetActive(true);
  img_Mine->object()->SetActive(false);
  ts_Trade->Find("Down")->SetActive(rat <= 0);
  Object* up = ts_Trade->Find("Up");
  up->SetActive(rat > 0);
  int marks = static_cast<int>(std::ceil(rat / ProfitOfAMark));
  for (Object* mark : up->Children()) mark->SetActive(mark->SiblingIndex() < marks);
}

void KeldMapPortWidget::InitBattleInfo(const std::string& info) {
  isRefresh = false;
  Select_(info);
  Hide_({txt_State->object(), &*ts_Build});
}

}  // namespace KeldSea
