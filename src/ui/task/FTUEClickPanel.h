// The tutorial's finger over the one place to tap. It takes every touch of the screen, also while the finger
// itself is hidden; it neither moves on nor leaves by itself, which is up to the lesson.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class FTUEClickPanel : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/FTUE/FTUE_Click_Anim";
  static constexpr float EdgeMargin = 80;  // nearer to the far edges the finger comes from the other side
  static FTUEClickPanel* CreatMe(Object* parent = nullptr);

  Ref<Object> Target;  // none when it stands on a bare place

  void SetClickArea(Vector2 pos, SimpleCallback cb);  // in screen units; the next tap uses the callback up
  void SetClickArea(Object* target,
                    SimpleCallback cb);  // it stays on that, also while a window is still opening
  void SetClickActive(bool shown) { ClickBody->SetActive(shown); }
  void OnBtnClick();

 protected:
  void Init() override;
  void LateUpdate() override;

 private:
  void MoveTo_(Vector2 pos);

  Child<Object> ClickBody{this, "body"};
  Child<Button> btn_Main{this, "body/btn_Main"};
  SimpleCallback ClickCb;
};

}  // namespace KeldSea
