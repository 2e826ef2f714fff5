// Picks a sailor for a post: the cards of the one who holds it and of all who are free. A card opens the
// sailor's own page, where the choice is made. Returning keeps the former one.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldAtlasSailorWidget;
class KeldSailorData;

class OfficerSelectPanel : public KeldPanelBase {
 public:
  using Sailor = Shared<KeldSailorData>;
  void Init(std::vector<Sailor> sailors, const std::string& curSailorId);
  void ShowOfficerInfos(const std::vector<Sailor>& sailors);
  void OnSelectOfficer(KeldAtlasSailorWidget* card);
  void SetCurOfficer(const Sailor& sailor);
  void CancelSetOfficer() { object()->SetActive(true); }
  void OnReturn();
  KeldAtlasSailorWidget* GetFirstSailorBtn() const;  // none in an empty list
  void ForceConfirm() { OnReturn(); }

  SimpleCallback_String ReturnCb;  // the sailor's id, or empty

 protected:
  using KeldPanelBase::Init;

 private:
  Sailor current_;
  std::vector<Ref<KeldAtlasSailorWidget>> cards_;
  Child<Object> list_{this, "root/List/Content"}, none_{this, "root/None"};
  Child<Button> btn_Cancel{this, "root/BackBtn"};
};

}  // namespace KeldSea
