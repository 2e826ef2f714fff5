#include "firstmode/sea/ExploreViewMgr.h"

#include "config/GameConfig.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/FloatingViewObj.h"
#include "firstmode/sea/MyFleet.h"

ExploreViewMgr::ExploreViewMgr(Shared<AreaMapData> sea)
    : ViewManagerBase(AreaMapData::MapRect), sea_(std::move(sea)) {}
ExploreViewMgr::~ExploreViewMgr() = default;

void ExploreViewMgr::Open() {
  ViewManagerBase::Open();
  warFogMgr = std::make_unique<WarFogManager>(WorldRect, sea_->FogData,
                                              GameConfig::TerreinCfg[sea_->TerrainID].Str("landforms"));
}

void ExploreViewMgr::InitRootObjs() {
  ViewManagerBase::InitRootObjs();
  IslandRoot = Object::Make("Islands", ViewRootObj.Get());
  FloatingRoot = Object::Make("Floatings", ViewRootObj.Get());
}

void ExploreViewMgr::InitIslands() {
  for (auto& island : sea_->AreaIslands) {
    auto* view = IslandViewObj::CreateMe(*island, IslandRoot.Get(), *sea_);
    if (view->AABB) sea_->LoadMapObstacle(view->GetAABB());
    IslandObjs.push_back(view);
  }
}

void ExploreViewMgr::InitFloating() {
  for (auto& floating : sea_->AreaFloating)
    if (!floating->IsLooted) FloatingObjs.push_back(FloatingViewObj::CreateMe(floating, FloatingRoot.Get()));
}

void ExploreViewMgr::ViewUpdate() {
  ViewManagerBase::ViewUpdate();
  warFogMgr->RefreshFogDisplay(Global::exploreMain->myShip->GetPos());
  warFogMgr->LerpFog();
}
