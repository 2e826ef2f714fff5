// Raises a sailor's star, which lifts the level that they can reach.
#pragma once

#include <vector>

#include "ui/sailor/SailorUpPanel.h"

namespace KeldSea {

class KeldSailorStarUpPanel : public SailorUpPanel {
 public:
  void Init(const Sailor& sailor, SimpleCallback exitCb);
  void RefreshInfo() override;
  void OnStarUpClick();
  void PlayStarUpAnim();  // of the star that is about to be gained

  std::vector<Ref<Object>> StarLs;

 protected:
  using SailorUpPanel::Init;

 private:
  Child<Object> stars_{this, "root/Popup/BG/Stars"};
};

}  // namespace KeldSea
