// The screens over a village: those of a port, with two cards in place of the port's line: what the place is,
// and how many sailors it can spare.
#pragma once

#include <memory>
#include <string>

#include "config/IconPaths.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/port/KeldPortUI.h"

namespace KeldSea {

class VillageStaWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Village/VillageState", *MineIconRes = Icons::Mates;
  static VillageStaWidget* CreatMe(Object* parent, Shared<KeldPortData> portData);
  Shared<KeldPortData> PortData;
  void Show();
};

class VillageSailorWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Village/VillageSailor";
  static VillageSailorWidget* CreatMe(Object* parent, Shared<KeldPortData> portData);
  Shared<KeldPortData> PortData;
  void RefreshShow();
};

// Everything about a village on one sheet, as ports have it. No screen shows it yet.
class KeldVillageInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/VillageInfo";
  static KeldVillageInfoWidget* CreatMe(Object* parent, Shared<KeldPortData> portData,
                                        SimpleCallback clickCb);
  Shared<KeldPortData> PortData;
  SimpleCallback ClickCb;
  void Show();
  void OnClick() { ClickCb(); }
};

// What one can do off a village. Whoever shows it tells the buttons what they do; no screen does yet.
class VillageUIPanel : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/BuildPort/VillageUI";
  static VillageUIPanel* CreatMe(Object* parent);
  Child<Button> btn_Explore{this, "btn_Explore"}, btn_LoadPort{this, "btn_LoadPort"};
};

class KeldVillageUI : public KeldPortUI {
 public:
  void Open(Shared<KeldPortData> port);  // once, right after the constructor

  Ref<VillageStaWidget> StaWidget;
  Ref<VillageSailorWidget> SailorWidget;
  void SetBotActive(bool isActive) override;
  void RefreshShow();
  void RefreshInfo() override;
  void OnSecondRefresh() override;
  Object* GetHelpBtnPos() const;

 private:
  void Tips_();
};

}  // namespace KeldSea
