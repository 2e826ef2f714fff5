// One leg of a ghost's or a spirit's way: a curve that bends to the left by a random amount.
#pragma once

#include "core/values/Utils.h"
#include "engine/scene/Time.h"

struct CurvedWay {
  CurvedWay() = default;
  CurvedWay(Vector2 from, Vector2 to, float speed)
      : StartPos(from), OffsetPos(GetOffsetPos(from, to)), EndPos(to) {
    MoveTime = std::max(Utils::GetBezierLength(StartPos, OffsetPos, EndPos) / speed, Time::Step);
  }

  static Vector2 GetOffsetPos(Vector2 s, Vector2 e) {
    Vector2 way = e - s;
    float along = Random::Game().Range(0.3f, 0.6f), aside = Random::Game().Range(0.4f, 0.8f);
    return s + way * along + Vector2{-way.y, way.x} * aside;
  }

  // One fixed step further; beyond its end the curve runs on.
  Vector2 Step() {
    Timer += Time::Step;
    return Utils::GetBezier(StartPos, OffsetPos, EndPos, Timer / MoveTime);
  }
  bool IsDone() const { return Timer > MoveTime; }

  Vector2 StartPos, OffsetPos, EndPos;
  float Timer = 0, MoveTime = Time::Step;
};
