#include "ui/framework/boxes/LoadingMsgPanel.h"

#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/ui/Canvas.h"

static const char* const TransparentRes = "Prefab/UI/Panel/Loading/Loading";
static const char* const BlackRes = "Prefab/UI/Panel/Loading/Loading2";
static const MadeFrom<LoadingMsgPanel> madeTransparent{TransparentRes}, madeBlack{BlackRes};

LoadingMsgPanel* LoadingMsgPanel::CreateMe(LoadingType type, const std::string& msg, SimpleCallback cb) {
  if (type != LoadingType::Transparent && type != LoadingType::AllBlack) {
    LogFault("没有实现这个LoadingType" + std::to_string(static_cast<int>(type)));
    return nullptr;
  }
  auto* panel = StagioUtils::CreateObjBinding<LoadingMsgPanel>(
      type == LoadingType::AllBlack ? BlackRes : TransparentRes);
  panel->callback = std::move(cb);
  panel->object()->GetOrAdd<Canvas>()->SetOrder(99);
  if (!msg.empty()) panel->txt_Info->SetText(msg);
  return panel;
}
