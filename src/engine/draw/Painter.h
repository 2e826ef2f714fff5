// Walks the scene, puts what is seen into order, and draws it: every camera's world first, then the screens.
#pragma once

#include "engine/draw/Brush.h"

class Camera;
class Component;

class Painter {
 public:
  // Everything, or one object with what hangs below it.
  void Collect(const Object* only = nullptr);
  // Into the renderer; without one only the shapes are made. False, and nothing is drawn, when all looks as
  // it did the last time; `anew` draws it all the same.
  bool Paint(SDL_Renderer* renderer, bool anew = true);
  bool Empty() const { return cameras_.empty() && items_.empty(); }
  int CallCount() const { return brush_.CallCount(); }
  float TimesOver() const { return brush_.TimesOver(); }  // the last Paint covered the screen

 private:
  enum class Space : uint8_t { World, Screen };
  // The order: `outer` for the world's layers or the screens, `inner` within a group, then as found.
  struct Item {
    uint64_t outer, inner;
    int number;
    const Component* what;
    int kind, clip;
    Space space;
    float alpha;
    const Camera* only;  // of a canvas that lies before one camera
    Vector2 aside, larger;
    SDL_BlendMode blend;
    bool dusk;
  };
  struct Clip {
    Rect rect;
    Space space;
  };
  struct State {
    uint64_t outer = 0, inner = 0;
    bool canvas = false, group = false;
    Space space = Space::World;
    float alpha = 1;
    int clip = -1;
    const Camera* only = nullptr;
    Vector2 aside;  // of what has grown so much
    Vector2 larger{1, 1};
    SDL_BlendMode blend = SDL_BLENDMODE_BLEND;
  };

  void Walk(const Object& object, State state);
  void ThinDusk();
  static bool IsPlain(const Item& item);
  static bool Fills(const Item& item, const Matrix& toPixels);
  static bool Hide(const Item& item, Vector2& open, bool rows);
  int AddClip(const Rect& rect, Space space, int within);
  static Matrix SeenBy(const Item& item);  // from where it is to where it is seen
  int MaskOf(const Object& object, const Item& item);
  void Draw(const Item& item, const Matrix& fromWorld);
  void DrawWorld(const Camera& camera, size_t first, size_t end, SDL_Renderer* renderer);
  void DrawShimmer(const Camera& camera, SDL_Renderer* renderer, SDL_Texture* picture);
  void UseClip(int clip, const Matrix& toPixels);

  std::vector<Item> items_;
  std::vector<Clip> clips_;
  std::vector<const Camera*> cameras_;
  Color ground_;
  Brush brush_;
  int clipped_ = -1;
  const Rect* open_ = nullptr;  // what can be seen of the world, in pixels; none: all of it
};
