#include "core/views/Noise.h"

#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Number.h"
#include "engine/scene/Scenes.h"
#include "engine/service/Sound.h"
#include "engine/ui/Template.h"

static const Behaviour<Noise> behavesNoise{"Noise", [](Noise& noise, const Values& values) {
                                             noise.Name = values.Word("sound");
                                             noise.Tremor = values.Pair("shake");
                                           }};

void Noise::Start() {
  begun_ = true;
  Begin_();
}

void Noise::OnShow() {
  if (begun_) Begin_();
}

void Noise::OnDestroyed() {
  if (Scenes::Loading()) Sound::Stop(Path_());
}

std::string Noise::Path_() const {
  return "Music/Sound/" + Name;
}

void Noise::Begin_() {
  constexpr float Near = 8;
  if (!Name.empty()) Sound::Play(Path_());
  if (Tremor.x > 0 && Global::SeaCam && Distance(Global::SeaCam->GetPos(), object()->Pos()) < Near)
    Global::SeaCam->Tremble(Tremor.x, RoundToInt(Tremor.y));
}
