// What the asset build made, by path without ending, in any letter case.
//
// Loaded once and kept. A missing one gives none and one line in the log.
#pragma once

#include <string>
#include <string_view>

#include "engine/base/Vector2.h"
#include "engine/scene/Component.h"

class Texture;

// A picture, or a part of an atlas page. 100 pixels are one world unit, one pixel is one screen unit.
struct Sprite {
  std::string path;
  int page = -1;  // of the atlas; -1: made in memory (texture)
  float x = 0, y = 0, width = 0, height = 0;
  Vector2 pivot{0.5f, 0.5f};
  float left = 0, top = 0, right = 0, bottom = 0;  // borders that keep their size when it is stretched
  Texture* texture = nullptr;
};

class Resources {
 public:
  static void Open(const std::string& folder);  // build/assets
  static const std::string& Folder();           // what was opened

  static const Sprite* GetSprite(std::string_view path);  // nullptr when missing
  static bool HasSprite(std::string_view path);
  static const Sprite* Missing();  // the stand-in that images show
  // A sprite of an atlas, by the atlas' path and the sprite's name.
  static const Sprite* GetSprite(std::string_view atlas, std::string_view name);
  // Alpha of 0.1 or more at that share of its width and height, from the lower left.
  static bool IsSolid(const Sprite* sprite, Vector2 share);
  // A picture made in memory, RGBA, rows from below; the same `name` replaces it.
  static const Sprite* MakeSprite(const std::string& name, int width, int height, const unsigned char* rgba);

  static bool HasText(std::string_view path);
  static std::string GetText(std::string_view path);  // a text file: tables, agreements; empty when missing

  static bool HasTemplate(std::string_view path);
  // Makes an object from a template, under a parent (keeping the template's local place) or at the top of the
  // scene. A missing template gives a visible stand-in and an error line.
  static Object* Create(std::string_view path, Object* parent = nullptr);
  // A child's place read from a template that is not built; (0, 0) when missing.
  static Vector2 ChildPlace(std::string_view path, std::string_view child);
};

// The way nearly every panel, widget and scene object is made: from its template, with its class.
template <class T>
T* CreateObjBinding(std::string_view path, Object* parent = nullptr) {
  return Resources::Create(path, parent)->template Add<T>();
}
