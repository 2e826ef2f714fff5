// What the story dialogs of both modes share: two speakers take turns over the whole screen, and each touch
// completes a line or brings the next. `Base` is the mode's kind of screen object and `Line` its line of
// talk.
#pragma once

#include "ui/framework/talks/DialogStage.h"
#include "ui/framework/talks/TalkChoice_Two.h"
#include "ui/framework/talks/TalkSound.h"

template <class Base, class Line>
class TalkDialogBase : public Base {
 public:
  using Talks = std::vector<Line>;

  // New lines in an open dialog.
  void RefreshDialog(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
    stage_->Clean();
    stage_->HideBoth();
    Load_(talks, isAutoClose, std::move(callback));
  }

  void NextTalk() {
    if (TalkCurIdx < TalkList.size()) return stage_->Show(TalkList[TalkCurIdx++], portraits_);
    Stop = true;
    if (isAutoClose_) {
      stage_->LeaveSights();
      Kill();
    } else {
      stage_->HideTags();
    }
    std::exchange(EndCallback, {})();
  }

  void OnClick() {
    if (Stop) return;
    if (!stage_->Flush()) NextTalk();
    PlayTalkSound();
  }

  virtual void Kill() { this->KillSelf(); }
  Object* GetBottomSpot() const { return stage_->BottomSpot(); }

 protected:
  static constexpr const char* Res = "Prefab/UI/Panel/QuestDialog";

  void SetStage_(const char* portraits) {
    portraits_ = portraits;
    stage_ = this->object()->template Add<DialogStage>();
    stage_->ClickButton()->SetClick({this, &TalkDialogBase::OnClick});
  }

  void Load_(const Talks& talks, bool autoClose, SimpleCallback callback) {
    TalkList = talks;
    TalkCurIdx = 0;
    Stop = false;
    isAutoClose_ = autoClose;
    EndCallback = std::move(callback);
    std::vector<std::string> lines;
    for (const Line& line : TalkList) lines.push_back(line.message);
    stage_->Prepare(lines);
    NextTalk();
  }

  // After the last line it offers two answers.
  void LoadChoice_(const Talks& talks, const std::string& leftInfo, const std::string& rightInfo,
                   SimpleCallback leftCb, SimpleCallback rightCb) {
    // Bound to the dialog itself, it would keep one that goes unread.
    Load_(talks, false, [=, spot = GetBottomSpot()] {
      TalkChoice_Two::CreateMe(spot, leftCb, rightCb, leftInfo, rightInfo);
    });
  }

 private:
  Ref<DialogStage> stage_;
  const char* portraits_ = "";
  SimpleCallback EndCallback;
  bool Stop = false, isAutoClose_ = false;
  Talks TalkList;
  size_t TalkCurIdx = 0;
};
