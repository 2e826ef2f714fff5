// The toolbox that both modes share: draws, plane geometry, curves, short texts, JSON readers with defaults,
// and sums of counts. All draws use the game's generator, so their order and number are part of the rules.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Random.h"
#include "engine/base/Vector2.h"

class Animator;
class Object;

class Utils {
 public:
  using Counts = Dic<std::string, int>;
  using Vector3 = std::array<float, 3>;  // x, y, z

  // --- Chance
  static int RandomRange(int start, int end) { return Random::Game().Range(start, end); }
  static float RandomRange(float start, float end, int decimals);
  static bool RandomBool(float rRat);
  static bool RandomRealBool(float rRat) { return RandomBool(rRat); }
  // Each key owns as much of the sum as it weighs. Empty when nothing has any weight.
  static std::string RandomKey(const Counts& rDic);
  // Different places, in drawn order.
  static std::vector<int> GetRandomFromList(int num, int ListLength, Random& random = Random::Game());
  template <class T>
  static void RandomOrderLs(std::vector<T>& ls);
  static Vector2 RandomVector2();
  static std::string RandomString(int length, bool useTimeStamp);
  static std::string GenerateUnRepeatNumStr(int codeCount);  // from the clock, not from the game's generator
  static Vector2 GetRandomPosCircle(Vector2 orign, float radius0, float radius1);
  // In the square of side r round pos, outside that of half side dis, inside rect.
  static Vector2 GetRandomPosInRect(const Rect& rect, Vector2 pos, float r, float dis);

  // --- Geometry
  static bool IsPosLeft(Vector2 oPos, Vector2 tPos) { return tPos.x - oPos.x <= 0; }
  static Vector2 TransformVector2(const std::vector<std::vector<float>>& matrix, Vector2 pos);
  static Vector2 VerticalClockWise(Vector2 dir) { return Vector2{-dir.y, dir.x}.Unit(); }
  static Vector2 VerticalUnClockwise(Vector2 dir) { return Vector2{dir.y, -dir.x}.Unit(); }
  static Vector2 VerticalPoint(Vector2 p0, Vector2 l0, Vector2 l1);  // foot of the perpendicular
  static float VerticalProjection(Vector2 orign, Vector2 other) { return Dot(other, orign.Unit()); }
  static Vector2 GetIntersection(Vector2 lineAStart, Vector2 lineAEnd, Vector2 lineBStart, Vector2 lineBEnd);
  static float AngleBetween(Vector2 a, Vector2 b);  // 0 to 180 degrees; 0 when one has no length
  static Vector2 RotateByAngle(Vector2 oDir, float angle, int clock);  // counter-clockwise for clock 1
  static Vector2 GetAnim8DirTag(Vector2 dir);                          // the nearest of the eight directions
  static bool CheckRect(const Rect& rect, Vector2 pos);                // edges count as inside
  static Vector2 SetPosInRect(Vector2 pos, const Rect& rect);
  static Vector2 GetRectIntersection(Vector2 pos, Vector2 dir, const Rect& rect);
  static Vector2 ScaleVector2(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
  static Vector2 UnScaleVector2(Vector2 a, Vector2 b) { return {a.x / b.x, a.y / b.y}; }
  static Vector3 ScaleVector3(const Vector3& a, const Vector3& b) {
    return {a[0] * b[0], a[1] * b[1], a[2] * b[2]};
  }
  static Vector3 UnScaleVector3(const Vector3& a, const Vector3& b) {
    return {a[0] / b[0], a[1] / b[1], a[2] / b[2]};
  }
  static float GetDis(int x0, int y0, int x1, int y1);
  static bool IsCollineation(int x0, int y0, int x1, int y1, int x2, int y2);
  static bool IsGridNearBy(int oc, int orow, int c, int r);  // the same cell or one of its neighbours
  static std::vector<std::pair<int, int>> GetSwitchGridsIn9(int c, int r);
  static bool IsEqual(float f0, float f1, float gap) { return std::abs(f0 - f1) < gap; }
  static bool IsFloat(float value);
  static Rect TranformRectToWorld(const Object* transform, const Rect& rect);

  // --- Quadratic curves
  static Vector2 GetBezier(Vector2 p0, Vector2 p1, Vector2 p2, float t);
  static std::vector<Vector2> GetBezierPoints(Vector2 p0, Vector2 p1, Vector2 p2, int Count);
  static float GetBezierLength(Vector2 vecA, Vector2 vecB, Vector2 vecC);
  static float CalculateBezierValue(float t, Vector2 A, Vector2 B, Vector2 C);

  // --- Texts
  static std::string GetVectorString(Vector2 v);
  static std::string GetTimeStr(float secondTime);            // 2:05
  static std::string GetPercentStr(float value, int pvalue);  // 12.5%
  static int CompareVerson(const std::string& verson0, const std::string& verson1);

  // --- JSON
  static bool HasJsonKey(const Json& data, const std::string& key) { return data.Has(key); }
  static std::string TryJsonStr(const Json& data, const std::string& key, const std::string& defult);
  static int TryJsonInt(const Json& data, const std::string& key, int defult);
  static float TryJsonFloat(const Json& data, const std::string& key, float defult);
  static Json MakeJsonCopy(const Json& oJson) { return oJson; }
  static Json JoinJson(const Json& j1, const Json& j2);

  // --- Dictionaries of counts
  static Counts MergeDic(Counts dic0, const Counts& dic1) { return AddDic(dic0, dic1); }
  static Counts& AddDic(Counts& dic0, const Counts& dic1);

  static float GetAniLength(const Animator* animator, const std::string& clipName);

 private:
  static Vector2 GetRandomPosOutCircle(const Rect& rect, Vector2 pos, float dis);
};

template <class T>
void Utils::RandomOrderLs(std::vector<T>& ls) {
  int count = static_cast<int>(ls.size());
  for (int i = 0; i < count; ++i) std::swap(ls[i], ls[RandomRange(i, count)]);
}
