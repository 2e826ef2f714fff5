#include "ui/map/charts/KeldUIFog.h"

#include <algorithm>
#include <cmath>

#include "core/views/StagioUtils.h"
#include "core/views/WarFogManager.h"

namespace KeldSea {

static const MadeFrom<KeldUIFog> madeKeldUIFog{KeldUIFog::ResPath};

// Whether the wash round a known place, which is laid on by hand, has come so far.
static bool IsWashed(Vector2 place, Vector2 at) {
  constexpr float KnownRange = 13;  // its island
  const float way = std::atan2(at.y - place.y, at.x - place.x);
  return Distance(place, at) <
         KnownRange + 1.5f * std::sin(way * 3 + place.x) + 1.1f * std::sin(way * 5 + place.y);
}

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

// How many cells away the next known one is, as far as a line follows its coast.
static std::vector<float> Distances(const std::vector<bool>& isCovered) {
  constexpr int Most = 7;
  std::vector<float> away(isCovered.size(), Most);
  for (int row = 0; row < Cells; ++row)
    for (int col = 0; col < Cells; ++col) {
      if (isCovered[FogCell(col, row)]) continue;
      for (int r = std::max(0, row - Most); r <= std::min(Cells - 1, row + Most); ++r)
        for (int c = std::max(0, col - Most); c <= std::min(Cells - 1, col + Most); ++c)
          away[FogCell(c, r)] = std::min(
              away[FogCell(c, r)], std::hypot(static_cast<float>(c - col), static_cast<float>(r - row)));
    }
  return away;
}

// Old paper on which the sea is engraved in waves that come and go, browned at its rim. Lines of ink follow
// the known water, the first where it begins.
static std::vector<unsigned char> Engraved(const std::vector<float>& fog, const std::vector<float>& away) {
  constexpr int Side = Cells * Fine, Rim = 60;
  constexpr float Edge = 0.72f, WaveGap = 10, WaveHeight = 1.5f;
  constexpr float Paper[] = {241, 224, 178}, Ink[] = {106, 68, 36};
  std::vector<float> wave(Side), swell(Side);
  for (int i = 0; i < Side; ++i) {
    const auto at = static_cast<float>(i);
    wave[static_cast<size_t>(i)] = WaveHeight * std::sin(at * 0.28f);
    swell[static_cast<size_t>(i)] = std::sin(at * 0.027f + 0.6f) + 0.6f * std::sin(at * 0.071f);
  }
  std::vector<unsigned char> rgba(Side * Side * 4);
  unsigned char* pixel = rgba.data();
  for (int y = 0; y < Side; ++y)
    for (int x = 0; x < Side; ++x, pixel += 4) {
      const int col = (x + Fine / 2) / Fine - 1, row = (y + Fine / 2) / Fine - 1;
      const float u = static_cast<float>((x + Fine / 2) % Fine) / Fine,
                  v = static_cast<float>((y + Fine / 2) % Fine) / Fine;
      const auto at = [&](const std::vector<float>& field) {
        return std::lerp(std::lerp(field[FogCell(col, row)], field[FogCell(col + 1, row)], u),
                         std::lerp(field[FogCell(col, row + 1)], field[FogCell(col + 1, row + 1)], u), v);
      };
      const float depth = at(fog) - Edge, coast = at(away);
      const float patch = swell[static_cast<size_t>(x)] * swell[static_cast<size_t>((y * 2 + x / 3) % Side)];
      const float line = std::fmod(static_cast<float>(y) + wave[static_cast<size_t>(x)] + WaveGap, WaveGap);
      float ink = std::clamp(1.1f - std::fabs(line - WaveGap / 2), 0.0f, 1.0f) *
                  std::clamp(0.14f + patch * 0.2f, 0.03f, 0.3f);
      for (float far : {2.6f, 4.1f, 5.6f})
        ink = std::max(ink, (0.75f - far * 0.1f) * (1 - std::fabs(coast - far) * 4.5f));
      ink = std::max(ink, 0.34f - std::fabs(depth + 0.02f) * 5);
      const int rim = std::min({x, y, Side - 1 - x, Side - 1 - y});
      ink += 0.16f * std::max(0.0f, 1 - static_cast<float>(rim) / Rim) - 0.02f * patch;
      for (int c = 0; c < 3; ++c)
        pixel[c] = static_cast<unsigned char>(std::lerp(Paper[c], Ink[c], std::clamp(ink, 0.0f, 1.0f)));
      pixel[3] = static_cast<unsigned char>(std::clamp(1 + depth * 5 + patch * 0.1f, 0.0f, 1.0f) * 255);
    }
  return rgba;
}

float KeldUIFog::Covered(const Rect& part) const {
  float all = 0, covered = 0;
  for (int row = 0; row < FogHeight; ++row)
    for (int col = 0; col < FogWidth; ++col)
      if (part.Contains(WarFogManager::CalCBPos(col, row))) ++all, covered += covered_[FogCell(col, row)];
  return all > 0 ? covered / all : 0;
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
          std::none_of(known.begin(), known.end(), [&](Vector2 place) { return IsWashed(place, middle); });
    }
  const auto rgba = Engraved(Softened(isCovered), Distances(isCovered));
  view->covered_ = std::move(isCovered);
  view->fogImage->SetSprite(Resources::MakeSprite("MapFog", FogWidth * Fine, FogHeight * Fine, rgba.data()));
  return view;
}

}  // namespace KeldSea
