// One hit of the first mode's sea battle: a shot, a ramming, a skill. Whoever fires makes it, shells carry
// it, and the unit that is hit works out what it loses.
#pragma once

#include <optional>
#include <string>

enum class BuffName { Fire = 0, Dizz = 1, Slow = 2, Freeze = 3, Fast = 4 };

struct BuffData {
  BuffName Name;
  float LifeTime;
  int Dmg = 0;  // of each burn
};

class DmgData {
 public:
  enum Kind { Cannon = 0, Clash = 1, Sailors = 2 };

  DmgData(float atk, float ksrat, int type, float offset = 0.6f)
      : Atk(atk), KsRat(ksrat), Type(type), Offset(offset) {}
  void SetBuff(const BuffData& buff) { Buff = buff; }

  float Atk = 0;  // durability, or sailors for that kind
  std::string Effect;
  std::optional<BuffData> Buff;   // put on whom it hits
  float KsRat = 0;                // sailors lost for each point of durability
  int Type = Cannon;              // a Kind
  float Speed = 0, LifeTime = 0;  // of a shell: units a step, seconds
  float Offset = 0;               // how far shots scatter
};
