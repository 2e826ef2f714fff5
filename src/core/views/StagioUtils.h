// The thin layer through which the game reaches assets and scene objects: making them from templates,
// questions about what lies under the finger or at a place in the world, and mapping rectangles.
//
// Layers name those of the colliders asked for, such as {"Terrain"}; none means all.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Json.h"
#include "engine/scene/Resources.h"

class Animator;
class Collider;
class Element;

class StagioUtils {
 public:
  using Layers = std::vector<std::string>;

  // --- Assets and objects. LoadAsset<Sprite> answers nullptr when there is none, LoadAsset<std::string> a
  // text.
  template <class T>
  static auto LoadAsset(std::string_view ResPath);
  static Object* CreateObj(std::string_view ResPath, Object* Parent = nullptr) {
    return Resources::Create(ResPath, Parent);
  }
  template <class T>
  static T* CreateObjBinding(std::string_view ResPath, Object* Parent = nullptr) {
    return ::CreateObjBinding<T>(ResPath, Parent);
  }
  // The root, then the whole subtree of each child.
  static void FunctionAllChildren(Object* root, const std::function<void(Object*)>& action);
  static void SetLayer(std::string_view LayerName, Object* go);  // and all active ones below

  // --- Texts and values
  static Color ParseColor(const std::string& colorStr);  // without "#"; white after an invalid text
  static std::string Vector2ToStr(Vector2 value);        // "x,y" with at most 2 decimals, for saves
  static Vector2 StrToVector2(const std::string& info);
  static Json CopyJson(const Json& jsonData) { return jsonData; }

  // --- Under the finger
  static bool IsClickUI();                   // so that a tap on a panel does not steer the fleet
  static Object* GetFirstPointGameObject();  // the element that hears it; nullptr without one

  // --- Clips
  static float GetAnimatorClipLength(const Animator* animator, std::string_view clipName);  // 0 when missing
  static float GetAnimatorCurTime(const Animator* animator);  // in lengths, growing on loops; -1 without one

  // --- In the world
  static bool IsInCollider(Vector2 pos, const Layers& layers = {});
  static Collider* GetPosCollider(Vector2 pos, const Layers& layers = {});
  static bool IsDirCollision(Vector2 pos, Vector2 dir, float dis, const Layers& layers = {});

  // --- Rectangles
  static Vector2 CheckPosInRect(const Rect& rect, Vector2 pos, float Width);  // clamped, this far inside
  static Vector2 TransformRectPos(const Rect& rect0, const Rect& rect1, Vector2 pos0);
  static Vector2 TransformRectScale(const Rect& rect0, const Rect& rect1);
  static Rect RectLocalToWorld(const Element* rectTs);
};

template <class T>
auto StagioUtils::LoadAsset(std::string_view ResPath) {
  if constexpr (std::is_same_v<T, Sprite>)
    return Resources::GetSprite(ResPath);
  else
    return Resources::GetText(ResPath);
}
