#include "ui/map/charts/MapLineView.h"

#include <algorithm>
#include <cmath>

#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "ui/map/charts/KeldTeamLocationIcon.h"

namespace KeldSea {

static const char *const SegmentPath = "Prefab/KeldSeaMod/SFX/Arrow/SegmentLine",
                         *const ArrowPath = "Prefab/KeldSeaMod/SFX/Arrow/Arrow";
static const MadeFrom<SegmentLine> madeSegment{SegmentPath};
static const MadeFrom<ArrowLine> madeArrow{ArrowPath};
static constexpr Color TradeColor{0.3529412f, 0.3294118f, 0.6901961f, 1},
    BattleColor{0.8117647f, 0.2039216f, 0, 1};

// Lines count in world units, also on a screen.
static std::vector<Vector2> InUnits(std::vector<Vector2> points) {
  for (Vector2& point : points) point = point / 100;
  return points;
}

// --- The dashes

SegmentLine* SegmentLine::CreatMe(Object* parent, Vector2 startPos, Vector2 endPos) {
  auto* segment = StagioUtils::CreateObjBinding<SegmentLine>(SegmentPath, parent);
  segment->StartPos = segment->object()->LocalPoint(startPos);
  segment->EndPos = segment->object()->LocalPoint(endPos);
  segment->line_->SetPoints(InUnits({segment->StartPos, segment->EndPos}));
  segment->StartPoint->SetLocalPos(segment->StartPos);
  segment->EndPoint->SetLocalPos(segment->EndPos);
  return segment;
}

void SegmentLine::SetPoint(float t) {
  PosPoint->SetLocalPos(StartPos + (EndPos - StartPos) * std::clamp(t, 0.0f, 1.0f));
}

// --- The arrow

ArrowLine* ArrowLine::CreatMe(Object* parent, const std::vector<Vector2>& points) {
  auto* arrow = StagioUtils::CreateObjBinding<ArrowLine>(ArrowPath, parent);
  if (points.size() < 2) {
    LogFault("设置点的个数少于2：" + arrow->object()->Path());
    return arrow;
  }
  for (Vector2 point : points) arrow->Points.push_back(arrow->object()->LocalPoint(point));
  arrow->SetLine_(points.size());
  return arrow;
}

void ArrowLine::SetColor(Color color) {
  line_->SetColor(color);
  ArrowSprite->SetColor(color);
}

void ArrowLine::SetLine_(size_t count) {
  Vector2 tip = Points[count - 1];
  ArrowHead->SetLocalPos(tip);
  ArrowHead->Face(tip - Points[count - 2]);
  size_t shown = count;  // the line ends under the head
  while (shown > 2 && Distance(Points[shown - 1], tip) < ArrowHeadLength) --shown;
  line_->SetPoints(InUnits({Points.begin(), Points.begin() + static_cast<std::ptrdiff_t>(shown)}));
}

void ArrowLine::PlayArrowAnim() {
  IsPlayAnime = Points.size() > 1;
  Update();
}

void ArrowLine::Update() {
  if (!IsPlayAnime) return;
  animTimer += Time::UnscaledDelta();  // the game's clock stands while a map is open
  size_t last = Points.size() - 1;
  auto reached = static_cast<size_t>(std::ceil(animTimer / AnimTime * static_cast<float>(last)));
  SetLine_(std::clamp<size_t>(reached, 1, last) + 1);
  IsPlayAnime = animTimer < AnimTime;
}

// --- Both, with the fleet on them

std::vector<Vector2> MapLineView::Bow(Vector2 from, Vector2 to, float bend) {
  Vector2 way = to - from, side = Utils::VerticalClockWise(way);
  if (side.y < 0) side = -side;
  Vector2 middle = (from + to) / 2 + side * (way.Length() * bend);
  float length = Utils::GetBezierLength(from, middle, to);
  int count = std::isfinite(length)
                  ? std::max(10, static_cast<int>(std::ceil(length / ArrowLine::ArrowLineGap)))
                  : 10;
  return Utils::GetBezierPoints(from, middle, to, count);
}

MapLineView* MapLineView::CreatMe(Object* parent, FleetLineStyle lineType, Vector2 startPos, Vector2 endPos,
                                  FloatSimpleCallback getRatCb, StringSimpleCallback getTimeCb) {
  bool isTrade = lineType == FleetLineStyle::TradeFleet;
  auto* view = Object::Make(isTrade ? "TradeFleet" : "BattleFleet", parent)->Add<MapLineView>();
  view->GetRatCb = std::move(getRatCb);
  view->GetTimeCb = std::move(getTimeCb);
  view->segmentLine = SegmentLine::CreatMe(view->object(), startPos, endPos);
  view->arrowLine =
      ArrowLine::CreatMe(view->object(), Bow(startPos, endPos, Random::Decor().Range(0.3f, 0.5f)));
  view->arrowLine->SetColor(isTrade ? TradeColor : BattleColor);
  view->Refresh();
  return view;
}

void MapLineView::Refresh() {
  if (!GetRatCb) return LogFault("未赋值获取进度回调：" + object()->Path());
  segmentLine->SetPoint(GetRatCb());
  if (!CapIcon) return;
  CapIcon->SetPos(segmentLine->GetPointPos());
  CapIcon->SetTimeInfo(true, GetTimeCb());
}

void MapLineView::SetCapIcon(KeldTeamLocationIcon* icon) {
  CapIcon = icon;
  icon->object()->SetParent(object());
  Refresh();
}

}  // namespace KeldSea
