#include "game/landexplore/scene/LandExploreMain.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/MusicKey.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/draw/Window.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/scene/LandExploreBG.h"
#include "game/landexplore/scene/LandExploreModBase.h"
#include "game/landexplore/scene/LandExploreView.h"
#include "game/landexplore/ui/LandEventResultPanel.h"
#include "game/landexplore/ui/LandExploreEndUI.h"
#include "game/landexplore/ui/LandExploreUI.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/TheGame.h"

namespace KeldSea {

static const Shared<LandExploreTeamData>& LandingParty() {
  return MyFleet().LandTeam;
}

LandExploreMain* LandExploreMain::Me() {
  if (!me) tLog::LogError("LandExploreMain未初始化");
  return me.Get();
}

LandExploreMain::LandExploreMain(Shared<LandExploreData> exploreData, Shared<LandExploreModBase> exploreMod)
    : ExploreData(std::move(exploreData)), ExploreMod(std::move(exploreMod)) {
  tLog::Log("初始化陆上探索数据");
  me = this;
  CurLandExploreData = ExploreData;
  CurLandExploreMod = ExploreMod;
}

LandExploreMain::~LandExploreMain() {
  me.Leave(this);
}

void LandExploreMain::Open(int tag) {
  // The party stands on the screen's canvas: a hundred of its units are one of the world, however tall it is.
  Camera::Main()->SetSize(Window::Units().y / 200);
  LandCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  LandUI = MakeHeld<LandExploreUI>(*ExploreData, LandingParty());
  ExploreView = std::make_shared<LandExploreView>(LandUI->GetViewSpot(), ExploreData->ExploreType);
  ExploreView->InitTeams(*LandingParty());
  CheckBattleResult_(tag);
  Global::Main->soundMgr->PlayMusic(MusicKey::LandExplore);
}

void LandExploreMain::Kill() {
  tLog::Log("陆上战Kill");
  CloseScreens_();
  me.Leave(this);
}

void LandExploreMain::CloseScreens_() {
  if (auto ui = std::exchange(LandUI, nullptr)) ui->Kill();
  if (auto view = std::exchange(ExploreView, nullptr)) view->OnDestory();
}

void LandExploreMain::CheckBattleResult_(int tag) {
  if (tag == Start) return;
  if (tag == BattleLost) return ExitExplore(false);
  if (tag != BattleWon) return LogFault("没有这个战斗结果：" + ToText(tag));
  LandUI->SetUIActive(false);  // the loot belongs to this slot: nobody walks on before it is taken
  const LandEventNode& slot = ExploreData->GetCurEvent();
  SimpleCallback taken{this, [this] {
                         TileEventResult(Closed);
                         if (IsAtBoss_()) ExitExplore(true);
                       }};
  LandEventResultPanel::CreateMe(ExploreData->ExploreType, slot.landEvent, slot.eventDrop, taken);
}

bool LandExploreMain::IsAtBoss_() const {
  const Row& event =
      LandExploreTools::GetEvent(ExploreData->ExploreType, ExploreData->GetCurEvent().landEvent);
  return event.Str("etype") == KeldConfig::EventBoss;
}

// --- A step: a second for each slot, then the event's picture comes in, then its banner, then its panel

void LandExploreMain::GoStep() {
  constexpr float hurry = 2.5f;
  int next = ExploreData->GetNextEventIdx();
  if (next < 0) return;
  LandUI->PlayProcess(next, static_cast<float>(next - ExploreData->Process),
                      {this, &LandExploreMain::GoStepEnd});
  LandUI->SetUIActive(false);
  ExploreView->SetSpeedRate(hurry);
}

void LandExploreMain::GoStepEnd() {
  ExploreView->SetSpeedRate(1);
  ExploreView->landExploreBG->GenerateEventIcon(ExploreData->ExploreType, ExploreData->GetNextEvent(),
                                                {this, &LandExploreMain::TriggerEvent});
}

void LandExploreMain::TriggerEvent() {
  Global::Main->soundMgr->PlaySound(SoundKey::KXLaneMeetEvent);
  tLog::Log("触发了事件");
  ExploreView->SetViewMove(false);
  ExploreView->GenerateEventText(ExploreData->ExploreType, ExploreData->GetNextEvent(),
                                 {this, &LandExploreMain::EventTextEnd});
}

void LandExploreMain::EventTextEnd() {
  ExploreData->NextStep();
  LandUI->RefreshUI();
  const LandEventNode& slot = ExploreData->GetCurEvent();
  if (!slot.IsEmpty())
    KeldGameEvent::EnterLandEvent(ExploreData->ExploreType, slot.landEvent, slot.eventDrop,
                                  {this, &LandExploreMain::TileEventResult});
}

void LandExploreMain::TileEventResult(int code) {
  tLog::Log("TileEventResult:" + ToText(code));
  switch (code) {
    case Refresh:
      return LandUI->RefreshUI();
    case Closed:
      return EventDone_(0);
    case Fight:
      return EnterBattle();
    case FirstChoice:
      return EventDone_(1);
    case SecondChoice:
      return EventDone_(2);
    case Skipped:
      return EventDone_(-1);
    default:
      LogFault("没有处理这个事件结果：" + ToText(code));
  }
}

void LandExploreMain::EventDone_(int choice) {
  const LandEventNode& slot = ExploreData->GetCurEvent();
  if (choice != -1)
    KeldLandCalculator::LandEventEffect(ExploreData->ExploreType, slot.landEvent, slot.eventDrop, choice);
  LandUI->RefreshUI();
  LandUI->RefreshProcess(ExploreData->Process);
  LandUI->SetUIActive(true);
  ExploreView->InitTeams(*LandingParty());
  ExploreContinue();
}

void LandExploreMain::EnterBattle() {
  KeldGameEvent::EnterLandBattle(ExploreData->GetCurEvent().eventBattle, ExploreMod->GetLandBattleLv(),
                                 ExploreData->ExploreType, IsAtBoss_());
}

void LandExploreMain::ExplorePause() {
  if (ExploreView) ExploreView->SetViewMove(false);
}

void LandExploreMain::ExploreContinue() {
  if (ExploreView) ExploreView->SetViewMove(true);
}

// --- The end

void LandExploreMain::ExitExplore() {
  End_(false);
}

void LandExploreMain::ExitExplore(bool win) {
  CloseScreens_();
  LandExploreEndUI::CreateMe(win, {this, &LandExploreMain::End_}, {this, &LandExploreMain::TryAgain})
      ->ShowLand(ExploreData->ExploreType);
}

void LandExploreMain::End_(bool isWin) {
  CurLandExploreData = nullptr;
  CurLandExploreMod = nullptr;
  ExploreMod->ExploreEnd(isWin);
}

void LandExploreMain::TryAgain() {
  ExploreData->Reset();
  LandingParty()->ResetData();
  KeldGameEvent::BackLandExploreScene(Start);
}

}  // namespace KeldSea
