#include "engine/draw/Texture.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <atomic>
#include <fstream>
#include <set>
#include <thread>
#include <utility>

#include "engine/base/Log.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Time.h"

namespace {
std::set<Texture*>& Shown() {
  static auto* all = new std::set<Texture*>;  // outlives every texture
  return *all;
}

SDL_Texture* Destroyed(SDL_Texture* texture) {
  if (texture) SDL_DestroyTexture(texture);
  return nullptr;
}

void ToGray(std::span<uint8_t> rgba) {
  for (size_t i = 0; i + 3 < rgba.size(); i += 4) {
    int light = (rgba[i] * 77 + rgba[i + 1] * 150 + rgba[i + 2] * 29) >> 8;
    rgba[i] = rgba[i + 1] = rgba[i + 2] = static_cast<uint8_t>(light);
  }
}

// Transparent pixels take their neighbour's colour, or else smooth scaling mixes black into every edge.
void SpreadColours(std::span<uint8_t> rgba, int width, int height) {
  auto at = [&](int x, int y) { return &rgba[(size_t(y) * width + x) * 4]; };
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      uint8_t* p = at(x, y);
      if (p[3] || p[0] || p[1] || p[2]) continue;
      const uint8_t* from = x + 1 < width && at(x + 1, y)[3]    ? at(x + 1, y)
                            : x > 0 && at(x - 1, y)[3]          ? at(x - 1, y)
                            : y + 1 < height && at(x, y + 1)[3] ? at(x, y + 1)
                            : y > 0 && at(x, y - 1)[3]          ? at(x, y - 1)
                                                                : nullptr;
      if (from) std::copy(from, from + 3, p);
    }
}

SDL_Surface* NewSurface(int width, int height) {
  return SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
}

// Four pixels become one; each counts by its alpha.
SDL_Surface* Halved(const SDL_Surface& from) {
  SDL_Surface* half = NewSurface((from.w + 1) / 2, (from.h + 1) / 2);
  if (!half) return nullptr;
  const auto* source = static_cast<const uint8_t*>(from.pixels);
  auto* to = static_cast<uint8_t*>(half->pixels);
  for (int y = 0; y < half->h; ++y)
    for (int x = 0; x < half->w; ++x, to += 4) {
      int sums[4] = {};
      for (int corner = 0; corner < 4; ++corner) {
        const int column = std::min(2 * x + corner % 2, from.w - 1);
        const int row = std::min(2 * y + corner / 2, from.h - 1);
        const uint8_t* pixel = source + (size_t(row) * from.w + column) * 4;
        for (int part = 0; part < 3; ++part) sums[part] += pixel[part] * pixel[3];
        sums[3] += pixel[3];
      }
      for (int part = 0; part < 3 && sums[3]; ++part) to[part] = static_cast<uint8_t>(sums[part] / sums[3]);
      to[3] = static_cast<uint8_t>((sums[3] + 2) / 4);
    }
  return half;
}
}  // namespace

Texture::Texture(int width, int height) {
  Keep(NewSurface(width, height));
}

// Rows of four-byte pixels have no gaps between them.
void Texture::Keep(SDL_Surface* pixels) {
  SDL_FreeSurface(std::exchange(surface_, pixels));
  rgba_ = {};
  if (!pixels) return;
  width_ = pixels->w, height_ = pixels->h;
  rgba_ = {static_cast<uint8_t*>(pixels->pixels), size_t(width_) * height_ * 4};
}

void Texture::Measure() {
  if (file_.empty() || width_ != 0) return;
  uint8_t head[24] = {};
  std::ifstream(file_, std::ios::binary).read(reinterpret_cast<char*>(head), sizeof head);
  if (std::string_view(reinterpret_cast<char*>(head) + 1, 3) != "PNG") return Load();
  auto number = [&](int at) {
    return head[at] << 24 | head[at + 1] << 16 | head[at + 2] << 8 | head[at + 3];
  };
  width_ = number(16), height_ = number(20);
  for (int i = 0; i < halvings_; ++i) width_ = (width_ + 1) / 2, height_ = (height_ + 1) / 2;
}

// While there would be too much, what nobody has seen for longest goes.
void Texture::MakeRoom(const std::vector<Texture*>& coming) {
  constexpr size_t Room = 256'000'000;  // bytes: a late town and all of its panels
  size_t bytes = BytesShown();
  for (Texture* t : coming) bytes += size_t(std::max(0, t->Width())) * std::max(0, t->Height()) * 4;
  std::vector<Texture*> old(Shown().begin(), Shown().end());
  std::erase_if(old, [](auto* t) { return t->file_.empty() || t->frame_ == Time::FrameCount(); });
  std::ranges::sort(old, {}, [](auto* t) { return std::pair(t->frame_, t->Held()); });
  for (Texture* t : old) {
    if (bytes <= Room) break;
    bytes -= t->Held();
    t->Forget();
  }
}

void Texture::ReadAll(const std::vector<Texture*>& textures) {
  for (Texture* t : textures) t->frame_ = Time::FrameCount();
  std::vector<Texture*> missing = textures;
  std::erase_if(missing, [](auto* t) {
    return t->file_.empty() || !t->rgba_.empty() || t->plain_ || t->gray_ || t->width_ < 0;
  });
  if (missing.empty()) return;
  MakeRoom(missing);
  IMG_Init(IMG_INIT_PNG);
  std::atomic<size_t> next = 0;
  auto work = [&] {
    for (size_t i = next++; i < missing.size(); i = next++) missing[i]->Read();
  };
  std::vector<std::thread> others(
      std::min<size_t>(missing.size(), std::max(1u, std::thread::hardware_concurrency())) - 1);
  for (auto& one : others) one = std::thread(work);
  work();
  for (auto& one : others) one.join();
}

void Texture::Load() {
  if (file_.empty() || !rgba_.empty() || width_ < 0 || Read()) return;
  LogFault("Picture " + file_ + " cannot be read: " + IMG_GetError());
  width_ = height_ = -1;
}

bool Texture::Read() {
  SDL_Surface* surface = IMG_Load(file_.c_str());
  if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32) {
    SDL_Surface* read = std::exchange(surface, SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0));
    SDL_FreeSurface(read);
  }
  for (int i = 0; i < halvings_ && surface; ++i) {
    SDL_Surface* read = std::exchange(surface, Halved(*surface));
    SDL_FreeSurface(read);
  }
  if (!surface) return false;
  Keep(surface);
  SpreadColours(rgba_, width_, height_);
  for (Part& part : parts_) part.opaque = IsOpaque(part);
  return true;
}

SDL_Texture* Texture::Make(std::span<const uint8_t> rgba) {
  if (!Renderer::Get() || rgba.empty()) return nullptr;
  auto* texture =
      SDL_CreateTexture(Renderer::Get(), SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, width_, height_);
  if (!texture) {
    LogOnce(std::string("A texture cannot be made: ") + SDL_GetError());
    return nullptr;
  }
  SDL_UpdateTexture(texture, nullptr, rgba.data(), width_ * 4);
  SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
  SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
  Shown().insert(this);
  return texture;
}

SDL_Texture* Texture::Get(bool gray) {
  SDL_Texture*& texture = gray ? gray_ : plain_;
  if (!texture && width_ >= 0) {
    Load();
    if (gray) {
      std::vector copy(rgba_.begin(), rgba_.end());
      ToGray(copy);
      texture = Make(copy);
    } else {
      texture = Make(rgba_);
      dirtyRight_ = 0;
    }
    if (!file_.empty() && texture) Keep(nullptr);
  }
  if (!gray && plain_ && dirtyRight_ > dirtyLeft_) {
    SDL_Rect part{dirtyLeft_, dirtyTop_, dirtyRight_ - dirtyLeft_, dirtyBottom_ - dirtyTop_};
    SDL_UpdateTexture(plain_, &part, &rgba_[(size_t(part.y) * width_ + part.x) * 4], width_ * 4);
    dirtyRight_ = 0;
  }
  return texture;
}

bool Texture::Changed(bool gray) const {
  return gray ? !gray_ : !plain_ || dirtyRight_ > dirtyLeft_;
}

Texture* Texture::Half() {
  if (file_.empty()) return this;
  if (!half_) {
    half_ = std::make_unique<Texture>(file_);
    half_->halvings_ = halvings_ + 1;
  }
  return half_.get();
}

// Nothing is seen through it, nor through the pixels around it, which smooth scaling mixes in.
bool Texture::IsOpaque(const Part& part) const {
  for (int y = std::max(0, part.y - 1); y < std::min(height_, part.y + part.height + 1); ++y)
    for (int x = std::max(0, part.x - 1); x < std::min(width_, part.x + part.width + 1); ++x)
      if (rgba_[(size_t(y) * width_ + x) * 4 + 3] < 255) return false;
  return true;
}

bool Texture::IsPartOpaque(int x, int y) const {
  return std::ranges::any_of(parts_, [&](const Part& p) { return p.x == x && p.y == y && p.opaque; });
}

bool Texture::Solid(int x, int y) {
  if (solid_.empty()) {
    Load();
    solid_.resize(rgba_.size() / 4);
    for (size_t i = 0; i < solid_.size(); ++i) solid_[i] = rgba_[i * 4 + 3] >= 26;
    if (!file_.empty() && plain_) Keep(nullptr);
  }
  return x >= 0 && y >= 0 && x < width_ && y < height_ && solid_[size_t(y) * width_ + x];
}

void Texture::Write(int x, int y, int width, int height, const uint8_t* rgba) {
  for (int row = 0; row < height; ++row)
    std::copy_n(rgba + size_t(row) * width * 4, size_t(width) * 4,
                &rgba_[(size_t(y + row) * width_ + x) * 4]);
  bool clean = dirtyRight_ <= dirtyLeft_;
  dirtyLeft_ = clean ? x : std::min(dirtyLeft_, x);
  dirtyTop_ = clean ? y : std::min(dirtyTop_, y);
  dirtyRight_ = clean ? x + width : std::max(dirtyRight_, x + width);
  dirtyBottom_ = clean ? y + height : std::max(dirtyBottom_, y + height);
  solid_.clear();
  gray_ = Destroyed(gray_);
}

size_t Texture::Held() const {
  return size_t(width_) * height_ * 4 * (!!plain_ + !!gray_);
}

size_t Texture::BytesShown() {
  size_t bytes = 0;
  for (const Texture* t : Shown()) bytes += t->Held();
  return bytes;
}

void Texture::Forget() {
  plain_ = Destroyed(plain_);
  gray_ = Destroyed(gray_);
  Shown().erase(this);
}

void Texture::ForgetAll() {
  while (!Shown().empty()) (*Shown().begin())->Forget();
}
