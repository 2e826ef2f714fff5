// What Utils asks of the engine's clock and of scene objects.
#include <random>

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Object.h"
#include "engine/scene/Time.h"

std::string Utils::RandomString(int length, bool useTimeStamp) {
  static constexpr std::string_view letters =
      "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
  std::string text;
  for (int i = 0; i < length; ++i) text += letters[RandomRange(0, static_cast<int>(letters.size()))];
  if (useTimeStamp) {
    std::string hex;
    for (auto ticks = static_cast<unsigned long long>(Time::Ticks()); ticks > 0; ticks /= 16)
      hex.insert(hex.begin(), letters[ticks % 16]);
    text += hex;
  }
  return text;
}

std::string Utils::GenerateUnRepeatNumStr(int codeCount) {
  static int rep = 0;  // tells calls within one tick of the clock apart
  long long ticks = Time::Ticks() + rep;
  rep = rep < 20000 ? rep + 1 : 0;
  std::minstd_rand random(static_cast<uint32_t>((ticks >> (rep % 64)) | ticks));
  std::string text;
  for (int i = 0; i < codeCount; ++i) text += static_cast<char>('0' + random() % 10);
  return text;
}

Rect Utils::TranformRectToWorld(const Object* transform, const Rect& rect) {
  tLog::Log(Format("({0},{1},{2},{3})", rect.x, rect.y, rect.width, rect.height), "orignRect", 3);
  Vector2 center = transform->WorldPoint(rect.Center()), scale = transform->WorldScale();
  return {center.x, center.y, rect.width * scale.x, rect.height * scale.y};
}

float Utils::GetAniLength(const Animator* animator, const std::string& clipName) {
  if (animator->HasClip(clipName)) return animator->ClipLength(clipName);
  LogLine("没有" + clipName + "动画,所在状态机游戏物体：" + animator->object()->Name());
  return 0;
}
