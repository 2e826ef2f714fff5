#include "app/Gallery.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"

void Gallery::Open() {
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->SetMain(true);
  for (int i = 0; i < 20; ++i) {
    auto* p = Object::Make("P")->Add<Picture>();
    p->SetSprite("missing thing");
    p->object()->SetPos({(i % 5) - 2.0f, (i / 5) - 2.0f});
    p->object()->SetTurn(i * 10.0f);
    p->SetGray(i * 0.05f);
  }
}
