/*
 * Shows the player's discoveries as a grid of icons under a count. SetData sorts its own copy of
 * the list and calls Show, which rebuilds the icons from nothing; a click on a filled one opens
 * its info panel.
 */
#include "ui/port/KeldDiscoveryBag.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/state/KeldForceData.h"
#include "net/screens/KeldPlayerProfilePanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/KeldDiscoveryIcon.h"
#include "ui/port/KeldDiscoveryInfoPanel.h"

namespace KeldSea {

static const MadeFrom<KeldDiscoveryBag> madeKeldDiscoveryBag{KeldDiscoveryBag::ResPath};

// A method of the profile panel, defined here so that the panel's own code need not know the bag.
void KeldPlayerProfilePanel::MakeDiscoveryBag(Object* parent) {
  KeldDiscoveryBag::CreatMe(parent)->SetData(KeldForceData::Me->DiscoverysDic.Values());
}

KeldDiscoveryBag* KeldDiscoveryBag::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldDiscoveryBag>(ResPath, parent);
}

void KeldDiscoveryBag::SetData(Discoveries discoveries) {
  DiscoveryList = std::move(discoveries);
  std::sort(DiscoveryList.begin(), DiscoveryList.end(),
            [](auto& a, auto& b) { return KeldDiscoveryTools::DiscoverSort(*a, *b); });
  Show();
}

void KeldDiscoveryBag::Show() {
  int count = static_cast<int>(DiscoveryList.size());
  txt_Count->SetText(Format(HaveInfo, count));
  for (auto icon = Icons.rbegin(); icon != Icons.rend(); ++icon) (*icon)->KillSelf();
  Icons.clear();
  // Rounds up to whole rows of 4, with at least 4 rows. For 17 discoveries, 16 / 4 * 4 + 4 = 20
  // places; for none, -1 / 4 is 0, which gives 4, and the minimum makes it 16.
  int places = std::max(MinRow * RowCount, (count - 1) / RowCount * RowCount + RowCount);  // whole rows
  for (int i = 0; i < places; ++i) {
    auto* icon = KeldDiscoveryIcon::CreatMe(sc_Icons->Content());
    // Places beyond the last discovery get null, which the icon shows as empty.
    icon->SetData(i < count ? DiscoveryList[static_cast<size_t>(i)] : nullptr);
    icon->ClickCb = ShowDiscoveryInfo_;
    Icons.push_back(icon);
  }
}

void KeldDiscoveryBag::ShowDiscoveryInfo_(Shared<KeldDiscoveryData> discovery) {
  if (auto* panel = KeldUIManager::CreatePanel<KeldDiscoveryInfoPanel>())
    panel->SetData(std::move(discovery));
}

}  // namespace KeldSea
