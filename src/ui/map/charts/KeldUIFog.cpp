#include "ui/map/charts/KeldUIFog.h"

#include <algorithm>
#include <cmath>

#include "core/views/StagioUtils.h"
#include "core/views/WarFogManager.h"

namespace KeldSea {

static const MadeFrom<KeldUIFog> madeKeldUIFog{KeldUIFog::ResPath};

static constexpr float KnownRange = 13;  // round a place: its island

static constexpr int Cells = KeldUIFog::FogWidth, Fine = 5;  // pixels for a cell

static size_t FogCell(int col, int row) {
  return static_cast<size_t>(std::clamp(row, 0, Cells - 1) * Cells + std::clamp(col, 0, Cells - 1));
}

// Each cell as the mean of the 25 about it, so that the edge becomes round.
static std::vector<float> Softened(const std::vector<bool>& isCovered) {
  std::vector<float> fog(isCovered.size());
  for (int row = 0; row < Cells; ++row)
    for (int col = 0; col < Cells; ++col)
      for (int r = -2; r <= 2; ++r)
        for (int c = -2; c <= 2; ++c) fog[FogCell(col, row)] += isCovered[FogCell(col + c, row + r)] / 25.0f;
  return fog;
}

// Parchment with slanting strokes, and a line of ink where the known water begins.
static std::vector<unsigned char> Hatched(const std::vector<float>& fog) {
  constexpr int Side = Cells * Fine, Strokes = 9;
  constexpr float Edge = 0.72f;
  constexpr float Paper[] = {240, 222, 174}, Ink[] = {106, 68, 36};
  std::vector<unsigned char> rgba(Side * Side * 4);
  unsigned char* pixel = rgba.data();
  for (int y = 0; y < Side; ++y)
    for (int x = 0; x < Side; ++x, pixel += 4) {
      const int col = (x + Fine / 2) / Fine - 1, row = (y + Fine / 2) / Fine - 1;
      const float u = static_cast<float>((x + Fine / 2) % Fine) / Fine,
                  v = static_cast<float>((y + Fine / 2) % Fine) / Fine;
      const float depth =
          std::lerp(std::lerp(fog[FogCell(col, row)], fog[FogCell(col + 1, row)], u),
                    std::lerp(fog[FogCell(col, row + 1)], fog[FogCell(col + 1, row + 1)], u), v) -
          Edge;
      const float ink = std::max((x + y) % Strokes == 0 ? 0.2f : 0, 0.8f - std::fabs(depth) * 11);
      for (int c = 0; c < 3; ++c) pixel[c] = static_cast<unsigned char>(std::lerp(Paper[c], Ink[c], ink));
      pixel[3] = static_cast<unsigned char>(std::clamp(1 + depth * 18, 0.0f, 1.0f) * 255);
    }
  return rgba;
}

KeldUIFog* KeldUIFog::CreatMe(Object* parent, const std::vector<int>& fog,
                              const std::vector<Vector2>& known) {
  auto* view = StagioUtils::CreateObjBinding<KeldUIFog>(ResPath, parent);
  std::vector<bool> isCovered(FogWidth * FogHeight);
  for (int row = 0; row < FogHeight; ++row)
    for (int col = 0; col < FogWidth; ++col) {
      auto cell = static_cast<size_t>(WarFogManager::ColorBufferIdx(col, row));
      Vector2 middle = WarFogManager::CalCBPos(col, row);
      isCovered[static_cast<size_t>(row * FogWidth + col)] =
          (cell >= fog.size() || fog[cell] == 0) &&
          std::none_of(known.begin(), known.end(),
                       [&](Vector2 place) { return Distance(place, middle) < KnownRange; });
    }
  const auto rgba = Hatched(Softened(isCovered));
  view->fogImage->SetSprite(Resources::MakeSprite("MapFog", FogWidth * Fine, FogHeight * Fine, rgba.data()));
  return view;
}

}  // namespace KeldSea
