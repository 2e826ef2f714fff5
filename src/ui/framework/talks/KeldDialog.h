// The second mode's story dialog. KeldUIManager queues them; a waiting one is hidden, but the clock already
// stands.
#pragma once

#include "ui/framework/UIObjBase.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"
#include "ui/framework/talks/TalkDialogBase.h"

namespace KeldSea {

class KeldDialog : public TalkDialogBase<UIObjBase, KeldNpcTalkStruct> {
 public:
  // isAutoClose: it closes itself after the last line. The callback runs then.
  static KeldDialog* CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback);
  static KeldDialog* CreateMe(const std::string& talkId, bool isAutoClose, SimpleCallback callback);
  static KeldDialog* CreateFTUE(const std::string& talkId, bool isAutoClose, SimpleCallback callback);
  static KeldDialog* CreateTaskDialog(const std::string& talkId, bool isAutoClose, SimpleCallback callback);
  static KeldDialog* CreateSideTaskDialog(const std::string& talkId, bool isAutoClose,
                                          SimpleCallback callback);
  // Ends with a choice between two answers.
  static KeldDialog* CreateChoice(const Talks& talks, const std::string& leftInfo,
                                  const std::string& rightInfo, SimpleCallback leftCb,
                                  SimpleCallback rightCb);

  // New lines in an open dialog.
  void RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback);
  using TalkDialogBase::RefreshDialog;
  void Kill() override;

  static inline Ref<KeldDialog> Me;  // made last

 protected:
  void Init() override;
};

}  // namespace KeldSea
