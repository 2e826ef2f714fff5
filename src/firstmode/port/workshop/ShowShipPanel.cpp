#include "firstmode/port/workshop/ShowShipPanel.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SoundMgr.h"
#include "engine/scene/Animator.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/frame/TeamInfoPanel.h"

static const MadeFrom<ShowShipPanel> madeShowShipPanel{"Prefab/UI/Panel/ShipbuildingPlant/ShowShipPanel"};
static const MadeFrom<BuildAnimationPanel> madeBuildAnimationPanel{
    "Prefab/UI/Panel/ShipbuildingPlant/ShipBuilding"};

void ShowShipPanel::Init(const std::string& ship) {
  SetSortingOrder(41);
  ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, [this] { Kill(); }});
  img_Ship->SetSprite(InfoImagePath + ship);
  txt_Name->SetText(GameConfig::ShipCfg[ship].Str("name"));
  txt_Info->SetText(GameConfig::ShipCfg[ship].Str("info"));
}

void BuildAnimationPanel::Init(SimpleCallback buildCompleteCallback) {
  SetSortingOrder(100);
  auto* animator = object()->Get<Animator>();
  animator->Play(AnimName);
  DelayDo({this, [this, buildCompleteCallback] { Kill(buildCompleteCallback); }},
          StagioUtils::GetAnimatorClipLength(animator, AnimName));
  Global::Main->soundMgr->PlaySound(SoundKey::Repair);
}
