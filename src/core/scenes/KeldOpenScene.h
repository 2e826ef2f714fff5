// The intro of a new second-mode game: its text moves past, then the first sea loads.
#pragma once

#include "core/GameSceneBase.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

class KeldOpenScene : public GameSceneBase {
 protected:
  void Start() override;

 private:
  Child<Animator> Anim_{this, "OpenCanvas/Text"};
};

}  // namespace KeldSea
