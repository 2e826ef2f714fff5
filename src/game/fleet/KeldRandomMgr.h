// Chance of its own for four actions of the player, so that they neither disturb the game's other draws nor
// change with a reload. Each has a saved state of the generator, which is put into the game's generator for
// the action:
//
//   RandomStream draws(RandomAction::DrawCard);   // until the end of the block
//   ... ordinary draws ...
#pragma once

#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Single.h"

namespace KeldSea {

enum class RandomAction { DrawCard = 1, StoreRefresh = 2, Enconter = 3, GoldDrawCard = 4 };

class KeldRandomMgr : public DataSaveBase {
 public:
  inline static Single<KeldRandomMgr> me;
  static const std::vector<RandomAction> RandomAtcionLs;

  KeldRandomMgr();
  explicit KeldRandomMgr(const Json& data);
  ~KeldRandomMgr() override { me.Leave(this); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Json NormalRandomState;  // the game's own draws, while an action has the generator
  Dic<RandomAction, Json> RandomStateDic;

  const Json& GetActionRandom(RandomAction action) const;
  void SetActionRandom(RandomAction action, const Json& state) { RandomStateDic.Set(action, state); }
  // A block of draws; never one inside another. RandomStream does both.
  void LoadRandomState(RandomAction action);
  void RecoverRandomState(RandomAction action);

  int GetRandomRange(int start, int end, RandomAction action);
  std::string GetRandomKey(const Dic<std::string, int>& rDic, RandomAction action);
  bool RandomBool(float rRat, RandomAction action);

 private:
  static Json RandomState_();
  void CreatNewRandomDic_();
};

class RandomStream {
 public:
  explicit RandomStream(RandomAction action) : action_(action) {
    KeldRandomMgr::me->LoadRandomState(action_);
  }
  ~RandomStream() { KeldRandomMgr::me->RecoverRandomState(action_); }
  RandomStream(const RandomStream&) = delete;
  RandomStream& operator=(const RandomStream&) = delete;

 private:
  RandomAction action_;
};

}  // namespace KeldSea
