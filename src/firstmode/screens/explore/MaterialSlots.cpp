/*
 * Pairs slot i with material i: with five slots and two materials, slots 0 and 1 are filled and 2
 * to 4 hidden. Materials beyond the number of slots are left out without notice.
 */
#include "firstmode/screens/explore/MaterialSlots.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"

void MaterialSlots::Show(const Object& list, int slots, const Mats& mats) {
  for (int i = 0; i < slots; ++i) {
    Object* slot = list.Find("Material" + ToText(i));
    slot->SetActive(i < CountOf(mats));
    if (!slot->ActiveSelf()) continue;
    auto& [id, count] = mats[static_cast<size_t>(i)];
    slot->Find<Image>("Image")->SetSprite(Icons::Material + id);
    slot->Find<Text>("Text")->SetText(Format("x{0}", count));
    slot->Find<Text>("Name")->SetText(GameConfig::MateCfg.Cell(id, "name"));
  }
}
