// Collects coloured and textured shapes and hands them to the renderer in few calls.
//
// What is drawn later lies on top. A shape joins an earlier call with the same texture when nothing drawn
// since lies under it; a coarse grid of the screen tells. Clipping cuts the shapes themselves, so it costs no
// call.
#pragma once

#include <SDL.h>

#include <array>
#include <optional>
#include <vector>

#include "engine/draw/Texture.h"
#include "engine/scene/Object.h"

class Brush {
 public:
  struct Point {
    Vector2 at;  // in pixels from the upper left
    float u = 0, v = 0;
    Color color;
  };

  void Begin(Vector2 pixels, std::optional<Color> ground = {});  // with one, Finish first fills all with it
  void SetClip(const Rect* pixels) { clipped_ = pixels != nullptr, clip_ = pixels ? *pixels : Rect(); }
  void SetBlend(SDL_BlendMode blend) { blend_ = blend; }  // of what follows
  // Whether any of it would be drawn. What would not needs no shapes, no letters and no file.
  bool Sees(const Matrix& toPixels, const Rect& own) const;
  // A convex shape. Without a texture it is plain.
  void Shape(Texture* texture, bool gray, const Point* points, int count);
  // An upright part of a picture: `own` in the space of `toPixels`, (u0, v0) its upper left corner.
  void Quad(Texture* texture, bool gray, const Matrix& toPixels, const Rect& own, float u0, float v0,
            float u1, float v1, Color color);
  bool Changed() const;  // what waits for Finish looks otherwise than what was collected before it
  void Finish(SDL_Renderer* renderer);
  int CallCount() const { return count_; }
  float TimesOver() const;  // how often what waits for Finish paints the screen

 private:
  static constexpr int Cells = 16, Reach = 16;
  struct Cover {
    int top, bottom;
    uint16_t columns;
  };
  struct Batch {
    Texture* texture;  // none: plain
    bool gray;
    SDL_BlendMode blend;
    std::array<uint16_t, Cells> taken;
    std::vector<SDL_Vertex> points;
    std::vector<int> indices;
    bool LooksLike(const Batch& other) const;
  };
  Batch& For(Texture* texture, bool gray, const Cover& cover);
  bool Outside(const Point* points, int count, Cover& cover, bool& cut) const;

  std::vector<Batch> batches_, batchesBefore_;
  int count_ = 0, countBefore_ = 0;
  std::optional<Color> ground_, groundBefore_;
  bool clipped_ = false;
  SDL_BlendMode blend_ = SDL_BLENDMODE_BLEND;
  Rect clip_;
  Vector2 pixels_;
};
