#include "ui/framework/UIManager.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/draw/Window.h"
#include "engine/scene/Resources.h"
#include "ui/framework/boxes/BlackBorder.h"
#include "ui/framework/boxes/HintChoicePanel.h"
#include "ui/framework/boxes/HintPanel.h"

static const MadeFrom<BlackBorder> madeBlackBorder{"Prefab/UI/Panel/BlackBorder"};

void Hooks::CheckCanvasMod(Object* root) {
  UIManager::CheckCanvasMod(root);
}

Object* UIManager::MakePanel_(const std::string& key, Object* trans) {
  const std::string* path = PathName.Find(key);
  if (!path) return LogFault("此预制体不在列表中：" + key), nullptr;
  const Ref<PanelBase>* open = UIPanelDic_.Find(key);
  if (!open || !*open) return Resources::Create("Prefab/UI/Panel/" + *path, trans);
  tLog::LogError("重复创建");
  return nullptr;
}

void UIManager::Opened_(const std::string& key, PanelBase* panel) {
  panel->pKey = key;
  UIPanelDic_[key] = panel;
}

PanelBase* UIManager::GetPanel(const std::string& pKey) {
  const Ref<PanelBase>* open = UIPanelDic_.Find(pKey);
  if (open && *open) return open->Get();
  tLog::LogError("获取UI Panel出错 ：" + pKey);
  return nullptr;
}

void UIManager::DestoryPanel(const std::string& pKey) {
  const Ref<PanelBase>* open = UIPanelDic_.Find(pKey);
  if (!open || !*open) return tLog::LogError("没有这个UIObject，请检查。key：" + pKey);
  (*open)->KillSelf();
  UIPanelDic_.Remove(pKey);
}

void UIManager::OnDestoryPanel(const std::string& pKey) {
  const Ref<PanelBase>* open = UIPanelDic_.Find(pKey);
  if (open && !*open) UIPanelDic_.Remove(pKey);
}

HintPanel* UIManager::MessageBox(const std::string& info, SimpleCallback cb) {
  auto* panel = CreatePanel<HintPanel>();
  if (panel) panel->Init(info, std::move(cb));
  return panel;
}

HintChoicePanel* UIManager::MessageBoxChoice(const std::string& info, SimpleCallback cb,
                                             SimpleCallback cancelCb) {
  auto* panel = CreatePanel<HintChoicePanel>();
  if (panel) panel->Init(info, std::move(cb), std::move(cancelCb));
  return panel;
}

void UIManager::CheckCanvasMod(Object* parent) {
  if (Global::Main->IsChangeCanvesModel || Window::RoomAbove() > 0) CreatePanel<BlackBorder>(parent);
}

void UIManager::ShowLoadingPanel(LoadingType type, const std::string& msg, SimpleCallback cb) {
  LoadingPanel_->KillSelf();
  LoadingPanel_ = LoadingMsgPanel::CreateMe(type, msg, std::move(cb));
}

void UIManager::KillLoadingPanel() {
  if (!LoadingPanel_) return tLog::LogError("Loading删除对象为空！");
  LoadingPanel_->KillSelf();
  LoadingPanel_ = nullptr;
}

const Dic<std::string, std::string> UIManager::PathName = {
    {"BlackBorder", "BlackBorder"},
    {"startPanel", "startPanel"},
    {"LoginPanel", "LoginPanel"},
    {"AndroidLoginChannel", "Login/AndroidLoginChannel"},
    {"IosLoginChannel", "Login/IOSLoginChannel"},
    {"NoticePanel", "PrefacePanel"},
    {"HintPanel", "SecondaryUI/PromptPanel01"},
    {"HintChoicePanel", "SecondaryUI/PromptPanel02"},
    {"LeavePanel", "SecondaryUI/LeavePrompt"},
    {"HintChoicePanelThree", "SecondaryUI/PromptPanel03"},
    {"MarinerLvUpPanel", "SailorLvupInfoPanel"},
    {"ObservePanel", "OnSea/MarineObservationPanel"},
    {"NpcFleetInfoPanel", "OnSea/ObservedVesselInfoPanel"},
    {"FloatingDropPanel", "OnSea/FloatingObjectsPanel"},
    {"DebugLogin", "Login/DebugLoginPanel"},
    {"ChinaIDSystem", "Login/IDSystem"},
    {"BattleEndingPanel", "Battle/BattleEndingUI"},
    {"BattleHelpPanel", "Battle/HelpPanel"},
    {"BattleMap", "Battle/BattleMap"},
    {"BattleHead", "Battle/BattleHeadUI"},
    {"BattleDown", "Battle/BattleDown"},
    {"BattleOpening", "Battle/BattleOpening"},
    {"SkillSplash", "Battle/SkillBanner"},
    {"OneOnOnePanel", "Battle/OneOnOnePanel"},
    {"IndoorTitlePanel", "IndoorTitlePanel"},
    {"DiscoveryInfoPanel", "Government/ReportInformationPanel"},
    {"DiscoveryReportPanel", "Government/ReportDiscoveryPanel"},
    {"AutoReportPanel", "Government/AutomaticReportingPanel"},
    {"MarketBuyConfirmPanel", "Market/ConfirmPurchasePanel"},
    {"TechnologyInfoPanel", "College/TechnologyIntroduce"},
    {"TechnologyTreePanel", "College/TechTreePanel"},
    {"WharfPanel", "Dock/DockPanel"},
    {"ShipProductionPanel", "ShipbuildingPlant/ShipProductionPanel"},
    {"SellShipPanel", "ShipbuildingPlant/SellShipPanel"},
    {"ShowShipPanel", "ShipbuildingPlant/ShowShipPanel"},
    {"EquipmentProductionPanel", "ShipbuildingPlant/EquipmentProductionPanel"},
    {"ShipUpgradePanel", "ShipbuildingPlant/ShipUpgradePanel"},
    {"BuildAnimationPanel", "ShipbuildingPlant/ShipBuilding"},
    {"GetMarinerPanel", "Pub/GotSeaMan"},
    {"TransferPanel", "Transfer/TransferPanel"},
    {"TransferConfirmPanel", "Transfer/TransferConfirmationUI"},
    {"TransferAnimationPanel", "Transfer/TransferLoading"},
    {"HeadPanel", "HeadUI"},
    {"TeamInfoPanel", "TeamInfo"},
    {"CabinPanel", "Cabin/CabinPanel"},
    {"CargoCabinPanel", "Cabin/WarehousePanel"},
    {"MarinerManagePanel", "FleetManage/SailorListPanel"},
    {"EquipmentMgrPanel", "FleetManage/EquipmentListPanel"},
    {"MarinerInfoPanel", "FleetManage/SailorInfoPanel"},
    {"WorldMapPanel", "Map/WorldMapPanel"},
    {"SeaMapPanel", "Map/SeaAreaOverviewMapPanel"},
    {"SeaAreaMapPanel", "Map/SeaAreaMapPanel"},
    {"SeasonReportPanel", "OnSea/QuarterlyReportPanel"},
    {"SeasonRewardPanel", "OnSea/InvestmentPanel"},
    {"SailEventPanel", "OnSea/HistoricalEventPanel"},
    {"ProtaInfoPanel", "ProtagonistInfo/ProtagonistInfoPanel"},
    {"SettingPanel", "ProtagonistInfo/SettingAreaWidget"},
    {"MatBillPanel", "ProtagonistInfo/BillOfMaterialsAreaWidget"},
    {"FleetDatumPanel", "ProtagonistInfo/FleetDataAreaWidget"},
    {"SkillInfoPanel", "ProtagonistInfo/FleetSizeSkillWidget"},
    {"SaveLoadMgrPanel", "Archive/ArchivePanel_1"},
    {"NPCSaveLoadPanel", "Archive/ArchivePanel_2"},
    {"SaveLoadInfoPanel", "Archive/LoadGamePanel"},
    {"CardBattlePanel", "Card/CardBattlePanel"},
    {"CardBattleOverPanel", "Card/BattleResultPanel"},
    {"CardConsumePanel", "Card/CostIntruducePanel"},
    {"CardEditorPanel", "Card/CardEditorPanel"},
    {"CardInfoPanel", "Card/ViewCardsWidget"},
    {"CardRoundOverPanel", "Card/SettlementWidget"},
    {"GameOverPanel", "GameoverUI"},
};
