/*
 * Small rules on relations and on a nation's share of a sea's ports.
 */
#include "game/faction/KeldFactionCalculator.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/PairDataInt.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

int KeldFactionCalculator::CheckRelationNum(int num) {
  return std::clamp(num, KeldConfig::FactionMinFriend, KeldConfig::FactionMaxFriend);
}

// Zero is still friendly: -1 gives Enemy, 0 gives Friend.
FactionFriend KeldFactionCalculator::GetFriendByNum(int relation) {
  return relation < 0 ? FactionFriend::Enemy : FactionFriend::Friend;
}

// The sea is used without a test, so mapId must name an existing one.
float KeldFactionCalculator::GetMapForceValue(const std::string& mapId, const std::string& faction) {
  return KeldWorldData::me->GetSeaById(mapId)->GetFactionPortsCount(faction).GetRealRat();
}

}  // namespace KeldSea
