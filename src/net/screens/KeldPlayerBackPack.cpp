#include "net/screens/KeldPlayerBackPack.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldPlayerBackPack> madeKeldPlayerBackPack{KeldPlayerBackPack::Res};

KeldPlayerBackPack* KeldPlayerBackPack::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldPlayerBackPack>(Res, parent);
}

void KeldPlayerBackPack::Init() {
  const Dic<std::string, Object*> shelves = {
      {"1", ts_SailorMats.Get()}, {"2", ts_ShipMats.Get()}, {"3", ts_Mats.Get()}};
  for (auto& [id, mat] : KeldConfig::KXMatesCfg) {
    auto place = Split(mat.Str("bagpack", "0"), ';');  // shelf and slot; "0": not in the bag
    if (place.size() != 2) continue;
    if (Object* shelf = shelves.Get(place[0])) FillSlot_(shelf->FindOptional("Item" + place[1]), mat);
  }
}

void KeldPlayerBackPack::FillSlot_(const Object* slot, const Row& mat) {
  if (!slot) return;
  auto text = [slot](const char* name, const std::string& value) {
    if (const Object* child = slot->FindOptional(name))
      if (auto* t = child->Get<Text>()) t->SetText(value);
  };
  if (const Object* icon = slot->FindOptional("icon"))
    if (auto* image = icon->Get<Image>()) image->SetSprite(MatsIconRes + mat.Str("icon"));
  text("name", mat.Str("name"));
  text("num", ToText(KeldGameUtils::GetMatCount(mat.Id())));
}

}  // namespace KeldSea
