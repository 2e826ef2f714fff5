#include "ui/framework/boxes/KeldBuildAnimationPanel.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

static const char* const AnimName = "ShipBuilding";
static const MadeFrom<KeldBuildAnimationPanel> madeKeldBuildAnimationPanel{
    "Prefab/UI/Panel/ShipbuildingPlant/ShipBuilding", {AnimName}};

void KeldBuildAnimationPanel::Init(SimpleCallback buildCompleteCallback) {
  BuildComplete = std::move(buildCompleteCallback);
  SetSortingOrder(UIOrderLayer::Top);
  animator->Play(AnimName);
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::Repair);
  DelayDo({this, &KeldBuildAnimationPanel::End},
          StagioUtils::GetAnimatorClipLength(animator.Get(), AnimName));
}

void KeldBuildAnimationPanel::End() {
  BuildComplete();
  Kill();
}

}  // namespace KeldSea
