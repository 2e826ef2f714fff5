// A person of a town or village: a figure and how it moves. Passers-by walk once and are gone, others go
// their round for ever, the saunterer takes his time from door to door, the last kind stands.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "game/port/scene/KeldNPCView.h"

namespace KeldSea {

class KeldPortNPC;

enum class KoldNpcType { NormalNpc = 1, RoundsNpc = 2, SaunterNpc = 3, Stand = 4 };

class KeldNpcModBase : public Held {
 public:
  using Path = std::vector<Vector2>;  // in the coordinates of the figure's parent

  explicit KeldNpcModBase(KeldPortNPC* host) : Host(host) {}
  virtual void InitMod(const Path&) {}
  virtual void ModUpdate();

 protected:
  KeldPortNPC* Host;  // owns it
};

class NormalNpcMod : public KeldNpcModBase {
 public:
  using KeldNpcModBase::KeldNpcModBase;
  void InitMod(const Path& path) override;
  void OnNpcWalkEnd();
};

class RoundsNpcMod : public KeldNpcModBase {
 public:
  using KeldNpcModBase::KeldNpcModBase;
  void InitMod(const Path& path) override { RoundPath(path); }
  void RoundPath(Path path);
};

class SaunterNpcMod : public KeldNpcModBase {
 public:
  using KeldNpcModBase::KeldNpcModBase;
  void InitMod(const Path& path) override;
  void Saunter();

 private:
  void Rest_();
};

class StandNpcMod : public KeldNpcModBase {
 public:
  using KeldNpcModBase::KeldNpcModBase;
  void InitMod(const Path& path) override;
};

class KeldPortNPC : public Held {
 public:
  KeldPortNPC(const std::string& id, Object* npcRoot);
  void InitMod(const KeldNpcModBase::Path& path);  // once, right after the constructor
  static Shared<KeldPortNPC> CreatMe(const std::string& id, Object* npcRoot,
                                     const KeldNpcModBase::Path& path);

  std::string npcId;
  Ref<KeldNPCView> npcView;
  Shared<KeldNpcModBase> Mod;
  std::vector<SimpleCallback> KillCb;

  void NpcUpdate() { Mod->ModUpdate(); }
  void SetNpcClickCb(SimpleCallback_String cb) { npcView->ClickCb = std::move(cb); }
  void Kill();
};

}  // namespace KeldSea
