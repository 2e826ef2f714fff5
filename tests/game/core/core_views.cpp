// Cameras, ships, figures, weather and effects, made from the game's own templates.
#include <gtest/gtest.h>

#include "battle/sea/ui/PressButton.h"
#include "config/GameConfig.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/BarPlace.h"
#include "core/views/BattleHull.h"
#include "core/views/ChainLighting.h"
#include "core/views/CloudManager.h"
#include "core/views/IgnoreMoveButton.h"
#include "core/views/IslandViewBase.h"
#include "core/views/NoDragButton.h"
#include "core/views/Noise.h"
#include "core/views/RoleBase.h"
#include "core/views/SeaCamera.h"
#include "core/views/SeeThrough.h"
#include "core/views/SeenApart.h"
#include "core/views/SfxManager.h"
#include "core/views/SfxText.h"
#include "core/views/ShipViewObj.h"
#include "core/views/SmoothMove.h"
#include "core/views/WaveManager.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/service/Sound.h"
#include "engine/ui/Canvas.h"
#include "firstmode/battle/units/HpBarWeidget.h"

namespace {
class ViewTest : public testing::Test {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    ClearLogErrors();
  }
  void TearDown() override {
    Time::SetScale(Time::SlowMotion, 1);
    Loop::CloseForTest();
  }
  static void Seconds(float seconds) {
    for (int i = 0; i < RoundToInt(seconds * 60); ++i) Loop::Frame();
  }
};

SeaCamera* MakeCamera() {
  Object* rig = Object::Make("Rig");
  auto* camera = Object::Make("Camera", rig)->Add<Camera>();
  camera->SetMain(true);
  camera->SetSize(6.4f);
  return rig->Add<SeaCamera>();
}
}  // namespace

// --- Camera --------------------------------------------------------------------------------------

TEST_F(ViewTest, TheCameraFollowsWithinItsRectangle) {
  SeaCamera* camera = MakeCamera();  // margins: 1.4 up and down, 1.4 * 0.5625 - 1 sideways
  Object* ship = Object::Make("Ship");
  ship->SetPos({200, 200});
  camera->SetFollowTarget(ship, {0, 0, 100, 100});
  EXPECT_EQ(camera->GetPos(), (Vector2{200, 200}));  // the jump is not clamped
  Loop::Frame();
  EXPECT_EQ(camera->GetPos(), (Vector2{100 - camera->widthHalf, 98.6f}));
  ship->SetPos({50, -10});
  Loop::Frame();
  EXPECT_EQ(camera->GetPos(), (Vector2{50, 1.4f}));

  Object* boss = Object::Make("Boss");
  boss->SetPos({20, 30});
  camera->SetTempFollow(boss);
  boss->Destroy();
  Seconds(0.1f);
  EXPECT_EQ(camera->GetPos(), (Vector2{20, 30}));  // whoever is gone stops it where it is
  camera->ResetFollow();
  EXPECT_EQ(camera->GetPos(), (Vector2{50, -10}));

  camera->SetFollowTarget(Object::Make("Port"), {0, 0, 100, 100}, true, true);
  EXPECT_EQ(camera->GetPos(), (Vector2{50, -10}));
}

TEST_F(ViewTest, ZoomsReturnToTheSizeBeforeTheFirst) {
  SeaCamera* camera = MakeCamera();
  Object* ship = Object::Make("Ship");
  ship->SetPos({200, 50});
  camera->SetFollowTarget(ship, {0, 0, 100, 100});
  int ended = 0;
  camera->Zoom(ship, 0.3f, 0.5f, {[&] { ended += 1; }});
  EXPECT_FLOAT_EQ(camera->Me->Size(), 3.2f);
  EXPECT_EQ(camera->GetPos(), (Vector2{100, 50}));
  Seconds(0.1f);
  camera->Zoom(ship, 0.3f, 0.5f, {[&] { ended += 10; }});
  EXPECT_FALSE(camera->IsFollowing);
  Seconds(0.5f);
  EXPECT_FLOAT_EQ(camera->Me->Size(), 6.4f);
  EXPECT_EQ(ended, 10);  // the first one's callback never comes
  EXPECT_TRUE(camera->IsFollowing);
}

TEST_F(ViewTest, FromAZoomAtTheEdgeTheCameraReturnsSoftly) {
  SeaCamera* camera = MakeCamera();
  Object* ship = Object::Make("Ship");
  ship->SetPos({50, 100});
  camera->SetFollowTarget(ship, {0, 0, 100, 100});
  camera->Zoom(ship, 0.3f, 0.5f, {camera, &SeaCamera::ResetFollow});
  float last = 100;
  for (int i = 0; i < 240; ++i) {
    Loop::Frame();
    EXPECT_LT(std::abs(camera->GetPos().y - std::exchange(last, camera->GetPos().y)), 0.1f) << i;
  }
  EXPECT_NEAR(last, 98.6f, 0.05f);
}

TEST_F(ViewTest, AShakeEndsWhereItBegan) {
  SeaCamera* camera = MakeCamera();
  bool ended = false;
  camera->Shake(0.2f, 9, {[&] { ended = true; }});
  Seconds(0.1f);
  EXPECT_NE(camera->Me->object()->LocalPos(), Vector2{});
  Seconds(0.2f);
  EXPECT_TRUE(ended);
  EXPECT_EQ(camera->Me->object()->LocalPos(), Vector2{});
}

TEST_F(ViewTest, LightBlowsShakeThePictureNowAndThenAndHeavyOnesAlways) {
  SeaCamera* camera = MakeCamera();
  const auto isFelt = [&](float duration, int level) {
    camera->Tremble(duration, level);
    Seconds(0.1f);
    const bool felt = !(camera->Me->object()->LocalPos() == Vector2{});
    Seconds(1);
    return felt;
  };
  EXPECT_TRUE(isFelt(0.3f, 1));
  EXPECT_FALSE(isFelt(0.3f, 1));
  EXPECT_TRUE(isFelt(0.3f, 3));
  EXPECT_TRUE(isFelt(0.8f, 1));
  Seconds(6);
  EXPECT_TRUE(isFelt(0.3f, 1));
}

// --- Ships ---------------------------------------------------------------------------------------

TEST_F(ViewTest, ADamagedShipShowsTornSailsWhereThereAreSuch) {
  for (auto& [look, shown] : {std::pair{"galleon_green", "Sprite/Effect/Torn/galleon_green/8"},
                              std::pair{"galleon_pirate", "Sprite/Environment/Ships/galleon_pirate/8"}}) {
    auto* ship = ShipViewObj::CreateMe<ShipViewObj>(look, "A", {0, 0, 10, 10}, ShipFaction::Enemy);
    BattleHull::CreateMe(ship->object(), ship->Renderer.Get())->Show(40, 100);
    EXPECT_EQ(ship->Renderer->GetSprite()->path, shown);
  }
}

TEST_F(ViewTest, ShipsShowTheNearestOfEightCourses) {
  auto* ship = ShipViewObj::CreateMe<ShipViewObj>("galleon_white", "A", {0, 0, 10, 10}, ShipFaction::Enemy);
  EXPECT_EQ(ship->object()->Tag(), "enemy");
  EXPECT_EQ(ship->Anim->StateName(), "Sailboat_U_1");
  EXPECT_EQ(ship->Renderer->GetSprite()->path, "Sprite/Environment/Ships/galleon_white/8");
  EXPECT_EQ(ship->ShipSpeed, 0);

  ExpectFault("方向传入错误：0.7,0.7");
  ship->ChangeDirection({0.7f, 0.7f});  // none of the eight
  EXPECT_EQ(ship->CurDir, GameConfig::dirUp);
  ship->DirectChangeDir({1, 0.2f});
  EXPECT_EQ(ship->Anim->StateName(), "Sailboat_R_1");
  EXPECT_NEAR(ship->CurDir.Length(), 1, 1e-5f);
  ship->DirectChangeDir({});
  EXPECT_EQ(ship->Anim->StateName(), "Sailboat_L_1");
}

TEST_F(ViewTest, ShipsOfOthersLeaveTheWayOutOfAPortFree) {
  constexpr Vector2 Port{3, 4};
  for (int i = 0; i < 100; ++i) {
    const Vector2 berth = HarbourViewBase::BerthAt(Port, Port);
    EXPECT_GT(std::abs(berth.x - Port.x), 0.55f);
    EXPECT_LT(Distance(berth, Port), 1.21f);
  }
}

TEST_F(ViewTest, TheSmallMapPalesWhileTheChiefFoeLiesBeneathIt) {
  Object* map = StagioUtils::CreateObj("Prefab/UI/Panel/Battle/BattleMap")->Find("root/MapRect");
  Object* foe = Object::Make("foe");
  map->Add<SeeThrough>()->WatchFor(foe);
  Seconds(1);
  EXPECT_GT(map->Get<AlphaGroup>()->Alpha(), 0.95f);
  foe->SetPos(Camera::Main()->ScreenToWorld(map->element()->WorldRect().Center()));
  Seconds(1);
  EXPECT_LT(map->Get<AlphaGroup>()->Alpha(), 0.35f);
}

TEST_F(ViewTest, AShipThatSteersToAndFroKeepsItsPictureUntilATurnLasts) {
  auto* ship = ShipViewObj::CreateMe<ShipViewObj>("galleon_white", "A", {0, 0, 10, 10}, ShipFaction::Enemy);
  const auto steer = [&](Vector2 course, int steps) {
    ship->SetRestless(true, course);
    ship->ChangeDirection(Utils::GetAnim8DirTag(course));
    for (int i = 0; i < steps; ++i) ship->MovingUpdate();
  };
  for (int i = 0; i < 20; ++i) {
    steer({0.5f, 1}, 10);
    EXPECT_EQ(ship->CurDir, GameConfig::dirRightUp);
    EXPECT_EQ(ship->Anim->StateName(), "Sailboat_U_1");
    steer({0, 1}, 10);
  }
  steer({1, 0}, 50);
  EXPECT_EQ(ship->Anim->StateName(), "Sailboat_R_1");
  steer({0, 1}, 1);
  EXPECT_EQ(ship->Anim->StateName(), "Sailboat_R_1");
  ship->SetRestless(false, {0, 1});  // now somebody is at the helm
  EXPECT_EQ(ship->Anim->StateName(), "Sailboat_U_1");
}

TEST_F(ViewTest, ShipsStopAtTheLastPlaceInsideTheirRectangle) {
  auto* ship = ShipViewObj::CreateMe<ShipViewObj>("galleon_white", "A", {0, 0, 10, 10}, ShipFaction::MyShip);
  ship->SetPos(5, 9.5f);
  ship->ChangeSpeed(50);  // 0.3 a step
  ship->MovingUpdate();
  EXPECT_NEAR(ship->GetPos().y, 9.5f, 1e-5f);
  ship->SetPos(20, 5);
  ship->MovingUpdate();
  EXPECT_NEAR(ship->GetPos().x, 9.7f, 1e-5f);  // put back onto the edge, where it cannot sail along
  EXPECT_NEAR(ship->GetPos().y, 5, 1e-5f);
  ship->ChangeDirection(GameConfig::dirLeft);
  ship->MovingUpdate();
  EXPECT_NEAR(ship->GetPos().x, 9.4f, 1e-5f);
}

// --- Figures -------------------------------------------------------------------------------------

TEST_F(ViewTest, FiguresWearTheirAvatar) {
  GameConfig::RoleAvatars.Set("soldier_test", {"hood_head_red", "coat_Small_arms_l_blue"});
  auto* role = RoleBase::CreateRole<RoleBase>({1, 2}, "soldier_test", CabinState::Happy, nullptr, 10);
  auto part = [&](const char* name) {
    return role->object()->Find(std::string("body/") + name)->Get<Picture>();
  };
  EXPECT_EQ(part("head")->GetSprite()->path, "Sprite/FleetView/Role/hood/head/hood_head_red");
  EXPECT_EQ(part("arm_l2")->GetSprite()->path,
            "Sprite/FleetView/Role/coat/Small_arms_l/coat_Small_arms_l_blue");
  EXPECT_EQ(part("arm_r1")->Order(), 10);  // the template's 0 and the layer
  EXPECT_TRUE(role->RoleBtn);
  float width = role->object()->LocalScale().x;
  EXPECT_FALSE(role->Flip());
  EXPECT_EQ(role->object()->LocalScale().x, -width);
  EXPECT_TRUE(role->Flip());
  EXPECT_EQ(LogErrorCount(), 0);
}

// --- Waves and clouds ----------------------------------------------------------------------------

TEST_F(ViewTest, WavesDriftWithTheWindForOneClip) {
  WaveManager waves(nullptr);
  waves.GenarateWaves(WaveType::Heavy, {5, 5}, 0, WindDirTag::Right);
  ASSERT_EQ(waves.WaveObjs.size(), 30u);
  EXPECT_EQ(waves.WaveObjs[0]->Direction, GameConfig::dirLeftDown);  // calm: still some swell
  EXPECT_EQ(waves.WaveObjs[0]->Anim->StateName(), "LD");
  waves.GenarateWaves(WaveType::Normal, {5, 5}, 2, WindDirTag::Right);
  EXPECT_FLOAT_EQ(waves.WaveObjs[30]->speed, 0.006f);
  std::vector<Vector2> places;
  for (int i = 30; i < 60; ++i) places.push_back(waves.WaveObjs[i]->GetPos());
  for (size_t i = 0; i < places.size(); ++i)
    for (size_t k = 0; k < i; ++k) EXPECT_NE(places[i], places[k]);
  Seconds(1);
  EXPECT_GT(waves.WaveObjs[30]->GetPos().x, places[0].x);
  Seconds(5.2f);
  EXPECT_TRUE(waves.WaveObjs.empty());
}

TEST_F(ViewTest, TwoToFourCloudsAtATime) {
  CloudManager clouds(nullptr);
  std::set<size_t> counts;
  for (int i = 0; i < 40; ++i) {
    size_t before = clouds.CloudList.size();
    clouds.GenarateClouds(Vector2{});
    counts.insert(clouds.CloudList.size() - before);
  }
  EXPECT_EQ(counts, (std::set<size_t>{2, 3, 4}));
  clouds.ShowOnlyShadows();
  clouds.GenarateClouds(Vector2{});
  for (auto& cloud : clouds.CloudList)
    for (Picture* part : cloud->object()->GetAllBelow<Picture>())
      EXPECT_EQ(part->Enabled(), part->DrawingLayer() != "Cloud");
  clouds.Kill();
  Loop::Frame();
  EXPECT_FALSE(clouds.RootObj);
}

TEST_F(ViewTest, NoCloudHidesTheShipOrACoast) {
  const Vector2 ship = Camera::Main()->object()->Pos(), land = ship + Vector2{40, 0};
  StagioUtils::CreateObj("Prefab/Environment/Island/island_b_02_1")->SetPos(land);
  auto white = [](const CloudWeight* cloud) {
    Loop::Frame();
    for (Picture* part : cloud->object()->GetAllBelow<Picture>())
      if (part->DrawingLayer() == "Cloud") return part->Enabled() ? part->GetColor().a : 0;
    return -1.0f;
  };
  CloudWeight* drifting = CloudWeight::CreateMe(ship + Vector2{8, 0}, {}, 0);
  EXPECT_EQ(white(drifting), 1);
  drifting->SetPos(ship);
  EXPECT_EQ(white(drifting), 0);
  EXPECT_EQ(white(CloudWeight::CreateMe(ship + Vector2{2, 1}, {}, 0)), 0);
  EXPECT_EQ(white(CloudWeight::CreateMe(land + Vector2{6, 0}, {}, 0)), 0) << "would drift over it";
  EXPECT_EQ(white(CloudWeight::CreateMe(land + Vector2{12, 0}, {}, 0)), 1);
}

TEST_F(ViewTest, UnitsOnOneSpotAreSeenSideBySideAndTheNearerOnesInFront) {
  std::vector<Object*> units;
  for (int i = 0; i < 4; ++i) {
    Object* unit = Object::Make("Unit");
    unit->Add<SortingGroup>();
    unit->Add<SeenApart>();
    unit->SetPos(i == 3 ? Vector2{9, 9} : Vector2{1, 1});
    units.push_back(unit);
  }
  Seconds(3);
  auto seen = [&](int i) { return SeenApart::Place(*units[i]); };
  EXPECT_EQ(seen(3), (Vector2{9, 9}));
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(units[i]->Pos(), (Vector2{1, 1}));
    EXPECT_GT(units[i]->Get<SortingGroup>()->Order(), units[3]->Get<SortingGroup>()->Order());
    for (int k = 0; k < i; ++k) {
      EXPECT_GT(Distance(seen(i), seen(k)), 0.5f);
      EXPECT_EQ(seen(i)
                    .y<seen(k).y, units[i]->Get<SortingGroup>()->Order()>
                        units[k]
                    ->Get<SortingGroup>()
                    ->Order());
    }
  }
}

namespace {
// Goes by steps, as ships do in battle, and then stands.
class Stepper : public Component {
 protected:
  void FixedUpdate() override {
    if (++steps_ <= Last) object()->SetPos({Way * static_cast<float>(steps_), 0});
  }
  // What the last frame has shown.
  void Update() override {
    const float seen = object()->Pos().x + object()->Get<SmoothLook>()->By.x;
    EXPECT_GE(seen, seen_ - 0.0001f);
    if (before_ > 0 && steps_ <= Last) {
      EXPECT_NEAR(seen - seen_, Way / Time::Step * time_, 0.001f);
      EXPECT_NEAR(Global::SeaCam->GetPos().x, seen, 0.0001f);
    }
    const bool stood = before_ >= Last && steps_ > before_;  // all through that frame, however long
    seen_ = seen, time_ = Time::Delta(), before_ = steps_;
    if (!stood) return;
    EXPECT_EQ(seen, object()->Pos().x);
    Loop::Quit(7);
  }

 private:
  static constexpr int Last = 30;
  static constexpr float Way = 0.1f;
  int steps_ = 0, before_ = 0;
  float seen_ = 0, time_ = 0;
};
}  // namespace

TEST(SmoothLook, ShowsStepsAsAnEvenWayInAWindow) {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  LoopOptions options;
  options.user = testing::TempDir() + "keldsea-smooth";
  EXPECT_EQ(Loop::Run(options,
                      [] {
                        Object* rig = Object::Make("Rig");
                        Object::Make("Camera", rig)->Add<Camera>()->SetMain(true);
                        Object* ship = Object::Make("Ship");
                        rig->Add<SeaCamera>()->SetFollowTarget(ship, {-50, -50, 100, 100});
                        ship->Add<SmoothLook>();  // before what moves it, as in a template
                        ship->Add<Stepper>();
                      }),
            7);
  unsetenv("SDL_VIDEODRIVER");
  unsetenv("SDL_AUDIODRIVER");
}

// --- Effects -------------------------------------------------------------------------------------

TEST_F(ViewTest, EveryEffectHasATemplateThatPlays) {
  for (const auto* table : {&SfxManager::SFXDic, &SfxManager::UISFXDic})
    for (const auto& [key, path] : *table) {
      ASSERT_TRUE(Resources::HasTemplate(path)) << key;
      auto* effect = StagioUtils::CreateObjBinding<SFXObject>(path);
      effect->Initialize(false);
      EXPECT_GT(effect->Anim->FirstClipLength(), 0) << key;
      effect->Kill();
    }
  EXPECT_EQ(SfxManager::SFXDic.Get("FireSmoke"), "Prefab/SFX/FireSmoke/FireSmoke");
  EXPECT_EQ(LogErrorCount(), 0);
}

TEST_F(ViewTest, EffectsEndAfterTheirFirstClip) {
  int ended = 0;
  Ref<SFXObject> effect = SfxManager::PlaySFX("LightHit", Vector2{1, 1}, true);  // 0.45 s
  effect->SetEndCallback({[&] { ++ended; }});
  Seconds(0.4f);
  EXPECT_TRUE(effect);
  Seconds(0.1f);
  EXPECT_FALSE(effect);
  EXPECT_EQ(ended, 1);
  effect->Kill();  // twice is harmless
  EXPECT_EQ(ended, 1);
}

TEST_F(ViewTest, NoisesEndWithTheirScene) {
  Object::Make("Rain")->Add<Noise>()->Name = "rain";
  Sound::Play("Music/Sound/shipbell");
  Loop::Frame();
  ASSERT_TRUE(Sound::Playing("Music/Sound/rain"));
  Scenes::Load("KeldSeaScene", {});
  Loop::Frame();
  EXPECT_FALSE(Sound::Playing("Music/Sound/rain"));
  EXPECT_TRUE(Sound::Playing("Music/Sound/shipbell")) << "rings for the next";
}

TEST_F(ViewTest, EffectsFaceLeftOrRight) {
  EXPECT_EQ(SFXObject::GetFaceDir({0, 1}), GameConfig::dirRight);
  EXPECT_EQ(SFXObject::GetFaceDir({0, -1}), GameConfig::dirRight);
  EXPECT_EQ(SFXObject::GetFaceDir({-0.1f, 1}), GameConfig::dirLeft);
  auto* effect = SfxManager::PlaySFX("Howl", Vector2{}, Vector2{0, 1}, false);
  EXPECT_NEAR(effect->object()->Turn(), 90, 1e-3f);
}

TEST_F(ViewTest, ASecondSlowMotionFirstGivesTheFirstItsEffect) {
  std::vector<int> ended;
  std::vector<bool> shown;
  SfxManager::ShowBattleWidgets = {[&](bool on) { shown.push_back(on); }};
  SfxManager::BulletTimeEffect({[&] { ended.push_back(1); }});
  EXPECT_FLOAT_EQ(Time::Scale(), 0.01f);
  Loop::Frame();
  SfxManager::BulletTimeEffect({[&] { ended.push_back(2); }});
  EXPECT_EQ(ended, std::vector<int>{1});
  Seconds(30);
  EXPECT_EQ(ended, (std::vector<int>{1, 2}));
  EXPECT_EQ(shown, (std::vector<bool>{false, false, true}));
  EXPECT_FLOAT_EQ(Time::Scale(), 1);
  SfxManager::ShowBattleWidgets = nullptr;
}

TEST_F(ViewTest, FloatingNumbersKeepTheirSizeOverAnyParent) {
  Object* ship = Object::Make("Ship");
  ship->SetLocalScale({-0.5f, 0.5f});
  Ref<SfxText> text = SfxText::CreatMe(ship, SfxTextType::Red, "-120", SfxTextMoveType::UpStraight);
  EXPECT_NEAR(text->object()->WorldScale().x, 1, 1e-4f);
  EXPECT_NEAR(text->object()->WorldScale().y, 1, 1e-4f);
  Seconds(1.2f);
  EXPECT_TRUE(text);
  Seconds(0.2f);
  EXPECT_FALSE(text);
}

TEST_F(ViewTest, SmallLossesGiveWayAndGreatHitsStay) {
  Object* ship = Object::Make("Ship");
  for (int num : {200, 300}) SfxText::ShowLoss(ship, {}, 1, SfxTextType::Yellow, num, 0.2f);
  for (int num : {1, 2, 3, 4, 5}) SfxText::ShowLoss(ship, {}, 1, SfxTextType::Yellow, num, 0.01f);
  Loop::Frame();
  std::vector<std::string> shown;
  for (const Object* place : ship->Children())
    shown.push_back(place->Child(0)->Find<Text>("Text")->GetText());
  EXPECT_EQ(shown, (std::vector<std::string>{"-200", "-300", "-4", "-5"}));
}

TEST_F(ViewTest, LightningGoesOutWithEitherEnd) {
  for (size_t gone : {0, 1}) {
    Object* ends[] = {Object::Make("Ball"), Object::Make("Ship")};
    ends[1]->SetPos({3, 1});
    Ref<ChainLighting> chain = ChainLighting::CreatMe(ends[0], ends[1]);
    EXPECT_EQ(chain->object()->Get<Line>()->Points()[1], (Vector2{3, 1}));
    ends[gone]->Destroy();
    Loop::Steps(1);
    Loop::Frame();
    EXPECT_FALSE(chain) << gone;
  }
}

// --- Buttons and bars ----------------------------------------------------------------------------

namespace {
// A plate in the middle of the screen.
Object* MakePlate() {
  Object* screen = Resources::Create("Prefab/UI/Panel/IndoorTitlePanel");
  Object* plate = Resources::Create("Prefab/UI/Widget/DyButton", screen);
  Loop::Frame();
  return plate;
}

void PutFinger(RawInput::Kind kind, const Object* plate, float right = 0) {
  passes::Input({{kind, plate->element()->WorldRect().Center() + Vector2{right, 0}, ""}});
}
}  // namespace

TEST_F(ViewTest, AFingerThatSlipsFiveUnitsOpensNoHouse) {
  for (bool whole : {false, true}) {  // a whole button, or only its click
    Object* plate = MakePlate();
    int clicks = 0;
    if (whole)
      plate->Add<ForbidDragPutton>()->OnClick([&] { ++clicks; });
    else
      plate->Add<NoDragButton>()->onClick = [&] { ++clicks; };
    for (auto [slip, expected] : {std::pair{4.9f, 1}, {5.0f, 1}, {30.0f, 1}, {0.0f, 2}}) {
      Seconds(0.5f);
      PutFinger(RawInput::Down, plate);
      PutFinger(RawInput::Up, plate, slip);
      EXPECT_EQ(clicks, expected) << slip << whole;
    }
  }
}

TEST_F(ViewTest, AButtonForWhatIsDraggedClicksOnceTheFingerRests) {
  Object* plate = MakePlate();
  int clicks = 0;
  plate->Add<IgnoreMoveButton>()->onClick = [&] { ++clicks; };
  PutFinger(RawInput::Down, plate);
  PutFinger(RawInput::Up, plate, 0.5f);
  EXPECT_EQ(clicks, 0);
  PutFinger(RawInput::Down, plate);
  PutFinger(RawInput::Move, plate, 20);
  PutFinger(RawInput::Up, plate, 20);
  EXPECT_EQ(clicks, 1) << "also after a drag";
}

TEST_F(ViewTest, AHeldButtonCallsEveryFrameAndOnceWhereverItIsLetGo) {
  Object* plate = MakePlate();
  int held = 0, lifted = 0;
  auto* button = plate->Add<PressButton>();
  button->PressDownCallback = [&] { ++held; };
  button->PressUpCallback = [&] { ++lifted; };
  for (int frames : {0, 7}) {
    Seconds(0.5f);
    PutFinger(RawInput::Down, plate);
    for (int i = 0; i < frames; ++i) Loop::Frame();
    PutFinger(RawInput::Up, plate, 300);
    EXPECT_EQ(held, frames);
  }
  EXPECT_EQ(lifted, 2);
}

TEST_F(ViewTest, AButtonGivesWayAndSpringsBackAlsoWhileTimeStandsStill) {
  Object* plate = MakePlate();
  Time::SetScale(Time::SlowMotion, 0);
  PutFinger(RawInput::Down, plate);
  Seconds(0.15f);
  EXPECT_FLOAT_EQ(plate->LocalScale().x, 0.95f);
  PutFinger(RawInput::Up, plate);
  Seconds(0.1f);
  EXPECT_NEAR(plate->LocalScale().x, 1.035f, 0.006f);
  Seconds(0.25f);
  EXPECT_FLOAT_EQ(plate->LocalScale().x, 1);
}

TEST_F(ViewTest, ABarIsAsLargeFromAfarAndWholeAtTheEdgeOfThePicture) {
  SeaCamera* rig = MakeCamera();
  Object* ship = Object::Make("Ship");
  ship->Add<SeenApart>();
  Object* bar = HpBarWeidget::CreateMe(50, 50, 700, 700)->object();
  bar->SetParent(ship, false);
  bar->SetLocalPos({0, 1});
  auto expect = [&](Vector2 shipAt, float size, Vector2 aside) {
    ship->SetPos(shipAt);
    rig->Me->SetSize(size);
    Seconds(0.1f);
    EXPECT_NEAR(Distance(bar->Get<BarPlace>()->By, aside), 0, 0.01f);
    EXPECT_FLOAT_EQ(bar->Get<BarPlace>()->Larger, size / 5);
  };
  expect({}, 6.4f, {});
  expect({}, 3.2f, {});
  expect({-3.3f, 4}, 6.4f, {0.4f, -0.75f});
  expect({0, 4}, 6.4f, {-1.125f, -0.75f});  // beside her sails, not on them
}

TEST_F(ViewTest, ABarIsSeenBelowABeastsEyesAndGetsThereWithoutALeap) {
  MakeCamera()->Me->SetSize(5);
  Object* beast = Object::Make("Beast");
  beast->Add<FreeEyes>()->SetHalf({1, 0.3f});
  Object* ship = Object::Make("Ship");
  ship->Add<SeenApart>();
  Object* bar = Object::Make("Bar", ship);
  auto* place = bar->Add<BarPlace>();
  auto moved = [&](Vector2 at) {
    ship->SetPos(at);
    Seconds(0.02f);
    return place->By.y;
  };
  for (const Vector2 clear : {Vector2{0, 1.5f}, {0, -1}, {3, 0}, {-3, 0}}) EXPECT_FLOAT_EQ(moved(clear), 0);
  float last = 0;
  for (float y = -1; y < 1.5f; y += 0.01f) {
    const float now = moved({0, y});
    EXPECT_LT(std::fabs(now - last), 0.06f) << y;
    if (std::fabs(y) < 0.3f) {
      EXPECT_LT(y + now, -0.3f);
    }
    last = now;
  }
}

TEST_F(ViewTest, BarsAreNeitherFullerThanFullNorEmptierThanEmpty) {
  auto* bars = HpBarWeidget::CreateMe(50, 20, 700, 900);
  auto fill = [&](const char* bar) { return bars->object()->Find<Image>(bar)->Fill(); };
  EXPECT_FLOAT_EQ(fill("Bar/RedBar"), 0.4f);
  EXPECT_EQ(fill("Bar/YellowBar"), 1);
  bars->SetCurValueRed(-3);
  EXPECT_EQ(fill("Bar/RedBar"), 0);
}
