#include "ui/sailor/SailorCosts.h"

#include <utility>

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "ui/framework/widgets/KeldCaptainFragItem.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

void SailorCosts::Clear() {
  for (auto& old : std::exchange(items_, {})) old->KillSelf();
}

void SailorCosts::Show(Object* row, const Dic<std::string, int>& needs, const std::string& sailorId) {
  Clear();
  for (auto& [mat, amount] : needs) {
    if (mat == KeldConfig::SelfSoulId) {
      auto* item = KeldCaptainFragItem::CreatMe(row);
      item->InitNormal(sailorId, amount, true);
      item->ShowNumCol();
      items_.emplace_back(item);
    } else {
      auto* item = KeldCostItem::CreatMe(row, mat, amount, true);
      item->ShowNumCol();
      items_.emplace_back(item);
    }
  }
}

void SailorCosts::Dress(Button& button, bool ready) {
  auto* sprite = StagioUtils::LoadAsset<Sprite>(ready ? ReadyBtn : GrayBtn);
  button.SetLook(Button::Look::Normal, sprite);
  button.SetLook(Button::Look::Pressed, sprite);
}

}  // namespace KeldSea
