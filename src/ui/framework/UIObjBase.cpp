#include "ui/framework/UIObjBase.h"

#include "core/Global.h"
#include "core/KeldSceneMainBase.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void UIObjBase::SetSortingOrder(int so) {
  object()->GetOrAdd<Canvas>()->SetOrder(so);
}

int UIObjBase::GetSortingOrder() const {
  const Canvas* canvas = object()->Get<Canvas>();
  return (canvas ? canvas->Order() : 0) + 1;
}

static void CheckClock() {
  if (Global::CurSceneMain) Global::CurSceneMain->CheckTimePause();
}

void UIObjBase::SetFather() {
  hasFather_ = true;
  KeldUIManager::AddUIObj(this);
  CheckClock();
}

void UIObjBase::LeaveFather() {
  if (!std::exchange(hasFather_, false)) return;
  KeldUIManager::RemoveUIObj(this);
  CheckClock();
}

}  // namespace KeldSea
