#include "engine/draw/Camera.h"

#include "engine/draw/DrawAccess.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scenes.h"

Camera* Camera::Main() {
  static Ref<Camera> last;  // looked for only when the last one is gone or off
  if (last && last->main_ && last->object()->Visible()) return last.Get();
  last = nullptr;
  for (Object* top : Scenes::Tops())
    for (Camera* camera : top->GetAllBelow<Camera>())
      if (camera->main_ && camera->object()->Visible()) return (last = camera).Get();
  return &*last;
}

Vector2 Camera::Extent() const {
  return {2 * size_ * Canvas::Width / Window::Units().y, 2 * size_};
}

Vector2 Camera::WorldToScreen(Vector2 world) const {
  Vector2 screen = Window::Units();
  return (world - object()->Pos()) * (screen.y / (2 * size_)) + screen / 2;
}

Vector2 Camera::ScreenToWorld(Vector2 at) const {
  Vector2 screen = Window::Units();
  return (at - screen / 2) * (2 * size_ / screen.y) + object()->Pos();
}

void Camera::SetLayers(std::vector<std::string> layers) {
  layers_ = std::move(layers);
}
