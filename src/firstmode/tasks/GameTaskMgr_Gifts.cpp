// What must hold before a task fires, and what it gives.
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/tLog.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"

bool GameTaskMgr::CheckStatus_(const std::string& checkInfo) {
  if (checkInfo == "0") return true;
  const Ids status = Split(checkInfo, ',');
  const FleetData& fleet = MyFleetData();
  if (status[0] == "9") return fleet.IsDiscover(status.at(1));

  int sailorLv = 0, shipLv = 0, cabinLv = 0;
  for (auto& [id, sailor] : fleet.MySailors) sailorLv = std::max(sailorLv, sailor->lv);
  for (auto& ship : fleet.AllShips()) {
    shipLv = std::max(shipLv, ship->Level);
    for (auto& [kind, cabins] : ship->CabinDic)
      for (auto& cabin : cabins) cabinLv = std::max(cabinLv, cabin->Level);
  }
  const Dic<std::string, int> reached{{"1", fleet.BattleReputation},
                                      {"2", fleet.AdventureReputation},
                                      {"3", fleet.AllReputation()},
                                      {"4", fleet.Gold},
                                      {"5", sailorLv},
                                      {"6", CountOf(fleet.AllShips())},
                                      {"7", shipLv},
                                      {"8", cabinLv}};
  return reached.Has(status[0]) && reached.Get(status[0]) >= ParseInt(status.at(1));
}

// After a battle, time stands still at sea for newcomers, as it does for a talk.
static void GetSpoils(const std::string& giftInfo) {
  ExploreMain* sea = Global::exploreMain.Get();
  if (!sea) return GameTaskMgr::GetGifts_(giftInfo);
  sea->TimeOut();
  GameTaskMgr::GetGifts_(giftInfo, {sea, &ExploreMain::TimeIn});
}

// What follows a battle is given once it is won. The end waits until all newcomers were welcomed.
void GameTaskMgr::GetGifts_(const std::string& giftInfo, SimpleCallback end) {
  if (giftInfo == "0") return end();
  const Ids gifts = Split(giftInfo, '/');
  if (gifts.size() > 1) tLog::Log(giftInfo, "_GetGifts");
  Ids newcomers;
  if (gifts.size() > 1 && Split(gifts[0], ',')[0] == EnterBattle) {
    GetGift_(gifts[0], [rest = giftInfo.substr(gifts[0].size() + 1)] { GetSpoils(rest); }, newcomers);
    return end();
  }
  for (const std::string& gift : gifts) GetGift_(gift, {}, newcomers);
  PresentSailors_(newcomers, std::move(end));
}

void GameTaskMgr::GetGift_(const std::string& giftInfo, SimpleCallback OnBattleSucceed, Ids& newcomers) {
  tLog::Log(giftInfo, "giftInfo");
  const size_t comma = giftInfo.find(',');
  const std::string kind = giftInfo.substr(0, comma), data = giftInfo.substr(comma + 1);
  if (kind == GetSailor) {
    for (const std::string& id : Split(data, ';')) {
      MyFleetData().HireSailor(id);
      newcomers.push_back(id);
    }
  } else if (kind == GetMats) {
    GameUtils::GetMaterials(data, true);
  } else if (kind == EnterBattle) {
    GetBattle_(data, std::move(OnBattleSucceed));
  } else if (kind == GetCard) {
    for (const std::string& id : Split(data, ';')) MyFleetData().AddBagCard(id);
  } else if (kind != EnterCardBattle && kind != OpenSeaMap) {
    tLog::LogError(Format("类型错误{0}--{1}", kind, data));
  }
}

void GameTaskMgr::GetBattle_(const std::string& battleId, SimpleCallback onSucceed) {
  tLog::Log(battleId, "_GetBattle");
  Global::Main->GameEvent->EnterTaskBattle(battleId, std::move(onSucceed), {});
}
