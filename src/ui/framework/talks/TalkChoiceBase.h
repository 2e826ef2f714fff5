// What the rows of answers under a talk have in common: they hang at the talk's widget spot, run the pressed
// button's action, and may leave after it.
#pragma once

#include <string>

#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

class TalkChoiceBase : public ViewObjBase {
 protected:
  template <class T>
  static T* Make(const char* path, Object* parent) {
    T* row = StagioUtils::CreateObjBinding<T>(path, parent);
    row->SetLocalPos(0, 0);
    if (parent) row->object()->SetLocalScale(parent->LocalScale());
    return row;
  }
  static void Set(Button& button, const std::string& label, SimpleCallback click) {
    button.SetLabel(label);
    button.SetClick(std::move(click));
  }
  void Answer(const SimpleCallback& action) {
    action();  // may reload this row
    if (AutoKill) KillSelf();
  }
  bool AutoKill = false;
};
