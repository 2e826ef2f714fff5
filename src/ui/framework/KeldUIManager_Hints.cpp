// Floating hints and system messages.
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/KeldSystemHintPanel.h"
#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"

namespace KeldSea {

void KeldUIManager::FloatingHint(const std::string& info, bool isLoop) {
  if (Note_("hint", info)) return;
  if (!isLoop) {
    KeldSimpleFloatingWidget::CreatMe(info);
    return;
  }
  if (FloatingHintList_.size() < MaxFloatingHintCount_) FloatingHintList_.push_back(info);
  FloatingHintPop();
}

void KeldUIManager::FloatingHintPop() {
  constexpr float gap = 0.5f;
  if (FloatingHintShow_ || FloatingHintList_.empty()) return;
  KeldSimpleFloatingWidget::CreatMe(FloatingHintList_.front());
  FloatingHintList_.pop_front();
  FloatingHintShow_ = true;
  Global::Main->DelayDo(&KeldUIManager::FloatingHintQueue, gap);
}

void KeldUIManager::FloatingHintQueue() {
  FloatingHintShow_ = false;
  FloatingHintPop();
}

void KeldUIManager::SystemMessageBox(const std::string& info, SimpleCallback cb, const std::string& btnInfo) {
  if (Note_("system message", info)) return cb();
  SystemHintQueue_.push_back({info, btnInfo, std::move(cb)});
  tLog::Log(info, "添加SystemMessage");
  SystemMessageDequeue();
}

void KeldUIManager::SystemMessageDequeue() {
  if (SystemHintShow_ || switching_ || SystemHintQueue_.empty()) return;
  SystemHintData next = SystemHintQueue_.front();
  SystemHintQueue_.pop_front();
  auto* panel = CreatePanel<KeldSystemHintPanel>();
  if (!panel) return tLog::LogError("创建SystemMessageBox出错");
  SystemHintShow_ = true;
  panel->Init(next, [cb = next.Cb] {
    cb();
    SystemHintShow_ = false;
    SystemMessageDequeue();
  });
}

}  // namespace KeldSea
