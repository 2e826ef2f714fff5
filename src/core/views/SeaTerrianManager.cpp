#include "core/views/SeaTerrianManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/BattleLight.h"
#include "core/views/Company.h"
#include "core/views/Lookout.h"
#include "core/views/SeaCamera.h"
#include "core/views/SeaSurface.h"
#include "core/views/StagioUtils.h"

static constexpr float TileSize = SeaTerrian::SeaBGSize;
static const MadeFrom<SeaTerrian> madeSeaTerrian{SeaTerrian::SeaBGResStr};

static Rect SquareAround(Vector2 center, float side) {
  return {center.x - side / 2, center.y - side / 2, side, side};
}

SeaTerrian* SeaTerrian::CreateMe(Object* parent, const std::string& water) {
  auto* tile = StagioUtils::CreateObjBinding<SeaTerrian>(SeaBGResStr, parent);
  tile->object()->Find<Surface>("body")->SetSprite(SeaResPath + water);
  if (Resources::HasTemplate(InWaterResStr + water)) tile->inWater_ = InWaterResStr + water;
  return tile;
}

// Each stretch of sea has something else in its water, and keeps it wherever the ring began.
void SeaTerrian::Place(Vector2 pos) {
  SetPos(pos);
  TerrianRect = SquareAround(pos, SeaBGSize);
  if (things_) things_->Destroy();
  // In battle, where there is no lookout, it would lie about with what the ships lose.
  if (inWater_.empty() || !Global::SeaCam->Host->Get<Lookout>()) return;
  things_ = Resources::Create(inWater_, object());
  things_->SetPos({std::round(pos.x / SeaBGSize) * SeaBGSize, std::round(pos.y / SeaBGSize) * SeaBGSize});
  if (isDark_) things_->Find("depths")->SetActive(false);
}

void SeaTerrian::SetSun(float sun) {
  object()->Find<SeaSurface>("body")->Sun = sun;
}

void SeaTerrian::Darken(const Color& color) {
  object()->Find<Surface>("body")->SetColor(color);
  SetSun(0);
  isDark_ = true;
  Place(GetPos());
}

SeaTerrianManager::SeaTerrianManager(Vector2 camera, Object* parent, const std::string& water)
    : RootObj(Object::Make("SeaTerrians", parent)), Water(water) {
  for (int i = 0; i < TestSize * TestSize; ++i) SeaBGs.push_back(SeaTerrian::CreateMe(RootObj.Get(), water));
  PlaceAll_(camera);
  if (water == "storm" || water == "mist" || water == "dark" || water == "ses")
    for (auto& tile : SeaBGs) tile->SetSun(0);
  else
    glitter_ = Resources::Create(GlitterResStr, RootObj.Get());
  if (Resources::HasTemplate(Company::ResPath + water))
    Resources::Create(Company::ResPath + water, RootObj.Get());
}

void SeaTerrianManager::PlaceAll_(Vector2 center) {
  DisRect = SquareAround(center, TileSize * TestSize);
  for (int i = 0; i < TestSize * TestSize; ++i)
    PlaceAt_(*SeaBGs[static_cast<size_t>(i)], i % TestSize, i / TestSize);
}

void SeaTerrianManager::PlaceAt_(SeaTerrian& tile, int col, int row) {
  tile.col = col, tile.row = row;
  tile.Place({DisRect.x + TileSize * (static_cast<float>(col) + 0.5f),
              DisRect.y + TileSize * (static_cast<float>(row) + 0.5f)});
}

void SeaTerrianManager::UpdateSeaBG(Vector2 camera) {
  if (glitter_) glitter_->SetPos(camera);
  auto under = std::find_if(SeaBGs.begin(), SeaBGs.end(),
                            [&](auto& tile) { return tile->TerrianRect.Contains(camera); });
  if (under == SeaBGs.end()) {
    tLog::Log("重新设置所有海面地形的Pos");
    return PlaceAll_(camera);
  }
  if ((*under)->col == 1 && (*under)->row == 1) return;
  Shift_(**under);
}

void SeaTerrianManager::Tint(const Color& color) {
  if (glitter_) glitter_->Destroy();
  for (auto& tile : SeaBGs) tile->Darken(color);
}

void SeaTerrianManager::SetSunny(bool isSunny) {
  if (!glitter_ || isSunny == std::exchange(isSunny_, isSunny)) return;
  glitter_->SetActive(isSunny);
  for (auto& tile : SeaBGs) tile->SetSun(isSunny ? 1 : 0);
}

void SeaTerrianManager::Shine(const BattleLight& light) {
  if (glitter_) glitter_->Destroy();  // battles have their own
  for (auto& tile : SeaBGs) {
    auto* water = tile->object()->Find<SeaSurface>("body");
    water->Light = &light;
    water->SetSprite(BattleLight::Water);
    water->SetCell(0.32f);  // its light has finer edges
  }
}

void SeaTerrianManager::ShowOnly(Vector2 heights) {
  for (auto& tile : SeaBGs) tile->object()->Find<SeaSurface>("body")->Open = heights;
}

// The tile under the camera becomes the middle one: its neighbours stay, the others go round to the far side.
void SeaTerrianManager::Shift_(const SeaTerrian& middle) {
  const int right = 1 - middle.col, up = 1 - middle.row;
  DisRect = SquareAround(middle.TerrianRect.Center(), TileSize * TestSize);
  std::vector<Ref<SeaTerrian>> kept, moved;
  bool taken[TestSize][TestSize] = {};
  for (auto& tile : SeaBGs) {
    int col = tile->col + right, row = tile->row + up;
    if (col < 0 || row < 0 || col >= TestSize || row >= TestSize) {
      moved.push_back(tile);
      continue;
    }
    tile->col = col, tile->row = row;
    taken[row][col] = true;
    kept.push_back(tile);
  }
  size_t next = 0;
  for (int row = 0; row < TestSize; ++row)
    for (int col = 0; col < TestSize; ++col)
      if (!taken[row][col]) PlaceAt_(*moved[next++], col, row);
  kept.insert(kept.end(), moved.begin(), moved.end());
  SeaBGs = std::move(kept);
}
