#include "core/GameSceneBase.h"

#include "core/Hooks.h"

void GameSceneBase::Build(const std::function<void()>& make) {
  try {
    make();
  } catch (...) {
    if (Enabled()) ExitSecene(), Hooks::OnSceneBroken();
    throw;
  }
}
