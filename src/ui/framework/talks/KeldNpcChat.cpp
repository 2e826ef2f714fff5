#include "ui/framework/talks/KeldNpcChat.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/framework/talks/TalkBox.h"
#include "ui/framework/talks/TalkSound.h"

namespace KeldSea {

static const MadeFrom<KeldNpcChat> madeKeldNpcChat{KeldNpcChat::ResPath},
    madeChatAside{KeldNpcChat::AsideRes};

KeldNpcChat* KeldNpcChat::CreateMe(const KeldNpcTalkStruct& talk, SimpleCallback killCb,
                                   SimpleCallback talkEndCb) {
  auto* chat = StagioUtils::CreateObjBinding<KeldNpcChat>(ResPath);
  chat->KillCb = std::move(killCb);
  chat->TalkEndCb = std::move(talkEndCb);
  chat->Show(talk, true);
  return chat;
}

KeldNpcChat* KeldNpcChat::CreateAside(const std::string& talkId, Object* place) {
  auto* chat = StagioUtils::CreateObjBinding<KeldNpcChat>(AsideRes, place);
  chat->SetTalkPosition(place->Pos());
  chat->Reload(talkId, {});
  return chat;
}

void KeldNpcChat::Init() {
  Me = this;
  SetSortingOrder(UIOrderLayer::UnderTop);
  TextLeft = text_->GetOrAdd<AutoText>();
  ClickButton->SetClick({this, &KeldNpcChat::OnClick});
}

void KeldNpcChat::Show(const KeldNpcTalkStruct& talk, bool leadsOn) {
  TalkBox::Fit(TalkPart.Get(), {talk.message});
  TextLeft->Refresh(talk.message);
  text_->Find("EndTalkTag")->SetLocalScale(leadsOn ? 1.0f : 0.0f);
  NameLeft->SetText(talk.name);
  TalkBox::Seat(&*IconLeft, Icons::Roles, talk.icon, talk.message);
}

void KeldNpcChat::Reload(const KeldNpcTalkStruct& talk, SimpleCallback action) {
  TalkEndCb = std::move(action);
  Stop = false;
  Show(talk, TalkEndCb || isAutoClose);
}

void KeldNpcChat::Reload(const std::string& tid, SimpleCallback action) {
  Reload(KeldGameUtils::GetKXNpcTalk(tid), std::move(action));
}

// One touch completes the line, the next has read it.
void KeldNpcChat::OnClick() {
  if (Stop) return;
  if (TextLeft->IsAutoOn())
    TextLeft->Flush();
  else
    TalkEnd();
  PlayTalkSound();
}

void KeldNpcChat::TalkEnd() {
  Stop = true;
  // A touch leads nowhere now, though the line may still type itself.
  text_->Find("EndTalkTag")->SetLocalScale(0);
  TalkEndCb();  // may reload the box with another
  if (isAutoClose && !Gone())
    KeldTalkChoice_One::CreateMe(spot_.Get(), {this, &KeldNpcChat::Kill}, "好的", false);
}

void KeldNpcChat::Kill() {
  std::exchange(KillCb, {})();  // may close the box, too
  LeaveFather();
  KillSelf();
}

void KeldNpcChat::SetTalkPosition(Vector2 pos) {
  SetLocalScale(1, 1);
  TalkPart->SetPos(pos);
}

Object* KeldNpcChat::GetClosBtn() const {
  auto* one = spot_->GetBelow<KeldTalkChoice_One>();
  return one ? one->GetMainBtn() : nullptr;
}

}  // namespace KeldSea
