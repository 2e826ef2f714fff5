#include "ui/framework/talks/QuestDialog.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "engine/ui/Canvas.h"

QuestDialog* QuestDialog::CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
  auto* dialog = StagioUtils::CreateObjBinding<QuestDialog>(Res);
  dialog->Load_(talks, isAutoClose, std::move(callback));
  return dialog;
}

QuestDialog* QuestDialog::CreateMe(const std::string& talkId, bool isAutoClose, SimpleCallback callback) {
  return CreateMe(TalksOf(talkId), isAutoClose, std::move(callback));
}

QuestDialog* QuestDialog::CreateChoice(const Talks& talks, const std::string& leftInfo,
                                       const std::string& rightInfo, SimpleCallback leftCb,
                                       SimpleCallback rightCb) {
  auto* dialog = StagioUtils::CreateObjBinding<QuestDialog>(Res);
  dialog->LoadChoice_(talks, leftInfo, rightInfo, std::move(leftCb), std::move(rightCb));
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
  SetStage_(Icons::Role);
}

void QuestDialog::RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback) {
  RefreshDialog(TalksOf(id), isAutoClose, std::move(callback));
}
