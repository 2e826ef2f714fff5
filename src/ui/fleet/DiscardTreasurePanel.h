// Looks at one treasure of the hold, and can throw it away to free its place.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class TreasureData;

class DiscardTreasurePanel : public KeldPanelBase {
 public:
  using Treasure = Shared<TreasureData>;
  void RefreshData(const Treasure& treasure);

  Treasure MyData;
  SimpleCallbackOf<const Treasure&> DiscardCb;

 protected:
  void Init() override;

 private:
  void OnDiscard_();
  void Discard_();
  void OnConfirm_() { Kill(); }
  Child<Text> txt_Name{this, "root/Board/Title/Text"}, txt_Dec{this, "root/Board/Dec"},
      txt_Price{this, "root/Board/Price/num"};
  Child<Image> img_Icon{this, "root/Board/Icon"};
  Child<Button> btn_Discard{this, "root/Board/Button_Cancel"}, btn_Close{this, "root/Board/Button_Ok"};
};

}  // namespace KeldSea
