// Waves on the sea's surface. Whoever owns the view asks for thirty more every few seconds; each drifts with
// the wind for one play of its clip and is gone.
#pragma once

#include <vector>

#include "config/WorldMapConfig.h"
#include "core/views/ViewObjBase.h"

enum class WaveType { Normal = 0, Heavy = 1 };

class WaveWeight;

class WaveManager {
 public:
  explicit WaveManager(Object* parent);
  WaveManager(const WaveManager&) = delete;
  ~WaveManager();
  void GenarateWaves(WaveType wType, Vector2 Pos, int windPow, WindDirTag dir);
  void KillWave(WaveWeight* obj);
  void Kill();

  static constexpr int WaveCount = 30;
  static constexpr float WaveSize = 1.28f;
  static constexpr Vector2 WaveRectSize{12.8f, 20.48f};
  std::vector<Ref<WaveWeight>> WaveObjs;
  Ref<Object> RootObj;
};

class WaveWeight : public ViewObjBase {
 public:
  static WaveWeight* CreateMe(WaveType type, Vector2 pos, Vector2 dir, int pow);
  void Init(WaveType type, Vector2 pos, Vector2 dir, int pow);
  void PlayAnimByDir(Vector2 dir);
  void PlayNormalWaveAnim();

  WaveManager* master = nullptr;
  Ref<Animator> Anim;
  WaveType MyType = WaveType::Normal;
  Vector2 Direction;
  float speed = 0;  // units a step

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override { SetPos(GetPos() + Direction * speed); }

 private:
  void Play(const std::string& state);
  void KillByMaster();
};
