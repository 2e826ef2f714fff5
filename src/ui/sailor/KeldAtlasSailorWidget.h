// A sailor's card: face, name, level and stars on the ground of the rarity, and how much word of them there
// is. It can also stand for an empty place, or for one to be filled.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSailorData;
class RedDotControl;

class KeldAtlasSailorWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/SailorStatus/SailorBtn";
  static constexpr const char* LargeRes = "Prefab/KeldSeaMod/UI/SailorStatus/SailorFigure";
  static KeldAtlasSailorWidget* CreatMe(Object* parent);
  static KeldAtlasSailorWidget* CreatLarge(Object* parent);  // the sailor himself, in his quarters
  void SetSailorData(const std::string& id);
  void RefreshInfo();
  Shared<KeldSailorData> GetSailorData() const;  // a fresh record, for display, of one who is not owned
  void SetNone();
  void SetAdd();
  void SetShowPart(bool on) { go_Frag->SetActive(on); }
  void SetBtnActive(bool on);
  void SetShowDot(BoolSimpleCallback cb);
  void SetLocal(bool on, const std::string& text);  // where the sailor serves
  void SetUnget(bool unget);
  void SetUnRecord(bool unRecord);
  void ForceClick() { ClickCb(this); }
  void SetFigureScale(float scale) { icon_->object()->SetLocalScale(scale); }

  std::string SailorId;
  SimpleCallbackOf<KeldAtlasSailorWidget*> ClickCb;
  BoolSimpleCallback ShowDotCb;  // none: never a red dot
  Ref<RedDotControl> RedDot;
  std::vector<Ref<Image>> StarLs;

 protected:
  void Init() override;

 private:
  bool HasId_() const;
  bool isLarge_ = false;
  void SetDefault_();
  void SetSketched_(bool on);
  void SetRareImage_(const std::string& rare);
  Child<Button> btn_{this, ""};
  Child<Image> bg_{this, "BG"}, glow_{this, "Glow"}, mask_{this, "Sailor/Mask"}, icon_{this, "Sailor/Icon"},
      rank_{this, "Sailor/Rank"}, fill_{this, "Frag/fill"};
  Child<Object> sailor_{this, "Sailor"}, add_{this, "Add"}, none_{this, "Empty"}, go_Frag{this, "Frag"},
      go_ArrowUp{this, "Frag/ArrowUp"}, stars_{this, "Sailor/Stars"}, level_{this, "Sailor/Level"},
      local_{this, "Sailor/Local"}, cover_{this, "Sailor/SCover"}, record_{this, "Sailor/Record"},
      dot_{this, "Dot"};
  Child<Text> txt_Level{this, "Sailor/Level/Text"}, txt_Name{this, "Sailor/Name"},
      txt_Local{this, "Sailor/Local/Text"}, txt_Frag{this, "Frag/Text"};
};

}  // namespace KeldSea
