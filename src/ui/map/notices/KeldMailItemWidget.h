// One mail in the list: its title and what comes with it.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldMailData;

class KeldMailItemWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Mail/OneMailBtn";
  using Mail = Shared<KeldMailData>;
  static KeldMailItemWidget* CreatMe(Object* parent);
  void SetData(Mail mail);
  void Show();
  static void ShowRewards(const KeldMailData& mail, Object* spot);

  Mail MailData;
  SimpleCallbackOf<Mail> ClickCb;

 protected:
  void Init() override;

 private:
  Child<Text> txt_Title{this, "Title"};
  Child<Object> ts_Rewards{this, "Rewards"};
  Child<Button> btn_Open{this, ""};
};

}  // namespace KeldSea
