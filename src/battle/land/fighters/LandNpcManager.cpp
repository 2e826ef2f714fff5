#include "battle/land/fighters/LandNpcManager.h"

#include <algorithm>

#include "battle/land/fighters/LandNpcCaptain.h"
#include "battle/land/fighters/LandNpcElite.h"
#include "battle/land/fighters/LandRoster.h"
#include "core/tLog.h"
#include "game/landexplore/KeldLandCalculator.h"

namespace KeldSea {

namespace {

template <class Troop>
LandNpcManager::Npc MakeTroop(const LandTroopSetup& setup) {
  return MakeHeld<Troop>(setup);
}

struct TroopKind {
  std::vector<std::string> ids;  // the player's soldiers come in four grades
  LandNpcManager::Npc (*make)(const LandTroopSetup&);
  const char* res;

  bool IsMonster() const { return ids.size() == 1; }
};

const TroopKind LandNpcResDic[] = {
    {{"s001", "s002", "s003", "s004"}, MakeTroop<LandSailor_FootMan>, "LandTroop_foot"},
    {{"s005", "s006", "s007", "s008"}, MakeTroop<LandSailor_Archer>, "LandTroop_archer"},
    {{"s009", "s010", "s011", "s012"}, MakeTroop<LandSailor_SpearMan>, "LandTroops_Spear"},
    {{"s013", "s014", "s015", "s016"}, MakeTroop<LandSailor_CockKnight>, "LandTroop_chickenknight"},
    {{"s017", "s018", "s019", "s020"}, MakeTroop<LandSailor_FatMan>, "LandTroop_fat"},
    {{"s021", "s022", "s023", "s024"}, MakeTroop<LandSailor_Staff>, "LandTroop_officer"},
    {{"s0071", "s0072", "s0073", "s0074"}, MakeTroop<LandSailor_ProFootMan>, "Humanoid_LangYa"},
    {{"s0075", "s0076", "s0077", "s0078"}, MakeTroop<LandSailor_Crossbow>, "Humanoid_NuShou"},
    {{"s0079", "s0080", "s0081", "s0082"}, MakeTroop<LandSailor_BarbedSpear>, "Humanoid_Pikeman"},
    {{"s0083", "s0084", "s0085", "s0086"}, MakeTroop<LandSailor_Knight>, "Humanoid_ZhuQiShi"},
    {{"s0087", "s0088", "s0089", "s0090"}, MakeTroop<LandSailor_Master>, "Humanoid_Officer"},
    {{"s0091", "s0092", "s0093", "s0094"}, MakeTroop<LandSailor_Shield>, "Humanoid_DunBing"},
    {{"s0095", "s0096", "s0097", "s0098"}, MakeTroop<LandSailor_EliteFootMan>, "Humanoid_Royal Seaman"},
    {{"s0099", "s0100", "s0101", "s0102"}, MakeTroop<LandSailor_Musket>, "Humanoid_Royal Musketeer"},
    {{"s0103", "s0104", "s0105", "s0106"}, MakeTroop<LandSailor_EliteSpear>, "Humanoid_Royal Pikeman"},
    {{"s0107", "s0108", "s0109", "s0110"}, MakeTroop<LandSailor_BearKnight>, "Humanoid_Royal_Bear_Knight"},
    {{"s0111", "s0112", "s0113", "s0114"}, MakeTroop<LandSailor_WindWarlock>, "Humanoid_Royal Adjutant"},
    {{"s0115", "s0116", "s0117", "s0118"}, MakeTroop<LandSailor_AnchorMan>, "Humanoid_Royal Anchorsman"},
    {{"lm0020"}, MakeTroop<LandSavage_Foot>, "LandTroops_Ym1"},
    {{"lm0001"}, MakeTroop<LandSavage_Spear>, "LandTroops_Ym5"},
    {{"lm0002"}, MakeTroop<LandSavage_Archer>, "LandTroops_Ym2"},
    {{"lm0003"}, MakeTroop<LandSavage_Fat>, "LandTroops_Ym3"},
    {{"lm0004"}, MakeTroop<LandSavage_Knight>, "LandTroops_Ym4"},
    {{"lm0005"}, MakeTroop<LandPirate_Sailor>, "LandTroops_Pirate_Sailor"},
    {{"lm0006"}, MakeTroop<LandPirate_Hackbuteer>, "LandTroops_Pirate_Hackbuteer"},
    {{"lm0007"}, MakeTroop<LandPirate_Strongman>, "LandTroops_Pirate_Strongman"},
    {{"lm0008"}, MakeTroop<LandPirate_CrabKnight>, "LandTroops_Pirate_CrabKnight"},
    {{"lm0009"}, MakeTroop<LandCateran_Foot>, "LandTroops_Cateran_Foot"},
    {{"lm0010"}, MakeTroop<LandCateran_Arrow>, "LandTroops_Cateran_Arrow"},
    {{"lm0011"}, MakeTroop<LandCateran_StrongMan>, "LandTroops_Cateran_Strongman"},
    {{"lm0012"}, MakeTroop<LandCateran_WolfKnight>, "LandTroops_Cateran_WolfKnight"},
    {{"lm0013"}, MakeTroop<LandFishMan_Foot>, "LandTroops_Fishman_Foot"},
    {{"lm0014"}, MakeTroop<LandFishMan_Magic>, "LandTroops_Fishman_Magic"},
    {{"lm0015"}, MakeTroop<LandFishMan_Shild>, "LandTroops_Fishman_Shild"},
    {{"lm0016"}, MakeTroop<LandFishMan_Knight>, "LandTroops_Fishman_Knight"},
    {{"lm0017"}, MakeTroop<LandBeast_Wolf>, "LandTroops_Wolf"},
    {{"lm0018"}, MakeTroop<LandBeast_Boar>, "Humanoid_yz"},
    {{"lm0019"}, nullptr, ""},
};

const TroopKind* FindTroopKind(const std::string& troopId) {
  for (const TroopKind& kind : LandNpcResDic)
    if (std::ranges::count(kind.ids, troopId)) return &kind;
  return nullptr;
}

LandNpcManager::Npc Standing(LandNpcManager::Npc npc) {
  npc->OnNone();
  return npc;
}

}  // namespace

LandNpcManager::Npc LandNpcManager::CreateCaptain(Text CapId, Vector2 pos, bool isFaceLeft,
                                                  const Rect& battleRect) {
  return Standing(
      MakeHeld<LandNpcCaptain>(KeldLandCalculator::GetCapData(CapId), CapId, pos, isFaceLeft, battleRect));
}

LandNpcManager::Npc LandNpcManager::CreateElite(Text eliteId, Text skill, int lv, Vector2 pos,
                                                bool isFaceLeft, const Rect& battleRect) {
  auto data = KeldLandCalculator::GetEliteData(eliteId, lv);
  return Standing(MakeHeld<LandNpcElite>(data, eliteId, skill, pos, isFaceLeft, battleRect));
}

LandNpcManager::Npc LandNpcManager::CreateTroop(Text capId, Text troopId, int lv, Vector2 pos,
                                                bool isFaceLeft, const Rect& battleRect) {
  const TroopKind* kind = FindTroopKind(troopId);
  if (!kind) tLog::LogError("没有处理这个npc id：" + troopId);
  if (!kind || !kind->make) return tLog::LogError("npc 没有初始化：" + troopId), nullptr;
  auto data = kind->IsMonster() ? KeldLandCalculator::GetTroopData(troopId, lv)
                                : KeldLandCalculator::GetSailorTroopData(capId, troopId, lv);
  return Standing(kind->make({data, pos, kind->res, isFaceLeft, battleRect}));
}

std::string LandNpcManager::GetTroopRes(Text troopId) {
  const TroopKind* kind = FindTroopKind(troopId);
  return kind ? kind->res : "";
}

}  // namespace KeldSea
