// The screens of one second-mode scene. The newest is KeldUIManager::CurSecenUI, and panels opened without a
// parent hang under its UIRoot. The scene's main makes it, and kills it at the scene's end.
#pragma once

#include "ui/framework/SceneUIBase.h"

namespace KeldSea {

class UIObjBase;

class KeldSceneUIBase : public SceneUIBase {
 public:
  KeldSceneUIBase();

  // What is open and stops the clock. There is one list for all scenes, in KeldUIManager.
  void AddUIObj(UIObjBase* obj);
  void RemoveUIObj(UIObjBase* obj);
  bool CheckDeepthEmpty() const;
  int GetAllUICount() const;
  void PrintAllObjs() const;

  // Whoever derives closes what it has opened itself, then calls this.
  virtual void Kill();
  virtual void Clear();  // closes everything: the player goes back to the login screen

  // Where something new can hang and be seen: the UIRoot, or while that is hidden a place beside it.
  Object* OpenRoot();

 protected:
  ~KeldSceneUIBase() override;

 private:
  Ref<Object> beside_;
};

}  // namespace KeldSea
