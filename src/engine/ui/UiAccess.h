// What the parts of the UI may do with each other's private sides: layout, templates and touch.
#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Element.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Widgets.h"

struct UiAccess {
  static constexpr float ScreenUnit = 0.01f;  // in world units

  // --- Elements as they stand, without settling rows first.
  static Vector2 Size(const Element& e);
  static void SetLaidSize(Element& e, Vector2 size);  // tells those below, not the row above
  static void SetRange(Element& e, Vector2 low, Vector2 high, Vector2 at, Vector2 size, Vector2 pivot);
  static void Place(Element& e, Vector2 lowerLeft);  // within its parent's rectangle
  static Vector2 LocalPos(const Element& e);
  static void SetLocalPos(Element& e, Vector2 local);
  static void SizeChanged(Element& e, bool tellAbove);
  static void SetCanvas(Element& e, bool on);  // it carries a canvas that is not nested
  static float CanvasUnit(const Element& e);   // of its space in the world
  static void FollowCameras();                 // those on cameras, once these have moved
  static void FollowScreen();
  // False: it is carried by its parent like any object.
  static bool CanvasToWorld(const Element& e, Matrix& world);
  static void Moved(Object* object);  // its place in the world is to be found anew

  // --- Layout.cpp
  static void Settle();  // places what waits for it
  static void Await(Layout* layout);
  static void Await(Text* text);
  struct Arranger;
  static void Arrange(Layout& layout);
  static Layout* RowAround(const Element& e);  // or column or grid that places it
  static void TellRowAround(const Element& e);
  static void Fit(Text& text);

  // --- Touch
  static bool TakesTouch(const Image& image, Vector2 own);  // within its rectangle

  // --- Templates
  static void SetTemplate(Object& object, const std::string& path);  // for error lines; `path` is kept
  static bool SetsWidth(const Layout& l) {
    return l.kind_ == Layout::Kind::Grid || (l.stretch_ && l.kind_ == Layout::Kind::Column);
  }
  static void SetOwnColor(Graphic& g, Color color) { g.color_ = g.own_ = color; }

  // --- Cameras that show something, the last drawn first.
  static std::vector<Camera*> Cameras();
  static bool Sees(const Camera& camera, const Object& object);
};
