#include "game/landexplore/ui/LandMatsView.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const MatsViewRes = "Prefab/KeldSeaMod/UI/LandExplore/LandMaterial";
static const MadeFrom<LandMatsView> matsViewMade{MatsViewRes};

LandDropPair::LandDropPair(const std::string& pair) {
  auto pieces = Split(pair, ',');
  pieces.resize(2);
  id = pieces[0];
  count = ParseInt(pieces[1]);
}

const std::string& LandDropPair::Name() const {
  return KeldConfig::KXMatesCfg[id].Str("name");
}

LandMatsView* LandMatsView::CreatMe(const std::string& matId, int count, Object* parent) {
  auto* me = CreateObjBinding<LandMatsView>(MatsViewRes, parent);
  me->img_Icon->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon"));
  me->txt_count->SetText(count >= 0 ? Format("x{0}", count)
                                    : KeldGameUtils::GetColorStr(ToText(count), "FF0000"));
  return me;
}

void LandMatsView::ShowDrop(const std::string& drop, Object* parent) {
  if (drop == "0") return;
  for (const std::string& part : Split(drop, ';')) {
    LandDropPair pair(part);
    CreatMe(pair.id, pair.count, parent);
  }
}

}  // namespace KeldSea
