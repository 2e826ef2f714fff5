// What quick starts share with the script command `given`.
#pragma once

#include <string>

#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"

namespace KeldSea::Given {

// A sound ship, and its captain hired and occupied.
Shared<KeldShipData> Commanded(const std::string& shipId, const std::string& captain, SailorAllotType post);
void RaiseOffice();  // by one level
void Siege(const std::string& nation, const std::string& port);

}  // namespace KeldSea::Given
