#include "core/Noise.h"

#include "engine/service/Sound.h"
#include "engine/ui/Template.h"

static const Behaviour<Noise> made{
    "Noise", [](Noise& noise, const Values& values) { noise.Name = values.Word("sound"); }};

void Noise::Start() {
  begun_ = true;
  Sound::Play("Music/Sound/" + Name);
}

void Noise::OnShow() {
  if (begun_) Sound::Play("Music/Sound/" + Name);
}
