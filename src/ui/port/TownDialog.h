// What the dialogs of a town share: an object of their own with one conversation on it, widgets at its answer
// spot, and an end that is told to whoever opened it.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "ui/framework/talks/KeldNpcChat.h"

namespace KeldSea {

class TownDialog : public ViewObjBase {
 public:
  Ref<KeldNpcChat> npcChat;
  SimpleCallback QuitCb;

  void Quit();  // closes the conversation and the dialog, then tells

 protected:
  template <class T>
  static T* Make_(const char* name, Object* parent, SimpleCallback quitCb) {
    T* dialog = Object::Make(name, parent)->Add<T>();
    dialog->QuitCb = std::move(quitCb);
    return dialog;
  }
  // The next line; `then` comes when it has been read.
  void Say_(const KeldNpcTalkStruct& talk, SimpleCallback then);
  void Say_(const std::string& talkId, SimpleCallback then);
  void SayAndQuit_(const KeldNpcTalkStruct& talk) { Say_(talk, {this, &TownDialog::Quit}); }
  void SayAndQuit_(const std::string& talkId) { Say_(talkId, {this, &TownDialog::Quit}); }
  void SayLast_(const std::string& talkId);  // the player closes it with "好的"
  Object* Spot_() const { return npcChat ? npcChat->GetWidgetSpot() : nullptr; }
  void Close_();  // without telling anybody
};

}  // namespace KeldSea
