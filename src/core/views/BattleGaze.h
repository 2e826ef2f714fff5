// What the camera follows in the sea battles of both modes: it shows a ship and those around it from as near
// as they allow.
#pragma once

#include <vector>

#include "core/views/SeaCamera.h"

struct BattleLight;
class SeaTerrianManager;

class BattleGaze : public ViewObjBase {
 public:
  void LightUp(SeaTerrianManager& sea, const std::string& water);  // before its first look

 protected:
  void LateUpdate() override;
  virtual void Look_() = 0;  // each frame, unless the camera is led elsewhere

  struct Seen {
    float distance;  // the nearest come in first, and those at 0 in any case
    Vector2 low, high;
  };
  static constexpr Vector2 Margin{1.1f, 2.2f};  // bars and buttons hide the edges
  static float Wide_();                         // the screen, by its height
  static float Tall_();                         // by the height of 1280: it shows as much from side to side

  // The sizes are half the visible height. `calm`: the seconds in which most of the way is made.
  void Frame_(Vector2 ship, std::vector<Seen> others, float nearest, float farthest, float calm = 1.2f);
  void Glide_(Vector2 to, float size, float calm = 1.2f);

  Ref<SeaCamera> rig_;

 private:
  float Steady_(float size, float melee);
  Vector2 Ahead_(Vector2 middle, float seconds);

  // Sets out and arrives softly: what it glides after glides as well.
  template <class T>
  struct Way {
    T ahead{};
    T Next(T at, T to, float part) {
      ahead += (to - at - ahead) * part;
      at += ahead * part;
      ahead = ahead * (1 - part);
      return at;
    }
  };
  Way<Vector2> way_;
  Way<float> zoom_;
  Vector2 middle_, drift_;  // of those it shows; and the way that it has made in a second for some time
  bool looked_ = false;
  bool holds_ = false;                       // the ship, since it came into the picture
  Ref<Object> over_;                         // what goes along
  const BattleLight* light_ = nullptr;       // none by night
  float lately_ = 0, before_ = 0, age_ = 0;  // the widest size of this round and of the last one
};
