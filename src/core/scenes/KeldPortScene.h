// Root of a port town or, while the port is not built, of a village. Their mains get frames only.
#pragma once

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "core/KeldSceneMainBase.h"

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
  using Port = std::shared_ptr<KeldPortData>;
  static inline Hook<std::shared_ptr<KeldPortMainBase>(Port)> NewPortMain{"KeldPortMain"};
  static inline Hook<std::shared_ptr<KeldSceneMainBase>(Port)> NewVillageMain{"KeldVillageMain"};

  std::shared_ptr<KeldPortMainBase> portMain;
  std::shared_ptr<KeldSceneMainBase> VillageMain;
  Port PortData;
  bool IsPreview = false;  // only looked at: the player is elsewhere

  void InitNormalMod(const Port& data);
  void InitPreviewMod(const Port& data, SimpleCallback quitCb);  // looking at a port from afar

 protected:
  void Update() override;
};

}  // namespace KeldSea
