// The adjutant recruits sailors for one war fleet, for gold and silver. When the player cannot pay he says
// so, and the card stays for a second try.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldNpcChat;
class WarshipRecruitWidget;

class WarshipRecruitDialog : public ViewObjBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  static constexpr const char *DefaultTalk = "fnchat288", *LackMatsTalk = "fnchat289";
  static WarshipRecruitDialog* CreatMe(Object* parent, Team teamData);
  void Init_(Team teamData);
  void OnFTUERecruit();  // fills the ships for nothing

  Team BattleTeam;
  Ref<KeldNpcChat> chatObj;
  Ref<WarshipRecruitWidget> RecruitWidget;
  SimpleCallback ExitCb;

 private:
  void ShowCard_();
  void OnRecruit_(int count);
  void OnQuit_();
};

}  // namespace KeldSea
