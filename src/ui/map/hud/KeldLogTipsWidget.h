// A fresh line of the diary above the bottom bar. A tap opens it.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldLogData;

class KeldLogTipsWidget : public ViewObjBase {
 public:
  using Callback = SimpleCallbackOf<std::shared_ptr<KeldLogData>>;
  static KeldLogTipsWidget* CreatMe(Object* parent);

  static constexpr float ShowTime = 12;  // then it leaves the sea free; the diary's button keeps its dot

  std::shared_ptr<KeldLogData> LogData;
  Callback ClickCb;

  void SetData(const std::shared_ptr<KeldLogData>& logData);
  void SetCb(Callback cb) { ClickCb = std::move(cb); }
  void Show();

 protected:
  void Init() override;

 private:
  Child<Text> txt_Info{this, "Text"};
  Child<Button> btn_{this, ""};
  Delay leaving_;
};

}  // namespace KeldSea
