#include "ui/framework/KeldSceneUIBase.h"

#include "core/tLog.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

KeldSceneUIBase::KeldSceneUIBase() {
  UIRoot = Object::Make("UIRoot");
  KeldUIManager::SetCurSceneUI(this);
}

KeldSceneUIBase::~KeldSceneUIBase() {
  KeldUIManager::CurSecenUI.Leave(this);
}

void KeldSceneUIBase::AddUIObj(UIObjBase* obj) {
  KeldUIManager::AddUIObj(obj);
}
void KeldSceneUIBase::RemoveUIObj(UIObjBase* obj) {
  KeldUIManager::RemoveUIObj(obj);
}
bool KeldSceneUIBase::CheckDeepthEmpty() const {
  return KeldUIManager::IsUIEmpty();
}
int KeldSceneUIBase::GetAllUICount() const {
  return KeldUIManager::ShowUIDeepth();
}
void KeldSceneUIBase::PrintAllObjs() const {
  KeldUIManager::PrintSceneUI();
}

void KeldSceneUIBase::Kill() {
  if (CheckDeepthEmpty()) return;
  tLog::LogError("有UI对象未被清理");
  PrintAllObjs();
}

void KeldSceneUIBase::Clear() {
  KeldUIManager::CloseAll();
}

Object* KeldSceneUIBase::OpenRoot() {
  if (!UIRoot || UIRoot->Visible()) return UIRoot.Get();
  if (!beside_) beside_ = Object::Make("UIRoot");
  return beside_.Get();
}

}  // namespace KeldSea
