// What the player has discovered: what the college may still research first, the rarest first.
#pragma once

#include <memory>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldDiscoveryData;
class KeldDiscoveryIcon;

class KeldDiscoveryBag : public ViewObjBase {
 public:
  using Discoveries = std::vector<Shared<KeldDiscoveryData>>;
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/DiscoveryBag";
  static constexpr int MinRow = 4, RowCount = 4;
  static constexpr const char* HaveInfo = "持有数：{0}";
  static KeldDiscoveryBag* CreatMe(Object* parent);
  void SetData(Discoveries discoveries);
  void Show();

  Discoveries DiscoveryList;  // sorted
  std::vector<Ref<KeldDiscoveryIcon>> Icons;

 private:
  static void ShowDiscoveryInfo_(Shared<KeldDiscoveryData> discovery);

  Child<Text> txt_Count{this, "Count"};
  Child<ScrollArea> sc_Icons{this, "Icons"};
};

}  // namespace KeldSea
