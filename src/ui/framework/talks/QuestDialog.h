// The first mode's dialog over the whole screen. Whoever opened one that does not close itself ends it.
#pragma once

#include "ui/framework/talks/TalkDialogBase.h"

class QuestDialog : public TalkDialogBase<ViewObjBase, NpcTalkStruct> {
 public:
  static QuestDialog* CreateMe(const std::string& talkId, bool isAutoClose, SimpleCallback callback);
  static QuestDialog* CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback);
  static QuestDialog* CreateChoice(const Talks& talks, const std::string& leftInfo,
                                   const std::string& rightInfo, SimpleCallback leftCb,
                                   SimpleCallback rightCb);
  void RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback);
  using TalkDialogBase::RefreshDialog;

  static inline Ref<QuestDialog> Instance;  // made last

 protected:
  void Init() override;

 private:
  static Talks TalksOf(const std::string& talkId);
};
