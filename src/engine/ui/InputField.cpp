#include <SDL.h>

#include "engine/base/Number.h"
#include "engine/draw/Window.h"
#include "engine/scene/Time.h"
#include "engine/ui/Widgets.h"

static Ref<InputField>& Focus() {
  static Ref<InputField> focus;
  return focus;
}

InputField* InputField::Focused() {
  return Focus().Get();
}

void InputField::Init() {
  text_ = label_->GetText();
  ShowText();
}

void InputField::SetFocus(bool on) {
  if (on == (Focused() == this)) return;
  Focus() = on ? this : nullptr;
  if (on)
    SDL_StartTextInput();
  else
    SDL_StopTextInput();
  ShowText();
}

void InputField::SetText(std::string_view text) {
  Change(std::string(text));
}

void InputField::Type(std::string_view typed) {
  std::string text = text_;
  for (size_t at = 0; at < typed.size();) {
    size_t begin = at;
    char32_t c = NextChar(typed, at);
    if (c < ' ' || (digits_ && (c < '0' || c > '9'))) continue;
    text += typed.substr(begin, at - begin);
  }
  Change(std::move(text));
}

void InputField::Key(std::string_view key) {
  if (key == "Backspace" && !text_.empty()) Change(SubChars(text_, 0, ::CharCount(text_) - 1));
  if (key == "Return") SetFocus(false);
}

void InputField::Change(std::string text) {
  if (longest_ > 0 && ::CharCount(text) > longest_) text = SubChars(text, 0, longest_);
  if (text == text_) return;
  text_ = std::move(text);
  ShowText();
  auto handlers = handlers_;
  for (const SimpleCallback_String& handler : handlers) handler(text_);
}

void InputField::ShowText() {
  std::string shown;
  for (char c : text_) shown += c == '<' ? "＜" : std::string(1, c);  // what is typed never opens a tag
  if (hidden_) {
    shown.clear();
    for (int i = ::CharCount(text_); i > 0; --i) shown += "●";
  }
  bool focused = Focused() == this;
  if (focused && static_cast<int>(Time::Real() * 2) % 2 == 0) shown += "|";
  label_->SetText(shown);
  if (hint_) hint_->SetActive(text_.empty() && !focused);
}

// The mark where the next letter goes blinks.
void InputField::Update() {
  if (Focused() != this) return;
  ShowText();
  if (const Element* box = object()->element()) Window::SetTyping(box->WorldRect());
}
