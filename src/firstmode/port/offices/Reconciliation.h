// A nation in whose bad books the player stands offers to forget, for gold. The governor asks in the words of
// the talk table; a king says the first line of each talk himself. Made with MakeHeld.
#pragma once

#include <optional>

#include "ui/framework/talks/QuestDialog.h"

class Reconciliation : public Held {
 public:
  static constexpr const char *MakeFriendTalk = "25024", *RefuseMakeFriend = "25025",
                              *ConfirmMakeFriend = "25026", *LackGoldHint = "金币不足";
  static bool IsDue();  // with the nation of the port whose town is open

  // One of the two callbacks runs, after the last word.
  Reconciliation(std::optional<NpcTalkStruct> king, SimpleCallback onMade, SimpleCallback onFailed);

 private:
  QuestDialog::Talks Lines_(const char* talkId) const;
  void MakeFriendCancel();
  void MakeFriendConfirm();

  std::string nation_;
  std::optional<NpcTalkStruct> king_;
  SimpleCallback onMade_, onFailed_;
  Ref<QuestDialog> questDialog;
};
