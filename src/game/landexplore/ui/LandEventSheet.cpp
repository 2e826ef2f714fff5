/*
 * Prepares what event sheets have in common: the event's row, its drop, the picture and the
 * confirm button.
 */
#include "game/landexplore/ui/LandEventSheet.h"

#include "config/Table.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/LandSprites.h"
#include "game/landexplore/scene/LandExploreBG.h"

namespace KeldSea {

// Has to run before Say, which reads through the row pointer set here; that pointer is null until
// then.
void LandEventSheet::Begin(Id type, Id eventId, Id drop) {
  eJson = &LandExploreTools::GetEvent(type, eventId);
  dropInfo = drop;
  picture_->SetSprite(LandSprites::Event + Say("icon"));
  auto* land = scenery_->GetOrAdd<LandExploreBG>();
  land->ShowLand(type);
  land->SetMove(false);
  ConfirmBtn->SetClick({this, &LandEventSheet::OnClickConfirm_});
}

const std::string& LandEventSheet::Say(const char* column) const {
  return eJson->Str(column);
}

}  // namespace KeldSea
