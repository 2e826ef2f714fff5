#include "ui/map/notices/KeldInvadeWarningPanel.h"

namespace KeldSea {

static const char* const AnimName = "WorldEventWarningMain";
static const MadeFrom<KeldInvadeWarningPanel> madeKeldInvadeWarningPanel{
    "Prefab/KeldSeaMod/UI/WorldEvent/WorldEventWarning", {AnimName}};

void KeldInvadeWarningPanel::Init() {
  SetSortingOrder(UIOrderLayer::Top);
  animator_->Play(AnimName);
  ActionOnAnimEnd(animator_.Get(), AnimName, {this, &KeldInvadeWarningPanel::End_});
}

}  // namespace KeldSea
