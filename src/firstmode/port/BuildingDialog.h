// A conversation with somebody in a building or a village: one talk box in which he speaks and his widgets
// hang, and the crew's talks that interrupt it. Made with MakeHeld; its callbacks keep it, so nobody else
// needs to.
#pragma once

#include <string>
#include <vector>

#include "firstmode/frame/NpcChat.h"
#include "ui/framework/talks/QuestDialog.h"

class BuildingDialog : public Held {
 public:
  using Talks = std::vector<NpcTalkStruct>;
  using Texts = std::vector<std::string>;

  virtual void Kill();  // the box with its widgets, an open question, and then the exit callback, once
  void Hide() { chatobj->object()->SetActive(false); }
  void Show() { chatobj->object()->SetActive(true); }
  Object* GetChatWidgetSpot() const { return chatobj->GetWidgetSpot(); }
  static void SetGolds();      // on the head bar
  static void ShowShipInfo();  // on the fleet's bar

  static std::string OneLine(const std::string& chatKey, const Texts& args = {});  // by chance
  static Talks Talk(const std::string& talkId, const Texts& args = {});            // args fill its first line

 protected:
  BuildingDialog(std::string name, std::string icon, SimpleCallback onExit = {});

  void Say_(const std::string& line, SimpleCallback whenRead = {});  // the first call opens the box
  // The box is away meanwhile, and back before `then`.
  void Interrupt_(const Talks& talks, SimpleCallback then = {});
  void Refuse_(const Texts& talkIds);  // one of them interrupts
  void EndWith_(const Talks& talks);   // the box goes away, and the dialog ends after the talk
  // A talk that ends in "取消" and "确定". Either closes it and brings the box back first.
  void Ask_(const Talks& talks, SimpleCallback onConfirm, SimpleCallback onCancel = {},
            const char* yes = "确定", const char* no = "取消");

  Ref<NpcChat> chatobj;
  NpcTalkStruct curTalk;

 private:
  void Resume_(SimpleCallback then);

  Ref<QuestDialog> questDialog;
  SimpleCallback OnExit;
};
