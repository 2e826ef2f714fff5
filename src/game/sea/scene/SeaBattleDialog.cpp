#include "game/sea/scene/SeaBattleDialog.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldDropManager.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/SeaBattlePre.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/map/notices/SeaEventResultPanel.h"

namespace KeldSea {

namespace {
Shared<SeaBattleDialog> open;

// The meeting ends with its conversation, also when that goes with its scene.
struct ChatEnd : Component {
  SimpleCallback leave;
  void OnDestroyed() override { leave(); }
};
}  // namespace

Shared<SeaBattleDialog> SeaBattleDialog::CreatMe(Shared<KeldNpcFleetData> pirate, SimpleCallback quitCb) {
  auto dialog = MakeHeld<SeaBattleDialog>(std::move(pirate), std::move(quitCb));
  if (me.Get() == dialog.get()) open = dialog;
  return dialog;
}

SeaBattleDialog::SeaBattleDialog(Shared<KeldNpcFleetData> pirate, SimpleCallback quitCb)
    : NpcFleetData(std::move(pirate)), QuitCb(std::move(quitCb)) {
  me = this;
  GatherData_();
  OpenTalk_();
}

SeaBattleDialog::~SeaBattleDialog() {
  me.Leave(this);
}

void SeaBattleDialog::GatherData_() {
  const ExploreFleetData& fleet = *KeldPlayerGameData::Me->FleetData;
  EscapeRat = KeldFleetCaculator::GetPirateEscapeRat();
  myPower = KeldFleetCaculator::CalculateFleetPower(fleet);
  enemyPower = KeldBattleCalculator::GetBattleFleetPow(*EnemyFleet_());
  cost = KeldBattleCalculator::CalculatorPirateCost(BattleLv_());
  std::string cap = fleet.GetFleetCap();
  const Row& mine = KeldConfig::KXSailorCfg[cap.empty() ? KeldConfig::DefaultCap : cap];
  MyName = mine.Str("name"), MyIcon = mine.Str("icon");
  EnemyName = NpcFleetData->Cfg().Str("captainname"), EnemyIcon = NpcFleetData->Cfg().Str("captain");
}

int SeaBattleDialog::BattleLv_() const {
  return KeldBattleCalculator::CalculatorShipLv(KeldWorldData::me->CurSeaId);
}

Shared<SeaBattleFleetData> SeaBattleDialog::EnemyFleet_() const {
  return std::make_shared<SeaBattleFleetData>(BattleLv_(), NpcFleetData->Cfg());
}

static std::string TextOf(const char* textId) {
  return KeldConfig::KXChatTid.Get(textId);
}

KeldNpcTalkStruct SeaBattleDialog::Pirate_(const char* textId) const {
  return KeldGameUtils::SimpleTalk(EnemyName, EnemyIcon, TextOf(textId), "1");
}
KeldNpcTalkStruct SeaBattleDialog::Captain_(const char* textId) const {
  return KeldGameUtils::SimpleTalk(MyName, MyIcon, TextOf(textId), "2");
}

void SeaBattleDialog::OpenTalk_() {
  std::string hint = KeldSeaBattleTools::GetBattlePowerHint(myPower, enemyPower);
  NpcChat = KeldUIManager::CreatNpcChat(Pirate_(OpenTalk).GetMessageFormat({ToText(cost), hint}), {},
                                        {this, &SeaBattleDialog::ShowChoice_});
  if (NpcChat) NpcChat->object()->Add<ChatEnd>()->leave = {this, &SeaBattleDialog::Leave_};
}

void SeaBattleDialog::ShowChoice_() {
  if (!NpcChat) return OnFight();  // nobody looks: the first answer
  BattlePreInfo = SeaBattlePre::CreatMe(NpcChat->GetWidgetSpot(), NpcFleetData);
  BattlePreInfo->FightCb = {this, &SeaBattleDialog::OnFight};
  BattlePreInfo->EscapeCb = {this, &SeaBattleDialog::OnEscape};
  BattlePreInfo->HandInCb = {this, &SeaBattleDialog::OnHandIn};
  BattlePreInfo->ThreatenCb = {this, &SeaBattleDialog::OnThreaten};
}

void SeaBattleDialog::HideChat_() {
  NpcChat->object()->SetActive(false);
}

// --- The four answers

void SeaBattleDialog::OnFight() {
  Kill();
  KeldGameEvent::EnterFleetBattle(NpcFleetData->Type, EnemyFleet_(), false,
                                  {this, &SeaBattleDialog::KillFleet}, {this, &SeaBattleDialog::ForbigFleet});
}

void SeaBattleDialog::OnEscape() {
  HideChat_();
  if (!Utils::RandomRealBool(EscapeRat))
    return KeldUIManager::CreatKeldDialog({Captain_(EscapTalk), Pirate_(EscapFaildTalk)},
                                          {this, &SeaBattleDialog::OnFight});
  ForbigFleet();
  KeldUIManager::CreatKeldDialog({Captain_(EscapTalk), Pirate_(EscapSuccessTalk)},
                                 {this, &SeaBattleDialog::Kill});
}

void SeaBattleDialog::OnHandIn() {
  HideChat_();
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -cost))
    return KeldUIManager::CreatKeldDialog({Pirate_(LackMoneyTalk)}, {this, &SeaBattleDialog::OnFight});
  KeldGameUtils::UseMat(KeldConfig::GoldID, -cost, true);
  ForbigFleet();
  KeldUIManager::CreatKeldDialog({Captain_(GiveMoneyTalk), Pirate_(GiveMoneyEnd)},
                                 {this, &SeaBattleDialog::Kill});
}

void SeaBattleDialog::OnThreaten() {
  HideChat_();
  if (!KeldFleetCaculator::CheckThreaten(myPower, enemyPower))
    return KeldUIManager::CreatKeldDialog({Captain_(ThreatenTalk), Pirate_(ThreatenFailedTalk)},
                                          {this, &SeaBattleDialog::OnFight});
  KillFleet();
  Kill();
  KeldUIManager::CreatKeldDialog(
      {Captain_(ThreatenTalk), Pirate_(ThreatenSuccessTalk1), Captain_(ThreatenSuccessTalk2)},
      {this, &SeaBattleDialog::ShowLoot_});
}

// What frightened pirates leave behind.
void SeaBattleDialog::ShowLoot_() {
  auto loot = KeldDropManager::GetFleetDrop(NpcFleetData->Type, BattleLv_());
  SimpleCallback take{this, [this, loot, sea = KeldWorldData::me->CurSeaId] {
                        KeldGameUtils::GetMats(loot, true);
                        KeldGameEvent::SeaBattleWinComplete(NpcFleetData->Type, sea);
                      }};
  auto* panel = KeldUIManager::CreatePanel<SeaEventResultPanel>();
  if (!panel) return take();
  panel->InitPirateMod("喝退海盗", TextOf(ThrenTalk0), TextOf(ThrenTalk1), loot, take);
}

// --- How it ended

void SeaBattleDialog::KillFleet() {
  tLog::Log("Kill海盗");
  NpcFleetData->Killed();
}

void SeaBattleDialog::ForbigFleet() {
  tLog::Log("当次禁用海盗");
  NpcFleetData->SetForbid();
}

void SeaBattleDialog::Leave_() {
  me.Leave(this);
  if (open.get() == this) open = nullptr;
}

void SeaBattleDialog::Kill() {
  auto keep = open;
  Leave_();
  if (NpcChat) NpcChat->Kill();
  std::exchange(QuitCb, {})();
}

}  // namespace KeldSea
