// Where the pictures lie that tables name by id: a folder, or the beginning of a name, to which the id is
// added.
#pragma once

namespace Icons {

inline constexpr const char* Mates = "Sprite/KeldSea/UI/Icon/Icon_Mates/";
inline constexpr const char* Goods = "Sprite/KeldSea/UI/Icon/Goods/";  // of a kind
inline constexpr const char* Roles = "Sprite/KeldSea/UI/Icon/Icon_Roles/";
inline constexpr const char* Busts = "Sprite/KeldSea/UI/Icon/Icon_Roles/bust/";  // large, cut out of paper
inline constexpr const char* Crew = "Sprite/KeldSea/Crew/";                      // from head to foot
inline constexpr const char* Quarters = "Sprite/KeldSea/Quarters/";              // sail, land or trade
inline constexpr const char* Nation = "Sprite/KeldSea/UI/Icon/Icon_Nation/";
inline constexpr const char* Task = "Sprite/KeldSea/UI/Icon/Icon_TaskCommon/";
inline constexpr const char* Treasure = "Sprite/KeldSea/UI/Icon/Icon_Treasure/";
inline constexpr const char* Rank = "Sprite/KeldSea/UI/Icon/Icon_Rank/";
inline constexpr const char* Events = "Sprite/KeldSea/UI/Icon/Icon_Events/";
inline constexpr const char* Encounters = "Sprite/KeldSea/Encounter/";  // the same from the deck
inline constexpr const char* Equip = "Sprite/KeldSea/UI/Icon/Icon_equip/";
inline constexpr const char* Troop = "Sprite/KeldSea/LandExplore/LandSoliderIcon/";
inline constexpr const char* LandMonster = "Sprite/KeldSea/LandExplore/LandMonsterIcon/";
inline constexpr const char* Draw = "Sprite/KeldSea/DrawIcon/Draws/ck_tx_";
inline constexpr const char* Port = "Sprite/UI/Icon/Icon_port/";
inline constexpr const char* Tag = "Sprite/UI/Icon/Icon_tag/";
inline constexpr const char* Skill = "Sprite/UI/Icon/Icon_skill/";
inline constexpr const char* Ship = "Sprite/UI/Icon/Icon_ship/";
inline constexpr const char* ShipUnderway = "Sprite/UI/Icon/Icon_ship/underway/";  // from the side
inline constexpr const char* Buff = "Sprite/Battle/BuffIcon/";
inline constexpr const char* BattleBanner = "Sprite/UI/BattleAtlas/";
inline constexpr const char* ClosedQuay = "Sprite/KeldSea/Berth/queue";  // 0 to 4, with others at it
inline constexpr const char* ShipAtSea = "Sprite/Environment/Ships/";
inline constexpr const char* Sighted = "Sprite/KeldSea/Sighted/";  // a ship and the sea about her
inline constexpr const char* Figure = "Sprite/FleetView/Role/";    // the parts that people are dressed in
inline constexpr const char* Building = "Sprite/Port/Building/";

// Of the first mode.
inline constexpr const char* Discovery = "Sprite/UI/Icon/Icon_discovery/";
inline constexpr const char* Material = "Sprite/UI/Icon/Icon_material/";
inline constexpr const char* Role = "Sprite/UI/Icon/Icon_role/";
inline constexpr const char* RoleBusts = "Sprite/UI/Icon/Icon_role/bust/";
inline constexpr const char* Banner = "Sprite/UI/map/";  // of a nation

// By rarity.
inline constexpr const char* Quality = "Sprite/KeldSea/UI/Icon/Icon_Quality/";
inline constexpr const char* QualityRole = "Sprite/KeldSea/UI/Icon/Icon_Quality/Role_";
inline constexpr const char* QualityMask = "Sprite/KeldSea/UI/Icon/Icon_Quality/Mask_";
inline constexpr const char* QualityBG = "Sprite/KeldSea/UI/Icon/Icon_Quality/BG_";

inline constexpr const char* Common = "Sprite/KeldSea/UI/Common/";
inline constexpr const char* StarA = "Sprite/KeldSea/UI/Common/starA";
inline constexpr const char* StarB = "Sprite/KeldSea/UI/Common/starB";

}  // namespace Icons
