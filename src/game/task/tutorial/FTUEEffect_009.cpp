// The lesson of the port and of trade: a look round the new port, its yields collected, a caravan with ship
// and captain, and its first route. At its end the story begins.
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/KeldPortView.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/TheGame.h"
#include "game/task/KeldFTUETools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/FTUECfg.h"
#include "game/task/tutorial/Lesson.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/TradeFleetInfoEditPanel.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/map/charts/KeldMapBase.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/port/ForceGatherWidget.h"
#include "ui/port/KeldPortPanel.h"
#include "ui/port/KeldPortUI.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldSailorDetailPanel.h"
#include "ui/sailor/KeldSailorImageWidget.h"
#include "ui/sailor/OfficerSelectPanel.h"
#include "ui/task/FTUEClickPanel.h"
#include "ui/trade/KeldTradeMap.h"
#include "ui/trade/KeldTradeWidget.h"
#include "ui/trade/TradeSetDialog.h"
#include "ui/trade/TradeSettingWidget.h"

namespace KeldSea {

class FTUEEffect_009 : public Lesson {
  using Me = FTUEEffect_009;

 public:
  void Start() override {
    KeldPortMain::me->PortUI->SetBotActive(false);
    KeldPortMain::me->PortUI->SetTradeActive(false);
    Talk_("60012", &Me::Tour_);
  }

  // The sheet for the amount comes when the player has read what the captain thinks of the route.
  void Update() override {
    if (isPlayersTurn_ && KeldUIManager::ShowUIDeepth() <= 1)
      return BreakOff_("nothing is open but the mask");
    if (!IsOpenTradeBuy || !InTalk_<TradeSettingWidget>()) return;
    IsOpenTradeBuy = false;
    InTalk_<TradeSettingWidget>()->ForceChangeHalf();
    Talk_("60040", &Me::PointAtConfirm_);
  }

 private:
  static constexpr const char *College = "kxb_002", *Mine = "kxb_011";

  static Object* Rig_() { return KeldPortMain::me->portView->BuildPortCamera->object(); }
  static Vector2 ViewOf_(const char* building) {
    return KeldPortMain::me->portView->LimitMove_(KeldPortMain::me->GetBuildingViewPos(building));
  }
  static KeldBotInfo& Bar_() { return Need_(KeldBotInfo::me); }
  static KeldTradeWidget& Caravans_() { return Need_(Bar_().TradeWidget); }
  static ForceGatherWidget& Yields_() { return Need_(KeldPortMain::me->PortUI->PortPreviewPanel->Gather); }
  static TradeFleetInfoEditPanel& Editor_() { return Panel_<TradeFleetInfoEditPanel>(); }
  static KeldAtlasSailorWidget& FirstOfficer_() {
    return Need_(Panel_<OfficerSelectPanel>().GetFirstSailorBtn());
  }
  template <class T>
  static T* InTalk_() {
    return KeldNpcChat::Me ? KeldNpcChat::Me->GetWidgetSpot()->GetBelow<T>() : nullptr;
  }

  // --- The port

  void Tour_() {
    Hold_();
    CameraTween = Tween::Path(Rig_(), {ViewOf_(College), ViewOf_(Mine), Rig_()->Pos()}, 10, false)
                      .SetEase(Ease::Linear)
                      .OnEnd(Then_(&Me::TellOfBuildings_));
  }
  void TellOfBuildings_() { Talk_("60007", &Me::LookAtMine_); }
  void LookAtMine_() { Glide_(Rig_(), ViewOf_(Mine), 3, &Me::TellOfStores_); }
  void TellOfStores_() { Talk_("60026", &Me::PointAtPortButton_); }
  void PointAtPortButton_() {
    Bar_().OpenPortState();
    KeldPortMain::me->PortUI->SetBotActive(true);
    auto& force = *KeldForceData::Me;
    force.AddGoldStorge(static_cast<float>(force.GoldMax));
    force.AddWoodStorge(static_cast<float>(force.WoodMax));
    Bar_().RefreshInfo();
    Point_(Bar_().btn_Port->object(), &Me::OpenOverview_);
  }
  void OpenOverview_() {
    KeldGameEvent::EnterPort_Preview(
        KeldGameUtils::GetMainPortData(), [] { ReturnToPort_({}); }, Then_(&Me::TellOfOverview_));
  }
  void TellOfOverview_() {
    Guide_();
    Talk_("60041", &Me::PointAtCollect_);
  }
  void PointAtCollect_() { Point_(Yields_().GetRecievePos(), &Me::Collect_); }
  void Collect_() {
    Yields_().ForceClickGetAll();
    Point_(Yields_().GetExitPos(), &Me::LeaveOverview_);
  }
  static void ReturnToPort_(SimpleCallback there) {
    Global::Main->LoadKeldPortScene(KeldGameUtils::GetMainPortData(), std::move(there), {});
  }
  void LeaveOverview_() { ReturnToPort_(Then_(&Me::TellOfTrade_)); }

  // --- A caravan

  void TellOfTrade_() {
    Guide_();
    Talk_("60042", &Me::PointAtCaravans_);
  }
  void PointAtCaravans_() {
    Bar_().OpenTradeWidget();
    Point_(Caravans_().GetIconPos(), &Me::UnfoldCaravans_);
  }
  void UnfoldCaravans_() {
    Caravans_().ForceClickIcon();
    Wait_(0.5f, &Me::PointAtFirstCaravan_);
  }
  void PointAtFirstCaravan_() { Point_(Caravans_().GetTradeLinePos(), &Me::OpenEditor_); }
  void OpenEditor_() {
    Caravans_().ForceClickTradeLine();
    Talk_("60027", &Me::PointAtShip_);
  }
  void PointAtShip_() { Point_(Editor_().GetFirstShip(), &Me::TakeShip_); }
  void TakeShip_() {
    Need_(Need_(Editor_().GetFirstShip()).GetAbove<KeldSelectableShipIcon>()).ForceClick();
    Point_(Editor_().GetCapBtn(), &Me::OpenCaptains_);
  }
  void OpenCaptains_() {
    Need_(Editor_().CapIcon).OnClick();
    Panel_<OfficerSelectPanel>().ShowOfficerInfos({Game().GetMySailorData(KeldConfig::StartTradeCap)});
    fTUEClick->DelayDo(Then_(&Me::PointAtCaptain_), 0.1f);  // its veil stays
  }
  void PointAtCaptain_() { Point_(FirstOfficer_().object(), &Me::OpenCaptain_); }
  void OpenCaptain_() {
    FirstOfficer_().ForceClick();
    Point_(Panel_<KeldSailorDetailPanel>().GetMidBtnTs(), &Me::TakeCaptain_);
  }
  void TakeCaptain_() {
    Panel_<KeldSailorDetailPanel>().ForceClickMid();
    Editor_().ForceClickConfirm();
    Panel_<TradeFleetMgrPanel>().ForceReturn();
    auto caravan = Game().TradeFleet->TradeTeams.at(0);
    Need_(caravan.get());
    TradeSetDialog::CreatMe(caravan, {});
    Need_(KeldNpcChat::Me).ForceTalkEnd();
    Talk_("60031", &Me::PointAtSetRoute_);
  }

  // --- Its route

  void PointAtSetRoute_() {
    Point_(Need_(InTalk_<KeldTalkChoice_Three>()).GetRightBtnPos(), &Me::OpenChart_);
  }
  void OpenChart_() {
    Need_(InTalk_<KeldTalkChoice_Three>()).ForceClickRight();
    FocusOnPort_(KeldConfig::MainPort);
    Talk_("60032", &Me::PointAtHome_);
  }
  void PointAtHome_() { PointAtPort_(KeldConfig::MainPort, &Me::ChooseHome_); }
  void ChoosePort_(const char* portId, Step confirmed) {
    Chart_().Manager->OnPortClick(portId);
    Point_(Panel_<MapSelectPortPanel>().GetOkBtnPos(), confirmed);
  }
  void ChooseHome_() { ChoosePort_(KeldConfig::MainPort, &Me::BuyAtHome_); }
  void BuyAtHome_() {
    Panel_<MapSelectPortPanel>().ForceClickOk();
    PointAtPort_(KeldConfig::FirstVillage, &Me::ChooseVillage_);
  }
  void ChooseVillage_() { ChoosePort_(KeldConfig::FirstVillage, &Me::SellAtVillage_); }
  void SellAtVillage_() {
    Panel_<MapSelectPortPanel>().ForceClickOk();
    Release_();
    Need_(TradeSetDialog::Me).SetTradeCompleteCb = Then_(&Me::BeginStory_);
    IsOpenTradeBuy = isPlayersTurn_ = true;
  }
  void PointAtConfirm_() { Point_(Need_(InTalk_<TradeSettingWidget>()).GetConfirmBtn(), &Me::Confirm_); }
  void Confirm_() {
    Release_();
    Need_(InTalk_<TradeSettingWidget>()).ForceClickConfirm();
  }

  void BeginStory_() {
    KeldTaskMgr::me->UnlockTask();
    Ref<KeldBotInfo> bar = KeldBotInfo::me;  // none on the overview; it remembers all the same
    bar->OpenTaskBtns();
    bar->OpenMapState();
    bar->OpenSailorState();
    bar->OpenLogState();
    if (!KeldPortMain::me->IsPreview()) KeldPortMain::me->RefreshTaskNpc();
    Complete();
    KeldTaskMgr::me->CheckFTUETrigger(FTUECfg::TradeLesson, {});
  }
  void MakeUp_() override {
    KeldPortMain::me->PortUI->SetBotActive(true);
    KeldPortMain::me->PortUI->SetTradeActive(true);
    KeldBotInfo::me->OpenPortState();
    KeldBotInfo::me->OpenTradeWidget();
    BeginStory_();
  }

  bool IsOpenTradeBuy = false;
  bool isPlayersTurn_ = false;  // conversations that the lesson does not lead lie between it and its end
};

[[maybe_unused]] static const bool hasTradeLesson = KeldFTUETools::Add<FTUEEffect_009>(NewFTUEMgr::Step009);

}  // namespace KeldSea
