// The treasure that a robbed merchant had aboard. A tap stows it if the hold has room, and the captain then
// tells what the merchant's nation thinks of the player now.
#pragma once

#include <string>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class TreasureData;

class GetTreasurePanel : public KeldPanelBase {
 public:
  static constexpr const char *FullTreasureTalk = "41045", *EndTalk = "46039";

  Shared<TreasureData> MyData;
  std::string Nation;

  void SetData(const std::string& nation, Shared<TreasureData> data);
  void OnConfirm();
  void CreatEndTalk();

 protected:
  void Init() override;

 private:
  Child<Button> btn_Confirm{this, "root/MainBG"};
  Child<Image> img_Icon{this, "root/Board/Icon"};
  Child<Text> txt_Name{this, "root/Board/Name"}, txt_Gold{this, "root/Board/Price/num"},
      txt_Info{this, "root/Board/Paper/Info"};
};

}  // namespace KeldSea
