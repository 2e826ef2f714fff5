// A route on a map: a dashed line with a marker that shows how far the fleet has come, and an arrow that
// grows along a bow once. Points are places on the screen when it is made; the route then moves with its map.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldTeamLocationIcon;

enum class FleetLineStyle { TradeFleet = 0, BattleFleet = 1 };

class SegmentLine : public ViewObjBase {
 public:
  static SegmentLine* CreatMe(Object* parent, Vector2 startPos, Vector2 endPos);
  void SetPoint(float t);
  Vector2 GetPointPos() const { return PosPoint->Pos(); }

 private:
  Vector2 StartPos, EndPos;
  Child<Line> line_{this, "Line"};
  Child<Object> PosPoint{this, "PosPoint"};
  Child<Object> StartPoint{this, "StartPoint"};
  Child<Object> EndPoint{this, "EndPoint"};
};

class ArrowLine : public ViewObjBase {
 public:
  static constexpr float AnimTime = 1, ArrowHeadLength = 24, ArrowLineGap = 3;
  static ArrowLine* CreatMe(Object* parent, const std::vector<Vector2>& points);
  void SetColor(Color color);
  void PlayArrowAnim();

 protected:
  void Update() override;

 private:
  void SetLine_(size_t count);  // its first points, the head on the last
  std::vector<Vector2> Points;
  Child<Line> line_{this, "Line"};
  Child<Object> ArrowHead{this, "Head"};
  Child<Image> ArrowSprite{this, "Head"};
  bool IsPlayAnime = false;
  float animTimer = 0;
};

class MapLineView : public ViewObjBase {
 public:
  static MapLineView* CreatMe(Object* parent, FleetLineStyle lineType, Vector2 startPos, Vector2 endPos,
                              FloatSimpleCallback getRatCb, StringSimpleCallback getTimeCb);

  Ref<KeldTeamLocationIcon> CapIcon;
  FloatSimpleCallback GetRatCb;
  StringSimpleCallback GetTimeCb;
  Ref<SegmentLine> segmentLine;
  Ref<ArrowLine> arrowLine;

  void Refresh();
  void SetCapIcon(KeldTeamLocationIcon* icon);
  void HideArrowLine() { arrowLine->object()->SetActive(false); }
  void HideSegmentLine() { segmentLine->object()->SetActive(false); }

  static std::vector<Vector2> Bow(Vector2 from, Vector2 to, float bend);  // always upwards
};

}  // namespace KeldSea
