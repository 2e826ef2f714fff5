// Says that a port of the player's nation is threatened, and how soon the nearest blow falls.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

enum class BattleTeamAction;

class WarTipsWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/WarTipsMention";
  static const Dic<BattleTeamAction, std::string> ActinStrDic;
  static WarTipsWidget* CreatMe(Object* parent);

  SimpleCallback ClickCb;

  bool CheckRefreshShow();  // true, and filled, while there is a threat
  void ShowInfo(BattleTeamAction action, int days);

 protected:
  void Init() override;

 private:
  void OnClick_();
  Child<Text> txt_Info{this, "root/BlackBG/Text"};
  Child<Text> txt_Days{this, "root/BlackBG/Text/Num"};
  Child<Button> btn_{this, "root/BlackBG"};
};

}  // namespace KeldSea
