// Root of a port town or, while the port is not built, of a village. Their mains get frames only.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldPortData;

// What the scene asks of KeldPortMain.
class KeldPortMainBase : public KeldSceneMainBase {
 public:
  virtual void InitNormalMod() = 0;
  virtual void InitPreviewMod(SimpleCallback quitCb) = 0;
};

class KeldPortScene : public GameSceneBase {
 public:
  using Port = Shared<KeldPortData>;
  static inline Hook<Shared<KeldPortMainBase>(Port)> NewPortMain{"KeldPortMain"};
  static inline Hook<Shared<KeldSceneMainBase>(Port)> NewVillageMain{"KeldVillageMain"};

  Shared<KeldPortMainBase> portMain;
  Shared<KeldSceneMainBase> VillageMain;
  Port PortData;
  bool IsPreview = false;  // only looked at: the player is elsewhere

  void InitNormalMod(const Port& data);
  void InitPreviewMod(const Port& data, SimpleCallback quitCb);  // looking at a port from afar

 protected:
  void Update() override;
};

}  // namespace KeldSea
