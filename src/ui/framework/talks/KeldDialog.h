// A story dialog over the whole screen: two speakers take turns, and each touch completes a line or brings
// the next. KeldUIManager queues them; a waiting one is hidden, but the clock already stands.
#pragma once

#include "ui/framework/UIObjBase.h"
#include "ui/framework/talks/DialogStage.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

class KeldDialog : public UIObjBase {
 public:
  using Talks = std::vector<KeldNpcTalkStruct>;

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
  void RefreshDialog(const Talks& talks, bool isAutoClose, SimpleCallback callback);
  void NextTalk();
  void OnClick();
  void Kill();
  Object* GetBottomSpot() const { return stage_->BottomSpot(); }
  bool HasEnded() const { return Stop; }

  static inline Ref<KeldDialog> Me;  // made last

 protected:
  void Init() override;

 private:
  void Load(const Talks& talks, bool autoClose, SimpleCallback callback);
  void TalkEnd();
  Ref<DialogStage> stage_;
  SimpleCallback EndCallback;
  bool Stop = false, isAutoClose_ = false;
  Talks TalkList;
  size_t TalkCurIdx = 0;
};

}  // namespace KeldSea
