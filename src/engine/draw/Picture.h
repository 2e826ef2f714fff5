// What stands in the world: sprites, lines, particles, masks.
//
// Drawing layers from back to front: "Background", "IslandLayer", "Default", "Role Layer", "Forground", then
// "Cloud", "Fog" and "Weather". Within a layer by order, then by age. World canvases share this order.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Resources.h"

// The common part of what is drawn in the world.
class Drawn : public Component {
 public:
  void SetDrawingLayer(std::string_view name);
  const std::string& DrawingLayer() const;
  void SetOrder(int order) { order_ = order; }
  int Order() const { return order_; }
  void SetColor(Color color) { color_ = color; }
  const Color& GetColor() const { return color_; }
  void SetAlpha(float alpha) { color_.a = alpha; }
  // Counts what is drawn in the world, canvases included: of equal order, the younger lies on top.
  static long long NextAge();

 protected:
  Drawn() = default;
  friend struct DrawAccess;
  int layer_ = 2, order_ = 0;
  long long born_ = NextAge();
  Color color_;
};

class Picture : public Drawn {
 public:
  void SetSprite(std::string_view path);  // a missing one shows a stand-in
  void SetSprite(const Sprite* sprite) { sprite_ = sprite; }
  const Sprite* GetSprite() const { return sprite_; }
  Vector2 Size() const;  // in own units
  void SetMirrored(bool on) { mirrored_ = on; }
  // Shows the same side whichever way those it belongs to are turned: the sun stands still.
  void SetSteady(bool on) { steady_ = on; }
  void SetSize(Vector2 size, bool tiled = false) {
    size_ = size, tiled_ = tiled;
  }  // (0, 0): the sprite's own
  void SetGray(float gray) { gray_ = gray; }
  void SetMasked(bool on) { masked_ = on; }  // shows only inside the Mask nearest above or beside it

 private:
  friend struct DrawAccess;
  const Sprite* sprite_ = nullptr;
  Vector2 size_;
  float gray_ = 0;
  bool mirrored_ = false, tiled_ = false, masked_ = false, steady_ = false;
};

// An upright rectangle; masked pictures of the same group of objects show only inside it.
class Mask : public Component {
 public:
  void SetSize(Vector2 size) { size_ = size; }
  Vector2 Size() const { return size_; }

 private:
  Vector2 size_{1, 1};
};

// A figure of many sprites sorts as one.
class SortingGroup : public Drawn {};

class Line : public Drawn {
 public:
  void SetPoints(std::vector<Vector2> points) { points_ = std::move(points); }  // in its own space
  const std::vector<Vector2>& Points() const { return points_; }
  void SetShown(float count) { shown_ = count; }  // up to this many points, parts included; -1: all
  void SetWidth(float start, float end) { start_ = start, end_ = end; }
  void SetDashed(bool on) { dashed_ = on; }  // two dashes a unit of length
  void SetSprite(const Sprite* sprite) { sprite_ = sprite; }

 private:
  friend struct DrawAccess;
  std::vector<Vector2> points_;
  float shown_ = -1, start_ = 0.1f, end_ = 0.1f;
  bool dashed_ = false;
  const Sprite* sprite_ = nullptr;
};

// Sprays of small pictures. Set up in templates (key `particles`).
class Particles : public Drawn {
 public:
  struct Setup {
    std::string sprite;
    float rate = 10, rateEnd = -1;  // per second; from rate to rateEnd over `cycle`
    float cycle = 1, life = 1, lifeEnd = -1;
    int burst = 0, most = 500;
    Vector2 area, velocity, spread, gravity;
    float size = 1, sizeEnd = -1, turn = 0, spin = 0;  // turn -1: any
    bool along = false;                                // their right side leads
    bool moving = false;  // none leave while the object stands: foam behind a ship
    Color color, colorEnd;
    bool loop = true, local = false, start = true;
  };
  void Set(Setup setup);
  const Setup& Get() const { return setup_; }
  void Emit() { emitting_ = true; }
  void Stop() { emitting_ = false; }  // living ones finish
  bool Alive() const { return emitting_ || !bits_.empty(); }
  void SetDrift(Vector2 drift) { drift_ = drift; }  // a constant drift: wind

 protected:
  void Start() override;
  void Update() override;

 private:
  friend struct DrawAccess;
  struct Bit {
    Vector2 at, velocity;
    float age, life, turn, size;
  };
  void Spray(int count);
  Setup setup_;
  const Sprite* sprite_ = nullptr;
  std::vector<Bit> bits_;
  Vector2 drift_, last_;
  float age_ = 0, owed_ = 0;
  bool emitting_ = false;
};
