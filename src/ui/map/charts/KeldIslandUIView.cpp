#include "ui/map/charts/KeldIslandUIView.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"

namespace KeldSea {

static const MadeFrom<KeldIslandUIView> madeKeldIslandUIView{KeldIslandUIView::ResPath};
static constexpr const char* Pictures = "Sprite/Environment/Preview/";
static constexpr float PixelsPerUnit = 15;  // of those pictures: a small part of the island's own
static constexpr float Larger = 2.2f;       // than they are, as charts draw them

KeldIslandUIView* KeldIslandUIView::CreateMe(const Shared<KeldIslandData>& iData, const Rect& rect,
                                             Object* parent, const std::string& tid) {
  return Show_(iData, rect, parent, KeldConfig::KXTerrainCfg[tid].Str("landforms"));
}

KeldIslandUIView* KeldIslandUIView::CreateCoast(const Shared<KeldIslandData>& iData, const Rect& rect,
                                                Object* parent) {
  return Show_(iData, rect, parent, "coast");
}

KeldIslandUIView* KeldIslandUIView::Show_(const Shared<KeldIslandData>& iData, const Rect& rect,
                                          Object* parent, const std::string& look) {
  auto* view = StagioUtils::CreateObjBinding<KeldIslandUIView>(ResPath, parent);
  view->myData = iData;
  view->SetLocalPos(StagioUtils::TransformRectPos(KeldMapData::MapRect, rect, iData->Pos));
  view->image_->SetSprite(Pictures + iData->IslandID + "_" + look);
  view->image_->SetNativeSize();
  float scale = rect.width / KeldMapData::MapRect.width / PixelsPerUnit * Larger;
  view->SetLocalScale(scale, scale);
  return view;
}

}  // namespace KeldSea
