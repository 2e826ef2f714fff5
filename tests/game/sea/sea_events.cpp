// Sea events on the sailing scene itself: who reacts to the fleet, from how far, and what hearing a mermaid
// costs.
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/script/Seen.h"
#include "engine/service/Sound.h"
#include "engine/ui/Graphic.h"
#include "fixtures/new_game.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/SeaEventDialog.h"
#include "game/sea/scene/SeaEventViews.h"
#include "game/sea/scene/SeaEvents.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/map/controls/MapEventControlPanel.h"
#include "ui/map/hud/KeldSeaUI.h"

namespace KeldSea {
namespace {

class SeaEvents : public NewGame {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    Scenes::Root()->Add<GameMain>();
    Frames(3);
    NewGame::SetUp();
    KeldWorldData::me->SetCurSea("8005");
    Game().SetPos(KeldConfig::PlayerStartPos);
    Global::Main->LoadKeldSeaScene({}, {});
    Frames(90);
    KeldUIManager::CloseAll();
    ClearLogErrors();
  }
  void TearDown() override {
    KeldUIManager::CloseAll();
    Loop::CloseForTest();
    KeldUIManager::Flush();
    NewGame::TearDown();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  static KeldSeaMain& Sea() { return *KeldSeaMain::me; }

  // So far to the right of the fleet, which lies still.
  template <class T>
  Shared<T> Place(const std::string& id, float distance) {
    auto data = std::make_shared<KXEventData>(id, KeldConfig::KXEventCfgDic[id].Keys().at(0));
    if (id == "e8") data->SetObjId(KeldConfig::KXNpcFleetCfg["6"].Keys().at(0));
    data->SetPos(Sea().myFleet->GetPos() + Vector2{distance, 0});
    return std::dynamic_pointer_cast<T>(
        KXEventMgr::CreatSeaEvent(data, Sea().myFleet->fleetView.Get(), nullptr));
  }
  static void Move(SeaEventBase& event, float distance) {
    event.SetPos(Sea().myFleet->GetPos() + Vector2{distance, 0});
    event.EventUpdata();
  }
  // Reads a talk to its end; false when nobody speaks.
  static bool Talk() {
    Frames(2);
    if (!KeldDialog::Me) return false;
    for (int i = 0; i < 100 && KeldDialog::Me; ++i) {
      KeldDialog::Me->OnClick();
      Frames(2);
    }
    return !KeldDialog::Me;
  }
};

struct Watcher : SeaEventBase {
  using SeaEventBase::SeaEventBase;
  void OnApproach() override { log += "near "; }
  void OnStay() override { log += "stay "; }
  void OnLeave() override { log += "gone "; }
  std::string log;
};

TEST_F(SeaEvents, TheRadiusItselfIsNeitherNearNorGone) {
  auto data = std::make_shared<KXEventData>("e2", "x");
  auto event = MakeHeld<Watcher>(data, Sea().myFleet->fleetView.Get());
  event->Open(nullptr);
  for (float distance : {7.0f, 6.0f, 5.0f}) Move(*event, distance);
  EXPECT_EQ(event->log, "near ");
  event->SetPos(Sea().myFleet->GetPos() + Vector2{6, 0});
  data->SetPos(event->GetPos());
  event->EventUpdata();
  EXPECT_EQ(event->log, "near stay ");
  for (float distance : {6.5f, 7.0f, 5.0f, 7.0f}) Move(*event, distance);
  EXPECT_EQ(event->log, "near stay gone near gone ");
  data->SetOccupy(true);
  Move(*event, 1);
  data->SetOccupy(false);
  data->Dnoe();
  Move(*event, 1);
  EXPECT_EQ(event->log, "near stay gone near gone ");
}

TEST_F(SeaEvents, AMermaidIsPaidInSailorsWhileSheIsHeard) {
  auto& fleet = *Sea().myFleet;
  auto mermaid = Place<Event_Mermaid>("e1", 20);
  ASSERT_TRUE(mermaid);
  for (int visit = 0; visit < 2; ++visit) {
    Move(*mermaid, 10);
    EXPECT_EQ(fleet.FleetBuffs.size(), 1u);
    EXPECT_TRUE(mermaid->MusicEffect);
    EXPECT_TRUE(Talk());
    Move(*mermaid, 9);
    EXPECT_FALSE(Talk()) << "she greets once a visit";
    auto crew = [] { return Game().FleetData->GetSailorAmount(); };
    int before = crew().Cur;
    fleet.BuffEffect();
    EXPECT_EQ(crew().Cur, before - std::max(1, crew().Max / 20));
    Move(*mermaid, 10.1f);
    EXPECT_TRUE(fleet.FleetBuffs.empty());
    EXPECT_TRUE(Talk());
  }
}

TEST_F(SeaEvents, AWonMermaidTakesHerSongAndSinks) {
  auto mermaid = Place<Event_Mermaid>("e1", 5);
  mermaid->EventUpdata();
  Ref<MermaidMusicSFX> song = mermaid->MusicEffect;
  Ref<SeaEventViewBase> view = mermaid->EventView;
  mermaid->EventData->Dnoe();
  mermaid->OnDisappear();
  EXPECT_TRUE(Sea().myFleet->FleetBuffs.empty());
  EXPECT_TRUE(view) << "first it plays its way out";
  KeldUIManager::CloseAll();
  Frames(120);
  EXPECT_FALSE(view);
  EXPECT_FALSE(song);
  EXPECT_FALSE(Sound::Playing("Music/Sound/siren"));
  auto pirates = Place<Event_Pirate>("e7", 20);
  Ref<SeaEventViewBase> den = pirates->EventView;
  pirates->OnDisappear();
  EXPECT_FALSE(den);
}

TEST_F(SeaEvents, TheMermaidIsNotHeardAshore) {
  auto mermaid = Place<Event_Mermaid>("e1", 5);
  mermaid->EventUpdata();
  EXPECT_TRUE(Sound::Playing("Music/Sound/siren"));
  KeldGameEvent::EnterPort(KeldGameUtils::GetMainPortData(), false, false);
  Frames(60);
  EXPECT_FALSE(KeldSeaMain::me);
  EXPECT_FALSE(Sound::Playing("Music/Sound/siren"));
}

TEST_F(SeaEvents, AMonsterDarkensTheSkyAfterItsTalk) {
  auto monster = Place<Event_SeaMonster>("e8", 9);
  Move(*monster, 7.9f);
  EXPECT_FALSE(Sea().seaUI->IsShowWeather);
  EXPECT_TRUE(Talk());
  EXPECT_TRUE(Sea().seaUI->IsShowWeather);
  EXPECT_TRUE(Sea().seaUI->monsterWeather);
}

TEST_F(SeaEvents, EachMonsterIsInThePictureWhenItIsMetAndWhenItIsBeaten) {
  const auto& monsters = KeldConfig::KXNpcFleetCfg["6"];
  for (auto& id : monsters.Keys()) {
    SCOPED_TRACE(id);
    const std::string mid = monsters[id].Str("mid"), kind = Split(mid, '_')[0];
    auto data = std::make_shared<KXEventData>("e8", KeldConfig::KXEventCfgDic["e8"].Keys().at(0));
    data->SetObjId(id);
    auto* met = KeldUIManager::CreatePanel<MapEventControlPanel>();
    met->SetData(data);
    EXPECT_EQ(met->object()->Find<Image>("root/Icon")->GetSprite()->path,
              "Sprite/KeldSea/Encounter/e8" + (kind == "Oct" ? "" : "_" + kind));
    KeldGameEvent::ShowSeaBattlEventWinUI(data);
    EXPECT_EQ(Seen::ByPath("PiratePointComplete/root/Info/Scene").at(0)->Get<Image>()->GetSprite()->path,
              "Sprite/KeldSea/Ending/won-" + (mid == "Oct_6" ? mid : kind));
    KeldUIManager::CloseAll();
    Frames(2);
  }
}

TEST_F(SeaEvents, TouchingOneAsksThePlayerOnce) {
  auto island = Place<Event_TurtalIsland>("e2", 30);
  island->SetPos(Sea().myFleet->GetPos());
  Frames(3);
  EXPECT_TRUE(island->EventData->CheckOccupy());
  EXPECT_TRUE(island->EventData->CheckVisited());
  auto dialogs = [] { return KeldUIManager::GetSceneUIRoot()->GetAllBelow<SeaEventDialog>(); };
  ASSERT_EQ(dialogs().size(), 1u);
  island->OnCollision();
  dialogs()[0]->Kill();
  Frames(3);
  EXPECT_TRUE(dialogs().empty()) << "nor does it ask again afterwards";
}

}  // namespace
}  // namespace KeldSea
