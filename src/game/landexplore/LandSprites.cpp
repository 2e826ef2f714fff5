/*
 * Puts a captain's face, ground and frame on screen from his config row.
 */
#include "game/landexplore/LandSprites.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

// Switches the image off for an empty name, so an earlier face does not linger, and on again
// otherwise.
void LandSprites::ShowFace(Image& image, const std::string& icon) {
  image.SetEnabled(!icon.empty());
  if (!icon.empty()) image.SetSprite(Icons::Roles + icon);
}

void LandSprites::ShowCaptain(const std::string& capId, Image& face, Image& ground, Image& frame) {
  const Row& sailor = KeldConfig::KXSailorCfg[capId];
  ShowFace(face, sailor.Str("icon"));
  ground.SetSprite(Icons::Quality + sailor.Str("rare"));
  frame.SetSprite(Icons::QualityMask + sailor.Str("rare"));
}

}  // namespace KeldSea
