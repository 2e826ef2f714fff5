/*
 * Gives each listed action its own stream of chance by swapping saved states in and out of the
 * game's one generator. Loading sets the game's state aside and puts in the action's; recovering
 * keeps the advanced action state and puts the game's back, so the calls must come in pairs. There
 * is one place for the state set aside, NormalRandomState, and saving overwrites it with what the
 * generator holds, so a save belongs outside such a block.
 */
#include "game/fleet/KeldRandomMgr.h"

#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"

namespace KeldSea {

const std::vector<RandomAction> KeldRandomMgr::RandomAtcionLs = {
    RandomAction::DrawCard, RandomAction::StoreRefresh, RandomAction::Enconter, RandomAction::GoldDrawCard};

KeldRandomMgr::KeldRandomMgr() {
  me = this;
  NormalRandomState = RandomState_();
  CreatNewRandomDic_();
}

KeldRandomMgr::KeldRandomMgr(const Json& data) {
  KeldRandomMgr::InitFromJson(data);
  // Must follow the reading, which reseeds the generator whenever it has to make up a missing
  // stream.
  Random::Game().SetState(NormalRandomState);
  // Comes last because a constructor that throws never runs the destructor, which would take this
  // object out of me again.
  me = this;
}

// A fresh state, in which the generator is left.
Json KeldRandomMgr::RandomState_() {
  Random::Game().Seed(static_cast<uint32_t>(Utils::RandomRange(1, 10000)));
  return Random::Game().State();
}

void KeldRandomMgr::CreatNewRandomDic_() {
  RandomStateDic.Clear();
  for (auto action : RandomAtcionLs) RandomStateDic.Set(action, RandomState_());
}

static std::string Number(RandomAction action) {
  return ToText(static_cast<int>(action));
}

// A damaged state must be found here and not in the middle of the game.
static Json ReadState(const Json& text) {
  Json state = Json::Parse(text.AsString());
  // The trial runs in a throwaway generator, so the game's own is not disturbed.
  Random().SetState(state);
  return state;
}

void KeldRandomMgr::InitFromJson(const Json& data) {
  NormalRandomState = ReadState(data["normal"]);
  if (!data.Has("dic")) return CreatNewRandomDic_();
  RandomStateDic.Clear();
  for (auto action : RandomAtcionLs) {
    const Json& state = data["dic"][Number(action)];
    // An action for which the save holds nothing gets a fresh stream, while the others continue
    // where they were.
    RandomStateDic.Set(action, state.IsNull() ? RandomState_() : ReadState(state));
  }
}

Json KeldRandomMgr::SaveToJson() {
  NormalRandomState = Random::Game().State();
  Json streams = Json::Object();
  for (auto& [action, state] : RandomStateDic) streams[Number(action)] = state.Write();
  return Json::Object({{"normal", NormalRandomState.Write()}, {"dic", std::move(streams)}});
}

const Json& KeldRandomMgr::GetActionRandom(RandomAction action) const {
  auto* state = RandomStateDic.Find(action);
  if (!state) throw ParseError("no random stream " + Number(action));
  return *state;
}

void KeldRandomMgr::LoadRandomState(RandomAction action) {
  NormalRandomState = Random::Game().State();
  Random::Game().SetState(GetActionRandom(action));
}

void KeldRandomMgr::RecoverRandomState(RandomAction action) {
  // Keeps the state after the draws; with the old one, the next block would repeat the same
  // results.
  SetActionRandom(action, Random::Game().State());
  Random::Game().SetState(NormalRandomState);
}

int KeldRandomMgr::GetRandomRange(int start, int end, RandomAction action) {
  // Lives until the function returns, so the draw is made before the game's state comes back.
  RandomStream draws(action);
  return Utils::RandomRange(start, end);
}

std::string KeldRandomMgr::GetRandomKey(const Dic<std::string, int>& rDic, RandomAction action) {
  RandomStream draws(action);
  return Utils::RandomKey(rDic);
}

bool KeldRandomMgr::RandomBool(float rRat, RandomAction action) {
  RandomStream draws(action);
  return Utils::RandomBool(rRat);
}

}  // namespace KeldSea
