#include "ui/framework/boxes/KeldBuildAnimationPanel.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

static const char* const BuildingClip = "ShipBuilding";
static const MadeFrom<KeldBuildAnimationPanel> madeKeldBuildAnimationPanel{
    "Prefab/UI/Panel/ShipbuildingPlant/ShipBuilding", {BuildingClip}};

void KeldBuildAnimationPanel::Init(SimpleCallback buildCompleteCallback) {
  BuildComplete = std::move(buildCompleteCallback);
  SetSortingOrder(UIOrderLayer::Top);
  animator->Play(BuildingClip);
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::Repair);
  DelayDo({this, &KeldBuildAnimationPanel::End},
          StagioUtils::GetAnimatorClipLength(animator.Get(), BuildingClip));
}

void KeldBuildAnimationPanel::End() {
  BuildComplete();
  Kill();
}

}  // namespace KeldSea
