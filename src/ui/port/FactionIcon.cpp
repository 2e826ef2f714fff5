/*
 * Creates the icon and gives it a faction's sprite, whose path PathOf builds from the nation
 * prefix and the icon name that KeldFactionTools finds for the id.
 */
#include "ui/port/FactionIcon.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/faction/KeldFactionTools.h"

namespace KeldSea {

static const MadeFrom<FactionIcon> madeFactionIcon{FactionIcon::ResPath};

FactionIcon* FactionIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<FactionIcon>(ResPath, parent);
}

std::string FactionIcon::PathOf(const std::string& factionId) {
  return Icons::Nation + KeldFactionTools::GetFactoinIcon(factionId);
}

void FactionIcon::SetFaction(const std::string& factionId) {
  img_->SetSprite(PathOf(factionId));
}

}  // namespace KeldSea
