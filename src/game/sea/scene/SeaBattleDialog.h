// The meeting with pirates: their captain names a toll, and the player fights, flees, pays or threatens. One
// at a time.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/scene/Ref.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

class KeldNpcChat;
class KeldNpcFleetData;
class SeaBattleFleetData;
class SeaBattlePre;

class SeaBattleDialog : public Held {
 public:
  static constexpr const char *OpenTalk = "T-1-1", *GiveMoneyTalk = "T-1-1-0", *LackMoneyTalk = "T-1-1-1",
                              *GiveMoneyEnd = "T-1-2", *EscapTalk = "T-1-2-0", *EscapSuccessTalk = "T-1-3",
                              *EscapFaildTalk = "T-1-4", *ThreatenTalk = "T-1-5",
                              *ThreatenSuccessTalk1 = "T-1-5-1", *ThreatenSuccessTalk2 = "T-1-5-2",
                              *ThreatenFailedTalk = "T-1-5-3", *ThrenTalk0 = "T-2-1", *ThrenTalk1 = "T-2-2";

  // The open one keeps itself until Kill.
  static Shared<SeaBattleDialog> CreatMe(Shared<KeldNpcFleetData> pirate, SimpleCallback quitCb = {});
  SeaBattleDialog(Shared<KeldNpcFleetData> pirate, SimpleCallback quitCb);
  ~SeaBattleDialog() override;

  inline static Single<SeaBattleDialog> me;
  std::string MyIcon, EnemyIcon, MyName, EnemyName;
  Shared<KeldNpcFleetData> NpcFleetData;
  Ref<KeldNpcChat> NpcChat;
  Ref<SeaBattlePre> BattlePreInfo;
  SimpleCallback QuitCb;
  float EscapeRat = 0;
  int myPower = 0, enemyPower = 0, cost = 0;

  void OnFight();
  void OnEscape();
  void OnHandIn();
  void OnThreaten();
  void KillFleet();
  void ForbigFleet();
  void Kill();

 private:
  void GatherData_();
  int BattleLv_() const;
  Shared<SeaBattleFleetData> EnemyFleet_() const;
  KeldNpcTalkStruct Pirate_(const char* textId) const;
  KeldNpcTalkStruct Captain_(const char* textId) const;
  void OpenTalk_();
  void ShowChoice_();
  void HideChat_();
  void ShowLoot_();
  void Leave_();
};

}  // namespace KeldSea
