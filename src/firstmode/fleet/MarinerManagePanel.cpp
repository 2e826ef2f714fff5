/*
 * Runs the list of sailors with its sorting and its filter. OriginMariners holds everyone given to
 * Init, and CurMariners the part now shown, whose entries fill the rows by index. A filter button
 * sets Classify, RefreshClassify rebuilds CurMariners from OriginMariners, and Show lays out the
 * page. Coming back from hiding repeats the filter, because stars and places may have changed in
 * between.
 */
#include "firstmode/fleet/MarinerManagePanel.h"

#include <algorithm>

#include "firstmode/fleet/FleetMain.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/talks/QuestDialog.h"

static const MadeFrom<MarinerManagePanel> madeMarinerManagePanel{
    "Prefab/UI/Panel/FleetManage/SailorListPanel"};

// The reference stays good only while the sailor remains in the player's dictionary, so it is used
// at once and not stored.
static const SailorData& MarinerOf(const std::string& id) {
  return *Global::GameWorldData->AllSailorDic.Get(id);
}

void MarinerManagePanel::Init(const std::string& title, Ids mariners, SimpleCallback_String onSailorClick,
                              SimpleCallback onExit) {
  txt_Tittle->SetText(title);
  // Sorted before the copy, so both lists start in the same order.
  SortMariners(mariners);
  CurMariners = OriginMariners = std::move(mariners);
  // Each row gets its own copy of the callback and passes it the sailor it shows at that moment,
  // so turning pages needs no new binding.
  for (auto* row : InitWidgets<MarinerWidget>(std::move(onExit))) row->OnCliclCallback = onSailorClick;
  marinerClassify =
      CreateAtSpot<MarinerClassifyWidget>(TeamInfoPanel::Instance->GetMarinerClassifyWidgetSpot());
  InitClassifyWidget();
  Show();
}

void MarinerManagePanel::ShowCell_(Object& cell, size_t index) {
  cell.FindBelow<MarinerWidget>()->Show(CurMariners[index]);
}

void MarinerManagePanel::SetShown_(bool isShown) {
  for (Object* part : {object(), exitWidget->object(), marinerClassify->object()}) part->SetActive(isShown);
}

void MarinerManagePanel::CancelHide() {
  SetShown_(true);
  InitClassifyWidget();
  RefreshClassify();
  Show();
}

void MarinerManagePanel::Kill(SimpleCallback cb) {
  FleetListPanel::Kill(std::move(cb));
  marinerClassify->KillSelf();
}

// --- Order and choice

// Among those who are ready for a star, and among the others: the idle first, then ship by ship.
void MarinerManagePanel::SortMariners(Ids& mariners) {
  std::ranges::stable_sort(mariners, {}, [](const std::string& id) {
    // The idle count as ship -1, and readiness takes 10 off. Ready and idle gives -11, ready on
    // ship 2 gives -8, idle but not ready -1, and not ready on ship 0 gives 0. The groups stay
    // apart while ship indexes are below 9. The sort is stable, so equals keep their order.
    return Global::fleetMain->SailorShipMap.Get(id, -1) - (MarinerOf(id).CanStarUp() ? 10 : 0);
  });
}

MarinerManagePanel::Ids MarinerManagePanel::Matching_(const std::string& classify) const {
  Ids found = OriginMariners;
  if (classify.empty()) return found;
  // Works on a copy, so OriginMariners stays whole and another choice can bring everyone back.
  std::erase_if(found, [&](const std::string& id) {
    return classify == ReadyForStar ? !MarinerOf(id).CanStarUp() : MarinerOf(id).cfg.job != classify;
  });
  SortMariners(found);
  return found;
}

void MarinerManagePanel::InitClassifyWidget() {
  int number = 0;
  // The position decides the button: jobs take 1 to 6, ReadyForStar 7 and everyone 8. A choice
  // that would find nobody is greyed.
  for (std::string classify : {"1", "2", "3", "4", "5", "6", ReadyForStar, ""})
    marinerClassify->SetButton(++number, !Matching_(classify).empty(),
                               {this, &MarinerManagePanel::ClassifyClick, classify});
}

void MarinerManagePanel::ClassifyClick(const std::string& jobType) {
  Classify = jobType;
  RefreshClassify();
  // The new selection may have fewer pages than the old one, so it starts from the first.
  curPage = 0;
  Show();
}

void MarinerManagePanel::RefreshClassify() {
  Ids found = Matching_(Classify);
  // A job that nobody has brings up the talk and leaves CurMariners as it was. An empty result for
  // ReadyForStar or for everyone is accepted, and the list is simply empty.
  if (found.empty() && !Classify.empty() && Classify != ReadyForStar)
    return void(QuestDialog::CreateMe(CannntClassifyTalk, true, {}));
  CurMariners = std::move(found);
}
