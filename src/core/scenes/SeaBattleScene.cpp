#include "core/scenes/SeaBattleScene.h"

#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/MusicKey.h"
#include "core/tLog.h"
#include "game/faction/KeldBattleFleetTools.h"

namespace KeldSea {

using Main = SeaBattleScene::Main;

namespace {

BattleFleet StoryEnemy(const std::string& id) {
  const Row& row = KeldConfig::KXNpcFleetCfg[KeldConfig::StoryFleet][id];
  return std::make_shared<SeaBattleFleetData>(row.Int("lv"), row);
}

}  // namespace

Main SeaBattleScene::Begin_(Text type, SimpleCallback onSucceed, SimpleCallback onFailed,
                            const std::function<void()>& open) {
  Build([&] {
    battleMain = NewMain(type, onSucceed, onFailed);
    if (battleMain) open();
  });
  return battleMain;
}

Main SeaBattleScene::InitPortBattle(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet,
                                    SimpleCallback onSucceed, SimpleCallback onFailed) {
  return Begin_(KeldConfig::BattleFleet, onSucceed, onFailed,
                [&] { battleMain->InitPortBattleMod(battleteam, portData, enemyFleet); });
}

Main SeaBattleScene::InitPortDefendBattle(Text enemyType, BattleTeam battleteam, BattlePort portData,
                                          BattleFleet enemyFleet, SimpleCallback onSucceed,
                                          SimpleCallback onFailed) {
  return Begin_(enemyType, onSucceed, onFailed,
                [&] { battleMain->InitPortDefendMod(battleteam, portData, enemyFleet); });
}

Main SeaBattleScene::InitFleetBattle(Text battleType, BattleFleet enemyFleet, SimpleCallback onSucceed,
                                     SimpleCallback onFailed) {
  return Begin_(battleType, onSucceed, onFailed, [&] { battleMain->InitFleetMod(enemyFleet); });
}

Main SeaBattleScene::InitWarFleetBattle(Text battleType, BattleTeam battleTeamData, BattleFleet enemyFleet,
                                        SimpleCallback onSucceed, SimpleCallback onFailed) {
  return Begin_(battleType, onSucceed, onFailed,
                [&] { battleMain->InitWarFleetMod(battleTeamData, enemyFleet); });
}

Main SeaBattleScene::InitMonsterBattle(Text battleType, BattleMonster monsterData, SimpleCallback onSucceed,
                                       SimpleCallback onFailed) {
  return Begin_(battleType, onSucceed, onFailed, [&] { battleMain->InitSeaMonsterMod(monsterData); });
}

Main SeaBattleScene::InitTaskBattle(Text battleId, SimpleCallback onSucceed, SimpleCallback onFailed) {
  const Row& battle = KeldConfig::KXStoryBattleCfg[battleId];
  const std::string &enemyType = battle.Str("enemyType"), &enemy = battle.Str("enemyfleet");
  auto& sound = Global::Main->soundMgr;

  if (battle.Str("playtype") == KeldConfig::StoryBattle_PortDefFleet) {
    auto fleet = Split(battle.Str("playfleet"), ',');  // a fleet, and the port to defend
    std::string port = fleet.size() > 1 ? fleet[1] : "";
    auto defenders = KeldBattleFleetTools::GetMyBfleetInPort(port);
    if (defenders.empty()) {
      tLog::LogError("没有处理npc战斗：" + battleId + "，港口没有战斗舰队：" + port);
      return nullptr;
    }
    sound->PlayMusic(MusicKey::SeaBattle_Port);
    InitPortDefendBattle(KeldConfig::StoryFleet, defenders[0], std::make_shared<SeaBattlePortData>(port),
                         StoryEnemy(enemy), onSucceed, onFailed);
  } else if (enemyType == KeldConfig::StoryFleet) {
    sound->PlayMusic(MusicKey::SeaBattle_Fleet);
    InitFleetBattle(KeldConfig::StoryFleet, StoryEnemy(enemy), onSucceed, onFailed);
  } else if (enemyType == KeldConfig::StoryMonster) {
    sound->PlayMusic(MusicKey::SeaBattle_Monster);
    const Row& row = KeldConfig::KXNpcFleetCfg[KeldConfig::StoryMonster][enemy];
    InitMonsterBattle(KeldConfig::StoryMonster, std::make_shared<SeaBattleMonsterData>(row.Int("lv"), row),
                      onSucceed, onFailed);
  } else {
    tLog::LogError("没有处理npc战斗");
    return nullptr;
  }
  if (battleMain) battleMain->IsTaskBattle = true;
  return battleMain;
}

}  // namespace KeldSea
