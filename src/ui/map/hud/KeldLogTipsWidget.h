// A fresh line of the diary above the bottom bar. A tap opens it.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldLogData;

class KeldLogTipsWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TipsMention";
  using Callback = SimpleCallbackOf<Shared<KeldLogData>>;
  static KeldLogTipsWidget* CreatMe(Object* parent);

  Shared<KeldLogData> LogData;
  Callback ClickCb;

  void SetData(const Shared<KeldLogData>& logData);
  void SetCb(Callback cb) { ClickCb = std::move(cb); }
  void Show();

 protected:
  void Init() override;

 private:
  Child<Text> txt_Info{this, "Text"};
  Child<Button> btn_{this, ""};
};

}  // namespace KeldSea
