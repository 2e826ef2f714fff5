// The pictures that several screens of a landing party show.
#pragma once

#include <string>

class Image;

namespace KeldSea {

class LandSprites {
 public:
  static constexpr const char* Event = "Sprite/KeldSea/LandExplore/LandObjs/";

  static void ShowFace(Image& image, const std::string& icon);  // nothing for an empty name
  // On the ground and in the frame of his rarity.
  static void ShowCaptain(const std::string& capId, Image& face, Image& ground, Image& frame);
};

}  // namespace KeldSea
