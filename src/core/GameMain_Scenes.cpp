// The order in which one scene follows another.
#include "core/GameMain.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/scene/Loop.h"

void GameMain::Switch_(Switch to) {
  if (!SceneMgr::HasScene(to.type)) return;
  if (phase_ == Phase::Still) {
    phase_ = Phase::Leaving;
    sceneMgr->StopCurScene();
    return to.white ? LoadCovered_(to) : LoadPlain_(to);
  }
  bool toLogin = to.type.name == "LoginScene";
  bool waits = next_ && next_->type.name == "LoginScene";
  if (toLogin || (phase_ == Phase::Arriving && !waits))
    next_ = std::move(to);
  else
    tLog::LogError("正在切换场景，不能再加载：" + to.type.name);
}

void GameMain::LoadPlain_(const Switch& to) {
  sceneMgr->KillCurScene();
  SceneLoadCallback loaded(this, [this, to](GameSceneBase*) { End_(to); });
  bool loading =
      to.showLoading ? sceneMgr->ShowLoadingScene(to.type, loaded) : sceneMgr->LoadingScene(to.type, loaded);
  if (!loading) phase_ = Phase::Still;
}

void GameMain::LoadCovered_(const Switch& to) {
  constexpr float Cover = 0.3f, Open = 0.2f;
  auto open = [this, to] { sceneMgr->ShowLoadingMask(Open, {this, [this, to] { End_(to); }}); };
  SceneLoadCallback begin(this, [this, to, open](GameSceneBase* root) {
    phase_ = Phase::Arriving;
    Loop::Guard([&] { to.begin(root); }, "scene begin");
    open();
  });
  sceneMgr->HideLoadingMask(Cover, {this, [this, to, begin, open] {
                                      sceneMgr->KillCurScene();
                                      if (!sceneMgr->LoadingScene(to.type, begin)) open();
                                    }});
}

// The last callback belongs to the finished switch and may already ask for the next. A scene that could not
// be built has none.
void GameMain::End_(const Switch& done) {
  phase_ = Phase::Still;
  GameSceneBase* root = sceneMgr->CurScene.Get();
  if (!root || root->Enabled()) Loop::Guard([&] { done.cb(root); }, "scene shown");
  if (phase_ == Phase::Still && next_) Switch_(*std::exchange(next_, std::nullopt));
  if (phase_ == Phase::Still) Hooks::OnSceneShown();
}
