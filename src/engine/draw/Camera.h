// Looks at the world, upright and without perspective; its size is half the visible height.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

class Camera : public Component {
 public:
  static Camera* Main();  // the one that a scene's template names main; a stand-in between scenes

  float Size() const { return size_; }
  void SetSize(float size) { size_ = size; }
  Vector2 Extent() const;                      // width and height that it shows, in world units
  Vector2 WorldToScreen(Vector2 world) const;  // screen units from the lower left
  Vector2 ScreenToWorld(Vector2 screen) const;

  void SetDepth(int depth) { depth_ = depth; }      // the greater draws over the lesser
  void SetLayers(std::vector<std::string> layers);  // draws only objects on these; empty: all but "UI"
  void SetPicks(bool on) { picks_ = on; }           // sprites with colliders hear touches through it
  bool Picks() const { return picks_; }
  void SetCovers(bool on) { covers_ = on; }  // its picture is whole: those of lesser depth draw nothing
  bool Covers() const { return covers_; }
  void SetMain(bool on) { main_ = on; }
  void SetBackground(Color color) { background_ = color; }
  // Heat shimmer over the finished picture: rows waver sideways by this share of the width. 0: none.
  void SetShimmer(float strength, float pace) { shimmer_ = strength, pace_ = pace; }
  float Shimmer() const { return shimmer_; }

 private:
  friend struct DrawAccess;
  friend struct UiAccess;
  float size_ = 6.4f, shimmer_ = 0, pace_ = 0.1f;
  int depth_ = 0;
  bool picks_ = true, covers_ = false, main_ = false;
  Color background_{0.1f, 0.2f, 0.25f, 1};
  std::vector<std::string> layers_;
};
