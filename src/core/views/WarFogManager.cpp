#include "core/views/WarFogManager.h"

#include <algorithm>

#include "core/views/OneOf.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Dic.h"
#include "engine/base/Number.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "engine/ui/Template.h"

static constexpr const char* FogPlaneRes = "Prefab/Environment/Fog/FogPlane";
static constexpr int FogCols = WarFogManager::FogWidth, FogRows = WarFogManager::FogHeight;
static constexpr float FogOpening = 0.06f;  // of what is left, each step

static const Behaviour<FogPlane> behavesFogPlane{"FogPlane", [](FogPlane& fog, const Values& values) {
                                                   fog.SetSprite(values.Word("sprite"));
                                                   fog.SetScale(values.Number("scale", 1));
                                                   fog.SetColor(values.Tint("color"));
                                                   fog.SetOrder(values.Whole("order"));
                                                   fog.Drift = values.Pair("drift", fog.Drift);
                                                   fog.SetDrawingLayer("Fog");
                                                   fog.SetCell(0.64f);
                                                 }};

static const Behaviour<FogHeaps> behavesFogHeaps{
    "FogHeaps", [](FogHeaps& heaps, const Values& values) { heaps.Drift = values.Pair("drift"); }};

static size_t FogCell(int col, int row) {
  return static_cast<size_t>(row * FogCols + col);
}

// Every kind of sea has its own weather in the distance.
static Color FogColor(const std::string& terrain) {
  static const Dic<std::string, std::string> colors{
      {"palm", "F8FFFA"}, {"storm", "D4DAE6"}, {"wld", "FFF8EC"},  {"wld2", "EEF4E0"},  {"coral", "FFEEEE"},
      {"jpn", "FFF0F8"},  {"jpn2", "F2EEFA"},  {"ice", "F2FAFF"},  {"ice2", "ECFFFA"},  {"dark", "7C84A8"},
      {"god", "FFF8F0"},  {"god2", "FFF4EA"},  {"reef", "FFEEEE"}, {"court", "F2EEFA"}, {"vault", "FFF8F0"},
      {"roof", "7C84A8"}, {"hull", "7C84A8"}};
  return StagioUtils::ParseColor(colors.Get(terrain, "FFFFFF"));
}

WarFogManager::WarFogManager(const Rect& world, const std::vector<int>& seen, const std::string& terrain)
    : WarFogObj(Object::Make("WarFog")), WorldRect(world) {
  const Object* fog = StagioUtils::CreateObj(FogPlaneRes, WarFogObj.Get());
  for (auto* plane : fog->GetAllBelow<FogPlane>()) plane->WorldRect = world;
  for (auto* heaps : fog->GetAllBelow<FogHeaps>()) heaps->WorldRect = world;
  SetTint(FogColor(terrain));
  clear_.resize(FogCols * FogRows);
  for (size_t i = 0; i < clear_.size() && i < seen.size(); ++i) clear_[i] = seen[i] == 1;
  next_.resize(clear_.size());
  Soften_(0, FogCols - 1, 0, FogRows - 1);
  ShowNow();
}

void WarFogManager::SetTint(Color color) {
  for (auto* plane : WarFogObj->GetAllBelow<FogPlane>()) plane->SetColor(color);
  for (auto* heaps : WarFogObj->GetAllBelow<FogHeaps>()) heaps->Tint = color;
}

WarFogManager::~WarFogManager() {
  WarFogObj->Destroy();
}

void WarFogManager::RefreshFogDisplay(Vector2 pos) {
  lookout_ = pos - Vector2{WorldRect.x, WorldRect.y};
  SetVisible_(lookout_, HeroVisibleRange);
}

void WarFogManager::SetVisible_(Vector2 pos, float range) {
  const int col = RoundToInt(pos.x / ColorBufferSize), row = RoundToInt(pos.y / ColorBufferSize),
            reach = FloorToInt(range + 1);
  const Vector2 center = CalCBPos(col, row);
  bool opened = false;
  for (int r = std::max(0, row - reach); r <= std::min(FogRows - 1, row + reach); ++r)
    for (int c = std::max(0, col - reach); c <= std::min(FogCols - 1, col + reach); ++c) {
      auto cell = clear_.begin() + ColorBufferIdx(c, r);
      if (*cell || Distance(CalCBPos(c, r), center) >= range) continue;
      *cell = opened = true;
    }
  if (opened) Soften_(col - reach, col + reach, row - reach, row + reach);
}

// Each cell in and round this part becomes the weighted mean of the 25 about it.
void WarFogManager::Soften_(int left, int right, int bottom, int top) {
  constexpr int Reach = 2, Weight[] = {1, 2, 3, 2, 1};  // 9 along each side
  for (int row = std::max(0, bottom - Reach); row <= std::min(FogRows - 1, top + Reach); ++row)
    for (int col = std::max(0, left - Reach); col <= std::min(FogCols - 1, right + Reach); ++col) {
      int fog = 0;
      for (int r = -Reach; r <= Reach; ++r)
        for (int c = -Reach; c <= Reach; ++c) {
          int at = ColorBufferIdx(std::clamp(col + c, 0, FogCols - 1), std::clamp(row + r, 0, FogRows - 1));
          fog += clear_[static_cast<size_t>(at)] ? 0 : Weight[c + Reach] * Weight[r + Reach];
        }
      next_[FogCell(col, row)] = static_cast<float>(fog) / 81;
    }
  fading_ = true;
}

void WarFogManager::LerpFog() {
  if (!fading_) return;
  float left = 0;
  for (size_t i = 0; i < current_.size(); ++i) {
    float away = next_[i] - current_[i];
    current_[i] += away * FogOpening;
    left = std::max(left, std::fabs(away));
  }
  if (left < 0.004f) ShowNow();
}

void WarFogManager::ShowNow() {
  current_ = next_;
  fading_ = false;
}

std::vector<unsigned char> WarFogManager::GetFogTexture() {
  std::vector<unsigned char> alphas;
  for (float fog : current_) alphas.push_back(static_cast<unsigned char>(RoundToInt(fog * 255)));
  return alphas;
}

// From the ship one sees further than what stays open.
float WarFogManager::Sight(Vector2 fromCorner) {
  constexpr float Near = 4, Far = 7;
  return 1 - Eased(Near, Far, Distance(fromCorner, lookout_));
}

float WarFogManager::Thickness(Vector2 p) {
  if (current_.empty()) return 0;
  const float x = std::clamp(p.x / ColorBufferSize - 0.5f, 0.0f, FogCols - 1.001f),
              y = std::clamp(p.y / ColorBufferSize - 0.5f, 0.0f, FogRows - 1.001f);
  const int col = static_cast<int>(x), row = static_cast<int>(y);
  const float u = x - static_cast<float>(col), v = y - static_cast<float>(row);
  auto at = [&](int dc, int dr) { return current_[FogCell(col + dc, row + dr)]; };
  return (at(0, 0) * (1 - u) + at(1, 0) * u) * (1 - v) + (at(0, 1) * (1 - u) + at(1, 1) * u) * v;
}

// Softened cells are nowhere quite clear where only a few are open: what is half open counts as open.
float WarFogManager::Veil(Vector2 p) {
  constexpr float Open = 0.45f, Closed = 0.97f;
  return Eased(Open, Closed, Thickness(p)) * (1 - Sight(p));
}

void FogPlane::Update() {
  SetDrift(Drift * static_cast<float>(Time::Now()));
}

Surface::Corner FogPlane::At(Vector2 world) const {
  constexpr float Thickest = 0.96f;
  const float veil = WarFogManager::Veil(world - Vector2{WorldRect.x, WorldRect.y});
  return {{}, {1, 1, 1, Thickest * Eased(0.5f, Closed, veil)}};
}

Picture& FogHeaps::Next_(size_t& used) {
  if (used == heaps_.size()) {
    heaps_.push_back(Object::Make("heap", object())->Add<Picture>());
    heaps_.back()->SetDrawingLayer("Fog");
  }
  return *heaps_[used++];
}

// Where the heaps crowd into a great bank (1), and where only small ones lie (0): elsewhere on each sea.
static float Crowd(Vector2 p) {
  p += Vector2{5.7f, 8.9f} * static_cast<float>(OneOf::Sea % 100);
  const float wave = 0.7f * std::sin(0.62f * p.x + 1.4f * std::sin(0.47f * p.y)) +
                     1.1f * std::sin(1.15f * p.y + 0.9f * std::sin(0.38f * p.x));
  return Eased(-0.5f, 0.7f, wave);
}

// The heaps stand on a net, each a little off its place. Those farther up lie behind the others, and all of
// them below the mist.
void FogHeaps::LateUpdate() {
  constexpr float Across = 1.6f, Up = 0.9f, Reach = 1.8f, SmallHeap = 0.3f;
  const Camera& camera = *Camera::Main();
  const Vector2 drift = Drift * static_cast<float>(Time::Now()),
                half = camera.Extent() / 2 + Vector2{Reach, Reach}, eye = camera.object()->Pos() - drift;
  const int lowest = FloorToInt((eye.y - half.y) / Up);
  size_t used = 0;
  for (int row = lowest; row <= FloorToInt((eye.y + half.y) / Up); ++row)
    for (int column = FloorToInt((eye.x - half.x) / Across); column <= FloorToInt((eye.x + half.x) / Across);
         ++column) {
      const unsigned lot =
          (static_cast<unsigned>(row) * 73856093u ^ static_cast<unsigned>(column) * 19349663u) *
              2654435761u >>
          8;
      auto share = [lot](int shift) { return static_cast<float>(lot >> shift & 15u) / 15; };
      const Vector2 at =
          drift +
          Vector2{
              (static_cast<float>(column) + 0.5f * static_cast<float>(row & 1) + 0.5f * share(0)) * Across,
              (static_cast<float>(row) + 0.4f * share(4)) * Up};
      auto veil = [&](Vector2 aside) {
        return WarFogManager::Veil(at + aside - Vector2{WorldRect.x, WorldRect.y});
      };
      // They come and go by their size, and are never seen through.
      const float size =
          std::sqrt(Eased(0.3f, 0.6f, veil({}))) * (0.6f + 0.13f * share(8) + 0.45f * Crowd(at - drift));
      if (size < 0.1f) continue;
      const Vector2 x{1.5f * size, 0}, y{0, 1.1f * size};
      const bool isBelowMist = std::min({veil(x), veil(-x), veil(y), veil(-y)}) > FogPlane::Closed;
      if (isBelowMist) continue;
      Picture& heap = Next_(used);
      const bool isSmall = size < SmallHeap;
      heap.SetSprite((isSmall ? "Sprite/Environment/Fog/puff-" : "Sprite/Environment/Fog/heap-") +
                     ToText(1 + static_cast<int>(lot >> 16 & 3u)));
      heap.SetOrder(lowest - row - 1);
      heap.SetColor(Tint);
      heap.object()->SetPos(at);
      heap.object()->SetLocalScale(isSmall ? size / SmallHeap : size);
      heap.object()->SetActive(true);
    }
  for (size_t i = used; i < heaps_.size(); ++i) heaps_[i]->object()->SetActive(false);
}
