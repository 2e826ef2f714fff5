// The game's music and sounds by key. Music goes by scene, terrain and nation; the player switches each off,
// and the choice is kept between runs. Playing itself is the engine's.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/scene/Component.h"

enum class MusicKey;

// The keys that begin with KX serve the second mode.
enum class SoundKey {
  CannonFire,
  Clash,
  Button,
  BattleSkill,
  Card_Hit,
  Card_Loss,
  Card_Select,
  Card_Skill,
  Card_Win,
  Discovery,
  FindPort,
  HistoryEvent,
  FindVillage,
  Fire,
  Hit,
  LuckEvent,
  Repair,
  Reward,
  Buy,
  SellOut,
  Talk,
  GetSailor,
  BattleWin,
  BattleLoss,
  KXRepair,
  KXReward,
  KXTreasure,
  KXFindPort,
  KXLandBattleStart,
  KXLandCapAtk,
  KXBattleSkill,
  KXCannonFire,
  KXHit,
  KXExploreWin,
  KXExploreLoss,
  KXSideTask_Found,
  KXSideTask_Complete,
  KXEventWin,
  KXEventLoss,
  KXGetFameTitle,
  KXStartTrade,
  KXTradeComplete,
  KXLaneMeetEvent,
  KXLandSkill,
  KXHistory,
  KXSeasonReport,
  KXGetSailor,
  KXFailed,
  KXSailorLvUp,
  KXShipLvUp,
  KXSailorRankUp,
  KXSailorAbiUp,
  KXDrawCard,
};

class SoundMgr : public Component {
 public:
  static const Dic<MusicKey, std::string> musicDic;
  static const Dic<SoundKey, std::string> soundsDic;

  // The same file goes on without a restart, also under another key.
  void PlayMusic(MusicKey music);
  void StopMusic();
  void PlaySceneMusic(const std::string& sceneTag);      // first mode
  void PlayKeldSceneMusic(const std::string& sceneTag);  // second mode
  void PlayNationMusic(const std::string& Nation);

  // canStop: takes the place of the last such sound; else it plays over all others.
  void PlaySound(SoundKey source, bool canStop = false);
  // Again and again until `time` seconds are over, each time so much before the sound's end.
  void PlaySoundLoop(SoundKey source, float time, float timeOffset);
  void StopSound();
  void StopAll();
  std::string GetClip(SoundKey source) const;  // its resource; empty, with an error line, when it has none

  // Off is silent, not stopped.
  bool SwitchMusic();
  bool SwitchSound();
  bool IsMusicOn() const { return mMusicOn_; }
  bool IsSoundOn() const { return mSoundOn_; }
  void SetMusicVolume(float value);
  void SetSoundVolume(float value);
  void OnStopGame(bool isStop);            // music more quietly
  void Destroy() { object()->Destroy(); }  // takes its object along
  static SoundMgr* GetAudioObject(Object* on) { return on->Add<SoundMgr>(); }

 protected:
  void Init() override;

 private:
  bool mMusicOn_ = true, mSoundOn_ = true;
};
