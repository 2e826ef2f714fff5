#include "ui/port/FactionIcon.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/faction/KeldFactionTools.h"

namespace KeldSea {

static const MadeFrom<FactionIcon> madeFactionIcon{FactionIcon::ResPath};

FactionIcon* FactionIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<FactionIcon>(ResPath, parent);
}

void FactionIcon::SetFaction(const std::string& factionId) {
  img_->SetSprite(Icons::Nation + KeldFactionTools::GetFactoinIcon(factionId));
}

}  // namespace KeldSea
