// The whole field of a land battle as a strip: a mark for every fighter who stood there at the start, and a
// frame round what the camera sees.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class SeaCamera;

namespace KeldSea {

class LandNpcBase;

// Captains are blue and their soldiers green; the enemy's leaders are red, his soldiers yellow.
class LandNpcMapWidget : public ViewObjBase {
 public:
  static LandNpcMapWidget* CreateMe(const LandNpcBase* npc, Object* parent);
  void UpdatePos(const Rect& Map, const Rect& MapUI);

  const LandNpcBase* LandBattleNpc = nullptr;
  Child<Image> icon{this, ""};
};

class LandBattleMapRect : public ViewObjBase {
 public:
  static constexpr float Width = 120, ViewRat = 0.461760461f;

  void InitCamera(SeaCamera* camera);
  void UpdatePos(const Rect& Map, const Rect& MapUI);

 private:
  Child<Element> RectTs{this, ""};
  Ref<SeaCamera> mainCamera;
};

class LandBattleMap : public ViewObjBase {
 public:
  void Init(const Rect& map, const std::vector<LandNpcBase*>& npcs);
  void UpdateMap();

  std::vector<Ref<LandNpcMapWidget>> MapWidgets;

 protected:
  using ViewObjBase::Init;

 private:
  Rect Map;
  Child<Element> MapRect{this, ""};
  Child<Object> frame_{this, "CamerRect"};
  Ref<LandBattleMapRect> MapRectView;
};

}  // namespace KeldSea
