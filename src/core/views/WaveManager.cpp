#include "core/views/WaveManager.h"

#include "config/GameConfig.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/Lookout.h"
#include "core/views/SeaCamera.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Animator.h"

namespace {
constexpr const char *NormalRes = "Prefab/Environment/Waves/SeaWave_Normal",
                     *HeavyRes = "Prefab/Environment/Waves/SeaWave_Heavy";
constexpr float NormalWindSp = 0.003f, HeavyWindSp = 0.006f;

const char* DirAnim(Vector2 dir) {
  const std::pair<Vector2, const char*> states[] = {
      {GameConfig::dirRightUp, "RU"}, {GameConfig::dirRight, "R"},     {GameConfig::dirRightDown, "RD"},
      {GameConfig::dirDown, "D"},     {GameConfig::dirLeftDown, "LD"}, {GameConfig::dirLeft, "L"},
      {GameConfig::dirLeftUp, "LU"},  {GameConfig::dirUp, "U"}};
  for (auto& [way, state] : states)
    if (way == dir) return state;
  return "L";
}
}  // namespace

WaveManager::WaveManager(Object* parent) : RootObj(Object::Make("Waves", parent)) {}

void WaveManager::GenarateWaves(WaveType wType, Vector2 Pos, int windPow, WindDirTag dir) {
  Vector2 corner = Pos - WaveRectSize / 2, wind = WorldMapConfig::WindDir(dir);
  const bool isBattle = Global::SeaCam && !Global::SeaCam->Host->Get<Lookout>();
  int rows = CutToInt(WaveRectSize.y / WaveSize), columns = CutToInt(WaveRectSize.x / WaveSize);
  for (int cell : Utils::GetRandomFromList(WaveCount, rows * columns, Random::Decor())) {
    Vector2 point =
        corner + Vector2{static_cast<float>(cell % columns), static_cast<float>(cell / columns)} * WaveSize;
    WaveWeight* wave = WaveWeight::CreateMe(wType, point, wind, windPow);
    wave->object()->SetParent(RootObj.Get());
    if (Object* life = isBattle ? wave->object()->FindOptional("life") : nullptr)
      life->SetActive(false);  // nobody leaps among the balls
    wave->master = this;
    WaveObjs.push_back(wave);
  }
}

WaveManager::~WaveManager() {
  for (auto& wave : WaveObjs) wave->master = nullptr;
}

void WaveManager::KillWave(WaveWeight* obj) {
  std::erase_if(WaveObjs, [obj](auto& wave) { return wave == obj; });
  obj->KillSelf();
}

void WaveManager::Kill() {
  for (auto& wave : WaveObjs) wave->KillSelf();
  WaveObjs.clear();
  RootObj->Destroy();
}

WaveWeight* WaveWeight::CreateMe(WaveType type, Vector2 pos, Vector2 dir, int pow) {
  auto* wave = StagioUtils::CreateObjBinding<WaveWeight>(type == WaveType::Heavy ? HeavyRes : NormalRes);
  wave->Init(type, pos, dir, pow);
  return wave;
}

void WaveWeight::Init(WaveType type, Vector2 pos, Vector2 dir, int pow) {
  Anim = object()->GetBelow<Animator>();
  MyType = type;
  Direction = dir;
  SetPos(pos);
  if (type == WaveType::Normal) {
    speed = static_cast<float>(pow) * NormalWindSp;
    return PlayNormalWaveAnim();
  }
  speed = static_cast<float>(pow) * HeavyWindSp;
  if (pow == 0) speed = NormalWindSp, Direction = GameConfig::dirLeftDown;
  PlayAnimByDir(Direction);
}

void WaveWeight::PlayAnimByDir(Vector2 dir) {
  Play(DirAnim(Utils::GetAnim8DirTag(dir)));
}
void WaveWeight::PlayNormalWaveAnim() {
  Play("Wave");
}

void WaveWeight::Play(const std::string& state) {
  ActionOnAnimEnd(Anim.Get(), state, {this, &WaveWeight::KillByMaster}, true);
  Anim->Play(state);
}

void WaveWeight::KillByMaster() {
  if (master)
    master->KillWave(this);
  else
    KillSelf();
}
