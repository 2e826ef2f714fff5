// Story talks in their queue, and the conversation box.
#include "core/tLog.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/map/notices/KeldHistoryPanel.h"

namespace KeldSea {

void KeldUIManager::CreatKeldDialog(const std::string& talkId, SimpleCallback cb) {
  QueueTalk_(talkId, KeldGameUtils::GetKXTalks(talkId), std::move(cb));
}
void KeldUIManager::CreatKeldDialog(const Talks& talkStruct, SimpleCallback cb) {
  QueueTalk_(talkStruct.empty() ? "" : talkStruct[0].message, talkStruct, std::move(cb));
}
void KeldUIManager::CreatFTUEDialog(const std::string& talkId, SimpleCallback cb) {
  QueueTalk_(talkId, KeldGameUtils::GetFtueTalks(talkId), std::move(cb));
}
void KeldUIManager::CreatMainRoleDialog(const std::string& talkId, SimpleCallback cb) {
  QueueTalk_(talkId, KeldGameUtils::GetMainRoleTalks(talkId), std::move(cb));
}
void KeldUIManager::CreatTaskTalk(const std::string& talkId, SimpleCallback cb) {
  QueueTalk_(talkId, KeldGameUtils::GetTaskTalks(talkId), std::move(cb));
}
void KeldUIManager::CreatSideTaskDialog(const std::string& talkId, SimpleCallback cb) {
  QueueTalk_(talkId, KeldGameUtils::GetSideTaskTalks(talkId), std::move(cb));
}

// A waiting dialog is hidden, but the clock already stands for it.
void KeldUIManager::QueueTalk_(const std::string& name, const Talks& talks, SimpleCallback cb) {
  if (Note_("talk", name)) return cb();
  if (talks.empty()) {
    tLog::LogError("没有这段对话：" + name);
    return cb();
  }
  auto* dialog = KeldDialog::CreateMe(talks, true, [cb] {
    cb();
    TalkDialogQueue();
  });
  dialog->SetFather();
  dialog->object()->SetActive(false);
  TalkDialogList_.emplace_back(dialog);
  TalkDialogPop();
}

// Nobody talks into a sheet of the chronicle, which lets the next one speak when it closes.
void KeldUIManager::TalkDialogPop() {
  while (!TalkDialogShow_ && !TalkDialogList_.empty() && !CheckPanel<KeldHistoryPanel>()) {
    Ref<KeldDialog> next = TalkDialogList_.front();
    TalkDialogList_.pop_front();
    TalkDialogShow_ = static_cast<bool>(next);
    next->object()->SetActive(true);
  }
}

void KeldUIManager::TalkDialogQueue() {
  TalkDialogShow_ = false;
  TalkDialogPop();
}

KeldNpcChat* KeldUIManager::CreatNpcChat(const KeldNpcTalkStruct& talkStruct, SimpleCallback killCb,
                                         SimpleCallback endCb) {
  if (Note_("chat", talkStruct.message)) return (endCb ? endCb : killCb)(), nullptr;
  auto* chat = KeldNpcChat::CreateMe(talkStruct, std::move(killCb), endCb);
  chat->SetFather();
  chat->SetAutoClose(!endCb);
  return chat;
}

KeldNpcChat* KeldUIManager::CreatNpcChat(const std::string& talkId, SimpleCallback killCb,
                                         SimpleCallback endCb) {
  return CreatNpcChat(KeldGameUtils::GetKXNpcTalk(talkId), std::move(killCb), std::move(endCb));
}

}  // namespace KeldSea
