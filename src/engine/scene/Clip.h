// One animation of a template: what changes when. Read from the key `clips` (docs/templates.md), played by an
// Animator.
#pragma once

#include <array>
#include <string>
#include <vector>

struct Track {
  enum class Kind {
    At,  // an element's place from its anchor, else the local place
    Scale,
    Turn,
    Alpha,  // of the subtree
    Color,  // of its image, text or picture
    Sprite,
    On,    // shown or hidden
    Size,  // of an element or picture
    Fill,
    Collider,  // its size; it is off while that is 0
    ColliderOffset,
    ColliderOn,
  };
  struct Key {
    float time = 0;                // in seconds from the clip's start
    std::array<float, 4> value{};  // as many as the kind needs; On: 0 or 1
    std::string sprite;
  };

  Kind kind = Kind::At;
  std::string child;      // path from the animator's object; empty: the object itself
  std::vector<Key> keys;  // by time
};

struct Clip {
  enum class Ease { Linear, Smooth, Step };

  std::string name;
  std::string next;  // the state that follows; empty: it stays in its last pose
  float length = 0;  // in seconds
  bool loop = false;
  bool anywhere = false;     // starts by itself at any moment of it
  Ease ease = Ease::Linear;  // between two keys; sprites, On and ColliderOn always jump
  std::vector<Track> tracks;
};
