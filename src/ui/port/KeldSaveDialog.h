// The keeper of the log books: the last save, and whether to write a new one.
#pragma once

#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldPlayerSavePack;

class KeldSaveDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat329", *SavenSuccessTalk = "fnchat330", *ExitStr = "离开",
                              *SaveStr = "保存";
  static KeldSaveDialog* CreatMe(Object* parent, SimpleCallback quitCb);
  void ShowChoice();
  void OnSave();
  void OnSaveSuccess();
  void ShowExitBtn();

  Ref<KeldPlayerSavePack> savePack;
};

}  // namespace KeldSea
