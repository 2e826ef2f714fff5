// The card of a piece of equipment, and the four lines that say what a piece can do.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldEquipData;

class KeldEquiIcon : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/Shipyard/EquipIcon";
  using Equip = Shared<KeldEquipData>;
  static KeldEquiIcon* CreatMe(Object* parent);
  void SetEquipData(const Equip& equip);
  void Show();
  void ShowNameRank();
  void ShowRank() { go_Rank->SetActive(true); }
  void SetLock(bool on) { go_Lock->SetActive(on); }
  void SetSelect(bool on) { go_Select->SetActive(on); }
  void SetClick(SimpleCallbackOf<const Equip&> callback) { ClickCb = std::move(callback); }

  // Fills "List1" to "List4" below `rows`; each holds a label and its child "Text" the value.
  static void ShowInfos(const Object* rows, const KeldEquipData& piece);

  Equip EquipData;
  SimpleCallbackOf<const Equip&> ClickCb;

 protected:
  void Init() override;

 private:
  void OnClick_() { ClickCb(EquipData); }
  Child<Button> btn_Main{this, "Icon"};
  Child<Image> img_Icon{this, "Icon"};
  Child<Object> go_Name{this, "Name"}, go_Rank{this, "Rank"}, go_Select{this, "Select"},
      go_Lock{this, "Lock"};
  Child<Text> txt_Name{this, "Name/Text"}, txt_Rank{this, "Rank/Text"};
};

}  // namespace KeldSea
