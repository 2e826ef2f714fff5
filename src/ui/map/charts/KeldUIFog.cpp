#include "ui/map/charts/KeldUIFog.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "game/sea/scene/KeldWarFogManager.h"

namespace KeldSea {

static const MadeFrom<KeldUIFog> madeKeldUIFog{KeldUIFog::ResPath};

static constexpr float KnownRange = 8;  // round a place: its island

KeldUIFog* KeldUIFog::CreatMe(Object* parent, const std::vector<int>& fog,
                              const std::vector<Vector2>& known) {
  auto* view = StagioUtils::CreateObjBinding<KeldUIFog>(ResPath, parent);
  std::vector<bool> isCovered(FogWidth * FogHeight);
  for (int row = 0; row < FogHeight; ++row)
    for (int col = 0; col < FogWidth; ++col) {
      auto cell = static_cast<size_t>(KeldWarFogManager::ColorBufferIdx(col, row));
      Vector2 middle = KeldWarFogManager::CalCBPos(col, row);
      isCovered[static_cast<size_t>(row * FogWidth + col)] =
          (cell >= fog.size() || fog[cell] == 0) &&
          std::none_of(known.begin(), known.end(),
                       [&](Vector2 place) { return Distance(place, middle) < KnownRange; });
    }
  // The edge runs softly over two cells.
  std::vector<unsigned char> rgba;
  for (int row = 0; row < FogHeight; ++row)
    for (int col = 0; col < FogWidth; ++col) {
      float fog = 0;
      for (int r = -2; r <= 2; ++r)
        for (int c = -2; c <= 2; ++c)
          fog += isCovered[static_cast<size_t>(std::clamp(row + r, 0, FogHeight - 1) * FogWidth +
                                               std::clamp(col + c, 0, FogWidth - 1))];
      auto alpha = static_cast<unsigned char>(std::clamp(fog / 25 * 1.6f - 0.3f, 0.0f, 1.0f) * 255);
      rgba.insert(rgba.end(), {255, 255, 255, alpha});
    }
  view->fogImage->SetSprite(Resources::MakeSprite("MapFog", FogWidth, FogHeight, rgba.data()));
  return view;
}

}  // namespace KeldSea
