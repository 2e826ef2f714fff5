// Name and level of a leader or a troop before a land battle. The enemy's is red and can be tapped.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class LandTroopInfo : public ViewObjBase {
 public:
  static LandTroopInfo* CreatMe(Object* parent, const std::string& name, int level);
  void SetClick(SimpleCallback cb);
  void SetScale(float factor) { object()->SetLocalScale(object()->LocalScale() * factor); }
  void SetCanvasLayer(const std::string& layerName);

 protected:
  void Init() override { btn_Main->object()->SetActive(false); }

 private:
  Child<Element> place_{this, "Monster"};
  Child<Image> ground_{this, "Monster"};
  Child<Text> txt_Info{this, "Monster/Name"};
  Child<Button> btn_Main{this, "Monster/InfoBtnArea"};
};

}  // namespace KeldSea
