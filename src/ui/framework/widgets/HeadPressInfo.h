// Makes a value of the head bar explain itself while it is held. The bar's item has the children "bg",
// "icon", "bar", "text", and "btn" that hears the finger.
#pragma once

#include "engine/base/Dic.h"
#include "ui/framework/widgets/PressHelp.h"

namespace KeldSea {

class HeadPressInfo : public PressHelp {
 public:
  static const Dic<std::string, std::string> HeadInfoHelpDic;  // the item's key to its help text
  static HeadPressInfo* CreatMe(Object* go, const std::string& info);

 private:
  Child<Graphic> bg{this, "bg"};
  Child<Graphic> icon{this, "icon"};
  OptionalChild<Graphic> bar{this, "bar"};  // plain numbers have none
  Child<Graphic> text{this, "text"};
  Child<Object> btn{this, "btn"};
};

}  // namespace KeldSea
