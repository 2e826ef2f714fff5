// Scenes and what outlives them.
//
// A scene is a template under "Scene/"; the object made from it is the scene's first root object. One scene is
// shown at a time. Loading never happens inside the asking call: the old scene is destroyed in the next frame
// (its destroyed hooks run), then the new one is made and `onLoaded` gets its first root object.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Callback.h"

class Object;

class Scenes {
 public:
  // False, with an error line, while another load is under way.
  static bool Load(const std::string& name, SimpleCallback_Go onLoaded);
  static bool Loading();
  static float Progress();  // 0 to 1
  static const std::string& Name();
  static Object* First();   // first root object of the current scene; nullptr between scenes
  static std::vector<Object*> Tops();  // all top objects, in order

  // The one object that outlives all scenes, with its children: sound, timers, network, covers.
  static Object* Root();
};
