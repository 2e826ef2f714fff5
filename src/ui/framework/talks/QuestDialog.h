// The first mode's dialog over the whole screen. Whoever opened one that does not close itself ends it.
#pragma once

#include "ui/framework/talks/DialogStage.h"

class QuestDialog : public ViewObjBase {
 public:
  using Talks = std::vector<NpcTalkStruct>;

  static QuestDialog* CreateMe(const std::string& talkId, bool isAutoClose, SimpleCallback callback);
  static QuestDialog* CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback);
  static QuestDialog* CreateChoice(const Talks& talks, const std::string& leftInfo,
                                   const std::string& rightInfo, SimpleCallback leftCb,
                                   SimpleCallback rightCb);
  void RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback);
  void RefreshDialog(const Talks& talks, bool isAutoClose, SimpleCallback callback);
  void NextTalk();
  void OnClick();
  Object* GetBottomSpot() const { return stage_->BottomSpot(); }

  static inline Ref<QuestDialog> Instance;  // made last

 protected:
  void Init() override;

 private:
  static Talks TalksOf(const std::string& talkId);
  void Load(const Talks& talks, bool autoClose, SimpleCallback callback);
  void TalkEnd();
  Ref<DialogStage> stage_;
  SimpleCallback EndCallback;
  bool Stop = false, isAutoClose_ = false;
  Talks TalkList;
  size_t TalkCurIdx = 0;
};
