// Diplomacy with a single port: who owns it and what it yields. A free one can be invested in, then invited
// into the alliance; an ally can be let go.
#pragma once

#include <memory>
#include <string>

#include "config/IconPaths.h"
#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldPortData;
class PortInvesCosttWidget;

class KeldPortInvestWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Port/Government/GovManageWidget",
                              *ForceIconRes = Icons::Nation, *MineIconRes = Icons::Mates, *CancelStr = "离开",
                              *InvestStr = "投资", *InviteStr = "邀请同盟", *CancelAlly = "放弃同盟",
                              *ForcePortStr = "<color=#FFB61A>{0}</color>/{1}";
  static KeldPortInvestWidget* CreatMe(Object* parent, Shared<KeldPortData> pData);

  Shared<KeldPortData> PortData;
  SimpleCallback CloseCb, InvestCb, InviteCb, CancelAllyCb;
  void RefreshInfo();  // also each second
  void RefreshStateInfo();
  void SetForcePortInfo(const std::string& text) { Set_("Facts/Ports/num", text); }
  void OnCancelClick();
  void OnInvestClick() { InvestCb(); }
  void OnInviteClick() { InviteCb(); }
  void OnCancelAllyClick() { CancelAllyCb(); }

 protected:
  void OnDestroyed() override;

 private:
  void Set_(const char* fact, const std::string& text);
  void Answers_(const char* state, const char* label, void (KeldPortInvestWidget::*click)());
  std::string state_;  // for which the answers stand, so that a press outlives the second
};

class KeldPortInvestDialog : public TownDialog {
 public:
  static constexpr const char *CmdDefalutTalk = "fnchat297", *GovDefaultTalk = "fnchat109",
                              *InvestTalk = "fnchat186", *InvestFailTalk = "fnchat267",
                              *InvestOverTalk = "fnchat187", *InviteTalk = "fnchat188",
                              *CancelAllyTalk = "fnchat192", *FleetStayTalk = "fnchat295",
                              *FactionInvestTalk = "fnchat342",
                              *CancelAllyHint =
                                  "撤销后可以容纳新的港口进入同盟内，确定撤销该港口的同盟势力吗"
                                  "\n再想同盟，得从头投资。",
                              *MaxNationHint =
                                  "当前势力港口已达到上限，需要撤销已同盟港口才可继续进行外交投资";
  static KeldPortInvestDialog* CreatMe(const std::string& icon, const std::string& npcName,
                                       Shared<KeldPortData> pData, SimpleCallback exitCb, Object* parent);

  Shared<KeldPortData> PortData;
  Ref<KeldPortInvestWidget> InvestWidget;
  Ref<PortInvesCosttWidget> costWidget;

  void OnInvest();
  void InvestPort_();
  void OnInvite();
  void OnCancelAlly();
  void CancelAlly();
  void OnClose();

 private:
  void ShowInvestWidget_();
};

}  // namespace KeldSea
