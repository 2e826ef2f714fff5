// The player's mails. Reading one asks the server, which grants its reward once; the game is saved right
// after, so that the reward is kept.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldMailData;
class KeldMailInfoPanel;
class KeldMailItemWidget;

class KeldMailPanel : public KeldPanelBase {
 public:
  static void Open();  // what the head bar's button does in port
  void Show();

  std::vector<Ref<KeldMailItemWidget>> MailInfos;
  Ref<KeldMailInfoPanel> MailInfoPanel;
  SimpleCallback QuitCb;

 protected:
  void Init() override;

 private:
  using Mail = Shared<KeldMailData>;
  void Clear_();
  void Open_(Mail mail);
  void Read_(Mail mail);
  void OnRead_(const std::string& code, const Json& data);
  void Quit_();

  Child<Object> go_None{this, "root/None"};
  Child<ScrollArea> sc_Mails{this, "root/Mails"};
  Child<Button> btn_Quit{this, "root/QuitBtn"};
};

}  // namespace KeldSea
