#include "ui/map/hud/SeaWeatherPanel.h"

namespace KeldSea {

static const MadeFrom<SeaWeatherPanel> madeSeaWeatherPanel{"Prefab/KeldSeaMod/Environment/MonsterWeather"};

void SeaWeatherPanel::Play_(const char* clip, SimpleCallback cb) {
  anim_->Play(clip);
  ActionOnAnimEnd(anim_.Get(), clip, std::move(cb));
}

}  // namespace KeldSea
