// What the screens of events ashore share: the event's picture, and one button that turns the pages. They are
// no panels; each takes every touch and destroys itself when it has answered.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

class Row;

namespace KeldSea {

class LandEventSheet : public ViewObjBase {
 protected:
  using Id = const std::string&;

  void Begin(Id type, Id eventId, Id drop);
  virtual void OnClickConfirm_() {}
  const std::string& Say(const char* column) const;  // from the event's row

  std::string dropInfo;
  Child<Text> Title{this, "root/TitleBG/text"};
  Child<Button> ConfirmBtn{this, "root/ConfirmBtn"};
  Child<Text> ConfirmBtnText{this, "root/ConfirmBtn/Text"};

 private:
  const Row* eJson = nullptr;
  Child<Image> picture_{this, "root/Picture/icon"};
  Child<Object> scenery_{this, "root/Picture/scenery"};
};

}  // namespace KeldSea
