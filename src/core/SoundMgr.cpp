#include "core/SoundMgr.h"

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/MusicKey.h"
#include "core/scenes/KeldPortScene.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/service/Settings.h"
#include "engine/service/Sound.h"
#include "engine/ui/Widgets.h"
#include "firstmode/records/WorldData.h"
#include "game/state/KeldPortData.h"

namespace {

constexpr const char* SaveMusicPrefer = "musicoff";  // 1 is on
constexpr const char* SaveSoundPrefer = "soundoff";

const Dic<std::string, MusicKey> SeaAreaMusicMap{
    // first mode: "area" of a sea
    {"1", MusicKey::AreaIce}, {"2", MusicKey::AreaIce}, {"3", MusicKey::AreaJpn},
    {"4", MusicKey::AreaGod}, {"5", MusicKey::AreaWld}, {"6", MusicKey::AreaJpn},
    {"7", MusicKey::AreaGod}, {"8", MusicKey::AreaFre}, {"9", MusicKey::AreaFre}};
const Dic<std::string, MusicKey> KeldSeaAreaMusicMap{{"ice", MusicKey::AreaIce}, {"wld", MusicKey::AreaWld},
                                                     {"god", MusicKey::AreaGod}, {"fre", MusicKey::AreaFre},
                                                     {"jpn", MusicKey::AreaJpn}, {"reef", MusicKey::AreaWld},
                                                     {"roof", MusicKey::AreaIce}};
const Dic<std::string, MusicKey> NationMusicMap{{"0", MusicKey::PortWld},
                                                {"31004", MusicKey::PortFre},
                                                {"31003", MusicKey::PortGod},
                                                {"31001", MusicKey::PortIce},
                                                {"31002", MusicKey::PortJpn}};
const Dic<std::string, MusicKey> TerrainMusicMap{{KeldSea::KeldConfig::Terr_WLD, MusicKey::PortWld},
                                                 {KeldSea::KeldConfig::Terr_FRE, MusicKey::PortFre},
                                                 {KeldSea::KeldConfig::Terr_GOD, MusicKey::PortGod},
                                                 {KeldSea::KeldConfig::Terr_ICE, MusicKey::PortIce},
                                                 {KeldSea::KeldConfig::Terr_JPN, MusicKey::PortJpn},
                                                 {"REEF", MusicKey::PortReef},
                                                 {"ROOF", MusicKey::PortSilent},
                                                 {"HULL", MusicKey::PortSilent}};

}  // namespace

const Dic<MusicKey, std::string> SoundMgr::musicDic{
    {MusicKey::AreaWld, "Music/Music/m_europe"},
    {MusicKey::AreaJpn, "Music/Music/m_asia"},
    {MusicKey::AreaFre, "Music/Music/m_africa"},
    {MusicKey::AreaIce, "Music/Music/m_north"},
    {MusicKey::AreaGod, "Music/Music/m_south"},
    {MusicKey::PortWld, "Music/Music/m_porteurope"},
    {MusicKey::PortJpn, "Music/Music/m_portasia"},
    {MusicKey::PortFre, "Music/Music/m_porteurope"},
    {MusicKey::PortIce, "Music/Music/m_portnorth"},
    {MusicKey::PortGod, "Music/Music/m_portsouth"},
    {MusicKey::PortReef, "Music/Music/m_portreef"},
    {MusicKey::PortSilent, "Music/Music/m_portsilent"},
    {MusicKey::Fleet, "Music/Music/m_cabin"},
    {MusicKey::CardBattle, "Music/Music/m_cards"},
    {MusicKey::ComBat_1, "Music/Music/combat_1"},
    {MusicKey::Combat_2, "Music/Music/combat_2"},
    {MusicKey::Gig, "Music/Music/gig"},
    {MusicKey::OpenScene, "Music/Music/m_start"},
    {MusicKey::VillageScene, "Music/Music/m_portafrica"},
    {MusicKey::LandExplore, "Music/Music/m_landexplore"},
    {MusicKey::LandBattle_Normal, "Music/Music/m_landbattle"},
    {MusicKey::LandBattle_Boss, "Music/Music/m_landbattleboss"},
    {MusicKey::SeaBattle_Monster, "Music/Music/combat_2"},
    {MusicKey::SeaBattle_Fleet, "Music/Music/combat_1"},
    {MusicKey::SeaBattle_Port, "Music/Music/combat_1"},
    {MusicKey::BattleWin, "Music/Music/m_win"},
    {MusicKey::BattleLoss, "Music/Music/m_loss"},
};

const Dic<SoundKey, std::string> SoundMgr::soundsDic{
    {SoundKey::CannonFire, "Music/Sound/音效文件名"},
    {SoundKey::Button, "Music/Sound/button"},
    {SoundKey::BattleSkill, "Music/Sound/battleskill"},
    {SoundKey::Card_Hit, "Music/Sound/card_hit"},
    {SoundKey::Card_Loss, "Music/Sound/card_loss"},
    {SoundKey::Card_Select, "Music/Sound/card_select"},
    {SoundKey::Card_Skill, "Music/Sound/card_skill"},
    {SoundKey::Card_Win, "Music/Sound/card_win"},
    {SoundKey::Discovery, "Music/Sound/discovery"},
    {SoundKey::FindPort, "Music/Sound/findport"},
    {SoundKey::HistoryEvent, "Music/Sound/findport"},
    {SoundKey::FindVillage, "Music/Sound/findvillage"},
    {SoundKey::Fire, "Music/Sound/fire"},
    {SoundKey::Hit, "Music/Sound/hit"},
    {SoundKey::Repair, "Music/Sound/repair"},
    {SoundKey::Reward, "Music/Sound/reward"},
    {SoundKey::Buy, "Music/Sound/buy"},
    {SoundKey::SellOut, "Music/Sound/sellout"},
    {SoundKey::Talk, "Music/Sound/talk"},
    {SoundKey::GetSailor, "Music/Sound/card_win"},
    {SoundKey::BattleWin, "Music/Sound/m_win"},
    {SoundKey::BattleLoss, "Music/Sound/m_loss"},
    {SoundKey::KXRepair, "Music/Sound/repair"},
    {SoundKey::KXReward, "Music/Sound/reward"},
    {SoundKey::KXTreasure, "Music/Sound/sellout"},
    {SoundKey::KXFindPort, "Music/Sound/findport"},
    {SoundKey::KXLandBattleStart, "Music/Sound/c_Enemy call CARDS"},
    {SoundKey::KXLandCapAtk, "Music/Sound/c_Enemy strike sound_1"},
    {SoundKey::KXBattleSkill, "Music/Sound/battleskill"},
    {SoundKey::KXCannonFire, "Music/Sound/fire"},
    {SoundKey::KXHit, "Music/Sound/hit"},
    {SoundKey::KXExploreWin, "Music/Sound/discovery"},
    {SoundKey::KXExploreLoss, "Music/Sound/unfortunate"},
    {SoundKey::KXSideTask_Found, "Music/Sound/get_mission"},
    {SoundKey::KXSideTask_Complete, "Music/Sound/discovery"},
    {SoundKey::KXEventWin, "Music/Sound/discovery"},
    {SoundKey::KXEventLoss, "Music/Sound/unfortunate"},
    {SoundKey::KXGetFameTitle, "Music/Sound/get_force"},
    {SoundKey::KXStartTrade, "Music/Sound/luckyevent"},
    {SoundKey::KXTradeComplete, "Music/Sound/reward"},
    {SoundKey::KXLaneMeetEvent, "Music/Sound/landevent"},
    {SoundKey::KXLandSkill, "Music/Sound/battleskill"},
    {SoundKey::KXHistory, "Music/Sound/luckyevent"},
    {SoundKey::KXSeasonReport, "Music/Sound/luckyevent"},
    {SoundKey::KXGetSailor, "Music/Sound/card_win"},
    {SoundKey::KXFailed, "Music/Sound/card_loss"},
    {SoundKey::KXSailorLvUp, "Music/Sound/buy"},
    {SoundKey::KXShipLvUp, "Music/Sound/buy"},
    {SoundKey::KXSailorRankUp, "Music/Sound/startgame"},
    {SoundKey::KXSailorAbiUp, "Music/Sound/startgame"},
    {SoundKey::KXDrawCard, "Music/Sound/m_completed"},
};

void SoundMgr::Init() {
  mMusicOn_ = Settings::GetInt(SaveMusicPrefer, 1) == 1;
  mSoundOn_ = Settings::GetInt(SaveSoundPrefer, 1) == 1;
  Sound::SetMusicOn(mMusicOn_);
  Sound::SetOn(mSoundOn_);
  Button::DefaultSound = GetClip(SoundKey::Button);
}

// --- Music

void SoundMgr::PlayMusic(MusicKey music) {
  if (const std::string* clip = musicDic.Find(music)) return Sound::PlayMusic(*clip);
  LogFault(ToText(static_cast<int>(music)) + ":未添加入Music字典，请检查传入是否错误！");
}

void SoundMgr::StopMusic() {
  Sound::StopMusic();
}

void SoundMgr::PlayNationMusic(const std::string& Nation) {
  if (const MusicKey* music = NationMusicMap.Find(Nation)) PlayMusic(*music);
}

void SoundMgr::PlaySceneMusic(const std::string& sceneTag) {
  if (sceneTag == SceneMgr::LoginScene) return;
  if (sceneTag == SceneMgr::BattleScene) {
    return PlayMusic(Random::Decor().Range(0, 2) == 0 ? MusicKey::ComBat_1 : MusicKey::Combat_2);
  }
  if (sceneTag == SceneMgr::ExploreScene)
    return PlayMusic(SeaAreaMusicMap.Get(GameConfig::MapCfg[Global::GameWorldData->CurSeaId].Str("area"),
                                         MusicKey::Fleet));
  if (sceneTag == SceneMgr::PortScene) return PlayNationMusic(Global::GameWorldData->TownPort->nation);
  if (sceneTag == SceneMgr::VillageScene) return PlayMusic(MusicKey::PortFre);
  if (sceneTag == SceneMgr::FleetScene) return PlayMusic(MusicKey::Fleet);
  LogFault("没有这个播放音乐选项：" + sceneTag);
}

void SoundMgr::PlayKeldSceneMusic(const std::string& sceneTag) {
  if (sceneTag == SceneMgr::KeldOpenScene) return PlayMusic(MusicKey::OpenScene);
  if (sceneTag == SceneMgr::KeldPortScene) {
    auto* scene = dynamic_cast<KeldSea::KeldPortScene*>(Global::Main->sceneMgr->CurScene.Get());
    if (!scene || !scene->PortData) return tLog::LogError("获取场景失败：" + sceneTag);
    if (!scene->PortData->CheckBuildComplete()) return PlayMusic(MusicKey::VillageScene);
    const std::string& terrain = KeldSea::KeldConfig::KXPortCfg[scene->PortData->PortId].Str("terrain");
    return PlayMusic(TerrainMusicMap.Get(terrain, MusicKey::PortWld));
  }
  if (sceneTag == SceneMgr::KeldSeaScene) {
    std::string landforms = Hooks::SeaLandforms();
    if (landforms.empty()) return tLog::LogError("获取场景失败：" + sceneTag);
    return PlayMusic(KeldSeaAreaMusicMap.Get(landforms, MusicKey::AreaWld));
  }
  LogFault("没有这个播放音乐选项：" + sceneTag);
}

// --- Sounds

std::string SoundMgr::GetClip(SoundKey source) const {
  if (const std::string* clip = soundsDic.Find(source)) return *clip;
  // Only two have none.
  std::string name = source == SoundKey::Clash       ? "Clash"
                     : source == SoundKey::LuckEvent ? "LuckEvent"
                                                     : ToText(static_cast<int>(source));
  LogFault(name + ":未添加入Sounds字典，请检查传入是否错误！");
  return {};
}

void SoundMgr::PlaySound(SoundKey source, bool canStop) {
  if (!mSoundOn_) return;
  std::string clip = GetClip(source);
  if (!clip.empty()) Sound::Play(clip, canStop);
}

void SoundMgr::PlaySoundLoop(SoundKey source, float time, float timeOffset) {
  float round = Sound::Length(GetClip(source)) - timeOffset;
  PlaySound(source);
  if (round <= 0 || time - round <= 0) return;
  DelayDo({this, [=, this] { PlaySoundLoop(source, time - round, timeOffset); }}, round);
}

void SoundMgr::StopSound() {
  Sound::Stop();
}

void SoundMgr::StopAll() {
  StopMusic();
  StopSound();
}

// --- On, off, loud and quiet

bool SoundMgr::SwitchMusic() {
  mMusicOn_ = !mMusicOn_;
  Settings::SetInt(SaveMusicPrefer, mMusicOn_);
  Sound::SetMusicOn(mMusicOn_);
  return mMusicOn_;
}

bool SoundMgr::SwitchSound() {
  mSoundOn_ = !mSoundOn_;
  Settings::SetInt(SaveSoundPrefer, mSoundOn_);
  Sound::SetOn(mSoundOn_);
  return mSoundOn_;
}

void SoundMgr::SetMusicVolume(float value) {
  Sound::SetMusicVolume(value);
}
void SoundMgr::SetSoundVolume(float value) {
  Sound::SetVolume(value);
}

void SoundMgr::OnStopGame(bool isStop) {
  if (mMusicOn_) SetMusicVolume(isStop ? 0.4f : 1);
}
