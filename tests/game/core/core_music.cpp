// Which music each place plays, in the real scenes of both modes.
#include "core/MusicKey.h"
#include "engine/service/Sound.h"
#include "fixtures/first_town.h"
#include "fixtures/home_port.h"

namespace {

std::string Music() {
  for (auto& [key, path] : SoundMgr::musicDic)
    if (Sound::Playing(path)) return path.substr(path.rfind('/') + 1);
  return "";
}

}  // namespace

namespace KeldSea {

struct SecondModeMusic : HomePort {};

TEST_F(SecondModeMusic, GoesByThePlace) {
  EXPECT_EQ(Music(), "m_porteurope");
  Global::Main->LoadKeldPortScene(KeldWorldData::me->GetPortData("7016"), {}, {});
  Frames(40);
  EXPECT_EQ(Music(), "m_portafrica") << "a village";
  Global::Main->LoadKeldSeaScene({}, [](GameSceneBase*) { EXPECT_EQ(Music(), "m_africa"); });
  Frames(25);
  EXPECT_EQ(Music(), "m_portafrica") << "until the cover has opened";
  Frames(20);
  EXPECT_EQ(Music(), "m_africa");
  Global::Main->LoadSeaBattleScene_Task(KeldConfig::KXStoryBattleCfg.begin()->first, {}, {});
  Frames(40);
  EXPECT_EQ(Music(), "combat_1");
  Global::Main->LoadLoginScene();
  Frames(3);
  EXPECT_EQ(Music(), "") << "the maker's logo is silent";
}

TEST_F(SecondModeMusic, NoFanfareFollowsIntoTheNextScene) {
  Global::Main->soundMgr->PlaySound(SoundKey::BattleLoss, true);
  EXPECT_TRUE(Sound::Playing("Music/Sound/m_loss"));
  Global::Main->LoadKeldSeaScene({}, {});
  Frames(40);
  EXPECT_FALSE(Sound::Playing("Music/Sound/m_loss"));
}

TEST_F(SecondModeMusic, StaysOffUntilItIsSwitchedOn) {
  EXPECT_FALSE(Global::Main->soundMgr->SwitchMusic());
  Sound::SetMusicOn(true);
  Scenes::Root()->Add<SoundMgr>();  // the next start remembers it
  Global::Main->soundMgr->StopMusic();
  Global::Main->soundMgr->PlayMusic(MusicKey::Gig);
  EXPECT_EQ(Music(), "");
  EXPECT_TRUE(Global::Main->soundMgr->SwitchMusic());
  EXPECT_EQ(Music(), "gig");
}

}  // namespace KeldSea

struct FirstModeMusic : FirstTown {};

TEST_F(FirstModeMusic, GoesByThePlace) {
  Visit("32102");
  EXPECT_EQ(Music(), "m_porteurope");
  Visit("32145");
  EXPECT_EQ(Music(), "m_portnorth");
  Visit("35001");
  EXPECT_EQ(Music(), "m_porteurope") << "a village";
  Sail();
  EXPECT_EQ(Music(), "m_europe");
}
