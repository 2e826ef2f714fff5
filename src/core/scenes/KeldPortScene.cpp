#include "core/scenes/KeldPortScene.h"

#include "engine/scene/Time.h"
#include "game/state/KeldPortData.h"

namespace KeldSea {

void KeldPortScene::InitNormalMod(const Port& data) {
  PortData = data;
  Build([&] {
    if (!data->CheckBuildComplete()) {
      VillageMain = NewVillageMain(data);
    } else if ((portMain = NewPortMain(data))) {
      portMain->InitNormalMod();
    }
  });
}

void KeldPortScene::InitPreviewMod(const Port& data, SimpleCallback quitCb) {
  PortData = data;
  IsPreview = true;
  Build([&] {
    portMain = NewPortMain(data);
    if (portMain) portMain->InitPreviewMod(std::move(quitCb));
  });
}

void KeldPortScene::Update() {
  if (Time::Scale() == 0) return;  // its mains count frames
  if (portMain) portMain->SceneUpdate();
  if (VillageMain) VillageMain->SceneUpdate();
}

}  // namespace KeldSea
