#include "core/scenes/KeldOpenScene.h"

#include "game/state/KeldGameEvent.h"

namespace KeldSea {

static const MadeFrom<KeldOpenScene> madeKeldOpenScene{"Scene/KeldOpenScene"};

void KeldOpenScene::Start() {
  Anim_->Play("Move");
  if (!ActionOnAnimEnd(Anim_.Get(), "Move", &KeldGameEvent::LoadFirstSea)) KeldGameEvent::LoadFirstSea();
}

}  // namespace KeldSea
