// What islands and their harbours look like on both modes' sea maps. Which records stand behind them is each
// mode's own.
#pragma once

#include <string>
#include <vector>

#include "core/views/ShipViewObj.h"

// The houses of a port or village with their name, hidden until somebody has found them.
class HarbourViewBase : public ViewObjBase {
 public:
  void SetShow(bool visible);  // houses that were hidden spring up
  void SetSprite(const std::string& icon);

  // Where a ship of other people may lie near that port: on open water, and not half ashore. `approach` is
  // the way into it.
  static Vector2 BerthAt(Vector2 port, Vector2 approach);
  // Houses are small against a ship: she is drawn smaller near either end of her way, and hides none of them.
  static void ShowInHarbour(ShipViewObj& ship, const std::vector<Vector2>& way);

 protected:
  void Place_(Vector2 pos, const std::string& name, bool visible);

 private:
  void Show_(bool visible);
  bool shown_ = false;
};

class IslandViewBase : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/Environment/Island/",
                              *AtlasPaht = "Sprite/Environment/Terrian/";

  Ref<Object> AABB;
  std::string TerreinId, Landforms;

  Rect GetAABB() const;

 protected:
  void InitLand_(const std::string& landforms);
};
