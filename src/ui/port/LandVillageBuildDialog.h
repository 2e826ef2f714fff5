// The head of a village would like it to be a port. He tells what the place has; the player pays, and it is
// built from the moment the fleet leaves.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldPortData;
class KeldTalkChoice_Two;

class LandVillageBuildWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Village/ChatWidgets/VillageBuild";
  static LandVillageBuildWidget* CreatMe(Object* parent, const KeldPortData& port);
  SimpleCallback CancelCallback, BuildCallback;
  Ref<KeldTalkChoice_Two> Choice;
  void OnCancelClick();
  void OnBuildClick();
  Object* GetBuildBtn() const;
};

// Time and materials; in the tutorial the first one is free.
class PortBuildWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Village/ChatWidgets/VillageConstruct",
                              *TimeStr = "耗时<color=#FDB140>{0}</color>";
  static PortBuildWidget* CreatMe(Object* parent, long long seconds, const std::string& needInfo);
  std::string NeedInfo;
  bool isFreeView = false;
  SimpleCallback CancelCallback, BuildCallback;
  Ref<KeldTalkChoice_Two> Choice;
  void RefreshInfo();
  void SetFreeView();
  void OnCancel();
  void OnBuild();
  Object* GetBuildBtn() const;
};

class LandVillageBuildDialog : public TownDialog {
 public:
  static constexpr const char *DefaultTalk = "fnchat1", *OpenBuildTalk = "fnchat3",
                              *FactionInvestTalk = "fnchat345", *BuildReadyTalk = "fnchat7",
                              *BuildSucTalk = "fnchat8", *NoForceTalk = "fnchat4";
  static LandVillageBuildDialog* CreatMe(Object* parent, Shared<KeldPortData> port, SimpleCallback exitCb);

  Shared<KeldPortData> PortData;
  Ref<LandVillageBuildWidget> VillageBuild;
  Ref<PortBuildWidget> buildWidget;
  SimpleCallback TalkEndCb;  // the tutorial's: the sheet is there

  void ShowSupplyWidget();
  void OnBuildVillage();
  void ShowBuildWidget();
  void BuildVillage();
  void OnBuildSuccess();
  void OnCancelDialog() { Quit(); }
  void FTUEShowBuildWidget();
  void FTUEBuildVillage(SimpleCallback cb);

 private:
  KeldNpcTalkStruct ReadyTalk_() const;
};

}  // namespace KeldSea
