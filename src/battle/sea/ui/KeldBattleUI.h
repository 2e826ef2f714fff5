// The screens of a sea battle: both sides' strength at the top, energy, speed and the captains' skills at the
// foot, a map, and the result at the end. The mode makes it once all units stand.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/PairDataInt.h"
#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/scene/Object.h"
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
  using Ships = std::vector<Shared<KeldShipData>>;
  using Drops = Dic<std::string, int>;
  using Team = Shared<KeldBattleTeamData>;
  static constexpr const char *LossTalk = "48001", *PortLossTalk = "48002";

  // Without a row the enemy says nothing.
  KeldBattleUI(const std::string& enemyType, const Row* enemyCfg);
  void InitUI();  // right after it

  float SailDegree = 0, SteerLimit = 50;  // the helm
  Ref<KeldBattleHead> BattleHead;
  Ref<KeldBattleDown> BattleDown;
  Ref<KeldCountDown> countDown;
  Ref<KeldBattleMap> battleMap;
  Ref<KeldBattleOpening> battleOpening;
  Ref<KeldBattleEndPanel> endingUI;
  Ref<PortStaBar> portStaBar;  // only while a port is attacked
  std::vector<Ref<ShipCapBtn>> ShipCapIconList;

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
  struct Sums {
    int sailor = 0, edc = 0;
  };
  using Units = std::vector<Shared<KeldBattleNpcBase>>;
  static Sums Total_(const Units& units);
  static Sums Current_(const Units& units);
  void InitSkillIcon_();
  void InitOpenTalk_();
  void ShowHelpPanel_();
  void OnBattleTimeScale_();
  void OnSwitchAIMod_() { Steer_(0); }
  void TurnBy_(float degrees);
  void Steer_(float degrees);
  void BattleWinEnd_();
  void BattleLossEnd_();
  KeldBattleEndPanel* NewEndPanel_(SimpleCallback ok);

  std::string EnemyType_;
  const Row* EnemyFleetCfg_;
  Sums leftTotal_, rightTotal_;
  int RefreshTimeCount_ = 0;
};

}  // namespace KeldSea
