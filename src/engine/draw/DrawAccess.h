// The drawing's way into the private parts of what it draws.
#pragma once

#include "engine/draw/Brush.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Surface.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

struct DrawAccess {
  // How one thing is drawn: from its own space to pixels, and how much of it is seen.
  struct View {
    Matrix toPixels;
    float alpha = 1;
  };
  static void Draw(const Image& image, const View& view, Brush& brush);
  static void Draw(const Text& text, const View& view, Brush& brush);
  static void Draw(const Picture& picture, const View& view, Brush& brush);
  static void Draw(const Surface& surface, const View& view, Brush& brush);
  static void Draw(const Line& line, const View& view, Brush& brush);
  static void Draw(const Particles& particles, const View& view,
                   Brush& brush);  // view: from the world when not local

  static const TextLayout& Layout(const Text& text);
  static bool Opaque(const Image& image);  // nothing is seen through its rectangle

  // For the walk over the scene. Gone ones are among them.
  static const std::vector<Object*>& Children(const Object& o) { return o.children_; }
  static const std::vector<Component*>& Components(const Object& o) { return o.components_; }
  static int Layer(const Drawn& d) { return d.layer_; }
  static long long Age(const Drawn& d) { return d.born_; }
  static bool Masked(const Picture& p) { return p.masked_; }
  static long long Age(const Canvas& c) { return c.born_; }
  static const std::string& Layer(const Canvas& c) { return c.layer_; }
  static Camera* CameraOf(const Canvas& c) { return c.camera_.Get(); }
  static int Depth(const Camera& c) { return c.depth_; }
  static const std::vector<std::string>& Layers(const Camera& c) { return c.layers_; }
  static Color Background(const Camera& c) { return c.background_; }
  static float Pace(const Camera& c) { return c.pace_; }
  static bool IsMain(const Camera& c) { return c.main_; }

  // The place of a drawing layer from back to front; an unknown one counts as "Default".
  static int LayerNumber(std::string_view name);
};
