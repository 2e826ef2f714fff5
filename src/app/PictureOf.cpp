#include "app/PictureOf.h"

#include <algorithm>

#include "engine/base/Number.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

void PictureOf::Start(const std::string& path, const std::string& file, std::vector<float> moments) {
  auto* self = Object::Make("Picture", Scenes::Root())->Add<PictureOf>();
  self->file_ = file;
  self->moments_ = moments.empty() ? std::vector<float>{0.5f} : std::move(moments);
  std::sort(self->moments_.begin(), self->moments_.end());
  self->began_ = Time::Now();
  if (path.starts_with("Scene/")) Scenes::Load(path.substr(6), {});
  else self->Place(path);
}

// A screen brings its canvas; a part of one gets a canvas, and a thing of the world a camera.
void PictureOf::Place(const std::string& path) {
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->SetMain(true);
  camera->SetBackground({0.17f, 0.37f, 0.47f, 1});
  Object* made = Resources::Create(path);
  if (!made->element() || made->Get<Canvas>()) return;
  Object* screen = Object::Make("Screen");
  screen->Add<Canvas>();
  made->SetParent(screen, false);
}

void PictureOf::LateUpdate() {
  while (next_ < moments_.size() && !Scenes::Loading() && Time::Now() - began_ >= moments_[next_]) {
    size_t ending = moments_.size() > 1 ? file_.rfind(".png") : std::string::npos;
    std::string file = ending == std::string::npos ? file_ : file_.substr(0, ending) + "-" + ToText(moments_[next_]) + ".png";
    if (!Renderer::Save(file)) return Loop::Quit(1);
    if (++next_ == moments_.size()) return Loop::Quit(0);
  }
}
