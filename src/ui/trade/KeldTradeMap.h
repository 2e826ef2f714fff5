// The charts on which a caravan's way is chosen: a trade route, from where it buys to where it sells, or a
// new home.
#pragma once

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/map/charts/KeldMapBase.h"

namespace KeldSea {

class KeldNpcChat;
class TradeLineData;
class TradeSettingWidget;
class TradeTeamData;

class KeldTradeMap : public KeldMapBase {
 public:
  using Team = Shared<TradeTeamData>;
  using LineCallback = SimpleCallbackOf<const Shared<TradeLineData>&>;
  static constexpr const char *CantSPortTalk = "30021", *PortHasTradeTalk = "30023", *GoodsLackTalk = "30027",
                              *PolicyLackTalk = "30029", *GoldLackTalk = "30026", *PairePortTalk = "30038",
                              *CantEPortTalk = "30066", *DangerPortTalk = "30105",
                              *TradeDisLimetTalk = "41044";

  static void CreatMe(const Team& team, LineCallback tradeOverCb, SimpleCallback exitCb);
  KeldTradeMap(Object* parent, SimpleCallback exitCb) : KeldMapBase(parent, std::move(exitCb)) {}
  void Open() override;
  void SetupMapClickAction() override;
  bool CheckEnterRegionMap(const std::string& mapId) override;
  void EnterRegionMap() override;
  bool ShowsProfits() const override { return true; }
  void EnterWorldMap() override;
  void ReSelect() override { EnterSPortMod_(); }
  void Kill() override;

  bool IsSelectStartPort = true;
  std::string SPort, EPort;
  int TradeCount = 0;
  Ref<KeldNpcChat> npcChat;
  Ref<TradeSettingWidget> TradeSetting;
  Team TradeTeam;
  LineCallback TradeOverCb;
  void TradeOver(const Shared<TradeLineData>& tradeLine);

 private:
  void EnterSPortMod_();
  void EnterEPortMod_();
  void ChoosePorts_(bool isStart, const char* tip);
  void OnSelectSPort_(const std::string& portId);
  void OnSelectEPort_(const std::string& portId);
  void OpenTradeSettingPanel_();
  void OnOpenTradeSetting_();
  void CloseTradeSettingPanel_();
  void OnTradeConfirm_(int count);
  void OnTradeComplete_();
};

class KeldDispatchTradeMap : public KeldMapBase {
 public:
  using Team = Shared<TradeTeamData>;
  static constexpr const char *SamePortTalk = "30068", *CannotTalk = "30067";

  static void CreatMe(const Team& team, SimpleCallback dispatchOverCb, SimpleCallback exitCb);
  KeldDispatchTradeMap(Object* parent, SimpleCallback exitCb) : KeldMapBase(parent, std::move(exitCb)) {}
  void Open() override;
  bool CheckEnterRegionMap(const std::string& mapId) override;
  void EnterRegionMap() override;
  void OnClickPort(const std::string& portId) override;

  Team TradeTeam;
  SimpleCallback DispatchOverCb;

 private:
  void TradeDispatchComplete_(const std::string& portId);
};

// --- Their cards

class MapSelectPortPanel : public KeldPanelBase {
 public:
  SimpleCallback OkCb, CancelCb;
  void ShowSport(const std::string& sport, const TradeTeamData& team);
  void ShowEPort(const std::string& sport, const std::string& eport, const TradeTeamData& team);
  Object* GetOkBtnPos() const { return btn_Ok->object(); }
  void ForceClickOk() { btn_Ok->Press(); }

 protected:
  void Init() override;

 private:
  void Block_(const char* facts, const std::string& warning);
  Child<Object> lines_{this, "root/Facts"};
  Child<Text> txt_Title{this, "root/Title/Text"}, txt_Warning{this, "root/Warning"};
  Child<Button> btn_Ok{this, "root/Buttons/OkBtn"}, btn_Cancel{this, "root/Buttons/CancelBtn"};
};

class SetTradeDispatchPanel : public KeldPanelBase {
 public:
  SimpleCallback CancelCb;
  SimpleCallback_String DispatchCb;  // the port
  std::string TargetPort;
  void SetData(const std::string& port, const TradeTeamData& team);

 protected:
  void Init() override;

 private:
  Child<Object> lines_{this, "root/Facts"};
  Child<Button> btn_Dispatch{this, "root/Buttons/OkBtn"}, btn_Cancel{this, "root/Buttons/CancelBtn"};
};

}  // namespace KeldSea
