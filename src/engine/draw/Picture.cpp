#include "engine/draw/Picture.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/draw/Aside.h"
#include "engine/draw/DrawAccess.h"
#include "engine/scene/Time.h"

namespace {
const std::string layers[] = {"Background", "IslandLayer", "Default", "Role Layer",
                              "Forground",  "Cloud",       "Fog",     "Weather"};
}

int DrawAccess::LayerNumber(std::string_view name) {
  for (int i = 0; i < static_cast<int>(std::size(layers)); ++i)
    if (layers[i] == name) return i;
  LogOnce("Drawing layer \"" + std::string(name) + "\" does not exist");
  return 2;
}

long long Drawn::NextAge() {
  static long long age = 0;
  return ++age;
}
void Drawn::SetDrawingLayer(std::string_view name) {
  layer_ = DrawAccess::LayerNumber(name);
}
const std::string& Drawn::DrawingLayer() const {
  return layers[layer_];
}

void Picture::SetSprite(std::string_view path) {
  sprite_ = Resources::GetSprite(path);
  if (!sprite_) sprite_ = Resources::Missing();
}

Vector2 Picture::Size() const {
  if (size_.x > 0 || size_.y > 0 || !sprite_) return size_;
  return {sprite_->width / 100, sprite_->height / 100};
}

// --- Particles -----------------------------------------------------------------------------------

void Particles::Set(Setup setup) {
  setup_ = std::move(setup);
  if (setup_.size <= 0) setup_.size = 0.001f;
  sprite_ = Resources::GetSprite(setup_.sprite);
  if (!sprite_) sprite_ = Resources::Missing();
  bits_.reserve(std::max(0, setup_.most));
}

void Particles::Start() {
  if (!setup_.start) return;
  emitting_ = true;
  owed_ += static_cast<float>(setup_.burst);  // by the first update it has found where it is seen
}

void Particles::Spray(int count) {
  Random& chance = Random::Decor();
  const Matrix& world = object()->ToWorld();
  Vector2 aside;
  for (const Object* above = object(); above && count > 0; above = above->Parent())
    if (const Aside* seen = above->Get<Aside>()) aside += seen->By;
  for (int i = 0; i < count && static_cast<int>(bits_.size()) < setup_.most; ++i) {
    auto spread = [&](Vector2 range) {
      return Vector2{chance.Range(-range.x, range.x), chance.Range(-range.y, range.y)};
    };
    Bit bit;
    bit.at = spread(setup_.area / 2);
    bit.velocity = setup_.velocity + spread(setup_.spread);
    bit.age = 0;
    bit.life = setup_.lifeEnd > setup_.life ? chance.Range(setup_.life, setup_.lifeEnd) : setup_.life;
    bit.turn = setup_.turn == -1 ? chance.Range(0.0f, 360.0f) : setup_.turn;
    bit.size = setup_.size;
    if (!setup_.local)
      bit.at = world.Point(bit.at) + aside, bit.velocity = world.Vector(bit.velocity),
      bit.size *= object()->WorldScale().x;
    bits_.push_back(bit);
  }
}

void Particles::Update() {
  float delta = Time::Delta();
  Vector2 at = object()->Pos();
  bool stands = setup_.moving && std::exchange(last_, at) == at;
  if (emitting_ && !stands) {
    age_ += delta;
    if (age_ >= setup_.cycle && !setup_.loop) emitting_ = false;
    float share = setup_.cycle > 0 ? std::fmod(age_, setup_.cycle) / setup_.cycle : 0;
    if (!setup_.loop) share = std::min(1.0f, age_ / std::max(setup_.cycle, 0.001f));
    owed_ +=
        delta * (setup_.rateEnd < 0 ? setup_.rate : setup_.rate + (setup_.rateEnd - setup_.rate) * share);
    int whole = static_cast<int>(owed_);
    owed_ -= static_cast<float>(whole);
    Spray(whole);
  }
  for (Bit& bit : bits_) {
    bit.age += delta;
    bit.velocity += setup_.gravity * delta;
    bit.at += (bit.velocity + drift_) * delta;
    bit.turn += setup_.spin * delta;
  }
  std::erase_if(bits_, [](const Bit& bit) { return bit.age >= bit.life; });
}
