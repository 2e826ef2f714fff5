// Holds the map that is open: one at a time, whatever it is for.
#pragma once

#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldMapBase;

class KeldMapManager {
 public:
  static inline Shared<KeldMapBase> KeldMap;

  static void CreateExploreMap(Object* parent, SimpleCallback exitCb);
  static void CreateStrategyMap(Object* parent, SimpleCallback exitCb);
  static void CreatOfficeMap(Object* parent, SimpleCallback exitCb);
  static void EnterWorldMap();                // the open one shows all seas
  static void KillKeldMap();                  // as its exit button does
  static void KillKeldMap(KeldMapBase* map);  // it has closed itself: another may open

  // The new map, not yet opened; none, with an error line, while another is open.
  template <class Mode, class... Args>
  static Shared<Mode> Make(Args&&... args) {
    if (!CheckFree_()) return nullptr;
    auto map = MakeHeld<Mode>(std::forward<Args>(args)...);
    KeldMap = map;
    return map;
  }

 private:
  static bool CheckFree_();
};

}  // namespace KeldSea
