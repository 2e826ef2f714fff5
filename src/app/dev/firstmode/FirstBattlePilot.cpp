// The script's `fight` and `arrange` in the first mode's battles (docs/playing.md).
#include "app/dev/Helmsman.h"
#include "config/GameConfig.h"
#include "engine/script/Script.h"
#include "engine/script/Seen.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/skills/CapSkillBase.h"
#include "ui/framework/talks/QuestDialog.h"

namespace {

class FirstBattlePilot : Helmsman {
 public:
  // Reads what is said, declines a duel or strikes light blows in one, until the battle is left or only its
  // result is still on screen.
  bool Fight(Events& events) {
    if (Lift_(events)) return false;
    const bool hasResult = !Seen::ByPath("BattleEndingUI").empty() || !Seen::ByPath("GameoverUI").empty();
    if (!Global::battleMain || (hasResult && !QuestDialog::Instance)) return true;
    TapAny_({"NoBtn", "background_btn", "AttackLBtn"}, events);
    return false;
  }
};

bool FightFirstBattle(const Script::Command&, std::vector<RawInput>& events, std::string& why) {
  static FirstBattlePilot pilot;
  why = "the battle goes on";
  return pilot.Fight(events);
}

// What a journey would have to wait or be lucky for.
bool ArrangeFirstBattle(const Script::Command& command, std::vector<RawInput>&, std::string& why) {
  BattleMain& battle = *Global::battleMain;
  BattleShip& flagship = *battle.myShip;
  const std::string& what = command.words[0];
  if (what == "challenge") {
    flagship.myData->MeleeRat = flagship.myData->OneOnOneRat = 1;
    battle.enemyFlagShip->SetPos(flagship.GetPos() + flagship.myView->CurDir);
    battle.enemyFlagShip->myView->SetSailDir(-flagship.myView->CurDir);
  } else if (what == "skills") {
    for (auto& skill : flagship.CapSkillList) skill->CDTimer = skill->SkillCD;
  } else if (GameConfig::SkillCfg.Has(what)) {
    flagship.CapSkillList.push_back(CapSkillMgr::CapSkill(what, flagship));
    flagship.CapSkillList.back()->StartSkill();
  } else if (what == "stalemate") {
    for (auto& unit : battle.Opponents(flagship.Faction)) unit->ChangeSpeed(0);
  } else {
    return why = "nothing is known as " + what, false;
  }
  return true;
}

[[maybe_unused]] const bool fightsFirstBattles =
    Script::Add("fight", "s", "fight [seconds]", FightFirstBattle) &&
    Script::Add("arrange", "w", "arrange challenge, skills, stalemate or a SKILL", ArrangeFirstBattle);

}  // namespace
