// Picks a sailor for a post: the one who holds it, then all who are free. Returning keeps the former one.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldSailorData;

// One sailor of the list, with the abilities that count on board.
class OfficerRow : public ViewObjBase {
 public:
  using Sailor = Shared<KeldSailorData>;
  static OfficerRow* CreatMe(Object* parent, const Sailor& sailor, bool isCurrent);
  static std::string AbilityText(const KeldSailorData& sailor);

  Sailor Data;
  SimpleCallbackOf<const Sailor&> ClickCb;

 private:
  void OnClick_() { ClickCb(Data); }
  Child<Object> iconSpot_{this, "IconSpot"}, chosen_{this, "Chosen"};
  Child<Text> name_{this, "Name"}, level_{this, "Level"}, info_{this, "Info"};
  Child<Button> btn_{this, ""};
};

class OfficerSelectPanel : public KeldPanelBase {
 public:
  using Sailor = Shared<KeldSailorData>;
  void Init(std::vector<Sailor> sailors, const std::string& curSailorId);
  void SetCurOfficer(const Sailor& sailor);
  void OnReturn();
  Object* GetFirstSailorBtn() const;
  void ForceConfirm() { OnReturn(); }

  SimpleCallback_String ReturnCb;  // the sailor's id, or empty

 protected:
  using KeldPanelBase::Init;

 private:
  Sailor current_;
  std::vector<Ref<OfficerRow>> rows_;
  Child<Object> list_{this, "root/List/Content"}, none_{this, "root/None"};
  Child<Button> btn_Cancel{this, "BackBtn"};
};

}  // namespace KeldSea
