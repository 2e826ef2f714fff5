#include "ui/port/VillageRewardPanels.h"

#include "engine/scene/Animator.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldRewardItem.h"
#include "ui/trade/TradeFacts.h"

namespace KeldSea {

static const MadeFrom<KeldVillageBuildGiftPanel> madeBuild{"Prefab/KeldSeaMod/UI/Village/VillageGiftBack",
                                                           {VillageRewardPanel::Anim_Pop}};
static const MadeFrom<KeldVillageGiftPanel> madeGift{"Prefab/KeldSeaMod/UI/Village/VillageGift",
                                                     {VillageRewardPanel::Anim_Pop}};
static const MadeFrom<KeldVillageRuinsPanel> madeRuins{"Prefab/KeldSeaMod/UI/Village/VillageRuins",
                                                       {VillageRewardPanel::Anim_Pop}};

// Shown in the port or village that the fleet has come back to.
template <class Panel>
static bool Show(const Dic<std::string, int>& mats, SimpleCallback closed) {
  auto* panel = KeldUIManager::CreatePanel<Panel>();
  if (!panel) return false;
  panel->ShowInfo(KeldGameUtils::GetInPortId(), mats);
  panel->exitCb = std::move(closed);
  return true;
}

bool FlowScreens::VillageGift(Mats mats, SimpleCallback closed) {
  return Show<KeldVillageGiftPanel>(mats, closed);
}

bool FlowScreens::PortRuins(Mats mats, SimpleCallback closed) {
  return Show<KeldVillageRuinsPanel>(mats, closed);
}

void VillageRewardPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Main->SetClick({this, &VillageRewardPanel::OnClick_});
  if (!ActionOnAnimEnd(object()->Get<Animator>(), Anim_Pop, {this, &VillageRewardPanel::AnimEnd_}))
    AnimEnd_();
}

void VillageRewardPanel::OnClick_() {
  if (isAnim) return;
  exitCb();
  Kill();
}

void VillageRewardPanel::Set_(const char* fact, const std::string& text) {
  object()->Find<Text>(std::string("root/Board/Facts/") + fact + "/num")->SetText(text);
}

void VillageRewardPanel::List_(const char* place, const Mats& mats) {
  for (auto& [mat, count] : mats) KeldRewardItem::CreatMe(object()->Find(place), mat, count);
}

void KeldVillageBuildGiftPanel::ShowInfo(const std::string& port, const Mats& dropInfo) {
  PortID = port;
  auto data = KeldWorldData::me->GetPortData(port);
  Set_("Mine", KeldStrUtils::GetMineTypeStr(data->Mine));
  Set_("Output",
       KeldStrUtils::GetPortMineOutPutStr(
           data->Mine == "null" ? 0 : KeldBuildingCalculator::GetMineProduct(data->MineClass, data->Mine)));
  List_("root/Rewards/RewardItems", dropInfo);
}

void KeldVillageGiftPanel::ShowInfo(const std::string& port, const Mats& Drops) {
  PortID = port;
  auto data = KeldWorldData::me->GetPortData(port);
  Set_("Goods", KeldStrUtils::GetPortGoodsStr(*data));
  TradeFacts::ShowGoods(object()->Find("root/Board"), data->Speciality);
  Set_("Type", KeldStrUtils::GetPortGoodsTypeStr(*data));
  Set_("Supply", data->Support.ToString());
  List_("root/Rewards/RewardItems", Drops);
}

void KeldVillageRuinsPanel::ShowInfo(const std::string& port, const Mats& Gifts) {
  PortID = port;
  List_("root/Found/RewardItems", Gifts);
  const auto& gathered = KeldPlayerGameData::Me->FleetData->LandTeam->Mats;
  List_("root/Rewards/RewardItems", gathered);
  object()->Find("root/Rewards")->SetActive(!gathered.Empty());
}

}  // namespace KeldSea
