// The pictures that a mark can have, in a row to choose from.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class MapTagBtn : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Map/TagButton";
  static MapTagBtn* CreatMe(Object* parent, const std::string& tagId);
  static std::vector<Ref<MapTagBtn>> CreateAll(Object* parent, SimpleCallback_String clickCb);
  static void Choose(const std::vector<Ref<MapTagBtn>>& buttons, const std::string& tagId);

  std::string TagId;
  SimpleCallback_String ClickCb;
  void SetSelect(bool on) { selectBg->SetActive(on); }

 private:
  Child<Button> btn_{this, "Icon"};
  Child<Image> icon_{this, "Icon"};
  Child<Object> selectBg{this, "Selected"};
};

}  // namespace KeldSea
