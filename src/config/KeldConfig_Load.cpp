// Reads the second mode's tables and derives the indexes from them.
#include <algorithm>

#include "config/EachRow.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/StringExtend.h"

namespace KeldSea {

void KeldConfig::LoadKeldConfigs() {
  LoadLandTroopFormDate_();
  LoadKXMapCfg_();
  LoadKXSailorCfg_();
  LoadKXBuildingCfg_();
  LoadKXNPCCfg_();
  LoadKXChatCfg_();
  LoadKXPortCfg_();
  LoadKXNpcFleetCfg_();
  LoadKXLandExploreCfgs_();
  LoadRoleAvatars_();
  LoadKXLandCapSkill_();
  LoadKXGoodsCfg_();
  LoadKXBuildingInfoCfg_();
  LoadKXShipCfg_();
  LoadKXTagCfg_();
  LoadKXPoolCfg_();
  LoadKXSpawnCfg_();
  LoadKXDropCfg_();
  LoadTIDConfig_();
  LoadKXTaskCfg_();
  LoadKXInvestCfg_();
  LoadSeaEventCfg_();
  LoadEquipCfgs_();
  LoadKXNoticeCfgs_();
  LoadKXWorldEventCfg_();
  LoadKXEventTipCfg_();
  LoadKXDiscoveryCfgs_();
  LoadKXTechCfgs_();
  LoadKXFactionCfg_();  // reads the ports
}

void KeldConfig::LoadLandTroopFormDate_() {
  TroopFormCfg = LandTroopFormData();
  TroopFormCfg.LoadFormDataJson();
}

void KeldConfig::LoadKXMapCfg_() {
  KXMapCfg = LoadJsonDictionary_("KXmap");
  KXDiffCfg = LoadJsonDictionary_("KXDiff");
  KXRegionCfg = LoadJsonDictionary_("KXRegion");
  KXMineCfg = LoadJsonDictionary_("kxminecfg");
  KXMatesOutput = LoadJsonDictionary_("kxmatesoutput");
  KXRewardCfg = LoadJsonDictionary_("kxreward");
  KXWeatherCfg = LoadJsonDictionary_("kxweather");
  KXWeatherBuffCfg = LoadJsonDictionary_("kxweatherbuff");
  KXTerrainCfg = LoadJsonDictionary_("KXTerrain");

  MapAreaCfg.Clear();
  Each(KXMapCfg, [](auto& id, auto& row) { MapAreaCfg[row.Str("area")].Set(row.Str("part"), id); });
  LoadMapPosCfg_();
}

void KeldConfig::LoadMapPosCfg_() {
  RegionPosDic.Clear();
  PosMapDic.Clear();
  MapPosDic.Clear();
  Each(KXRegionCfg, [](auto& id, auto& row) {
    auto place = Split(row.Str("loc"), ',');
    place.resize(2);
    RegionPosDic.Set({StringExtend::PInt(place[0]), StringExtend::PInt(place[1])}, id);
  });
  Each(KXMapCfg, [](auto& id, auto& row) {
    GridPos cell = GetMapCoor(row);
    PosMapDic.Set(cell, id);
    MapPosDic.Set(id, cell);
  });
}

// Regions fill the grid three to a row from the upper left, and so do the nine parts of each.
GridPos KeldConfig::GetMapCoor(const Row& mapCfg) {
  auto area = Split(mapCfg.Str("area"), '_');
  area.resize(2);
  int a = StringExtend::PInt(area[1]) - 1, p = mapCfg.Int("part");
  return {3 * (a % 3) + p % 3, 8 - 3 * (a / 3) - p / 3};
}

void KeldConfig::LoadKXSailorCfg_() {
  KXSailorRankUpDic = LoadJsonDictionary_("kxrankup");
  KXSailorCfg = LoadJsonDictionary_("kxsailor");
  KXSkillCfg = LoadJsonDictionary_("kxskill");
  KXSailorLevelUpDic = LoadJsonDictionary_("kxlevelup");
  KXSailorAbiUpDic = LoadJsonDictionary_("kxabilityup");
  KXSailorSkillUpDic = LoadJsonDictionary_("kxskillup");

  KXSailorRankDic.Clear();
  SailorLvStarDic.Clear();
  SailorStarUpLvDic.Clear();
  SailorAbiLvNeedDic.Clear();
  SailorSkillLvNeedDic.Clear();
  Each(KXSailorCfg, [](auto& id, auto& row) { KXSailorRankDic[row.Str("rare")].push_back(id); });
  Each(KXSailorRankUpDic, [](auto& id, auto& row) {
    SailorLvStarDic.Set(StringExtend::PInt(id), row.Int("maxlv"));
    SailorStarUpLvDic.Set(StringExtend::PInt(id), row.Int("slv"));
  });
  Each(KXSailorAbiUpDic,
       [](auto& id, auto& row) { SailorAbiLvNeedDic.Set(StringExtend::PInt(id), row.Int("slv")); });
  Each(KXSailorSkillUpDic,
       [](auto& id, auto& row) { SailorSkillLvNeedDic.Set(StringExtend::PInt(id), row.Int("slv")); });
}

void KeldConfig::LoadKXBuildingCfg_() {
  KXBuildingCfg = LoadJsonDictionary_("kxbuilding");
}

void KeldConfig::LoadKXNPCCfg_() {
  KXNPCCfg = LoadJsonDictionary_("kxnpc");
  KXIndoorNPCCfg = LoadJsonDictionary_("kxindoornpc");
}

void KeldConfig::LoadKXChatCfg_() {
  KXPaoChatCfg.Clear();
  Each(LoadJsonDictionary_("kxpaochat"),
       [](auto& id, auto& row) { KXPaoChatCfg.Set(id, WithoutNull(row.Texts("message"))); });
  KXEventChatCfg = LoadJsonDictionary_("kxeventchat");
  KXNpcChatCfg = LoadJsonDictionary_("kxnpcchat");
  KXFtueChatCfg = LoadJsonDictionary_("kxftuechat");
  KXStoryChatCfg = LoadJsonDictionary_("kxstorychat");
  KXSideStoryChatCfg = LoadJsonDictionary_("kxsidechat");
  KXMainRoleChatCfg = LoadJsonDictionary_("kxmainrole");
}

void KeldConfig::LoadKXPortCfg_() {
  KXPortCfg = LoadJsonDictionary_("kxport");
}

void KeldConfig::LoadKXNpcFleetCfg_() {
  KXNpcFleetCfg = {
      {Piratefleet, LoadJsonDictionary_("kxpfleet")},       {StoryMonster, LoadJsonDictionary_("kxmonster")},
      {StoryFleet, LoadJsonDictionary_("kxsfleet")},        {RobFleet, LoadJsonDictionary_("kxrobbank")},
      {EventMonster, LoadJsonDictionary_("kxmonsterbank")}, {StormFleet, LoadJsonDictionary_("kxstormbank")}};
  KXStoryBattleCfg = LoadJsonDictionary_("storybattle");
  KXNpcShipCfg = LoadJsonDictionary_("kxnpcship");
  KXFleetLvCfg = LoadJsonDictionary_("kxfleetlv");
  KXPortCannonCfg = LoadJsonDictionary_("kxportcannon");
  KXPortDefCfg = LoadJsonDictionary_("kxportdef");
  KXPortDefLvCfg = LoadJsonDictionary_("kxportdeflv");

  BattlePortDic.Clear();
  Each(KXPortDefCfg,
       [](auto& id, auto& row) { BattlePortDic[row.Str("region")][row.Str("class")].push_back(id); });
}

void KeldConfig::LoadKXLandExploreCfgs_() {
  KXLandMapCfg = LoadJsonDictionary_("landmap");
  KXLandEventsCfg = {{NormalExplore, LoadJsonDictionary_("vlandevent")},
                     {TRockExplore, LoadJsonDictionary_("tlandevent")},
                     {MRockExplore, LoadJsonDictionary_("mlandevent")}};
  KXLandBattleCfg = {{NormalExplore, LoadJsonDictionary_("vbattlebank")},
                     {TRockExplore, LoadJsonDictionary_("tbattlebank")},
                     {MRockExplore, LoadJsonDictionary_("mbattlebank")}};
  KXLandMonsterCfg = LoadJsonDictionary_("landmonsters");
  KXLandEliteCfg = LoadJsonDictionary_("landelite");
  KXLandDiffCfg = LoadJsonDictionary_("landdiff");
  KXLandSoldierCfg = LoadJsonDictionary_("landsoldier");
  KXAbiCfg = LoadJsonDictionary_("kxability");
  KXMatesCfg = LoadJsonDictionary_("KXMates");
  KXLandTaskBattleCfg = LoadJsonDictionary_("taskbattle");

  Each(KXMatesCfg, [](auto& id, auto& row) {
    if (id == CarrotId) CarrotName = row.Str("name");
    if (id == SelfSoulId) MaxSailorFragCount = row.Int("maxcount");
  });
}

void KeldConfig::LoadRoleAvatars_() {
  KXRoleAvatars.Clear();
  for (auto* name : {"KXsoldier", "KXskin", "KXgirl", "KXshort", "KXfat"})
    Each(LoadJsonDictionary_(name), [](auto& id, auto& row) { KXRoleAvatars.Set(id, row.Texts("part")); });
}

void KeldConfig::LoadKXLandCapSkill_() {
  KXLandCapSkillCfg = LoadJsonDictionary_("kxlandcapskill");
}

void KeldConfig::LoadKXGoodsCfg_() {
  KXGoodsCfg = LoadJsonDictionary_("kxgoods");
  KXGoodsTypeCfg = LoadJsonDictionary_("kxgoodstype");
  KXTreasureCfg = LoadJsonDictionary_("kxtreasure");
  KXMarketRankCfg = LoadJsonDictionary_("kxmarketrank");

  MaxTradeLv = 0;
  KXTreasureRankDic.Clear();
  Each(KXMarketRankCfg, [](auto& id, auto&) { MaxTradeLv = std::max(MaxTradeLv, StringExtend::PInt(id)); });
  Each(KXTreasureCfg, [](auto& id, auto& row) { KXTreasureRankDic[row.Str("rare")].push_back(id); });
}

void KeldConfig::LoadKXBuildingInfoCfg_() {
  KXBuildingInfoCfg = {{"kxb_001", LoadJsonDictionary_("kxbcommand")},
                       {"kxb_003", LoadJsonDictionary_("kxbshipyard")}};

  MaxTradeTeamCount = MaxBattleTeamCount = MaxShipBuildLine = 0;
  ShipBuildPosLockMap.Clear();
  Each(KXBuildingInfoCfg["kxb_001"], [](auto&, auto& row) {
    MaxTradeTeamCount = std::max(MaxTradeTeamCount, row.Int("tfleet"));
    MaxBattleTeamCount = std::max(MaxBattleTeamCount, row.Int("wfleet"));
  });
  Each(KXBuildingInfoCfg["kxb_003"], [](auto& id, auto& row) {
    int level = StringExtend::PInt(id), lines = row.Int("func");
    MaxShipBuildLine = std::max(MaxShipBuildLine, lines);
    ShipBuildPosLockMap.Set(lines, std::min(level, ShipBuildPosLockMap.Get(lines, level)));
  });
}

void KeldConfig::LoadKXShipCfg_() {
  KXShipCfg = LoadJsonDictionary_("kxship");
  KXShipUpCfg = LoadJsonDictionary_("kxlevel");
}

void KeldConfig::LoadKXTagCfg_() {
  KXTagCfg = LoadJsonDictionary_("kxtag");
}

void KeldConfig::LoadKXPoolCfg_() {
  constexpr GachaType NormalGacha{0}, GoldGacha{1};
  CardPoolDic = {{GoldGacha, LoadJsonDictionary_("goldpool")},
                 {NormalGacha, LoadJsonDictionary_("normalpool")}};
  StoreItemsCfg = LoadJsonDictionary_("storeitems");
  StoreExpCfg = LoadJsonDictionary_("storeExp");
  StoreFragCfg = LoadJsonDictionary_("storefrag");

  CardPoolRateDic.Clear();
  for (auto& [type, pool] : CardPoolDic) {
    auto& rates = CardPoolRateDic[type];
    Each(pool, [&](auto& id, auto& row) { rates.Set(id, row.Int("rate")); });
  }
}

void KeldConfig::LoadKXSpawnCfg_() {
  KXPirateSpawnCfg = LoadJsonDictionary_("piratespawn");
  KXFloatingSpawnCfg = LoadJsonDictionary_("floatspawn");
}

void KeldConfig::LoadKXDropCfg_() {
  KXRegionDropCfg = LoadJsonDictionary_("kxregiondrop");
  KXVLandDropCfg = LoadJsonDictionary_("vlanddrop");
  KXAITradeDropCfg = LoadJsonDictionary_("treasuredrop");
}

void KeldConfig::LoadTIDConfig_() {
  KXChatTid.Clear();
  KXPopUp.Clear();
  Each(LoadJsonDictionary_("kxchattid"), [](auto& id, auto& row) { KXChatTid.Set(id, row.AsString()); });
  Each(LoadJsonDictionary_("kxpopup"), [](auto& id, auto& row) { KXPopUp.Set(id, row.AsString()); });
}

void KeldConfig::LoadKXTaskCfg_() {
  KXMainTaskCfg = LoadJsonDictionary_("maintask");
  KXFTUECfg = LoadJsonDictionary_("kxftue");
  KXRankCfg = LoadJsonDictionary_("kxrank");
  KXCAchieveCfg = LoadJsonDictionary_("childach");
  KXAchieveInfoCfg = LoadJsonDictionary_("ChildAchInfo");
  KXSideTaskCfg = LoadJsonDictionary_("sidestory");
  KXFame = LoadJsonDictionary_("kxfame");

  KXAchieveLvDic.Clear();
  KXLvRankDic.Clear();
  Each(KXCAchieveCfg, [](auto& id, auto& row) { KXAchieveLvDic[row.Str("lv")].push_back(id); });
  Each(KXRankCfg, [](auto& id, auto& row) { KXLvRankDic.Set(row.Str("lv"), id); });
}

void KeldConfig::LoadKXInvestCfg_() {
  KXInvestCfg = LoadJsonDictionary_("kxinvest");
}

void KeldConfig::LoadSeaEventCfg_() {
  KXEventCfg = LoadJsonDictionary_("kxevents");
  KXEventCfgDic = {{SailEvent_TRock, LoadJsonDictionary_("trockbattle")},
                   {SailEvent_MRock, LoadJsonDictionary_("mrockbattle")},
                   {SailEvent_Pirate, LoadJsonDictionary_("pfleetbattle")},
                   {SailEvent_Monster, LoadJsonDictionary_("monsterbattle")},
                   {SailEvent_StormIsland, LoadJsonDictionary_("stormbattle")}};
}

void KeldConfig::LoadEquipCfgs_() {
  EquipCfg = LoadJsonDictionary_("kxequip");
  EquipEffecCfg = LoadJsonDictionary_("kxequipeffec");
  EquipCannon = LoadJsonDictionary_("kxcannoneffec");
}

void KeldConfig::LoadKXNoticeCfgs_() {
  KXDairyCfg = LoadJsonDictionary_("kxdairy");
  KXHistoryCfg = LoadJsonDictionary_("kxhistory");
}

void KeldConfig::LoadKXWorldEventCfg_() {
  KXWorldEventCfg = LoadJsonDictionary_("worldevent");
}

void KeldConfig::LoadKXEventTipCfg_() {
  KXEventTipCfg = LoadJsonDictionary_("eventtip");
}

void KeldConfig::LoadKXDiscoveryCfgs_() {
  KXDiscoveryCfg = LoadJsonDictionary_("kxdiscovery");
  KXDiscoveryRankCfg = LoadJsonDictionary_("kxdiscoveryrank");
}

void KeldConfig::LoadKXTechCfgs_() {
  KXTechCfg = LoadJsonDictionary_("kxcience");
}

void KeldConfig::LoadKXFactionCfg_() {
  KXFactionCfg = LoadJsonDictionary_("factions");
  KXFactionDevDiffCfg = LoadJsonDictionary_("facdevdiff");
  KXCMDevDiffCfg = LoadJsonDictionary_("cmdevdiff");

  KXFactionMaxDiffDev = -1;
  AIFactionBastPorts.clear();
  AIFactionBaseMaps.clear();
  CanTansferPorts.clear();
  Each(KXFactionDevDiffCfg,
       [](auto& id, auto&) { KXFactionMaxDiffDev = std::max(KXFactionMaxDiffDev, StringExtend::PInt(id)); });
  Each(KXFactionCfg, [](auto&, auto& row) {
    auto &type = row.Str("ftype"), &base = row.Str("base");
    if (type == "0") AIFactionBastPorts.push_back(base);
    if (type == "0" || type == "3") CanTansferPorts.push_back(base);
  });
  auto home = std::find(AIFactionBastPorts.begin(), AIFactionBastPorts.end(), MainPort);
  if (home != AIFactionBastPorts.end()) AIFactionBastPorts.erase(home);
  for (auto& port : AIFactionBastPorts) {
    auto* row = KXPortCfg.Find(port);
    AIFactionBaseMaps.push_back(row ? row->Str("map", "") : "");
    tLog::Log(AIFactionBaseMaps.back(), "AI主海", 3);
  }
}

}  // namespace KeldSea
