#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/GachaSailorData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/BuildingDataBase.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/trade/TradeFleetData.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const std::string Carrot = KeldConfig::CarrotId, Food = KeldConfig::FoodID,
                         Morale = KeldConfig::MoraleID, Supplies = KeldConfig::ConsumeID,
                         Crew = KeldConfig::SailorID, Fame = KeldConfig::FameID,
                         Wallet = KeldConfig::WalletId, Policy = KeldConfig::PolicyBookId,
                         Fragments = KeldConfig::SelfSoulId;

static bool Tagged(const std::string& matId, const std::string& tag) {
  return matId.rfind(tag, 0) == 0;
}
static std::string Untagged(const std::string& matId, const std::string& tag) {
  return Replace(matId, tag, "");
}

static KeldPlayerRoleData& Role() {
  return *KeldPlayerGameData::Me->PlayerRoleData;
}

static bool IsEssence(const std::string& matId) {
  auto& all = KeldConfig::EssMats;
  return std::find(all.begin(), all.end(), matId) != all.end();
}

static std::string MatType(const std::string& matId) {
  return KeldConfig::KXMatesCfg[matId].Str("type");
}

static std::string MatName(const std::string& matId) {
  if (Tagged(matId, KeldConfig::ShipMatTag))
    return KeldConfig::KXShipCfg[Untagged(matId, KeldConfig::ShipMatTag)].Str("name") + "船舰图纸";
  if (Tagged(matId, KeldConfig::SailorMatTag))
    return KeldConfig::KXSailorCfg[Untagged(matId, KeldConfig::SailorMatTag)].Str("name") +
           KeldStrConfig::Frag;
  return KeldConfig::KXMatesCfg[matId].Str("name");
}

// A full purse or shelf refuses the grant, and says so in place of a gain that never came.
bool KeldGameUtils::RefuseIfFull(const std::string& matId) {
  const char* why = matId == Wallet && Role().CheckWalletFull()   ? "行囊已满，不可再增加"
                    : matId == Policy && Role().CheckPolicyFull() ? "策书已满，不可再增加"
                                                                  : nullptr;
  if (why) KeldUIManager::FloatingHint(why, true);
  return why != nullptr;
}

static void Grant(const std::string& matId, int count) {
  if (Tagged(matId, KeldConfig::ShipMatTag))
    return KeldForceData::Me->AddShipFrag(Untagged(matId, KeldConfig::ShipMatTag), count);
  if (Tagged(matId, KeldConfig::SailorMatTag))
    return Role().AddSailorMat(Untagged(matId, KeldConfig::SailorMatTag), count);
  std::string type = MatType(matId);
  if (type == KeldConfig::MatType_Profile) {
    if (matId == Carrot) Role().AddCarrot(count);
  } else if (type == KeldConfig::MatType_Normal) {
    KeldForceData::Me->AddMate(matId, count);
  } else if (type != KeldConfig::MatType_Fleet) {
    tLog::LogError("未处理该类型：" + type);
  } else if (matId == Food) {
    MyFleet().SupplyFood(count);
  } else if (matId == Morale) {
    MyFleet().AddMorale(count);
  } else if (matId == Supplies) {
    MyFleet().GetSupAmount(count);
  } else if (matId == Crew) {
    MyFleet().AddSailors(count);
  } else if (matId == Fame) {
    KeldForceData::Me->AddFame(count);
  } else if (matId == Wallet) {
    Role().AddWallet(count);
  } else if (matId == Policy) {
    Role().AddPolicy(count);
  } else if (IsEssence(matId)) {
    Role().AddEssMate(matId, count);
  } else {
    tLog::LogError("未处理该材料Id：" + matId);
  }
}

void KeldGameUtils::GetMat(const std::string& matId, int count, bool isShow) {
  if (count < 1) return tLog::LogError("获取材料为负：" + ToText(count));
  if (isShow && RefuseIfFull(matId)) return;
  Grant(matId, count);
  if (isShow) ShowGetMatsFloating(MatName(matId), count);
}

void KeldGameUtils::ShowGetMatsFloating(const std::string& matName, int count) {
  KeldUIManager::FloatingHint("获得 " + matName + "        " + GetColorStr("+" + ToText(count), "00FF00"),
                              true);
}

void KeldGameUtils::GetMats(const Mats& matsInfos, bool isShow) {
  for (auto& [id, count] : matsInfos)
    if (count != 0) GetMat(id, count, isShow);
  if (isShow && Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXReward, false);
}

static void Spend(const std::string& matId, int count) {
  std::string type = MatType(matId);
  if (type == KeldConfig::MatType_Profile) {
    if (matId == Carrot) Role().UseCarrot(count);
  } else if (type == KeldConfig::MatType_Normal) {
    KeldForceData::Me->UseMate(matId, count);
  } else if (type != KeldConfig::MatType_Fleet) {
    tLog::LogError("未处理该类型：" + type);
  } else if (matId == Supplies) {
    MyFleet().UseSupAmount(count);
  } else if (matId == Wallet) {
    Role().UseWallet(count);
  } else if (matId == Policy) {
    Role().UsePolicy(count);
  } else if (IsEssence(matId)) {
    Role().UseEssMate(matId, count);
  } else {
    tLog::LogError("未处理该材料Id：" + matId);
  }
}

void KeldGameUtils::UseMat(const std::string& matId, int count, bool isShow) {
  if (count > 0) return LogFault("使用值不可为正值：" + matId);
  if (count == 0) return tLog::LogError("使用值不可为正值");
  Spend(matId, -count);
  if (isShow)
    KeldUIManager::FloatingHint("消耗 " + MatName(matId) + "        " + GetColorNumber(count, false), true);
}

void KeldGameUtils::UseMats(const Mats& matsInfos, bool isShow) {
  for (auto& [id, count] : matsInfos)
    if (count != 0) UseMat(id, count, isShow);
}

// What can be counted and spent; -1 for everything else.
static int AmountHeld(const std::string& matId) {
  if (Tagged(matId, KeldConfig::SailorMatTag))
    return Role().SailorMatCount(Untagged(matId, KeldConfig::SailorMatTag));
  std::string type = MatType(matId);
  if (matId == Carrot) return Role().CarrotCount.Cur;
  if (type == KeldConfig::MatType_Normal) return KeldForceData::Me->GetMatCount(matId);
  if (type != KeldConfig::MatType_Fleet) return -1;
  if (matId == Supplies) return MyFleet().SupAmount.Cur;
  if (matId == Wallet) return Role().Wallet;
  if (matId == Policy) return Role().PolicyBook;
  if (IsEssence(matId)) return Role().GetEssMatCount(matId);
  return -1;
}

int KeldGameUtils::GetMatCount(const std::string& matId) {
  int held = AmountHeld(matId);
  if (held >= 0) return held;
  if (MatType(matId) == KeldConfig::MatType_Fleet) tLog::LogError("未处理该材料Id：" + matId);
  tLog::LogError("未处理该类型：" + matId);
  return 0;
}

bool KeldGameUtils::CheckMat(const std::string& matId, int count) {
  int held = AmountHeld(matId);
  if (held >= 0) return count + held >= 0;
  std::string type = MatType(matId);
  if (type == KeldConfig::MatType_Fleet)
    tLog::LogError("未处理该材料Id：" + matId);
  else if (type != KeldConfig::MatType_Profile)
    tLog::LogError("未处理该类型材料：" + matId);
  return false;
}

bool KeldGameUtils::CheckMats(const Mats& matsInfos) {
  for (auto& [id, count] : matsInfos)
    if (!CheckMat(id, count)) return false;
  return true;
}

KeldGameUtils::Mats KeldGameUtils::ChangeUseMat(const Mats& mats) {
  Mats cost;
  for (auto& [id, count] : mats) cost.Set(id, -count);
  return cost;
}

KeldGameUtils::Mats KeldGameUtils::GetMatsDic(const std::string& matsInfo) {
  tLog::Log(matsInfo, "matsInfo", 3);
  Mats mats;
  if (matsInfo == "0") return mats;
  for (auto& part : Split(matsInfo, ';')) {
    if (part.empty()) continue;
    auto pair = Split(part, ',');
    if (pair.size() < 2) throw ParseError("materials: " + matsInfo);
    mats.Set(pair[0], ParseInt(pair[1]));
  }
  return mats;
}

int KeldGameUtils::GetMatMax(const std::string& matId) {
  if (Tagged(matId, KeldConfig::SailorMatTag)) return KeldConfig::KXMatesCfg[Fragments].Int("maxcount");
  return KeldConfig::KXMatesCfg[matId].Int("maxcount");
}

bool KeldGameUtils::CheckMatFull(const std::string& matId) {
  return GetMatCount(matId) >= GetMatMax(matId);
}
bool KeldGameUtils::CheckMatFull(const std::string& matId, int addCount) {
  return GetMatCount(matId) + addCount >= GetMatMax(matId);
}

// --- Sailors' fragments and essences

static std::string Rare(const std::string& sid) {
  return KeldConfig::KXSailorCfg[sid].Str("rare");
}
static std::string Essence(const std::string& rare) {
  return KeldConfig::SailorRareEssDic.Get(rare);
}

void KeldGameUtils::GetPoolReward(const GachaSailorData& rewardData) {
  if (rewardData.UltraMax)
    KeldPlayerGameData::Me->GainCap(rewardData.ID);
  else
    Role().AddSailorMat(rewardData.ID, rewardData.GetCount());
}

bool KeldGameUtils::CheckDrawSailorShowFlash(const GachaSailorData& sailorData) {
  std::string rare = Rare(sailorData.ID);
  return sailorData.UltraMax && (rare == "SS" || rare == "S");
}

bool KeldGameUtils::CheckHaskSailor(const std::string& sid) {
  return Role().CheckOwnSailor(sid);
}

bool KeldGameUtils::CanCompoundSailor(const std::string& sid) {
  return !CheckHaskSailor(sid) && Role().SailorMatCount(sid) >= KeldConfig::CompoundSailorCoount;
}

bool KeldGameUtils::HaveCompoundSailor() {
  for (auto& [sid, row] : KeldConfig::KXSailorCfg)
    if (CanCompoundSailor(sid)) return true;
  return false;
}

void KeldGameUtils::CompoundSailor(const std::string& sid) {
  if (CheckHaskSailor(sid)) return tLog::LogError("已经解锁不可重复解锁：" + sid);
  if (!CanCompoundSailor(sid)) return tLog::LogError("当前不可解该锁水手： " + sid);
  Role().UseSailorMat(sid, KeldConfig::CompoundSailorCoount);
  KeldPlayerGameData::Me->AddSailor(std::make_shared<KeldSailorData>(sid));
}

int KeldGameUtils::GetEssenceCount(const std::string& rare) {
  return GetMatCount(Essence(rare));
}

bool KeldGameUtils::CheckEssFull(const std::string& rare) {
  if (!CheckMatFull(Essence(rare))) return false;
  KeldUIManager::MessageBox(Format("{0}级精华已达到容量上限，不可进行转化，请消耗后再进行操作", rare), {},
                            "确认");
  return true;
}

int KeldGameUtils::GetEssConvertMax(const std::string& rare) {
  return std::max(0, GetMatMax(Essence(rare)) - GetEssenceCount(rare));
}

void KeldGameUtils::ConvertSailorFrag(const std::string& id, int count) {
  int held = Role().SailorMatCount(id);
  if (held < count) return tLog::LogError(Format("转化碎片超出持有数量{0}-{1}", count, held));
  Role().UseSailorMat(id, count);
  GetMats({{Essence(Rare(id)), count}}, true);
}

bool KeldGameUtils::CheckSailorFragConvert(const std::string& id, const std::string& rare) {
  if (rare.empty()) {
    tLog::LogRed("不用转换", 3);
    return false;
  }
  auto chosen = Split(rare, ',');
  return CheckHaskSailor(id) && std::find(chosen.begin(), chosen.end(), Rare(id)) != chosen.end();
}

bool KeldGameUtils::CheckDrawCardFragFull() {
  for (auto& [sid, row] : KeldConfig::KXSailorCfg) {
    if (!Role().CheckSailorFragFull(sid)) continue;
    KeldUIManager::MessageBox("有角色碎片已达存量上限，无法进行招募，请转化后再进行招募", {}, "确认");
    return true;
  }
  return false;
}

bool KeldGameUtils::CheckPubStoreFragFull(const std::string& sid) {
  if (!Role().CheckSailorFragFull(sid)) return false;
  KeldUIManager::MessageBox("该角色碎片已达存量上限，无法进行购买，请转化后再进行购买", {}, "确认");
  return true;
}

KeldGameUtils::Sailors KeldGameUtils::GetDiscoveredSailor() {
  Sailors sailors;
  for (auto& [sid, row] : KeldConfig::KXSailorCfg)
    if (!CheckHaskSailor(sid) && Role().SailorMatCount(sid) > 0)
      sailors.push_back(std::make_shared<KeldSailorData>(sid));
  return sailors;
}

static long long RareIndex(const std::string& sid) {
  return Dic<std::string, int>{{"B", 0}, {"A", 1}, {"S", 2}, {"SS", 3}}.Get(Rare(sid));
}

template <class Key>
static void SortDown(KeldGameUtils::Sailors& list, Key key) {
  std::stable_sort(list.begin(), list.end(), [&](auto& a, auto& b) { return key(*a) > key(*b); });
}

void KeldGameUtils::SortMySailor(Sailors& list) {
  const long long MaxLv = KeldConfig::SailorMaxLv;
  SortDown(list, [MaxLv](const KeldSailorData& s) {
    long long key = Role().SailorMatCount(s.id) + (s.lv + RareIndex(s.id) * MaxLv) * 100000;
    if (s.CheckOccupy() && s.allotData)
      key += static_cast<long long>(s.allotData->AllotType) * MaxLv * 1000000;
    return key;
  });
}

void KeldGameUtils::SortUngetSailor(Sailors& list) {
  SortDown(list, [](const KeldSailorData& s) {
    return Role().SailorMatCount(s.id) + RareIndex(s.id) * 100000 + (CanCompoundSailor(s.id) ? 1000000 : 0);
  });
}

bool KeldGameUtils::CheckMainRole(const std::string& sailorId) {
  auto& main = KeldConfig::StartSailors;
  return std::find(main.begin(), main.end(), sailorId) != main.end();
}

// --- Repairs and sizes of fleets

RepairType KeldGameUtils::GetRepairTye() {
  return IsInPort() ? RepairType::ExploreInPort : RepairType::Consume;
}

bool KeldGameUtils::CheckNeedRepair(const std::vector<Shared<KeldShipData>>& ships) {
  return std::any_of(ships.begin(), ships.end(),
                     [](auto& ship) { return ship->EdtAmount.Cur < ship->EdtAmount.Max; });
}
bool KeldGameUtils::CheckExploreNeedRepair() {
  return CheckNeedRepair(MyFleet().GetShipDatas());
}
bool KeldGameUtils::CheckTradeNeedRepair() {
  return CheckNeedRepair(KeldPlayerGameData::Me->TradeFleet->GetTradeShips());
}
bool KeldGameUtils::CheckBFleetNeedRepair(const KeldBattleTeamData& team) {
  return CheckNeedRepair(team.GetShipDatas());
}
bool KeldGameUtils::CheckAllBattleTeamNeedRepair() {
  auto teams = KeldPlayerGameData::Me->BattleFleet->AliveBattleTeams();
  return std::any_of(teams.begin(), teams.end(), [](auto& team) { return CheckBFleetNeedRepair(*team); });
}

static int CommandColumn(const char* column) {
  auto command = KeldGameUtils::GetMainPortData()->GetBuilding("kxb_001");
  return KeldConfig::KXBuildingInfoCfg["kxb_001"][ToText(command->Lv)].Int(column);
}
int KeldGameUtils::FleetShipMaxCount() {
  return CommandColumn("efleet");
}
int KeldGameUtils::TradeFleetMaxCount() {
  return CommandColumn("tfleet");
}
int KeldGameUtils::BattleFleetMaxCount() {
  return CommandColumn("wfleet");
}

}  // namespace KeldSea
