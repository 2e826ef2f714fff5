// What every room of a port's buildings has: its name under the head bar, the way out, and a speech bubble
// that passes from one of its people to another every five seconds. Heirs add the people and what a tap on
// them opens.
#pragma once

#include <string>
#include <vector>

#include "core/views/RoleBase.h"

class IndoorTitlePanel;
class NpcDialogBox;

class IndoorBase : public ViewObjBase {
 public:
  static constexpr float DialogBoxTimer = 5;

  virtual void Exit();
  void OnDialogExit() { isRefreshTalk = true; }

 protected:
  static constexpr float RoomFigureScale = 2.4f;  // an InDoorNpc, beside those of the template
  struct Speaker {
    Ref<Object> figure;
    std::string chatKey;
  };

  void Open_(const std::string& title);
  // The bubble points at the figure's child "TalkPos", or else at the figure.
  void AddSpeaker_(Object* figure, const std::string& chatKey);
  void RemoveSpeaker_(const Object* figure);
  void ShowBubble_(const Speaker& speaker);
  virtual std::string GetRandomNpcTalk_(const Speaker& speaker);
  virtual void SwitchTalk_();   // the next speaks now
  SimpleCallback PauseTalk_();  // until the answer is called: give it to the dialog as its exit
  void FixedUpdate() override;
  void LateUpdate() override;

  Ref<Object> CurTalkT;
  float TalkCount = 0;

 private:
  std::vector<Speaker> NpcTList;
  Ref<IndoorTitlePanel> IndoorUI;
  Ref<NpcDialogBox> OneTalk;
  bool isRefreshTalk = true;
};

// Somebody in a room who is put together from an avatar and can be tapped.
class InDoorNpc : public RoleBase {
 public:
  // A row of the indoor table. For other tables: CreateRole<T>(pos, avatar, ...), then set ID.
  static InDoorNpc* CreatMe(Vector2 pos, const std::string& id, CabinState roleState, Object* parent,
                            int layer);
  void Init(Vector2 pos, CabinState roleState, Object* parent, int layer) override;
  void Idle() { PlayIdleAnim(); }
  void PlayIdleAnim() { PlaySpecialAnim(AnimIdle + StateAnim(meState)); }
  void OnClick();

  std::string ID;
  SimpleCallback OnClickCallback;

 protected:
  using RoleBase::Init;
};
