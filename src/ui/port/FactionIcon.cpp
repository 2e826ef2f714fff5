#include "ui/port/FactionIcon.h"

#include "core/views/StagioUtils.h"
#include "game/faction/KeldFactionTools.h"

namespace KeldSea {

static const char* const ResPath = "Prefab/KeldSeaMod/UI/FleetBattle/ForceTeamWidget";
static const MadeFrom<FactionIcon> made{ResPath};

FactionIcon* FactionIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<FactionIcon>(ResPath, parent);
}

void FactionIcon::SetFaction(const std::string& factionId) {
  img_->SetSprite("Sprite/KeldSea/UI/Icon/Icon_Nation/" + KeldFactionTools::GetFactoinIcon(factionId));
}

}  // namespace KeldSea
