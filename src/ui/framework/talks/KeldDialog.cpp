#include "ui/framework/talks/KeldDialog.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/talks/TalkChoice_Two.h"
#include "ui/framework/talks/TalkSound.h"

namespace KeldSea {

static const char* const KeldDialogRes = "Prefab/UI/Panel/QuestDialog";

KeldDialog* KeldDialog::CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
  auto* dialog = StagioUtils::CreateObjBinding<KeldDialog>(KeldDialogRes);
  dialog->Load(talks, isAutoClose, std::move(callback));
  return dialog;
}

KeldDialog* KeldDialog::CreateMe(const std::string& talkId, bool isAutoClose, SimpleCallback callback) {
  return CreateMe(KeldGameUtils::GetKXTalks(talkId), isAutoClose, std::move(callback));
}
KeldDialog* KeldDialog::CreateFTUE(const std::string& talkId, bool isAutoClose, SimpleCallback callback) {
  return CreateMe(KeldGameUtils::GetFtueTalks(talkId), isAutoClose, std::move(callback));
}
KeldDialog* KeldDialog::CreateTaskDialog(const std::string& talkId, bool isAutoClose,
                                         SimpleCallback callback) {
  return CreateMe(KeldGameUtils::GetTaskTalks(talkId), isAutoClose, std::move(callback));
}
KeldDialog* KeldDialog::CreateSideTaskDialog(const std::string& talkId, bool isAutoClose,
                                             SimpleCallback callback) {
  return CreateMe(KeldGameUtils::GetSideTaskTalks(talkId), isAutoClose, std::move(callback));
}

KeldDialog* KeldDialog::CreateChoice(const Talks& talks, const std::string& leftInfo,
                                     const std::string& rightInfo, SimpleCallback leftCb,
                                     SimpleCallback rightCb) {
  auto* dialog = StagioUtils::CreateObjBinding<KeldDialog>(KeldDialogRes);
  dialog->Load(talks, false, {dialog, [=] {
                                TalkChoice_Two::CreateMe(dialog->GetBottomSpot(), leftCb, rightCb, leftInfo,
                                                         rightInfo);
                              }});
  return dialog;
}

void KeldDialog::Init() {
  Me = this;
  SetSortingOrder(UIOrderLayer::Top);
  stage_ = object()->Add<DialogStage>();
  stage_->ClickButton()->SetClick({this, &KeldDialog::OnClick});
}

void KeldDialog::Load(const Talks& talks, bool autoClose, SimpleCallback callback) {
  TalkList = talks;
  TalkCurIdx = 0;
  Stop = false;
  isAutoClose_ = autoClose;
  EndCallback = std::move(callback);
  NextTalk();
}

void KeldDialog::RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback) {
  RefreshDialog(KeldGameUtils::GetKXTalks(id), isAutoClose, std::move(callback));
}

void KeldDialog::RefreshDialog(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
  stage_->Clean();
  stage_->HideBoth();
  Load(talks, isAutoClose, std::move(callback));
}

void KeldDialog::NextTalk() {
  if (TalkCurIdx >= TalkList.size()) return TalkEnd();
  stage_->Show(TalkList[TalkCurIdx++], Icons::Roles);
}

void KeldDialog::OnClick() {
  if (Stop) return;
  if (!stage_->Flush()) NextTalk();
  PlayTalkSound();
}

void KeldDialog::TalkEnd() {
  Stop = true;
  if (isAutoClose_) Kill();
  std::exchange(EndCallback, {})();
}

void KeldDialog::Kill() {
  LeaveFather();
  KillSelf();
}

}  // namespace KeldSea
