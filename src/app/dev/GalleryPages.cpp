#include "app/dev/GalleryPages.h"

#include <algorithm>
#include <cmath>

#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "core/views/LightingWidget.h"
#include "core/views/SeaCamera.h"
#include "core/views/SfxManager.h"
#include "core/views/SfxText.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"

namespace {
Button* AddButton(const char* look, Object* parent, const std::string& label, SimpleCallback click) {
  auto* button = Resources::Create(look, parent)->Get<Button>();
  button->object()->SetName(label);
  button->SetLabel(label);
  button->OnClick(std::move(click));
  return button;
}

// The figures alone; the game reads them with all its tables.
void LoadAvatars() {
  for (const char* table : {"soldier", "girl", "short", "fat", "skin"})
    for (const auto& [id, row] :
         Json::Parse(Resources::GetText(std::string("Data/") + table), table).Entries()) {
      std::vector<std::string> parts;
      for (const Json& part : row["part"].Items()) parts.push_back(part.AsString());
      GameConfig::RoleAvatars.Set(id, parts);
    }
}
}  // namespace

void WidgetsPage::Init() {
  for (auto* button : {&gold_, &blue_, &red_, &cost_, &round_})
    (*button)->OnClick({this, &WidgetsPage::Say, "按下了：" + (*button)->Label()->GetText()});
  off_->SetInteractable(false);
  switch_->OnChange({this, [this](bool on) { Say(on ? "音乐开" : "音乐关"); }});
  slider_->OnChange({this, [this](float value) {
                       sliderText_->SetText("买入 " + ToText(value) + " 箱");
                       hp_->SetFill(value / 12);
                       progress_->SetFill(1 - value / 12);
                     }});
  input_->SetLongest(8);
  input_->OnChange({this, [this](const std::string& text) { inputText_->SetText(text + "号"); }});
  for (int i = 1; i <= 12; ++i) AddRow(i);
  for (int i = 0; i < 12; ++i) Resources::Create("Prefab/Gallery/Card", grid_->Content())->SetName("Card");
}

void WidgetsPage::AddRow(int number) {
  Object* row = Resources::Create("Prefab/Gallery/Row", list_->Content());
  row->Find<Text>("name")->SetText("第 " + ToText(number) + " 条船");
  row->Find<Button>("del")->OnClick({row, [row] { row->Destroy(); }});
}

void LooksPage::Update() {
  time_ += Time::Delta();
  type_->SetShown(static_cast<int>(std::fmod(time_, 4.0f) / 0.1f));
  for (Object* child : fills_->Children()) child->Find<Image>("")->SetFill(0.5f - 0.6f * std::cos(time_));
}

// --- Figures and tweens --------------------------------------------------------------------------

void MovesPage::Init() {
  figures_ = Object::Make("Figures");
  if (GameConfig::RoleAvatars.Count() == 0) LoadAvatars();
  int place = 0;
  for (const auto& [avatar, parts] : GameConfig::RoleAvatars) {
    Vector2 pos{static_cast<float>(place % 4) * 1.6f - 2.4f, 3.2f - static_cast<float>(place / 4) * 1.9f};
    if (++place > 8) break;
    roles_.push_back(RoleBase::CreateRole<RoleBase>(pos, avatar, CabinState::Normal, figures_.Get(), 10));
    roles_.back()->SetScale(1.7f);
  }
  if (roles_.empty()) return;
  for (const std::string& clip : roles_[0]->Anim->ClipNames())
    AddButton("Prefab/Gallery/Key", clips_.Get(), clip, {this, &MovesPage::Play, clip});
  Race(0);
}

void MovesPage::Play(const std::string& clip) {
  for (auto& role : roles_) role->Anim->Play(clip);
}

void MovesPage::Race(int back) {
  const Ease eases[] = {Ease::OutQuad, Ease::Linear, Ease::InOutQuad};
  for (int i = 0; i < 3; ++i) {
    Tween run = Tween::At(lanes_->Find("lane" + std::to_string(i) + "/ball"), {back ? -80.0f : 290.0f, 0}, 2)
                    .SetEase(eases[i]);
    if (i == 2) run.OnEnd({this, &MovesPage::Race, 1 - back});
  }
}

// --- Effects -------------------------------------------------------------------------------------

void EffectsPage::Init() {
  stage_ = Object::Make("Stage");
  auto* sea = Resources::Create("Prefab/Gallery/SeaWorld", stage_.Get());
  sea->SetPos({-12, 0});
  for (const auto& [key, path] : SfxManager::SFXDic)
    AddButton("Prefab/Gallery/Key", keys_->Content(), key, {this, &EffectsPage::Play, key});
  for (const auto& [key, path] : SfxManager::UISFXDic)
    AddButton("Prefab/Gallery/Key", keys_->Content(), key,
              {[key = key] { SfxManager::PlayFullscreenSfx(key, true); }});
}

void EffectsPage::Play(const std::string& key) {
  auto* effect = SfxManager::PlaySFX(key, Vector2{0, 2.6f}, false);
  effect->object()->SetParent(stage_.Get());
  effect->DelayDo({effect, &SFXObject::Kill}, std::max(2.0f, effect->Anim->FirstClipLength()));
}

// --- The sea -------------------------------------------------------------------------------------

void GalleryShip::Meet(const Collider& other) {
  said->SetText("碰到了：" + other.object()->Name());
  SfxManager::PlaySFX("ShipCollision", (GetPos() + other.object()->Pos()) / 2, true);
  SfxText::CreatMe(object(), SfxTextType::Red, "-12", SfxTextMoveType::Random);
}

void SeaPage::Init() {
  world_ = Resources::Create("Prefab/Gallery/SeaWorld");
  const Rect sea{-3.6f, -6, 7.2f, 12};
  ship_ = ShipViewObj::CreateMe<GalleryShip>("galleon_white", "A", sea, ShipFaction::MyShip);
  enemy_ = ShipViewObj::CreateMe<GalleryShip>("galleon_pirate", "B", sea, ShipFaction::Enemy);
  for (auto& ship : {ship_, enemy_}) ship->said = said_.Get(), ship->object()->SetParent(world_.Get());
  ship_->SetPos(0, -2);
  enemy_->SetPos(1.6f, 1);
  enemy_->DirectChangeDir({-1, -0.4f});
  enemy_->ChangeSpeed(1);
  waves_ = std::make_unique<WaveManager>(world_.Get());
  clouds_ = std::make_unique<CloudManager>(world_.Get());
  Waves();
  Clouds();
  AddTool("下雨", &SeaPage::Rain);
  AddTool("下雪", &SeaPage::Snow);
  AddTool("闪电", &SeaPage::Flash);
  AddTool("起浪", &SeaPage::Waves);
  AddTool("来云", &SeaPage::Clouds);
  AddTool("热浪", &SeaPage::Heat);
  AddTool("大雾", &SeaPage::Fog);
  AddTool("推近", &SeaPage::Zoom);
  AddTool("慢放", &SeaPage::Slow);
  AddTool("沉船", &SeaPage::Sink);
}

void SeaPage::OnDestroyed() {
  waves_->Kill();
  clouds_->Kill();
  world_->Destroy();
  Camera::Main()->SetShimmer(0, 0.1f);
}

void SeaPage::AddTool(const std::string& name, void (SeaPage::*action)()) {
  AddButton("Prefab/Gallery/Key", tools_.Get(), name, {this, action});
}

void SeaPage::Update() {
  if (!Pointer::IsDown() || Pointer::OnUI()) return ship_->StopMoving();
  Vector2 way = Camera::Main()->ScreenToWorld(Pointer::At()) - ship_->GetPos();
  world_->Find<Line>("route")->SetPoints({ship_->GetPos(), ship_->GetPos() + way});
  ship_->SetMove();
  ship_->ChangeSpeed(std::min(6.0f, way.Length() * 4));
  ship_->DirectChangeDir(way);
}

void SeaPage::Toggle(const char* what) {
  Object* object = world_->Find(what);
  object->SetActive(!object->ActiveSelf());
}

void SeaPage::Waves() {
  waves_->GenarateWaves(heavy_ ? WaveType::Heavy : WaveType::Normal, {}, 1, WindDirTag::LeftDown);
  heavy_ = !heavy_;
}
void SeaPage::Clouds() {
  clouds_->GenarateClouds(Vector2{});
}
void SeaPage::Flash() {
  (LightingWidget::Me ? LightingWidget::Me.Get() : LightingWidget::CreatMe(world_.Get()))->PlayLighting();
}
void SeaPage::Heat() {
  Camera::Main()->SetShimmer(Camera::Main()->Shimmer() > 0 ? 0 : 0.01f, 0.1f);
}
void SeaPage::Slow() {
  SfxManager::BulletTimeEffect();
}

void SeaPage::Zoom() {
  Camera* camera = Camera::Main();
  camera->SetSize(6.4f);
  Tween::CameraSize(camera->object(), 4, 0.3f).OnEnd({this, [camera] {
                                                        Tween::CameraSize(camera->object(), 6.4f, 0.6f);
                                                      }});
}

// Cells clear in the shape of a round lamp.
void SeaPage::Fog() {
  constexpr int cells = 32;
  if (Object* fog = world_->FindOptional("fog")) return fog->Destroy();
  std::vector<unsigned char> rgba;
  for (int y = 0; y < cells; ++y)
    for (int x = 0; x < cells; ++x) {
      float away = Distance({static_cast<float>(x), static_cast<float>(y)}, {15.5f, 10.5f});
      for (int part : {214, 226, 232, RoundToInt(std::clamp((away - 5) * 60, 0.0f, 235.0f))})
        rgba.push_back(static_cast<unsigned char>(part));
    }
  auto* fog = Object::Make("fog", world_.Get())->Add<Picture>();
  fog->SetSprite(Resources::MakeSprite("gallery fog", cells, cells, rgba.data()));
  fog->SetSize({14, 14});
  fog->SetDrawingLayer("Fog");
}

void SeaPage::Sink() {
  if (!enemy_) return;
  enemy_->StopMoving();
  enemy_->Renderer->SetMasked(true);
  enemy_->ActionOnAnimEnd(enemy_->Anim.Get(), "ShipSinking",
                          {enemy_.Get(), [ship = enemy_.Get()] { ship->KillSelf(); }});
  enemy_->Anim->Play("ShipSinking");
}
