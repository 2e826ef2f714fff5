// The caravans' screen: their list and, behind it, the editor of one. A page of the fleet hub, or opened by
// itself from where trade is set up.
#pragma once

#include <memory>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldFleetMgrUI;
class TradeFleetInfoEditPanel;
class TradeFleetMgrUI;
class TradeFleetTeamWidget;

class TradeFleetMgrPanel : public KeldPanelBase {
 public:
  void InitManageMod(TradeFleetMgrUI* handle);
  void RefreshTeamInfo();
  void SetReturnActive(bool on) { btn_Return->object()->SetActive(on); }
  void ForceReturn() { OnReturnClick_(); }

  std::vector<Ref<TradeFleetTeamWidget>> TeamList;
  Ref<TradeFleetMgrUI> Handle;

 protected:
  void Init() override;
  void OnDestroyed() override;
  void LateUpdate() override { View->SetActive(View->element()->Size().y > 80); }  // not as a slit

 private:
  void OnReturnClick_();
  Child<Object> ts_TeamsRoot{this, "root/List/Content"}, View{this, "root/view"};
  Child<Button> btn_Return{this, "root/ReturnBtn"};
};

class TradeFleetMgrUI : public ViewObjBase {
 public:
  static TradeFleetMgrUI* CreatMe(Object* parent);
  void InitManageMod();
  void InitEditMod();
  void OnEditTeam(int slot);
  void OnEditTeamFinish();
  void OnTeamDetial(int slot);
  void SetFather(KeldFleetMgrUI* hub);
  void Kill();

  Ref<TradeFleetMgrPanel> TradeMgrPanel;
  Ref<TradeFleetInfoEditPanel> TradeInfoMgrPanel;
  Ref<KeldFleetMgrUI> Father;
  SimpleCallback QuitCb;

 protected:
  void Init() override;

 private:
  void CloseDetail_();
};

// A caravan has its route: the notice shows itself and goes.
class TradeFleetCompletePanel : public KeldPanelBase {
 public:
  void InitPanel(SimpleCallback quitCb);

 private:
  void End_() { Kill(QuitCb); }
  SimpleCallback QuitCb;
  Child<Animator> animator{this, ""};
};

}  // namespace KeldSea
