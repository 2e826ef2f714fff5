#include "ui/port/TownDialog.h"

#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"

namespace KeldSea {

void TownDialog::Say_(const KeldNpcTalkStruct& talk, SimpleCallback then) {
  if (npcChat) return npcChat->Reload(talk, std::move(then));
  npcChat = KeldUIManager::CreatNpcChat(talk, {}, std::move(then));
}

void TownDialog::Say_(const std::string& talkId, SimpleCallback then) {
  Say_(KeldGameUtils::GetKXNpcTalk(talkId), std::move(then));
}

void TownDialog::SayLast_(const std::string& talkId) {
  Say_(talkId, {this, [this] {
                  if (!Spot_()) return Quit();
                  KeldTalkChoice_One::CreateMe(Spot_(), {this, &TownDialog::Quit}, "好的", false);
                }});
}

void TownDialog::Close_() {
  if (npcChat) npcChat->Kill();
  KillSelf();
}

void TownDialog::Quit() {
  Close_();
  std::exchange(QuitCb, {})();
}

}  // namespace KeldSea
