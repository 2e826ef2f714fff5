#include "ui/map/notices/KeldInvadeWarningPanel.h"

#include "game/faction/WorldEventBase.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const AnimName = "WorldEventWarningMain";
static const MadeFrom<KeldInvadeWarningPanel> madeKeldInvadeWarningPanel{
    "Prefab/KeldSeaMod/UI/WorldEvent/WorldEventWarning", {AnimName}};

void WorldEvent_PirateInvade::ShowWarningPanel() {
  KeldUIManager::CreatePanel<KeldInvadeWarningPanel>();
}

void KeldInvadeWarningPanel::Init() {
  SetSortingOrder(UIOrderLayer::Top);
  animator_->Play(AnimName);
  ActionOnAnimEnd(animator_.Get(), AnimName, {this, &KeldInvadeWarningPanel::End_});
}

}  // namespace KeldSea
