#include "core/values/Utils.h"

#include <algorithm>
#include <cmath>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

// --- Chance

float Utils::RandomRange(float start, float end, int decimals) {
  return Round(Random::Game().Range(start, end), decimals);
}

bool Utils::RandomBool(float rRat) {
  return Random::Game().Range(1.0f, 10000.0f) <= rRat * 10000;
}

std::string Utils::RandomKey(const Counts& rDic) {
  int total = 0;
  for (auto& [key, weight] : rDic) {
    if (weight < 0) tLog::LogError("权重值错误");
    total += weight;
  }
  int draw = RandomRange(0, total), sum = 0;
  for (auto& [key, weight] : rDic) {
    if (weight == 0) continue;
    sum += weight;
    if (draw < sum) return key;
  }
  tLog::LogError("计算错误");
  return {};
}

std::vector<int> Utils::GetRandomFromList(int num, int ListLength, Random& random) {
  if (ListLength < num) {
    tLog::LogError("要挑选的数量大于给与List的长度");
    return {};
  }
  std::vector<int> pool(std::max(ListLength, 0)), picked;
  for (int i = 0; i < ListLength; ++i) pool[i] = i;
  for (int n = 0; n < num; ++n) {
    int i = random.Range(0, static_cast<int>(pool.size()));
    picked.push_back(pool[i]);
    pool.erase(pool.begin() + i);
  }
  return picked;
}

Vector2 Utils::RandomVector2() {
  auto x = static_cast<float>(RandomRange(-1000, 1000));
  auto y = static_cast<float>(RandomRange(-1000, 1000));
  return Vector2{x, y}.Unit();
}

Vector2 Utils::GetRandomPosCircle(Vector2 orign, float radius0, float radius1) {
  float radius = Random::Game().Range(radius0, radius1);
  return orign + RotateByAngle({radius, 0}, static_cast<float>(RandomRange(0, 360)), 1);
}

Vector2 Utils::GetRandomPosInRect(const Rect& rect, Vector2 pos, float r, float dis) {
  if (r <= dis) {
    LogFault("给与的最大距离小于最小距离，参数错误！");
    return {};
  }
  float left = std::max(pos.x - r / 2, rect.xMin()), right = std::min(pos.x + r / 2, rect.xMax());
  float bottom = std::max(pos.y - r / 2, rect.yMin()), top = std::min(pos.y + r / 2, rect.yMax());
  return GetRandomPosOutCircle({left, bottom, right - left, top - bottom}, pos, dis);
}

// The ring between the square of half side `dis` and the edge of `rect` is cut into twelve cells, three to
// each quadrant. One point is drawn in every cell that lies inside, and one of the points is chosen.
Vector2 Utils::GetRandomPosOutCircle(const Rect& rect, Vector2 pos, float dis) {
  std::vector<Vector2> points;
  auto draw = [&](float x0, float x1, float y0, float y1) {
    float x = Random::Game().Range(std::min(x0, x1), std::max(x0, x1));
    float y = Random::Game().Range(std::min(y0, y1), std::max(y0, y1));
    points.push_back({x, y});
  };
  for (int up : {1, -1})
    for (int side : {-1, 1}) {
      Vector2 edge{side < 0 ? rect.xMin() : rect.xMax(), up > 0 ? rect.yMax() : rect.yMin()};
      Vector2 corner = pos + Vector2{side * dis, up * dis}, inner = SetPosInRect(corner, rect);
      auto beside = [&] { draw(edge.x, corner.x, pos.y, inner.y); };
      auto beyond = [&] { draw(pos.x, inner.x, corner.y, edge.y); };
      if (CheckRect(rect, corner)) {
        draw(edge.x, corner.x, corner.y, edge.y);
        beside();
        beyond();
      } else {
        if (CheckRect(rect, {pos.x, corner.y})) beyond();
        if (CheckRect(rect, {corner.x, pos.y})) beside();
      }
    }
  tLog::Log("randomVec.Count:" + ToText(static_cast<int>(points.size())), "", 3);
  if (!points.empty()) return Random::Game().OneOf(points);
  tLog::LogError("未能找到范围内随机点，请检查参数是否传递正确。");
  return {};
}

// --- Geometry

Vector2 Utils::TransformVector2(const std::vector<std::vector<float>>& m, Vector2 pos) {
  if (m.size() != 2 || m[0].size() != 2 || m[1].size() != 2) {
    LogFault("传入矩阵不为2*2");
    return {};
  }
  return {pos.x * m[0][0] + pos.y * m[0][1], pos.x * m[1][0] + pos.y * m[1][1]};
}

Vector2 Utils::VerticalPoint(Vector2 p0, Vector2 l0, Vector2 l1) {
  Vector2 d = l1 - l0;
  return l0 + d * (Dot(p0 - l0, d) / Dot(d, d));
}

Vector2 Utils::GetIntersection(Vector2 a, Vector2 aEnd, Vector2 b, Vector2 bEnd) {
  bool aVertical = a.x == aEnd.x, bVertical = b.x == bEnd.x;
  if ((aVertical && bVertical) || (a.y == aEnd.y && b.y == bEnd.y)) return {};
  float kA = (aEnd.y - a.y) / (aEnd.x - a.x), kB = (bEnd.y - b.y) / (bEnd.x - b.x);
  if (bVertical) return {b.x, a.y - kA * a.x + kA * b.x};
  float cB = b.y - b.x * kB;
  if (aVertical) return {a.x, kB * a.x + cB};
  float x = (a.y - kA * a.x - cB) / (kB - kA);
  return {x, cB + kB * x};
}

Vector2 Utils::RotateByAngle(Vector2 dir, float angle, int clock) {
  float radians = static_cast<float>(clock) * angle * 0.017453292f;
  float sin = std::sin(radians), cos = std::cos(radians);
  return {dir.x * cos - dir.y * sin, dir.x * sin + dir.y * cos};
}

float Utils::AngleBetween(Vector2 a, Vector2 b) {
  float lengths = std::sqrt(a.SqrLength() * b.SqrLength());
  return lengths < 1e-15f ? 0 : std::acos(std::clamp(Dot(a, b) / lengths, -1.0f, 1.0f)) * 57.29578f;
}

Vector2 Utils::GetAnim8DirTag(Vector2 dir) {
  dir = dir.Unit();
  for (Vector2 tag :
       {GameConfig::dirLeft, GameConfig::dirLeftUp, GameConfig::dirUp, GameConfig::dirRightUp,
        GameConfig::dirRight, GameConfig::dirRightDown, GameConfig::dirDown, GameConfig::dirLeftDown})
    if (AngleBetween(dir, tag) <= 22.5f) return tag;
  return GameConfig::dirRight;
}

bool Utils::CheckRect(const Rect& rect, Vector2 pos) {
  return pos.x >= rect.xMin() && pos.x <= rect.xMax() && pos.y >= rect.yMin() && pos.y <= rect.yMax();
}

Vector2 Utils::SetPosInRect(Vector2 pos, const Rect& rect) {
  return {std::min(std::max(pos.x, rect.xMin()), rect.xMax()),
          std::min(std::max(pos.y, rect.yMin()), rect.yMax())};
}

// Where the line from pos along dir leaves the rectangle.
Vector2 Utils::GetRectIntersection(Vector2 pos, Vector2 dir, const Rect& rect) {
  if (!CheckRect(rect, pos)) {
    tLog::LogError("该点未在Rect内");
    return {};
  }
  tLog::Log(Format("({0},{1},{2},{3})", rect.x, rect.y, rect.width, rect.height), "rect", 3);
  Vector2 p1, p2, low{rect.xMin(), rect.yMin()}, high{rect.xMax(), rect.yMax()};
  if (dir.y > 0) p1 = GetIntersection(pos, pos + dir, {low.x, high.y}, high);
  if (dir.y < 0) p1 = GetIntersection(pos, pos + dir, low, {high.x, low.y});
  if (dir.x > 0) p2 = GetIntersection(pos, pos + dir, {high.x, low.y}, high);
  if (dir.x < 0) p2 = GetIntersection(pos, pos + dir, low, {low.x, high.y});
  if (p2 == Vector2()) return p1;
  if (p1 == Vector2()) return p2;
  return Distance(p1, pos) < Distance(p2, pos) ? p1 : p2;
}

float Utils::GetDis(int x0, int y0, int x1, int y1) {
  return Distance({static_cast<float>(x0), static_cast<float>(y0)},
                  {static_cast<float>(x1), static_cast<float>(y1)});
}
bool Utils::IsCollineation(int x0, int y0, int x1, int y1, int x2, int y2) {
  return static_cast<long long>(y2 - y0) * (x1 - x0) == static_cast<long long>(x2 - x0) * (y1 - y0);
}
bool Utils::IsGridNearBy(int oc, int orow, int c, int r) {
  return (oc - c) * (oc - c) + (orow - r) * (orow - r) <= 2;
}

std::vector<std::pair<int, int>> Utils::GetSwitchGridsIn9(int c, int r) {
  std::vector<std::pair<int, int>> cells;
  for (int i = 0; i < 3; ++i)
    for (int j = 0; j < 3; ++j)
      if (!IsGridNearBy(i, j, c, r)) cells.push_back({i, j});
  return cells;
}

bool Utils::IsFloat(float value) {
  return ToText(value).find('.') != std::string::npos;
}

// --- Quadratic curves

Vector2 Utils::GetBezier(Vector2 p0, Vector2 p1, Vector2 p2, float t) {
  return (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;
}

std::vector<Vector2> Utils::GetBezierPoints(Vector2 p0, Vector2 p1, Vector2 p2, int Count) {
  std::vector<Vector2> points;
  float step = 1.0f / static_cast<float>(Count - 1);
  for (int i = 0; i < Count; ++i) points.push_back(GetBezier(p0, p1, p2, static_cast<float>(i) * step));
  return points;
}

float Utils::GetBezierLength(Vector2 a, Vector2 b, Vector2 c) {
  float length = CalculateBezierValue(1, a, b, c) - CalculateBezierValue(0, a, b, c);
  if (!std::isfinite(length)) {  // the formula has no value for straight curves
    auto points = GetBezierPoints(a, b, c, 65);
    length = 0;
    for (size_t i = 1; i < points.size(); ++i) length += Distance(points[i - 1], points[i]);
  }
  tLog::Log(length, "贝塞尔曲线长度", 3);
  return length;
}

float Utils::CalculateBezierValue(float t, Vector2 A, Vector2 B, Vector2 C) {
  Vector2 a = 2 * (B - A), b = A + C - 2 * B;
  float K = 4 * Dot(a, b), J = 4 * Dot(b, b), M = Dot(a, a);
  float d = K + 2 * J * t, s = 2 * std::sqrt(J) * std::sqrt(M + K * t + J * t * t);
  return (d * s - (K * K - 4 * J * M) * std::log(d + s)) / (8 * J * std::sqrt(J));
}

// --- Texts

std::string Utils::GetVectorString(Vector2 v) {
  return Format("({0},{1})", CutToInt(v.x), CutToInt(v.y));
}
std::string Utils::GetTimeStr(float secondTime) {
  return Format("{0}:{1:D2}", CutToInt(secondTime / 60), CutToInt(secondTime) % 60);
}
std::string Utils::GetPercentStr(float value, int pvalue) {
  return ToText(Round(value * 100, pvalue)) + "%";
}

int Utils::CompareVerson(const std::string& verson0, const std::string& verson1) {
  auto first = Split(verson0, '.'), second = Split(verson1, '.');
  for (size_t i = 0; i < first.size(); ++i) {
    int a = ParseInt(first[i]), b = i < second.size() ? ParseInt(second[i]) : 0;
    if (a != b) return a > b ? 1 : -1;
  }
  return 0;
}

// --- JSON and counts

std::string Utils::TryJsonStr(const Json& data, const std::string& key, const std::string& defult) {
  return data.Str(key, defult);
}
int Utils::TryJsonInt(const Json& data, const std::string& key, int defult) {
  return data.Int(key, defult);
}
float Utils::TryJsonFloat(const Json& data, const std::string& key, float defult) {
  return data.Float(key, defult);
}

Json Utils::JoinJson(const Json& j1, const Json& j2) {
  Json joined = Json::Object();
  for (auto* json : {&j1, &j2})
    for (auto& [key, value] : json->Entries()) joined[key] = value;
  return joined;
}

Utils::Counts& Utils::AddDic(Counts& dic0, const Counts& dic1) {
  for (auto& [key, count] : dic1) dic0[key] += count;
  return dic0;
}
