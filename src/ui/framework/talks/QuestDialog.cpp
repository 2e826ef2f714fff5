#include "ui/framework/talks/QuestDialog.h"

#include "config/GameConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/talks/TalkChoice_Two.h"
#include "ui/framework/talks/TalkSound.h"

static const char* const QuestDialogRes = "Prefab/UI/Panel/QuestDialog";
static const char* const RoleIconPath = "Sprite/UI/Icon/Icon_role/";

QuestDialog* QuestDialog::CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
  auto* dialog = StagioUtils::CreateObjBinding<QuestDialog>(QuestDialogRes);
  dialog->Load(talks, isAutoClose, std::move(callback));
  return dialog;
}

QuestDialog* QuestDialog::CreateMe(const std::string& talkId, bool isAutoClose, SimpleCallback callback) {
  return CreateMe(TalksOf(talkId), isAutoClose, std::move(callback));
}

QuestDialog* QuestDialog::CreateChoice(const Talks& talks, const std::string& leftInfo,
                                       const std::string& rightInfo, SimpleCallback leftCb,
                                       SimpleCallback rightCb) {
  auto* dialog = StagioUtils::CreateObjBinding<QuestDialog>(QuestDialogRes);
  dialog->Load(talks, false, {dialog, [=] {
                                TalkChoice_Two::CreateMe(dialog->GetBottomSpot(), leftCb, rightCb, leftInfo,
                                                         rightInfo);
                              }});
  return dialog;
}

QuestDialog::Talks QuestDialog::TalksOf(const std::string& talkId) {
  const Row& row = GameConfig::NPCTalkCfg[talkId];
  auto &messages = row.Texts("message"), &parts = row.Texts("part"), &names = row.Texts("name"),
       &icons = row.Texts("icon");
  Talks talks;
  for (size_t i = 0; i < messages.size(); ++i)
    talks.push_back({messages[i], parts.at(i), names.at(i), icons.at(i)});
  return talks;
}

void QuestDialog::Init() {
  Instance = this;
  object()->GetOrAdd<Canvas>()->SetOrder(100);
  stage_ = object()->Add<DialogStage>();
  stage_->ClickButton()->SetClick({this, &QuestDialog::OnClick});
}

void QuestDialog::Load(const Talks& talks, bool autoClose, SimpleCallback callback) {
  TalkList = talks;
  TalkCurIdx = 0;
  Stop = false;
  isAutoClose_ = autoClose;
  EndCallback = std::move(callback);
  NextTalk();
}

void QuestDialog::RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback) {
  RefreshDialog(TalksOf(id), isAutoClose, std::move(callback));
}

void QuestDialog::RefreshDialog(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
  stage_->Clean();
  stage_->HideBoth();
  Load(talks, isAutoClose, std::move(callback));
}

void QuestDialog::NextTalk() {
  if (TalkCurIdx >= TalkList.size()) return TalkEnd();
  stage_->Show(TalkList[TalkCurIdx++], RoleIconPath);
}

void QuestDialog::OnClick() {
  if (Stop) return;
  if (!stage_->Flush()) NextTalk();
  PlayTalkSound();
}

void QuestDialog::TalkEnd() {
  Stop = true;
  if (isAutoClose_) KillSelf();
  std::exchange(EndCallback, {})();
}
