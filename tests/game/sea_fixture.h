// The sailing scene without a window, in a new game whose tutorial is over: the first sea, with its ports and nothing
// else on it but what a test puts there. Nobody talks, nothing stops the clock at first.
#pragma once

#include <algorithm>

#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Graphic.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/task/FTUEStepData.h"
#include "game/task/NewFTUEMgr.h"
#include "new_game.h"
#include "ui/framework/KeldDialog.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

class SeaTest : public NewGame {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    Frames(3);
    NewGame::SetUp();
    for (auto& [id, step] : NewFTUEMgr::me->FtueStepDic) step->State = TaskState::Done;
    for (auto& sea : KeldWorldData::me->WorldMapDic.Values()) sea->SeaEvents.clear();
    Game().SetPos(Open);
  }
  void TearDown() override {
    KeldUIManager::CloseAll();
    NewGame::TearDown();
    Loop::CloseForTest();
    KeldUIManager::Flush();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }

  // Opens the current sea; merchants stay in port.
  static KeldSeaMain& Sail() {
    Global::Main->LoadKeldSeaScene({}, {});
    while (!KeldSeaMain::me || !Global::Main->sceneMgr->CurScene) Loop::Frame();
    KeldSeaMain::me->areaData->SetAITradeFleets({});
    Frames(30);  // the cover opens
    Quiet();
    ClearLogErrors();
    return *KeldSeaMain::me;
  }
  static KeldMapData& Record() { return *KeldWorldData::me->GetCurSeaData(); }
  static ExploreFleetData& Fleet() { return *Game().FleetData; }
  static KeldSeaFleet& Ship() { return *KeldSeaMain::me->myFleet; }

  // The first words of a talk in the table.
  static bool Says(const std::string& talkId) {
    if (!KeldDialog::Me) return false;
    KeldDialog::Me->OnClick();  // the whole line at once
    std::string begin = KeldConfig::KXEventChatCfg[talkId].Texts("message").at(0);
    begin = begin.substr(0, begin.find_first_of("<@{"));
    for (auto* text : KeldDialog::Me->object()->GetAllBelow<Text>())
      if (text->GetText().find(begin) != std::string::npos) return true;
    return false;
  }
  // Reads what is said to its end, and closes the rest.
  static void Quiet() {
    for (int i = 0; i < 40 && KeldDialog::Me; ++i) {
      KeldDialog::Me->OnClick();
      Loop::Frame();
    }
    KeldUIManager::ClearAllPanel();
  }
  static bool Talks() { return static_cast<bool>(KeldDialog::Me); }

  static constexpr Vector2 Open{71, 71};  // a test moves it away from islands when it has to
};

}  // namespace KeldSea
