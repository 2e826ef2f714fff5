/*
 * Answers questions about equipment for the shipyard and the bag: what is open, what can be built,
 * what it costs, what it brings when recycled, and how it is listed. DestoryEquip alone changes
 * the player's state.
 */
#include "game/fleet/KeldEquipTools.h"

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldEquipData.h"
#include "game/port/BuildingDataBase.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

bool KeldEquipTools::CheckEquipUnlock(const std::string& eid, const BuildingDataBase& shipyard) {
  return shipyard.Lv >= KeldConfig::EquipCfg[eid].Int("e_lv");
}

std::vector<KeldEquipTools::Equip> KeldEquipTools::GetEquipDataByType(const std::string& etype) {
  // The default cannon fits both gun slots, whichever Type it has now, so it is listed for either.
  bool isGunSlot = etype == KeldConfig::CannonSlot || etype == KeldConfig::DeckSlot;
  std::vector<Equip> pieces;
  for (auto& piece : KeldPlayerGameData::Me->EquipBag)
    if (piece->Type == etype || (isGunSlot && piece->Id == KeldConfig::DefaultCannon))
      pieces.push_back(piece);
  return pieces;
}

std::vector<KeldEquipTools::Equip> KeldEquipTools::GetCanBuildEquips() {
  std::vector<Equip> pieces;
  // The default cannon is left out, so it is never offered for building.
  for (auto& [id, row] : KeldConfig::EquipCfg)
    if (id != KeldConfig::DefaultCannon) pieces.push_back(std::make_shared<KeldEquipData>(id));
  return pieces;
}

std::vector<std::string> KeldEquipTools::GetNewEquips(int lv) {
  std::vector<std::string> ids;
  // Takes an exact match: pieces that opened at a lower level are not new.
  for (auto& [id, row] : KeldConfig::EquipCfg)
    if (row.Int("e_lv") == lv) ids.push_back(row.Str("id"));
  return ids;
}

bool KeldEquipTools::CheckEquipBagEmpty() {
  return KeldPlayerGameData::Me->EquipBag.empty();
}

int KeldEquipTools::GetEquipRecycleGold(const std::string& equipId) {
  // A price of 250 at a rate of 0.5 would bring 125.
  return RoundToInt(KeldConfig::EquipSellGoldRat *
                    static_cast<float>(KeldConfig::EquipCfg[equipId].Int("e_price")));
}

// The removal comes first and decides whether gold is paid, so a second call for the same piece
// pays nothing.
void KeldEquipTools::DestoryEquip(const Equip& piece) {
  if (!KeldPlayerGameData::Me->RemoveEquip(piece)) return;  // sold already
  KeldUIManager::FloatingHint("回收 " + piece->Cfg->Str("e_name") + "        x1", true);
  KeldGameUtils::GetMat(KeldConfig::GoldID, GetEquipRecycleGold(piece->Id), true);
}

Dic<std::string, int> KeldEquipTools::GetEquipBuildMats(const std::string& equipId) {
  auto& row = KeldConfig::EquipCfg[equipId];
  // Gold goes in as a negative amount, a price of 300 as -300; the materials of both columns are
  // then added to the same record.
  Dic<std::string, int> cost{{KeldConfig::GoldID, -row.Int("e_price")}};
  for (auto* column : {"e_costres", "e_invitaion"})
    Utils::AddDic(cost, KeldGameUtils::ChangeUseMat(KeldGameUtils::GetMatsDic(row.Str(column))));
  return cost;
}

std::vector<std::string> KeldEquipTools::GetEuipInfos(const KeldEquipData& piece) {
  if (piece.Type == KeldConfig::CannonSlot || piece.Type == KeldConfig::DeckSlot) {
    auto& cannon = *piece.cannonData;
    return {Format("攻击力,{0}", cannon.CannonAtk), Format("射程,{0}", cannon.CannonRange),
            Format("发射间隔,{0}", cannon.CannonFsp), Format("杀伤水手,{0}", cannon.CannonKsrat)};
  }
  if (KeldConfig::EquipEffecCfg[piece.Id].Str("atype") == "amr") return {Format("护甲加成,{0}", piece.Amr)};
  return {};
}

bool KeldEquipTools::EquipSort(const Equip& e1, const Equip& e2) {
  // Higher weights come first. The strict comparison is what sorting needs for equal pieces.
  return GetEquipSortWeight(*e1) > GetEquipSortWeight(*e2);
}

int KeldEquipTools::GetEquipSortWeight(const KeldEquipData& piece) {
  // Rank outweighs the number in the id as long as that stays below 10000: rank 3 and "e12" give
  // 30012.
  return KeldConfig::RankDic.Get(piece.Cfg->Str("e_rank")) * 10000 + ParseInt(piece.Id.substr(1));
}

}  // namespace KeldSea
