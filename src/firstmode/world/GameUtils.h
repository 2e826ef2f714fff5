// What the first mode's screens, buildings, battles and tasks share: coloured texts, lines of talk, rewards
// for the player's fleet, titles, and who stands against whom in a battle.
//
// Lists of materials are texts of ids with their counts: "6093,500;6091,20".
#pragma once

#include <string>
#include <vector>

#include "battle/sea/KeldDmgData.h"
#include "core/values/NpcTalkStruct.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

class BattleNpcBase;
enum class ShipFaction;

class GameUtils {
 public:
  using Mats = Dic<std::string, int>;
  using Talks = std::vector<NpcTalkStruct>;

  static void RefreshFleetInfo();  // head bar, fleet overview, reputation: those that are open

  static std::string GetColorStr(const std::string& info, const std::string& color);
  static std::string GetColorNumber(int Num);  // green above 0, red below

  static NpcTalkStruct SimpleTalk(const std::string& name, const std::string& icon, const std::string& text,
                                  const std::string& part) {
    return {text, part, name, icon};
  }
  static Talks SimpleTalkData(const std::string& name, const std::string& icon, const std::string& text,
                              const std::string& part) {
    return {SimpleTalk(name, icon, text, part)};
  }
  static Talks GetTalks(const std::string& talkId);
  static Talks GetTaskTalks(const std::string& talkId);

  // To the player's fleet. A count that is no number stops there; what stands before it has been given.
  static void GetMaterials(const std::string& Mats, bool IsShowHint);
  static void GetMaterials(const Mats& mats, bool IsShowHint) { GetMaterials(ListOf(mats), IsShowHint); }
  static std::string GetMulMats(const std::string& Mats, int mul);

  static int GetTitleByRepu(int repu);  // 0 below the first title
  static int GetDueTitle();             // above the player's own; 0 when none waits for him

  // Of the running battle, beside which they are defined.
  static std::vector<Shared<BattleNpcBase>> GetBattleEnemys(ShipFaction myFaction);
  static void KillBattleNpc(BattleNpcBase& battleNpc);
  template <class Unit>  // of the second mode
    requires(!std::is_base_of_v<BattleNpcBase, Unit>)
  static void KillBattleNpc(Unit& battleNpc) {
    battleNpc.OnHit(KeldSea::KeldDmgData(Deadly, 0, 0, 0.3f));
  }

 private:
  static constexpr float Deadly = 100000000;
  static std::string ListOf(const Mats& mats);
};
