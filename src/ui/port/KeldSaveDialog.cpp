/*
 * Shows the last save and offers to write a new one: the opening line leads to ShowChoice, and a
 * finished save to a closing line with a single button to leave.
 */
#include "ui/port/KeldSaveDialog.h"

#include "game/state/KeldGameEvent.h"
#include "net/screens/KeldPlayerSavePack.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

KeldSaveDialog* KeldSaveDialog::CreatMe(Object* parent, SimpleCallback quitCb) {
  auto* dialog = Make_<KeldSaveDialog>("KeldSaveDialog", parent, std::move(quitCb));
  dialog->Say_(OpenTalk, {dialog, &KeldSaveDialog::ShowChoice});
  return dialog;
}

void KeldSaveDialog::ShowChoice() {
  if (!Spot_()) return;
  savePack = KeldPlayerSavePack::CreatMe(Spot_());
  KeldTalkChoice_Two::CreateMe(savePack->GetWidgetSpot(), {this, &KeldSaveDialog::Quit},
                               {this, &KeldSaveDialog::OnSave}, ExitStr, SaveStr, false);
}

void KeldSaveDialog::OnSave() {
  KeldGameEvent::Save({this, &KeldSaveDialog::OnSaveSuccess});
}

void KeldSaveDialog::OnSaveSuccess() {
  // Saving reports back through a callback, and the dialog may have been left by then.
  if (Gone()) return;
  // The old save and its choices make way, so that saving cannot be chosen again beneath the
  // closing line.
  if (savePack) savePack->KillSelf();
  Say_(SavenSuccessTalk, {this, &KeldSaveDialog::ShowExitBtn});
}

void KeldSaveDialog::ShowExitBtn() {
  if (Spot_()) KeldTalkChoice_One::CreateMe(Spot_(), {this, &KeldSaveDialog::Quit}, ExitStr, true);
}

}  // namespace KeldSea
