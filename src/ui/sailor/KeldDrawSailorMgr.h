// Where sailors are found: holds the tabs and their screens, of which one is shown.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class GoldDrawSailorPanel;
class KeldDrawSailorBgPanel;
class KeldDrawSailorPanel;
class KeldFragStorePanel;

class KeldDrawSailorMgr : public ViewObjBase {
 public:
  static constexpr const char *DrawSailor = "DrawSailor", *GoldDraw = "GoldDraw", *FragStore = "FragStore";

  static KeldDrawSailorMgr* CreatMe(Object* parent);
  void OpenDrawSailorPanel() { Show_(DrawSailor); }
  void OpenGoldDrawPanel() { Show_(GoldDraw); }
  void OpenFragStorePanel() { Show_(FragStore); }
  void SetQuitCb(SimpleCallback cb) { QuitCb = std::move(cb); }
  void Kill();

  SimpleCallback QuitCb;
  Ref<KeldDrawSailorBgPanel> BGPanel;
  Ref<KeldDrawSailorPanel> DrawSailorPanel;
  Ref<GoldDrawSailorPanel> GoldDrawPanel;
  Ref<KeldFragStorePanel> FragStorePanel;

 protected:
  void Init() override;

 private:
  void Show_(const std::string& tab);
};

}  // namespace KeldSea
