#include "engine/base/Number.h"
#include "engine/draw/Aside.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Font.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Surface.h"
#include "engine/draw/Window.h"
#include "ui_fixture.h"

namespace {
// What a real renderer is given to paint.
struct PainterTest : UiTest {
  void SetUp() override {
    UiTest::SetUp();
    // A page with two sprites. One pixel beside the second lets something through.
    Renderer::Shot page{32, 16, std::vector<uint8_t>(32 * 16 * 4, 255)};
    page.rgba[31 * 4 + 3] = 254;
    std::filesystem::create_directories(folder_ / "atlas");
    Renderer::Save(folder_ / "atlas/0.png", {page});
    std::ofstream(folder_ / "sprites.txt") << "solid\t0\t0\t0\t15\t16\t0.5\t0.5\t0\t0\t0\t0\n"
                                           << "worn\t0\t16\t0\t15\t16\t0.5\t0.5\t0\t0\t0\t0\n";
    Resources::Open(folder_);
    ASSERT_TRUE(Renderer::Open());
  }
  bool Paints() {
    Loop::Frame();
    painter.Collect();
    return painter.Paint(Renderer::Get(), false);
  }
  // Where the ground is seen, but for the screen's margin.
  static int Holes() {
    const Renderer::Shot shot = Renderer::Take();
    int holes = 0;
    for (int y = 41; y < shot.height - 41; ++y)
      for (int x = 41; x < shot.width - 41; ++x) holes += shot.rgba[(y * shot.width + x) * 4] < 250;
    return holes;
  }
  Painter painter;
};
}  // namespace

TEST_F(PainterTest, WhatAnOpaquePictureHidesIsNotPainted) {
  const struct {
    const char* over;
    bool hides;
  } cases[] = {
      {"/a: {anchor: fill, color: white}", true},
      {"/a: {anchor: fill, sprite: solid}", true},
      {"/a: {anchor: fill, sprite: solid, tiled: true}", true},
      {"/a: {anchor: fill, sprite: worn}", false},
      {"/a: {anchor: fill, sprite: solid, color: '#fffffffe'}", false},
      {"/a: {anchor: fill, sprite: solid, alpha: 0.5}", false},
      {"/a: {anchor: fill, sprite: solid, round: true}", false},
      {"/a: {anchor: fill, sprite: solid, keep-aspect: true}", false},
      {"/a: {anchor: fill, sprite: solid, fill: left, filled: 0.9}", false},
      {"/a: {anchor: fill, sprite: solid, turn: 45}", false},
      {"/a: {anchor: fill, sprite: solid, margin: [0, 1, 0, 0]}", false},
      {"/a: {size: 300, crop: true, /b: {size: 3000, sprite: solid}}", false},
      {"/a: {anchor: fill-left, width: 200, sprite: solid}\n/b: {anchor: fill-right, width: 520, color: "
       "white}",
       true},
      {"/a: {anchor: fill-left, width: 200, sprite: solid}\n/b: {anchor: fill-right, width: 519, color: "
       "white}",
       false},
  };
  Object* below = Screen("/icon: {size: 20, sprite: solid}");
  Paints();  // reads the page
  for (const auto& c : cases) {
    Object* over = Screen(c.over);
    Paints();
    const float all = painter.TimesOver();
    below->SetActive(false);
    Paints();
    EXPECT_EQ(all == painter.TimesOver(), c.hides) << c.over;
    below->SetActive(true);
    over->Destroy();
  }
}

TEST_F(PainterTest, NorIsWhatLiesBelowAnOpaquePictureBeforeTheCamera) {
  Object::Make("camera")->Add<Camera>()->SetMain(true);
  Object* below = Make("picture: {sprite: solid, size: [2, 2]}");
  for (const auto& [how, hides] : {std::pair{"size: 2400, color: white", true},
                                   {"size: 2400, color: '#fffffffe'", false},
                                   {"size: 900, color: white", false}}) {
    Object* over = Make(Format("canvas: camera\n/a: {{0}}", how));
    Paints();
    const float all = painter.TimesOver();
    below->SetActive(false);
    Paints();
    EXPECT_EQ(all == painter.TimesOver(), hides) << how;
    below->SetActive(true);
    over->Destroy();
  }
}

TEST_F(PainterTest, NorIsTheWorldBehindBarsAtTheHeadAndFootOfTheScreen) {
  Object::Make("camera")->Add<Camera>()->SetMain(true);
  Make("canvas: camera\n/a: {size: 2400, color: '#fffffffe'}");
  struct Case {
    const char* bars;
    float share;  // of the screen, the bars and what is left of the world
  };
  const Case cases[] = {
      {"/a: {anchor: fill-top, height: 320, color: white}", 1},
      {"/a: {anchor: fill-top, height: 320, color: '#fffffffe'}", 1.25f},
      {"/a: {anchor: fill-top, height: 320, margin: [0, 0, 1, 0], color: white}", 1.25f},
      {"/a: {anchor: fill-bottom, height: 320, color: white}\n/b: {anchor: fill-top, height: 160, color: white}",
       1},
      {"/a: {anchor: fill-top, height: 160, color: white}\n"
       "/b: {anchor: fill-top, height: 160, at: [0, -160], color: white}",
       1},
      {"/a: {anchor: fill-top, height: 160, at: [0, -160], color: white}", 1.125f},
  };
  for (const auto& c : cases) {
    Object* screen = Screen(c.bars);
    Paints();
    EXPECT_NEAR(painter.TimesOver(), c.share, 0.005f) << c.bars;
    screen->Destroy();
  }
}

TEST_F(PainterTest, NothingShinesThroughAPictureThatIsCut) {
  Object* cut = Screen("/a: {anchor: fill, crop: true, margin: 40, /b: {sprite: solid}}")->Find("a/b");
  for (int step = 0; step < 40; ++step) {
    const float more = static_cast<float>(step);
    cut->element()->SetSize({5000 + 17 * more, 4900 + 23 * more});
    cut->element()->SetAt({0.31f * more, 1.37f * more});
    EXPECT_EQ(Holes(), 0) << step;
  }
}

TEST_F(PainterTest, NorBetweenTwoSurfacesSideBySide) {
  struct Swell : Surface {
    Corner At(Vector2 p) const override {
      return {{0.07f * std::sin(0.9f * p.x + 0.5f * p.y), 0.05f * std::cos(1.3f * p.y - 0.4f * p.x)}, {}};
    }
  };
  Object* eye = Object::Make("camera")->Add<Camera>()->object();
  eye->Get<Camera>()->SetMain(true);
  constexpr float Size = 12.8f, Far = 57.3f;
  for (int i = 0; i < 4; ++i) {
    auto* water = Object::Make("water")->Add<Swell>();
    water->SetSprite("solid");
    water->SetSize({Size, Size});
    water->object()->SetPos(Vector2{Far, Far} + Vector2{i % 2 - 0.5f, i / 2 - 0.5f} * Size);
  }
  for (int step = 0; step < 40; ++step) {
    eye->SetPos(Vector2{Far, Far} + Vector2{0.031f, 0.057f} * static_cast<float>(step));
    EXPECT_EQ(Holes(), 0) << step;
  }
}

TEST_F(PainterTest, BelowACameraThatCoversNoOtherDraws) {
  Object::Make("camera")->Add<Camera>()->SetMain(true);
  auto* above = Object::Make("above")->Add<Camera>();
  above->SetDepth(1);
  Make("picture: {sprite: solid, size: [2, 2]}");
  Paints();
  const float both = painter.TimesOver();
  above->SetCovers(true);
  Paints();
  EXPECT_NEAR(both / painter.TimesOver(), 2, 0.01f);
}

TEST_F(PainterTest, SparksBurstWhereTheirObjectIsSeen) {
  struct FarAside : Aside {
    void Start() override { By = {100, 0}; }
  };
  Object::Make("camera")->Add<Camera>()->SetMain(true);
  const char* sparks = "particles: {sprite: solid, burst: 3, rate: 0, loop: false, life: 9}";
  Make(sparks)->Add<FarAside>();
  Paints();
  EXPECT_EQ(painter.TimesOver(), 0);
  Make(sparks);
  Paints();
  EXPECT_GT(painter.TimesOver(), 0);
}

TEST_F(PainterTest, WhatIsSeenLargerGrowsFromItsFoot) {
  Object* box = Screen("/box: {size: 100, anchor: top, sprite: solid}")->Find("box");
  Paints();
  const float once = painter.TimesOver();
  auto* seen = box->Add<Aside>();
  seen->Larger = 2;
  seen->Foot = {0, 50};
  Paints();
  EXPECT_NEAR(painter.TimesOver() / once, 4, 0.01f);
  seen->Foot = {0, -50};  // half of it leaves the screen
  Paints();
  EXPECT_NEAR(painter.TimesOver() / once, 2, 0.01f);
  EXPECT_EQ(box->WorldScale().x, 1);
}

TEST_F(PainterTest, ASteadyPictureFallsToOneSideWhicheverWayItsOwnersAreTurned) {
  std::ofstream(folder_ / "sprites.txt") << "shadow\t0\t0\t0\t15\t16\t0\t0.5\t0\t0\t0\t0\n";
  Resources::Open(folder_);
  Object::Make("camera")->Add<Camera>()->SetMain(true);
  const struct {
    const char *owners, *picture;
    bool right;
  } cases[] = {
      {"scale: [1, 1]", "", true},
      {"scale: [-1, 1]", "", false},
      {"scale: [-1, 1]", "steady: true, ", true},
      {"scale: [1, 1]", "steady: true, ", true},
      {"scale: [-1, 1]", "steady: true, mirrored: true, ", false},
      {"scale: [1, 1]", "steady: true, mirrored: true, ", false},
  };
  for (const auto& c : cases) {
    Object* owner =
        Make(Format("{0}\n/a: {picture: {{1}sprite: shadow, size: [2, 2]}}", c.owners, c.picture));
    const Renderer::Shot shot = Renderer::Take();
    const size_t middle = shot.width / 2 + shot.height / 2 * shot.width;
    const int left = shot.rgba[(middle - 9) * 4], right = shot.rgba[(middle + 9) * 4];
    EXPECT_EQ(right > left, c.right) << c.owners << c.picture;
    EXPECT_NE(right, left);
    owner->Destroy();
  }
}

TEST_F(PainterTest, ShadeAndLightKeepWhatLiesBelow) {
  const struct {
    const char* over;
    int red, green, blue;
  } cases[] = {
      {"color: '#8000ff', blend: shade", 0x40, 0, 0x20},
      {"color: '#8000ff80', blend: shade", 0x60, 0x20, 0x20},
      {"color: '#8000ff', blend: dusk", 0x40, 0, 0x20},
      {"color: '#8000ff', blend: dusk, /window: {anchor: fill, color: '#402000'}", 0x40, 0x20, 0},
      {"color: '#808080', blend: dusk, /second: {anchor: fill, color: '#808080', blend: dusk}", 0x38, 0x1c,
       0x0e},
      {"color: '#402000', blend: light", 0xc0, 0x60, 0x20},
      {"color: '#402000', blend: light, alpha: 0.5", 0xa0, 0x50, 0x20},
  };
  for (const auto& c : cases) {
    Object* screen =
        Screen("/a: {anchor: fill, color: '#804020'}\n/b: {anchor: fill, " + std::string(c.over) + "}");
    const Renderer::Shot shot = Renderer::Take();
    const uint8_t* middle = &shot.rgba[shot.rgba.size() / 2];
    EXPECT_NEAR(middle[0], c.red, 2) << c.over;
    EXPECT_NEAR(middle[1], c.green, 2) << c.over;
    EXPECT_NEAR(middle[2], c.blue, 2) << c.over;
    screen->Destroy();
  }
}

// The cover of a scene switch takes over as dark as it was.
TEST_F(PainterTest, HowDarkAScreenWasIsKnownWhenItCloses) {
  for (const auto& [veil, dark] :
       {std::pair{"color: '#00000040'", 0.25f}, {"color: '#808080', blend: dusk", 0.5f}}) {
    Object* screen = Screen("/veil: {anchor: fill, " + std::string(veil) + "}");
    Paints();
    EXPECT_EQ(Canvas::Lifted(), 0);
    screen->Destroy();
    EXPECT_NEAR(Canvas::Lifted(), dark, 0.01f) << veil;
    Paints();
  }
}

TEST_F(PainterTest, OnlyAFrameThatLooksOtherwiseIsPainted) {
  Object* screen = Screen("/icon: {size: 20, sprite: solid}\n/back: {anchor: fill, color: '#00000080'}");
  auto* icon = screen->Find<Image>("icon");
  EXPECT_TRUE(Paints());
  EXPECT_FALSE(Paints());
  EXPECT_TRUE(painter.Paint(Renderer::Get()));  // asked for, as when the window was covered

  const unsigned char red[] = {255, 0, 0, 255}, blue[] = {0, 0, 255, 255};
  const std::pair<const char*, std::function<void()>> changes[] = {
      {"place", [&] { icon->object()->element()->SetAt({1, 0}); }},
      {"colour", [&] { icon->SetColor({1, 0, 0, 1}); }},
      {"grey", [&] { icon->SetGray(1); }},
      {"grey no more", [&] { icon->SetGray(0); }},
      {"picture", [&] { icon->SetSprite(Resources::MakeSprite("made", 1, 1, red)); }},
      {"pixels", [&] { Resources::MakeSprite("made", 1, 1, blue); }},
      {"lost pictures", [] { Texture::ForgetAll(); }},
      {"ground", [&] { Make("camera: {background: '#ff0000'}"); }},
      {"gone", [&] { icon->object()->Destroy(); }},
  };
  for (const auto& [what, change] : changes) {
    change();
    EXPECT_TRUE(Paints()) << what;
    EXPECT_FALSE(Paints()) << what;
  }
}

TEST_F(PainterTest, PicturesThatNobodySeesMakeRoomForOthers) {
  constexpr int side = 2048, pages = 17;  // 17 MB each
  Renderer::Save(folder_ / "page.png", {{side, side, std::vector<uint8_t>(side * side * 4, 255)}});
  std::ofstream list(folder_ / "sprites.txt");
  for (int i = 0; i < pages; ++i) {
    const std::string page = std::to_string(i);
    std::filesystem::copy_file(folder_ / "page.png", folder_ / ("atlas/" + page + ".png"),
                               std::filesystem::copy_options::overwrite_existing);
    list << page << '\t' << page << "\t0\t0\t2048\t2048\t0.5\t0.5\t0\t0\t0\t0\n";
  }
  list.close();
  Resources::Open(folder_);
  Object* stays = Screen("/a: {sprite: '0', size: 2000}");
  for (int i = 1; i < pages; ++i) {
    Object* goes = Screen("/a: {sprite: '" + std::to_string(i) + "', size: [2000, 9]}");
    Paints();
    EXPECT_LE(Texture::BytesShown(), 256'000'000u) << i;
    goes->Destroy();
  }
  EXPECT_TRUE(Paints());
  EXPECT_GT(Texture::BytesShown(), 230'000'000u) << "no more goes than must";
  stays->Destroy();
}

TEST_F(PainterTest, ALetterIsSeenAsSoonAsAnyOfItIsInsideItsList) {
  const auto seen = [&](bool crops, Vector2 at) {
    Object* list =
        Screen(Format("/a: {size: 200, crop: {0}, /b: {at: [{1}, {2}], size: 100, turn: 20, "
                      "text: 'g口', font-size: 60, color: white, outline: [white, 6]}}",
                      crops ? "true" : "false", at.x, at.y));
    const Renderer::Shot shot = Renderer::Take();
    const int half = RoundToInt(100 * Window::PixelsPerUnit());
    int light = 0;
    for (int y = shot.height / 2 - half; y < shot.height / 2 + half; ++y)
      for (int x = shot.width / 2 - half; x < shot.width / 2 + half; ++x)
        light += shot.rgba[(y * shot.width + x) * 4] > 127;
    list->Destroy();
    return light;
  };
  EXPECT_GT(seen(true, {}), 1000);
  for (const Vector2 way : {Vector2{1, 0}, {0, 1}, {-1, 0}, {0, -1}})
    for (float far = 60; far < 180; far += 12)
      EXPECT_EQ(seen(true, way * far), seen(false, way * far)) << way.x << " " << way.y << " " << far;
}

TEST_F(PainterTest, AThinLineIsSeenOnASmallPicture) {
  Renderer::Shot page{48, 48, std::vector<uint8_t>(48 * 48 * 4, 0)};
  for (int row = 0; row < page.height; ++row) std::fill_n(&page.rgba[(row * 48 + 19) * 4], 4, uint8_t{255});
  Renderer::Save(folder_ / "atlas/0.png", {page});
  std::ofstream(folder_ / "sprites.txt") << "line\t0\t0\t0\t48\t48\t0.5\t0.5\t0\t0\t0\t0\n";
  Resources::Open(folder_);
  for (const int side : {64, 16, 8}) {
    const Renderer::Shot shot =
        Renderer::Take(Screen("/a: {sprite: line, size: " + std::to_string(side) + "}"));
    int light = 0;
    for (size_t i = 0; i < shot.rgba.size(); i += 4) light += shot.rgba[i];
    const float painted = side * Window::PixelsPerUnit(), wanted = 255 * painted * painted / 48;
    EXPECT_NEAR(light, wanted, wanted * 0.15f) << side;
  }
}

TEST_F(PainterTest, ThinLinesAreAlikeInASmallWindowAndLeaveNoGap) {
  Renderer::Close();
  Window::SetPixels(522, 928);
  Object* screen = Screen(
      "/line: {size: [500, 2], scale: [0.2, 1], color: white}\n/below: {size: [100, 30], color: white}");
  Element &line = *screen->Find("line")->element(), &below = *screen->Find("below")->element();
  for (const bool isBeside : {false, true}) {
    below.object()->SetActive(isBeside);
    for (float y = 0; y < 3; y += 0.2f) {
      line.SetAt({0, y}), below.SetAt({0, y - 16});
      const Renderer::Shot shot = Renderer::Take();
      int first = 0, last = 0, light = 0;
      for (int row = 0; row < shot.height; ++row)
        if (shot.rgba[(size_t(row) * shot.width + shot.width / 2) * 4] > 127)
          first = light++ ? first : row, last = row;
      if (isBeside)
        EXPECT_EQ(last - first + 1, light) << y;
      else
        EXPECT_EQ(light, 2) << y;
    }
  }
}

TEST_F(PainterTest, ATurnedLetterShowsNothingOfItsNeighbourOnThePage) {
  Object* letter = Screen("/a: {anchor: fill, turn: 10, text: '口', font-size: 60, color: '#ff0000'}");
  const auto beside = [&](char32_t neighbour) {
    Font::Close();
    if (neighbour) Font::Glyph(neighbour, false, 9, 0);
    return Renderer::Take(letter).rgba;
  };
  const auto besideThePlainSpot = beside(0);
  EXPECT_FALSE(besideThePlainSpot.empty());
  EXPECT_TRUE(besideThePlainSpot == beside(U'一'));
}

TEST_F(UiTest, PicturesAreTakenWhateverIsSetForWindows) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  setenv("SDL_RENDER_DRIVER", "software", 1);
  EXPECT_FALSE(Renderer::Take().rgba.empty());
  SDL_RendererInfo info{};
  SDL_GetRendererInfo(Renderer::Get(), &info);
  EXPECT_FALSE(info.flags & SDL_RENDERER_SOFTWARE);
  unsetenv("SDL_VIDEODRIVER");
  unsetenv("SDL_RENDER_DRIVER");
}

TEST_F(UiTest, AWindowThatWasCoveredIsPaintedAgain) {
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  LoopOptions options;
  options.width = 720, options.height = 1280;
  passes::OpenWindow(options);
  SDL_Renderer* renderer = Renderer::Get();
  if (!renderer) GTEST_SKIP() << "no window can be had here";
  Screen("/a: {anchor: fill, color: '#ff0000'}");
  auto painted = [&] {  // over a blue that stands for what covered it
    SDL_SetRenderDrawColor(renderer, 0, 0, 255, 255);
    SDL_RenderClear(renderer);
    Loop::Frame();
    uint8_t rgba[4] = {};
    const SDL_Rect spot{360, 640, 1, 1};
    SDL_RenderReadPixels(renderer, &spot, SDL_PIXELFORMAT_RGBA32, rgba, 4);
    return rgba[0] == 255;
  };
  EXPECT_TRUE(painted());
  painted();  // the window's first events
  EXPECT_FALSE(painted());
  for (Uint8 event : {SDL_WINDOWEVENT_EXPOSED, SDL_WINDOWEVENT_RESTORED, SDL_WINDOWEVENT_SIZE_CHANGED}) {
    SDL_Event e{};
    e.type = SDL_WINDOWEVENT, e.window.event = event;
    SDL_PushEvent(&e);
    EXPECT_TRUE(painted()) << int{event};
    EXPECT_FALSE(painted());
  }
  Renderer::Take();  // has drawn, but shown nothing
  EXPECT_TRUE(painted());
}
