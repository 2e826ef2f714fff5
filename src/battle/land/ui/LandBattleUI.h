// The screens of a land battle: the buttons before the start, the display during the fight, and the formation
// editor. It decides nothing: it shows what the battle tells it and hands presses on to the battle's
// callbacks.
#pragma once

#include <string>
#include <vector>

#include "battle/land/ui/LandButtonTable.h"
#include "engine/base/Shared.h"
#include "ui/framework/KeldSceneUIBase.h"

namespace KeldSea {

class LandBattleEditorPanel;
class LandBattleMain;
class LandBattlePanel;
class LandBattleStartPanel;
class LandExploreBattleTeam;
class LandNpcBase;
class PairDataInt;

class LandBattleUI : public KeldSceneUIBase {
 public:
  using Words = const std::string&;
  using Army = std::vector<LandNpcBase*>;
  using Slots = Dic<int, Shared<LandExploreBattleTeam>>;

  LandBattleMain* Host = nullptr;
  Ref<LandBattlePanel> battlePanel;
  Ref<LandBattleStartPanel> battleStartPanel;
  Ref<LandBattleEditorPanel> editorPanel;
  SimpleCallbackOf<const Slots&> EditorEndCb;

  LandBattleUI();
  void InitUI(LandBattleMain* host, Words leftName, Words leftIcon, Words rightName,
              const PairDataInt& leftMorale, const PairDataInt& rightMorale, Words leftPow, Words rightPow);
  // "OnCheck", "OnStart" or "OnExit".
  void RegisterBtnCallback(Words btnKey, SimpleCallback cb) {
    BtnCallbackDic.Register(btnKey, std::move(cb));
  }
  void RefreshUI(const Army& leftArmy, const Army& rightArmy);
  void OnBattleEnd();
  void ShowHint(Words info);
  void Kill() override;

  // --- Before the start
  void SetBtnEnable(bool bo);
  void CameraStartMove();
  void CameraEndMove();
  void FocusOnLeftUI();
  void FocusOnRightUI();
  Object* GetStartPos() const;  // the start button

  void OnCheck();
  void OnStart();
  void OnEditor();
  void OnEditorEnd();

 private:
  LandButtonTable BtnCallbackDic{"OnCheck", "OnStart", "OnExit"};
};

}  // namespace KeldSea
