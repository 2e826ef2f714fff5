// A number or word that rises from somebody who was hurt. It reads the same over every parent, whatever its
// size.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

enum class SfxTextType { Yellow = 0, Red = 1 };
enum class SfxTextMoveType { Random = 0, UpStraight = 1 };  // a short hop sideways, or straight up

class SfxText : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/SFX/SfxText";
  static constexpr float LifeTime = 1;
  static constexpr Color EnemyColor{1, 1, 0, 1}, FriendColor{1, 0, 0, 1};

  static SfxText* CreatMe(Object* parent, SfxTextType textType, const std::string& Info,
                          SfxTextMoveType moveType);
  static SfxText* CreatMe(Vector2 pos, SfxTextType textType, const std::string& Info,
                          SfxTextMoveType moveType);
  // What a unit has lost, in one of two columns over its bar. The latest number pushes those before it up,
  // and the oldest out. A small share of the whole is written small, and soon gives way, so that one
  // sees the great hits and the ships.
  static void ShowLoss(Object* unit, Vector2 over, int column, SfxTextType textType, int num,
                       float share = 0.17f);
  void Init(SfxTextType textType, const std::string& info, SfxTextMoveType moveType);
  void DoMoveUpStraight();
  void DoMoveRandom();
  void Kill();  // fades first

 protected:
  using ViewObjBase::Init;
  void OnDestroyed() override;

 private:
  Child<Canvas> canvas_{this, ""};
  Child<Text> text_{this, "Text"};
  Tween PathTween_, FadeTween_, MoveTween_;
};
