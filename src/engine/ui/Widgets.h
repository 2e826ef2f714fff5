// Buttons, toggles, sliders, scroll areas and entry fields.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Touch.h"

// Clicks at release over the button that was pressed. Handlers run in the order added and may destroy the
// panel, open it again or switch the scene. Disabled: no click, a greyed look, still takes the touch.
class Button : public Widget {
 public:
  void OnClick(SimpleCallback handler) { handlers_.push_back(std::move(handler)); }  // adds one
  void SetClick(SimpleCallback handler);                                             // replaces all
  void Press();                                                                      // exactly as a tap does
  void RunHandlers();  // although it may be disabled

  void SetInteractable(bool on);
  bool Interactable() const { return interactable_; }
  Text* Label() const;  // the first text on or below it; a stand-in when it has none
  void SetLabel(std::string_view text) { Label()->SetText(text); }

  enum class Look { Normal, Highlighted, Pressed, Selected, Disabled };
  void SetLook(Look look, const Sprite* sprite);
  void SetSound(std::string_view path) { sound_ = path; }  // empty: silent
  // Press feedback: to 0.95 in 0.1 s, on release to 1.035 and back to 1. Off: it only sounds.
  void SetBounce(bool on) { bounce_ = on; }
  // What it grows to while the finger passes over it. One that was pressed keeps it until the finger has
  // passed again. 1: it stays as it is.
  void SetHover(float scale, float seconds = 0.01f) { hover_ = scale, hoverTime_ = seconds; }
  // It stays, and the next press is dear or for another thing: a double tap presses it once.
  void SetSingle(bool on) { single_ = on; }
  bool IsSingle() const { return single_; }

  static inline std::string DefaultSound;  // the path of what buttons play that name no sound of their own

 protected:
  void Init() override;
  void OnDown(const Touch&) override;
  void OnUp(const Touch&) override;
  void OnTap(const Touch&) override;
  void OnEnter(const Touch&) override { Hover(true); }
  void OnLeave(const Touch&) override { Hover(false); }

 private:
  void Show();
  void Hover(bool over);
  void NoteRest();
  void NoteSprite();
  std::vector<SimpleCallback> handlers_;
  const Sprite *looks_[5] = {}, *shown_ = nullptr;
  std::optional<std::string> sound_;
  bool interactable_ = true, bounce_ = true, pressed_ = false, grayed_ = false, single_ = false;
  Vector2 rest_{1, 1};  // its scale when it does not bounce
  float hover_ = 1, hoverTime_ = 0;
  bool raised_ = false;  // stands at its hover scale
  Tween bouncing_, hovering_;
};

class Toggle : public Widget {
 public:
  bool IsOn() const { return on_; }
  void Set(bool on, bool tell = true);
  void OnChange(SimpleCallback_Bool handler) { handlers_.push_back(std::move(handler)); }

 protected:
  void Init() override;
  void OnTap(const Touch&) override { Set(!on_); }

 private:
  Ref<Object> mark_;  // child "Mark"
  bool on_ = false;
  std::vector<SimpleCallback_Bool> handlers_;
};

// Setting the value clamps it; the change is told only when the clamped value differs. A handler may set it
// again.
class Slider : public Widget {
 public:
  void SetRange(float least, float greatest, bool whole = false);
  float Value() const { return value_; }
  void SetValue(float value, bool tell = true);
  void SetInteractable(bool on) { interactable_ = on; }
  void OnChange(SimpleCallback_Float handler) { handlers_.push_back(std::move(handler)); }

 protected:
  void Init() override;
  bool TakesPress() const override { return interactable_; }
  bool TakesDrag(Vector2 way) const override;
  void OnDown(const Touch& touch) override { Follow(touch); }
  void OnDrag(const Touch& touch) override { Follow(touch); }

 private:
  void Follow(const Touch& touch);
  void Show();
  OptionalChild<Object> fill_{this, "Fill"};
  OptionalChild<Object> handle_{this, "Handle"};
  float least_ = 0, greatest_ = 1, value_ = 0;
  float full_ = 0;  // width of the fill at the greatest value
  bool whole_ = false, interactable_ = true;
  std::vector<SimpleCallback_Float> handlers_;
};

// Follows the finger across or down and stops at the ends. What scrolls is its child "Content", or else its
// first.
class ScrollArea : public Widget {
 public:
  Object* Content() const;
  void SetAcross(bool on) { across_ = on; }
  void SetPlace(float share);  // 0 at the start to 1; 0 when the content is smaller than the view
  float Place() const;
  void Show(const Object* row);  // scrolls just far enough
  bool Glides() const { return glides_; }
  void Stop() { speed_ = pulled_ = 0, glides_ = false; }

 protected:
  void Update() override;
  bool TakesPress() const override { return false; }
  bool TakesDrag(Vector2 way) const override;
  void OnDragBegin(const Touch&) override;
  void OnDrag(const Touch& touch) override;
  void OnDragEnd(const Touch& touch) override;

 private:
  const Element* Moving() const;  // the content's
  float Length() const;           // how far the content can go; 0 when all of it is seen
  float Offset() const;           // how far it has gone from its start
  void SetOffset(float offset);   // stops at the ends
  OptionalChild<Object> content_{this, "Content"};
  bool across_ = false, held_ = false;
  bool glides_ = false;  // so fast that a touch stops it
  float speed_ = 0;      // units a second, after the finger has left
  float pulled_ = 0;     // by the finger, in this frame
};

// One line; the device's keyboard on phones.
class InputField : public Widget {
 public:
  const std::string& GetText() const { return text_; }
  void SetText(std::string_view text);
  void SetLongest(int chars) { longest_ = chars; }
  void SetDigitsOnly(bool on) { digits_ = on; }
  void SetHidden(bool on) { hidden_ = on; }  // shows dots
  void OnChange(SimpleCallback_String handler) { handlers_.push_back(std::move(handler)); }

  // Typed text goes to the one that was tapped last.
  static InputField* Focused();
  void SetFocus(bool on);
  void Type(std::string_view typed);
  void Key(std::string_view key);  // "Backspace", "Return"

 protected:
  void Init() override;
  void Update() override;
  void OnTap(const Touch&) override { SetFocus(true); }
  void OnHide() override { SetFocus(false); }

 private:
  void ShowText();
  void Change(std::string text);
  Child<Text> label_{this, "Text"};
  OptionalChild<Object> hint_{this, "Hint"};
  std::string text_;
  int longest_ = 0;
  bool digits_ = false, hidden_ = false;
  std::vector<SimpleCallback_String> handlers_;
};
