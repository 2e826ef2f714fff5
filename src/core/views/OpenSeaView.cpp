#include "core/views/OpenSeaView.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "core/views/SeaTerrianManager.h"
#include "engine/base/Number.h"
#include "engine/draw/Picture.h"

OpenSeaView::OpenSeaView(const Rect& world) : WorldRect(world) {}
OpenSeaView::~OpenSeaView() = default;

void OpenSeaView::Open() {
  InitRootObjs();
  InitViewMgrs();
  TimeManager& timer = Global::Main->SeaTimer;
  timer.RegisterBattleTimer(WaveTimerKey, {this, &OpenSeaView::InitWaves}, 5);
  timer.RegisterBattleTimer(CloudTimerKey, {this, &OpenSeaView::InitCloudDoodas}, 18);
}

void OpenSeaView::InitRootObjs() {
  ViewRootObj = Object::Make("ViewRoot");
  CloudBorderRoot = Object::Make("CloudBorader", ViewRootObj.Get());
}

void OpenSeaView::InitViewMgrs() {
  WaveMgr = std::make_unique<WaveManager>(ViewRootObj.Get());
  CloudMgr = std::make_unique<CloudManager>(ViewRootObj.Get());
}

void OpenSeaView::InitWater_(const std::string& water) {
  SeaTerrianMgr = std::make_unique<SeaTerrianManager>(Global::SeaCam->GetPos(), ViewRootObj.Get(), water);
}

void OpenSeaView::ViewUpdate() {
  if (SeaTerrianMgr) SeaTerrianMgr->UpdateSeaBG(Global::SeaCam->GetPos());
}

void OpenSeaView::InitCloudDoodas() {
  CloudMgr->GenarateClouds(Global::SeaCam->GetPos());
}

// The pictures are drawn with the open sea below (W) and to their right (H); the right side shows its own
// mirrored. Clouds stand upright, so the lower side, though mirrored, has pictures (S) that are turned back.
// Three of each kind take turns, so that no two alike are seen at once.
static void Dress(const Object* strip, char side, int turn) {
  auto* body = strip->Find<Picture>("body");
  body->SetSprite(std::string("Sprite/Environment/border-") + side + ToText(turn % 3));
  if (side == 's') body->object()->SetLocalScale({1, -1});
}

void OpenSeaView::InitCloudMasks() {
  auto strip = [this](char side, int turn, float x, float y, Vector2 mirror) {
    Object* one = Resources::Create(side == 'h' ? BorderHRes : BorderWRes, CloudBorderRoot.Get());
    Dress(one, side, turn);
    one->SetPos({WorldRect.x + x, WorldRect.y + y});
    Vector2 scale = one->LocalScale();
    one->SetLocalScale({scale.x * mirror.x, scale.y * mirror.y});
    CloudBorder.push_back(one);
  };
  const float w = WorldRect.width, h = WorldRect.height, half = CloudSize / 2, out = half + CloudOffsetY;
  for (int k = 1; k <= FloorToInt((w + CloudSize) / CloudSize) + 1; ++k) {
    float x = CloudSize * static_cast<float>(k) - half;
    strip('s', k, x, -out, {1, -1});
    strip('w', k, x, h + out, {1, 1});
  }
  // Those begin in the corner, with a cut that the clouds on the left do not hide.
  for (size_t first : {0u, 1u}) {
    Object* before = Resources::Create(BorderWRes, CloudBorder[first].Get());
    Dress(before, first == 0 ? 's' : 'w', 0);
    before->SetLocalPos({-CloudSize, 0});
  }
  for (int j = 0; j <= FloorToInt(h / CloudSize) + 2; ++j) {
    float y = CloudSize * static_cast<float>(j) - out;
    strip('h', j, -half - CloudOffsetX, y, {1, 1});
    strip('h', j, w + half + CloudOffsetX, y, {-1, 1});
  }
}

void OpenSeaView::SetCloudMasksBack() {
  constexpr float Wider = 1.06f;
  CloudBorderRoot->SetLocalScale(Wider);
  CloudBorderRoot->SetPos(WorldRect.Center() * (1 - Wider));
}

void OpenSeaView::OnDestory() {
  TimeManager& timer = Global::Main->SeaTimer;
  timer.UnRegisterBattleTimer(WaveTimerKey);
  timer.UnRegisterBattleTimer(CloudTimerKey);
  ViewRootObj->Destroy();
}
