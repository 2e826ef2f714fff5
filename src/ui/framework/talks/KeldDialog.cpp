#include "ui/framework/talks/KeldDialog.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

KeldDialog* KeldDialog::CreateMe(const Talks& talks, bool isAutoClose, SimpleCallback callback) {
  auto* dialog = StagioUtils::CreateObjBinding<KeldDialog>(Res);
  dialog->Load_(talks, isAutoClose, std::move(callback));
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
  auto* dialog = StagioUtils::CreateObjBinding<KeldDialog>(Res);
  dialog->LoadChoice_(talks, leftInfo, rightInfo, std::move(leftCb), std::move(rightCb));
  return dialog;
}

void KeldDialog::Init() {
  Me = this;
  SetSortingOrder(UIOrderLayer::Top);
  SetStage_(Icons::Roles);
}

void KeldDialog::RefreshDialog(const std::string& id, bool isAutoClose, SimpleCallback callback) {
  RefreshDialog(KeldGameUtils::GetKXTalks(id), isAutoClose, std::move(callback));
}

void KeldDialog::Kill() {
  LeaveFather();
  KillSelf();
}

}  // namespace KeldSea
