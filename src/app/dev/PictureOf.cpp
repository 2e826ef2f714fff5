#include "app/dev/PictureOf.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

void PictureOf::Start(const Options& options) {
  auto* self = Object::Make("Picture", Scenes::Root())->Add<PictureOf>();
  self->file_ = options.file;
  self->moments_ = options.moments.empty() ? std::vector<float>{0.5f} : options.moments;
  std::sort(self->moments_.begin(), self->moments_.end());
  self->began_ = Time::Now();
  if (options.picture.starts_with("Scene/"))
    Scenes::Load(options.picture.substr(6), {});
  else
    self->Place(options);
}

// A screen brings its canvas; a part of one gets a canvas, and a thing of the world a camera.
void PictureOf::Place(const Options& options) {
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->SetMain(true);
  if (options.zoom > 0) camera->SetSize(options.zoom);
  camera->object()->SetPos(options.look);
  camera->SetBackground({0.17f, 0.37f, 0.47f, 1});
  Object* made = Resources::Create(options.picture);
  if (!options.clip.empty()) {
    bool any = false;
    for (auto* animator : made->GetAllBelow<Animator>())
      if (animator->HasClip(options.clip)) any = animator->Play(options.clip);
    if (!any) LogError("There is no clip " + options.clip);
  }
  const Object* sheet = made->Child(0);  // many a part is only the place that its sheet hangs at
  bool isPlace = !made->element() && sheet && sheet->element() && !sheet->Get<Canvas>();
  if ((!made->element() && !isPlace) || made->Get<Canvas>()) return;
  Object* screen = Object::Make("Screen");
  screen->Add<Canvas>();
  made->SetParent(screen, false);
  if (isPlace) made->SetLocalPos(Vector2{} - sheet->LocalPos());
}

void PictureOf::LateUpdate() {
  while (!Scenes::Loading() && shots_.size() < moments_.size() &&
         Time::Now() - began_ >= moments_[shots_.size()])
    shots_.push_back(Renderer::Take());
  if (shots_.size() == moments_.size()) Loop::Quit(Renderer::Save(file_, shots_) ? 0 : 1);
}
