// Fog over what the fleet has not seen. It clears around the ship, softly, and stays clear for good.
//
// 100 x 100 cells in the order in which they are saved: the last cell of the last row comes first.
#pragma once

#include <string>
#include <vector>

#include "engine/draw/Surface.h"

class WarFogManager {
 public:
  static constexpr float HeroVisibleRange = 2.8f, ColorBufferSize = 1.42f;
  static constexpr int FogWidth = 100, FogHeight = 100;
  // As the sea's record remembers it, in the colour of its terrain.
  WarFogManager(const Rect& world, const std::vector<int>& seen, const std::string& terrain = {});
  WarFogManager(const WarFogManager&) = delete;
  ~WarFogManager();

  Ref<Object> WarFogObj;
  Rect WorldRect;

  void RefreshFogDisplay(Vector2 pos);  // each step: clears around the ship
  void LerpFog();                       // each step, after it: what is new fades in
  void ShowNow();                       // at once: on entering a sea
  void SetTint(Color color);            // by day its terrain's own
  const std::vector<bool>& GetFogColorData() const { return clear_; }
  static int ColorBufferIdx(int col, int row) { return FogWidth * FogHeight - 1 - FogWidth * row - col; }
  static Vector2 CalCBPos(int col, int row) {
    return {ColorBufferSize * (static_cast<float>(col) + 0.5f),
            ColorBufferSize * (static_cast<float>(row) + 0.5f)};
  }
  // The picture as it is shown, for the maps: one alpha per cell, row by row from below.
  static std::vector<unsigned char> GetFogTexture();
  // How thick it is at a place, 0 to 1, as it is shown. Beyond the sea's edge it is as at the edge.
  static float Thickness(Vector2 fromCorner);
  static float Sight(Vector2 fromCorner);  // 1 close to the ship, 0 far away
  static float Veil(Vector2 fromCorner);   // what the player sees of it, 0 to 1: both together

 private:
  using Cells = std::vector<float>;  // row by row from below; 1 is fog
  void SetVisible_(Vector2 pos, float range);
  void Soften_(int left, int right, int bottom, int top);
  std::vector<bool> clear_;
  Cells next_;
  static inline Cells current_;  // what is shown
  static inline Vector2 lookout_;
  bool fading_ = true;
};

// The fog as the player sees it: banks of mist that drift over the map, thin where they have just opened.
class FogPlane : public Surface {
 public:
  static constexpr float Closed = 0.8f;  // behind so much of a veil nothing is seen
  Vector2 Drift{0.05f, 0.02f};           // world units a second
  Rect WorldRect;

 protected:
  void Update() override;
  Corner At(Vector2 world) const override;
};

// Where the fog begins, single heaps of cloud stand over the sea and part before the ship. They drift with
// it.
class FogHeaps : public Component {
 public:
  Vector2 Drift;
  Color Tint;
  Rect WorldRect;

 protected:
  void LateUpdate() override;

 private:
  Picture& Next_(size_t& used);
  std::vector<Picture*> heaps_;
};
