// The screens of a sea battle: both sides' strength at the top, energy, speed and the captains' skills at the foot, a
// map, and the result at the end. The mode makes it once all units stand.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/PairDataInt.h"
#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/scene/Object.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldSceneUIBase.h"

class Row;

namespace KeldSea {

class KeldBattleDown;
class KeldBattleEndPanel;
class KeldBattleHead;
class KeldBattleMap;
class KeldBattleNpcBase;
class KeldBattleOpening;
class KeldBattleTeamData;
class KeldCountDown;
class KeldShipData;
class PortStaBar;
class ShipCapBtn;

class KeldBattleUI : public KeldSceneUIBase {
 public:
  using Ships = std::vector<std::shared_ptr<KeldShipData>>;
  using Drops = Dic<std::string, int>;
  using Team = std::shared_ptr<KeldBattleTeamData>;
  static constexpr const char *LossTalk = "48001", *PortLossTalk = "48002";

  // Without a row the enemy says nothing.
  KeldBattleUI(const std::string& enemyType, const Row* enemyCfg);
  void InitUI();  // right after it

  float SailDegree = 0, SteerLimit = 50;  // the helm
  Ref<KeldBattleEndPanel> endingUI;
  Ref<KeldBattleMap> battleMap;
  Ref<PortStaBar> portStaBar;  // only while a port is attacked

  void SetPortBattleMod();  // no helm
  void Update();            // every step of the running battle
  void RefreshData();
  void ShowPortStaBar();
  void SetBattleWidgetsVisible(bool show);

  void ShowBattleWin(const Ships& shipDatas, const Drops& drops, SimpleCallback onSucceed);
  void ShowBattleWin_BattleTeam(const Ships& shipDatas, const Drops& drops, const Team& teamData,
                                SimpleCallback onSucceed);
  void ShowBattleLoss(const Ships& shipDatas, int StaLoss, int SailorLoss, SimpleCallback onFailed);
  void ShowBattleLoss_BattleTeam(const Ships& shipDatas, int StaLoss, int SailorLoss, const Team& teamData,
                                 SimpleCallback onFailed);

  void InitWinTalk();
  void InitLossTalk();
  void InitBattleWinTalk(const KeldBattleTeamData& battleTeam);
  void InitPortLossTalk(const KeldBattleTeamData& battleTeamData);

  void Kill() override;

 private:
  struct Side {
    Ref<Text> name, sailorText, edcText, morale, atk;
    Ref<Image> sailorBar, edcBar;
    int totalSailor = 0, sailor = 0, totalEdc = 0, edc = 0;
  };
  void InitHeadUI_();
  void InitSkillIcon_();
  void InitOpenTalk_();
  void ShowHelpPanel_();
  void OnBattleTimeScale_();
  void RefreshBattleTimeScaleText_();
  void OnSwitchAIMod_();
  void Turn_(float degrees);
  void RefreshDegree_();
  void RefreshHeadUI_(Side& side, const PairDataInt& morale);
  void BattleWinEnd_();
  void BattleLossEnd_();
  KeldBattleEndPanel* NewEndPanel_(SimpleCallback ok);

  std::string EnemyType_;
  const Row* EnemyFleetCfg_;
  Ref<KeldBattleDown> BattleDown_;
  Ref<KeldBattleHead> BattleHead_;
  Ref<KeldBattleOpening> battleOpening_;
  Ref<KeldCountDown> countDown_;
  Side left_, right_;
  std::vector<Ref<ShipCapBtn>> ShipCapIconList_;
  int RefreshTimeCount_ = 0;
};

}  // namespace KeldSea
