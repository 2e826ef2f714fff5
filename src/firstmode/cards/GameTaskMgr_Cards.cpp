// A step of a side story that is a card duel. However it ends, whoever fired it hears of that once.
#include "config/GameConfig.h"
#include "firstmode/cards/CardPrepare.h"
#include "firstmode/frame/NpcChat.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/GameTaskMgr.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/talks/QuestDialog.h"

static void TellTaskTalk(const std::string& talkId, SimpleCallback then) {
  QuestDialog::CreateMe(GameUtils::GetTaskTalks(talkId), true, std::move(then));
}

// Leaving the box calls notWon at once. A finished duel first plays its closing talk and then
// calls one of the two.
static void OpenTaskDuel(const std::string& deck, SimpleCallback won, SimpleCallback notWon) {
  const Ref<NpcChat> chat = NpcChat::Me;
  // Copies everything it needs, because the duel ends long after this function has returned.
  auto ended = [=](CardBattleState state) {
    // A draw counts as not won: it gets the "lose" talk and no gift.
    const bool isWin = state == CardBattleState::Win;
    TellTaskTalk(GameConfig::NpcdeckCfg[deck].Str(isWin ? "win" : "lose"), isWin ? won : notWon);
  };
  auto* prepare = CardPrepare::CreatMe(chat->GetWidgetSpot());
  prepare->InitTask(deck);
  prepare->ExitCb = [=] { chat->KillSelf(), notWon(); };
  prepare->PlayCardCb = [=] {
    chat->KillSelf(), Global::portMain->EnterCardBattle(CardBattleMod::CardTask, deck, ended);
  };
}

void GameTaskMgr::CardSideTaskDialog_(const std::string& id, const std::string& deck, SimpleCallback end) {
  // On a win, end is handed to SideTaskComplete_ and not called here as well, or it would be heard
  // twice.
  const SimpleCallback won = [=] {
    SideTaskComplete_(id, end);
    GetGifts_(GameConfig::NpcdeckCfg[deck].Str("gift"));
  };
  TellTaskTalk(GameConfig::SideTaskCfg[id].Str("chatid"), [=] {
    const Row& row = GameConfig::NpcdeckCfg[deck];
    // A chat already gone right after it was made cannot lead to a duel, so end is called at once.
    // Otherwise it is left to the duel's callbacks.
    if (!NpcChat::CreateMe(GameUtils::SimpleTalkData(row.Str("name"), row.Str("icon"), row.Str("talk"), "0"),
                           {}, [=] { OpenTaskDuel(deck, won, end); })
             ->Gone())
      return;
    end();
  });
}
