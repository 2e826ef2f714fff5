// A sailor's face, and how much word of them something needs.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldCaptainFragItem : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/CommonWidget/Captain_Item";
  static KeldCaptainFragItem* CreatMe(Object* parent);
  void InitOnlyIcon(const std::string& capId);
  void InitNormal(const std::string& capId, int num, bool showHave);
  void ShowEnough();  // red when there is too little
  void ShowNumCol();  // green when there is enough, else red
  void SetText(const std::string& text) { txt_Num->SetText(text); }

  std::string ID;
  int Num = 0;

 private:
  void ShowFace(const std::string& capId);
  bool Enough() const;
  Child<Image> img_Icon{this, "root/Girl/CapIcon"};
  Child<Text> txt_Num{this, "root/Text"};
};

}  // namespace KeldSea
