// A fixed step of a crowded sea: 500 colliders that move all the time, among the islands of a sea and on a
// battle's small one.
#include <benchmark/benchmark.h>

#include <cmath>

#include "engine/base/Random.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"

static void Islands(int count, float sea) {
  for (int i = 0; i < count; ++i) {
    Object* island = Object::Make("island");
    island->SetLayer("Terrain");
    island->SetPos({Random::Game().Range(0.0f, sea), Random::Game().Range(0.0f, sea)});
    std::vector<Vector2> coast;
    for (int k = 0; k < 32; ++k) {
      float angle = 0.19635f * static_cast<float>(k), r = Random::Game().Range(2.0f, 4.0f);
      coast.push_back({r * std::cos(angle), r * std::sin(angle)});
    }
    island->Add<Collider>()->SetPolygon(coast);
    island->Get<Collider>()->SetArea(false);
  }
}

static void MovingColliders(benchmark::State& state) {
  const auto sea = static_cast<float>(state.range(0));
  const bool solid = state.range(1);
  Loop::OpenForTest();
  Islands(sea > 100 ? 30 : 2, sea);
  std::vector<Object*> ships;
  for (int i = 0; i < 500; ++i) {
    Object* ship = ships.emplace_back(Object::Make("ship"));
    ship->SetPos({Random::Game().Range(0.0f, sea), Random::Game().Range(0.0f, sea)});
    ship->Add<Collider>()->SetBox({1, 0.5f});
    ship->Get<Collider>()->SetArea(!solid);
  }
  float turn = 0;
  for (auto _ : state) {
    for (size_t i = 0; i < ships.size(); ++i) {
      float course = turn + static_cast<float>(i);
      ships[i]->SetPos(ships[i]->Pos() + Vector2{0.05f * std::cos(course), 0.05f * std::sin(course)});
    }
    turn += 0.01f;
    passes::Contacts();
  }
  Loop::CloseForTest();
}
// Width of the sea; whether land stops them.
BENCHMARK(MovingColliders)
    ->Args({142, false})
    ->Args({142, true})
    ->Args({28, false})
    ->Unit(benchmark::kMillisecond);
