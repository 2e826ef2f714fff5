#include "battle/land/LandBattleView.h"

#include <algorithm>

#include "battle/land/LandBattleMain.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/SeaTerrianManager.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/draw/Camera.h"
#include "game/state/TheGame.h"

namespace KeldSea {

static const MadeFrom<LandBattleBackground> madeBackground{LandBattleBackground::Res};

LandBattleBackground* LandBattleBackground::CreateMe() {
  return StagioUtils::CreateObjBinding<LandBattleBackground>(Res);
}

void LandBattleBackground::Init(const std::string& terrain) {
  Ground = BGRes + terrain;
  for (Picture* picture : pictures_->GetAllBelow<Picture>()) picture->SetSprite(Ground);
  for (Picture* picture : Far->object()->GetAllBelow<Picture>()) picture->SetSprite(FarRes + terrain);
  for (Picture* picture : near_->GetAllBelow<Picture>()) picture->SetSprite(WayRes + ("Near_" + terrain));
  sky_->SetSprite(WayRes + ("Sky_" + terrain));
  Camera::Main()->SetBackground({0.66f, 0.81f, 0.83f, 1});
}

// What is near passes by faster than the ground.
void LandBattleBackground::LateUpdate() {
  constexpr float Faster = 0.3f;
  const Camera& camera = *Camera::Main();
  const Vector2 eye = camera.object()->Pos();
  near_->SetPos(eye);
  near_->SetLocalScale(camera.Size() / LandBattleMain::FightingSize);
  row_->SetLocalPos({-Faster * eye.x, row_->LocalPos().y});
  sky_->object()->SetPos({eye.x, sky_->object()->Pos().y});
  // In most fights the horizon lies behind the small chart; then it is not painted.
  constexpr float Horizon = 4.25f, Bars = 1 / 3.0f;  // with the chart as high as this part of the width
  const float open = eye.y + camera.Size() - Bars * camera.Extent().x - Horizon;
  sky_->SetAlpha(std::clamp(open / 0.15f, 0.0f, 1.0f));
  // Only the first look has room for whole coasts and ships.
  Far->SetAlpha(std::clamp(camera.Size() - LandBattleMain::OpeningSize + 1, 0.0f, 1.0f));
}

void LandBattleView::Open() {
  KeldViewManagerBase::Open();
  InitWaves();
  InitCloudDoodas();
  CloudMgr->ShowOnlyShadows(true);
  const std::string& seaTerrain = KeldConfig::KXMapCfg[World().CurSeaId].Str("terrainid");
  InitTerrian(seaTerrain);
  SeaTerrianMgr->ShowOnly({2.9f, 4.7f});  // from the beach to the coasts beyond
  BattleViewRoot = Object::Make("BattleViewRoot");
  BGObj = LandBattleBackground::CreateMe();
  BGObj->Init(Ground_(seaTerrain));
  BGObj->object()->SetParent(BattleViewRoot.Get());
  LeftPosGroup = BGObj->LeftSide;
  RightPosGroup = BGObj->RightSide;
}

// The world goes on remembering a port that was left, so it counts only when the battle is said to be there.
std::string LandBattleView::Ground_(const std::string& seaTerrain) const {
  const Row* port = isAtPort_ ? KeldConfig::KXPortCfg.Find(World().ExplorePortId) : nullptr;
  return port ? port->Str("terrain") : KeldConfig::KXTerrainCfg[seaTerrain].Str("landtrerrain");
}

void LandBattleView::OnDestory() {
  KeldViewManagerBase::OnDestory();
  BattleViewRoot->Destroy();
}

Object* LandBattleView::Mark_(bool isLeft, int num, const char* below) const {
  if (num < 1 || num > KeldConfig::MaxLandBattleTeamCount)
    return tLog::LogError("获取坐标id错误" + ToText(num)), nullptr;
  return isLeft ? LeftPosGroup->Find("LeftPos" + ToText(num) + below)
                : RightPosGroup->Find("RightPos" + ToText(num) + below);
}

static Vector2 PlaceOfMark(const Object* mark) {
  return mark ? mark->Pos() : Vector2{};
}

Vector2 LandBattleView::GetAreanLeftPos(int num) const {
  return PlaceOfMark(Mark_(true, num, ""));
}
Vector2 LandBattleView::GetAreanRightPos(int num) const {
  return PlaceOfMark(Mark_(false, num, ""));
}
Vector2 LandBattleView::GetLeftFleetPos() const {
  return PlaceOfMark(LeftPosGroup->Find("LeftFleetPos"));
}
Vector2 LandBattleView::GetRightFleetPos() const {
  return PlaceOfMark(RightPosGroup->Find("RightFleetPos"));
}

}  // namespace KeldSea
