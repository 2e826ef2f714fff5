#include "engine/scene/Time.h"
#include "engine/service/Sound.h"
#include "engine/ui/Widgets.h"

void Button::Init() {
  NoteSprite();
}

void Button::SetClick(SimpleCallback handler) {
  handlers_.clear();
  OnClick(std::move(handler));
}

void Button::RunHandlers() {
  auto handlers = handlers_;  // a handler may replace them
  for (const SimpleCallback& handler : handlers) handler();
}

void Button::Press() {
  if (!object()->Visible()) return;
  OnDown({});
  OnUp({});
  OnTap({});
}

void Button::SetInteractable(bool on) {
  if (interactable_ == on) return;
  interactable_ = on;
  Show();
}

Text* Button::Label() const {
  Text* text = object()->GetBelow<Text>();
  return text ? text : Component::StandInOf<Text>();
}

// Code may have given the image another sprite meanwhile: that is then the normal one.
void Button::NoteSprite() {
  const Image* image = object()->Get<Image>();
  if (image && image->GetSprite() != shown_) looks_[0] = shown_ = image->GetSprite();
}

void Button::SetLook(Look look, const Sprite* sprite) {
  NoteSprite();
  looks_[static_cast<int>(look)] = sprite;
  Show();
}

// A look without a sprite of its own shows the normal one, and a disabled button greys it.
void Button::Show() {
  Image* image = object()->Get<Image>();
  if (!image) return;
  NoteSprite();
  Look look = !interactable_ ? Look::Disabled : pressed_ ? Look::Pressed : Look::Normal;
  const Sprite* own = looks_[static_cast<int>(look)];
  image->SetSprite(shown_ = own ? own : looks_[0]);
  bool gray = look == Look::Disabled && !own;
  if (gray != grayed_) image->SetGray(gray ? 1 : 0);
  grayed_ = gray;
}

void Button::OnDown(const Touch&) {
  if (!interactable_ || !Enabled()) return;
  if (const std::string& sound = sound_ ? *sound_ : DefaultSound; !sound.empty()) Sound::Play(sound);
  pressed_ = true;
  Show();
  if (!bounce_) return;
  NoteRest();
  bouncing_ = Tween::Scale(object(), rest_ * 0.95f, 0.1f).SetEase(Ease::InOutQuad).RealTime();
}

void Button::OnUp(const Touch&) {
  if (!pressed_) return;
  pressed_ = false;
  Show();
  if (!bounce_) return;
  raised_ = hover_ != 1 && Pointer::Selected() == object();
  bouncing_ = Tween::Sequence(object())
                  .Then(Tween::Scale(object(), rest_ * 1.035f, 0.1f).RealTime())
                  .Then(Tween::Scale(object(), raised_ ? rest_ * hover_ : rest_, 0.2f).RealTime())
                  .RealTime();
}

// A press goes before it, and so does the bounce after a press.
void Button::Hover(bool over) {
  if (hover_ == 1 || !bounce_ || pressed_ || bouncing_.Running() || !Enabled()) return;
  NoteRest();
  raised_ = over;
  hovering_ =
      Tween::Scale(object(), over ? rest_ * hover_ : rest_, hoverTime_).SetEase(Ease::InOutQuad).RealTime();
}

// Code may have scaled it since.
void Button::NoteRest() {
  if (!raised_ && !bouncing_.Running() && !hovering_.Running()) rest_ = object()->LocalScale();
}

void Button::OnTap(const Touch&) {
  if (interactable_ && Enabled()) RunHandlers();
}
