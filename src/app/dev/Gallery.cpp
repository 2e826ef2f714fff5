#include "app/dev/Gallery.h"

#include "app/dev/GalleryPages.h"
#include "app/dev/GalleryTalks.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Resources.h"

namespace {
struct Page {
  const char *tab, *title, *path;
  void (*add)(Object*);
};
template <class T>
void Add(Object* object) {
  object->Add<T>();
}
const Page Pages[] = {
    {"控件", "按钮与列表", "Prefab/Gallery/Widgets", Add<WidgetsPage>},
    {"图文", "文字与图像", "Prefab/Gallery/Looks", Add<LooksPage>},
    {"动作", "人物与动作", "Prefab/Gallery/Moves", Add<MovesPage>},
    {"特效", "特效", "Prefab/Gallery/Effects", Add<EffectsPage>},
    {"大海", "大海与天气", "Prefab/Gallery/Sea", Add<SeaPage>},
    {"对话", "对话与消息", "Prefab/Gallery/Talks", Add<TalksPage>},
    {"小件", "小件与列表", "Prefab/Gallery/Parts", Add<PartsPage>},
};
const MadeFrom<Gallery> madeGallery{"Prefab/Gallery/Gallery"};
const MadeFrom<WidgetsPage> madeWidgets{"Prefab/Gallery/Widgets"};
const MadeFrom<LooksPage> madeLooks{"Prefab/Gallery/Looks"};
const MadeFrom<MovesPage> madeMoves{"Prefab/Gallery/Moves"};
const MadeFrom<EffectsPage> madeEffects{"Prefab/Gallery/Effects"};
const MadeFrom<SeaPage> madeSea{"Prefab/Gallery/Sea"};
}  // namespace

void Gallery::Open() {
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->SetMain(true);
  camera->SetBackground({0.21f, 0.52f, 0.66f, 1});
  CreateObjBinding<Gallery>("Prefab/Gallery/Gallery");
}

void Gallery::Init() {
  for (int i = 0; i < static_cast<int>(std::size(Pages)); ++i) {
    Object* tab = Resources::Create("Prefab/Gallery/Tab", tabs_.Get());
    tab->SetName(Pages[i].tab);
    buttons_.push_back(tab->Get<Button>());
    buttons_.back()->SetLabel(Pages[i].tab);
    buttons_.back()->OnClick({this, &Gallery::Show, i});
  }
  Show(0);
}

void Gallery::Show(int page) {
  page_->Destroy();
  page_ = Resources::Create(Pages[page].path);
  Pages[page].add(page_.Get());
  title_->SetText(Pages[page].title);
  for (int i = 0; i < static_cast<int>(buttons_.size()); ++i)
    buttons_[i]->object()->Find<Image>("")->SetSprite(i == page ? "Sprite/UI/theme/tab-chosen"
                                                                : "Sprite/UI/theme/tab");
}
