#include "ui/map/KeldUIFog.h"

#include <algorithm>

#include "core/StagioUtils.h"
#include "game/sea/scene/KeldWarFogManager.h"

namespace KeldSea {

static const char* const ResPath = "Prefab/KeldSeaMod/UI/Map/MapFog";
static const MadeFrom<KeldUIFog> made{ResPath};

// An unknown cell is covered, a known one clear; the edge between them runs over the cells beside it.
KeldUIFog* KeldUIFog::CreatMe(Object* parent, const std::vector<int>& fog) {
  auto* view = StagioUtils::CreateObjBinding<KeldUIFog>(ResPath, parent);
  auto unknown = [&](int col, int row) {
    auto cell = static_cast<size_t>(KeldWarFogManager::ColorBufferIdx(std::clamp(col, 0, FogWidth - 1), std::clamp(row, 0, FogHeight - 1)));
    return cell >= fog.size() || fog[cell] == 0;
  };
  std::vector<unsigned char> rgba;
  for (int row = 0; row < FogHeight; ++row)
    for (int col = 0; col < FogWidth; ++col) {
      int covered = 0;
      for (int r = -1; r <= 1; ++r)
        for (int c = -1; c <= 1; ++c) covered += unknown(col + c, row + r);
      auto alpha = static_cast<unsigned char>(unknown(col, row) ? 255 : covered * 255 / 14);
      rgba.insert(rgba.end(), {255, 255, 255, alpha});
    }
  view->fogImage->SetSprite(Resources::MakeSprite("MapFog", FogWidth, FogHeight, rgba.data()));
  return view;
}

}  // namespace KeldSea
