// Scenes and what outlives them.
//
// A scene is a template under "Scene/"; the object made from it is the scene's first root object. One scene
// is shown at a time. Loading never happens inside the asking call. From that call on the old scene is
// silent; at the end of the frame its destroyed hooks run; in the next one the new scene is made and
// `onLoaded` gets its first root object. The last picture stays until then.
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
  static Object* First();              // first root object of the current scene; nullptr between scenes
  static std::vector<Object*> Tops();  // all top objects, in order

  // Told once, while the last scene still stands, when the game ends.
  static void OnClose(SimpleCallback callback);

  // The one object that outlives all scenes, with its children: sound, timers, network, covers.
  static Object* Root();

 private:
  friend class Loop;
  static void Advance();  // once a frame
  static void Close();
};
