#include "firstmode/frame/NpcChat.h"

#include "core/tLog.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UIOrderLayer.h"
#include "ui/framework/talks/TalkBox.h"

static const MadeFrom<NpcChat> madeNpcChat{NpcChat::ResPath};
static const MadeFrom<TalkChoice_One> madeTalkChoice_One{TalkChoice_One::ResPath};

NpcChat* NpcChat::CreateMe(const Talks& talks, SimpleCallback EndCallback, SimpleCallback Action) {
  auto* chat = StagioUtils::CreateObjBinding<NpcChat>(ResPath);
  if (Me) {
    tLog::LogError("重复创建NPCChat！");
    chat->KillSelf();
    return chat;
  }
  Me = chat;
  chat->object()->Find<Canvas>("")->SetOrder(static_cast<int>(UIOrderLayer::UpWindow));
  chat->ClickButton->SetClick({chat, &NpcChat::OnClick});
  chat->TextLeft = chat->text_->GetOrAdd<AutoText>();
  chat->callback = std::move(EndCallback);
  chat->OneChoice = !Action;
  chat->Reload(talks, std::move(Action));
  return chat;
}

void NpcChat::Reload(const Talks& talks, SimpleCallback action) {
  if (!TextLeft) return;  // refused, or gone
  Stop = false;
  ClickButton->SetInteractable(true);
  ActionCb = std::move(action);
  TalkList = talks;
  TalkCurIdx = 0;
  std::vector<std::string> lines;
  for (const NpcTalkStruct& talk : talks) lines.push_back(talk.message);
  TalkBox::Fit(object()->Find("talk"), lines);
  NextTalk();
}

void NpcChat::NextTalk() {
  if (TalkCurIdx >= TalkList.size()) return TalkEnd();
  RefreshTalkPart(TalkList[TalkCurIdx++]);
  const bool leadsOn = OneChoice || ActionCb || TalkCurIdx < TalkList.size();
  text_->Find("EndTalkTag")->SetLocalScale(leadsOn ? 1.0f : 0.0f);
}

void NpcChat::RefreshTalkPart(const NpcTalkStruct& talk) {
  TextLeft->Refresh(talk.message);
  NameLeft->SetText(talk.name);
  TalkBox::Seat(&*IconLeft, RoleIconPath, talk.icon, talk.message);
}

void NpcChat::OnClick() {
  if (Stop) return;
  if (TextLeft->IsAutoOn()) return TextLeft->Flush();
  NextTalk();
}

void NpcChat::TalkEnd() {
  Stop = true;
  ClickButton->SetInteractable(false);
  text_->Find("EndTalkTag")->SetActive(false);  // a touch leads nowhere now
  if (!OneChoice) return ActionCb();
  TalkChoice_One::CreateMe(spot_.Get(), {this, &NpcChat::KillSelf}, "好的");
}

TalkChoice_One* TalkChoice_One::CreateMe(Object* parent, SimpleCallback cb, const std::string& BtnStr) {
  auto* row = Make<TalkChoice_One>(ResPath, parent);
  row->AutoKill = true;
  row->callback = std::move(cb);
  Set(*row->yes_, BtnStr, {row, &TalkChoice_One::OnClick});
  return row;
}
