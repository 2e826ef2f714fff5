// What the monkey has to know of this game: which buttons end it, and which states must not last.
#include <algorithm>

#include "engine/scene/Scenes.h"
#include "engine/script/Monkey.h"
#include "game/sea/scene/KeldSeaMain.h"

namespace {

bool IsSeaStill() {
  return KeldSea::KeldSeaMain::me && KeldSea::KeldSeaMain::me->TimerPause;
}

bool IsInBattle() {
  return Scenes::Name().find("Battle") != std::string::npos;
}

[[maybe_unused]] const bool monkeyKnows =
    std::ranges::all_of(
        std::initializer_list<const char*>{"Setting/Account", "BgInfo/Change", "Button_Refuse", "BackHomeBtn",
                                           "ChangeAccountBtn"},
        Monkey::Spare) &&
    Monkey::Watch("the sea has stood still", IsSeaStill) && Monkey::Watch("a battle has lasted", IsInBattle);

}  // namespace
