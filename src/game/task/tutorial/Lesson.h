// What the tutorial's scripts do their work with: talks, the finger, waits and camera moves, each followed by
// the script's next step. Between two of them the player can touch nothing.
//
// A step asks for its screens with Need_. When one is not there the lesson breaks off: it logs that, makes up
// for what it had yet to give, and completes, so that nobody is left behind the mask.
#pragma once

#include <stdexcept>
#include <string>

#include "engine/scene/Ref.h"
#include "engine/scene/Tween.h"
#include "game/task/FTUEEffectBase.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

class FTUEClickPanel;
class KeldMapView;

class Lesson : public FTUEEffectBase {
 public:
  Ref<FTUEClickPanel> fTUEClick;
  Tween CameraTween;

  void Complete() override;  // finger and camera move end with it

 protected:
  // One of the script's steps, as a callback.
  class Step {
   public:
    template <class T>
    Step(void (T::*method)()) : method_(static_cast<void (Lesson::*)()>(method)) {}

   private:
    friend class Lesson;
    void (Lesson::*method_)();
  };
  SimpleCallback Then_(Step step) { return {this, &Lesson::Take_, step.method_}; }

  void Talk_(const char* talkId, Step next);
  void Point_(Object* target, Step next);
  void Wait_(float seconds, Step next);
  void Glide_(Object* rig, Vector2 to, float seconds, Step next);
  void Hold_();          // no finger, and no touch gets through
  void Release_();       // touches reach the game again
  static void Guide_();  // a scene that has been loaded meanwhile

  template <class T>
  static T& Need_(T* screen) {
    if (!screen) throw std::runtime_error("no " + TypeName(typeid(T).name()));
    return *screen;
  }
  template <class T>
  static T& Need_(const Ref<T>& screen) {
    return Need_(screen.Get());
  }
  template <class T>
  static T& Panel_() {
    return Need_(KeldUIManager::GetPanel<T>());
  }
  static KeldMapView& Chart_();
  static void FocusOnPort_(const char* portId);  // on the chart
  void PointAtPort_(const char* portId, Step next);

  void BreakOff_(const std::string& why);
  virtual void MakeUp_() { Complete(); }

 private:
  void Take_(void (Lesson::*step)());
};

}  // namespace KeldSea
