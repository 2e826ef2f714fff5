#include "firstmode/port/village/VillageDialogs.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "engine/base/Random.h"
#include "firstmode/port/village/VillageMain.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "ui/framework/UIManager.h"

// --- The sentry

VillageSupplyDialog::VillageSupplyDialog(SimpleCallback onExit)
    : DepartureDialog("哨兵", "1602", std::move(onExit)) {
  Say_(OneLine("nchat124"), {this, &VillageSupplyDialog::OpenMainPanel});
}

void VillageSupplyDialog::OpenMainPanel() {
  VillageSupply = VillageSupplyWidget::CreatMe(GetChatWidgetSpot());
  VillageSupply->Init({this, &VillageSupplyDialog::Kill}, {this, &VillageSupplyDialog::OnBuyFoodsClick},
                      {this, &VillageSupplyDialog::OnTripClick});
}

void VillageSupplyDialog::ExitPort() {
  Kill();
  tLog::Log("出港！");
  Global::Main->GameEvent->ExitVillage();
}

// --- The discovery

const Dic<std::string, int> VillageDiscoveryDialog::RankDiscoveryDic = {
    {"C", 0}, {"B", 20}, {"A", 40}, {"S", 80}, {"SS", 100}};

VillageDiscoveryDialog::VillageDiscoveryDialog(std::string name, std::string icon, SimpleCallback onExit)
    : BuildingDialog(std::move(name), std::move(icon), std::move(onExit)),
      villageData(Global::villageMain->villageData) {}

bool VillageDiscoveryDialog::CanDiscover() const {
  return villageData->Friend >=
         RankDiscoveryDic.Get(GameConfig::DiscoveryCfg[villageData->dis_id].Str("rare"));
}

void VillageDiscoveryDialog::OnExploreClick() {
  if (!CanDiscover()) return EndWith_(Talk(FindNothingTalk));
  MyFleetData().DiscoverObj(villageData->dis_id);
  villageData->Discovery();
  Global::Main->soundMgr->PlaySound(SoundKey::Discovery);
  Interrupt_(Talk(FindSomethingTalk, {GameConfig::DiscoveryCfg[villageData->dis_id].Str("name")}),
             {this, &VillageDiscoveryDialog::OnDiscoverySomething});
}

void VillageDiscoveryDialog::OnDiscoverySomething() {
  widget_->KillSelf();
  VillageDiscoveryWidget::CreatMe(GetChatWidgetSpot())
      ->Init(villageData->dis_id, {this, &VillageDiscoveryDialog::Kill});
}

VillageExploreDialog::VillageExploreDialog(SimpleCallback onExit, const std::string& RoleId)
    : VillageDiscoveryDialog("村民", RoleId, std::move(onExit)) {
  Say_(OneLine(CanDiscover() ? "nchat118" : "nchat117"), {this, &VillageExploreDialog::OpenMainPanel});
}

void VillageExploreDialog::OpenMainPanel() {
  auto* widget = VillageExploreWidget::CreatMe(GetChatWidgetSpot());
  widget->Init(villageData, {this, &VillageExploreDialog::Kill},
               {this, &VillageExploreDialog::OnExploreClick});
  widget_ = widget;
}

// --- The chief

VillageRobDialog::VillageRobDialog(SimpleCallback onExit)
    : VillageDiscoveryDialog("村长", "1200", std::move(onExit)) {
  Say_(OneLine(villageData->IsMaxFriend() ? "nchat122" : "nchat121"),
       {this, &VillageRobDialog::OpenMainPanel});
}

void VillageRobDialog::OpenMainPanel() {
  auto* widget = VillageRobWidget::CreatMe(GetChatWidgetSpot());
  widget->Init(villageData, {this, &VillageRobDialog::Kill}, {this, &VillageRobDialog::OnExploreClick},
               {this, &VillageRobDialog::DinnerClick});
  widget_ = widget;
}

void VillageRobDialog::Dismiss_(const char* talkId) {
  Kill();
  QuestDialog::CreateMe(talkId, true, {});
}

void VillageRobDialog::DinnerClick() {
  UIManager::MessageBoxChoice(DinnerHint, {this, &VillageRobDialog::DinnerConfirm});
}

void VillageRobDialog::DinnerConfirm() {
  FleetData& fleet = MyFleetData();
  if (fleet.FoodAmount < DinnerFood) return void(UIManager::MessageBox(LackFoodHint));
  fleet.ChangeFoodAmount(-DinnerFood);
  ShowShipInfo();
  if (villageData->IsMaxFriend()) return Dismiss_(CannotDinnerTalk);  // his guests have eaten all the same
  villageData->AddFriend(CutToInt((1 + TechnologyEffect::GetVillageFriendRat()) * FriendAdd));
  widget_->Show();
  // The talk names the gain without technologies.
  Interrupt_(Talk(Random::Game().OneOf(Texts{"25036", "25037", "25038"}), {ToText(FriendAdd)}));
}

void VillageRobDialog::RobClick() {
  tLog::Log("抢劫啦。");
  UIManager::MessageBoxChoice(RobHint, {this, &VillageRobDialog::RobConfirm});
}

void VillageRobDialog::RobConfirm() {
  if (villageData->CheckPlunder()) return Dismiss_(CannotRobTalk);
  FleetData& fleet = MyFleetData();
  const int lost = CeilToInt(Random::Game().Range(0.24f, 0.26f) * static_cast<float>(fleet.CurSailorNum));
  const int room = fleet.GetEmptyFoodCount(), food = std::min(lost, room - room / 2),
            water = std::min(lost, room / 2);
  fleet.ReduceSailor(lost);
  fleet.ChangeFoodAmount(food);
  fleet.ChangeWaterAmount(water);
  villageData->Plunder();
  Talks talks = Talk(Random::Game().OneOf(Texts{"25032", "25033", "25034"}));
  talks.at(1) = talks.at(1).GetMessageFormat({ToText(lost), ToText(food), ToText(water)});
  EndWith_(talks);
  ShowShipInfo();
}

// --- The boatman

VillageRepairDialog::VillageRepairDialog(SimpleCallback onExit)
    : RepairDialog("船夫", "1200", std::move(onExit)) {
  Say_(OneLine("nchat126"), {this, &VillageRepairDialog::OpenRepairPanel});
}

void VillageRepairDialog::OpenRepairPanel() {
  auto* widget = VillageRepairWidget::CreatMe(GetChatWidgetSpot());
  widget->Init({this, &VillageRepairDialog::Kill},
               {this, &VillageRepairDialog::RepairFleet, VillageRepairWidget::UnitPrice});
  widget_ = widget;
}
