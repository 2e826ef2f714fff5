// The small signs of the sea map: the player's marks, sea events, pirates, war over a port. Each tells its
// owner when it is tapped.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KXEventData;
class MarkData;

// A picture that can be tapped.
class MapMarker : public ViewObjBase {
 public:
  void SetClickable(bool on);
  void CancelButton() { SetClickable(false); }

 protected:
  Child<Button> btn_Mian{this, ""};
  Child<Image> image{this, "Icon"};
};

class MapEventWidget : public MapMarker {
 public:
  using Callback = SimpleCallbackOf<const Shared<KXEventData>&>;
  static MapEventWidget* CreatMe(Object* parent, Vector2 localPos, const Shared<KXEventData>& eventData);

  Shared<KXEventData> eData;
  Callback ClickCb;

  void InitBattleInfo(const std::string& info);                // a label that says what choosing it means
  void PutInfo(Vector2 at) { go_CanSelect->SetLocalPos(at); }  // from the picture
  void SetClickCb(Callback cb) { ClickCb = std::move(cb); }

 private:
  Child<Object> go_CanSelect{this, "CanSelect"};
  Child<Text> txt_Select{this, "CanSelect/Text"};
};

class MapTagWidget : public MapMarker {
 public:
  using Callback = SimpleCallbackOf<MapTagWidget*>;
  static MapTagWidget* CreatMe(Object* parent, Vector2 localPos, const Shared<MarkData>& markData);

  Shared<MarkData> mData;
  Callback ClickCb;

  void UpdateSprite(const std::string& tagType);  // the mark itself stays as it is
  void SetClickCb(Callback cb) { ClickCb = std::move(cb); }
};

class MapPirateTagWidget : public ViewObjBase {
 public:
  static MapPirateTagWidget* CreatMe(Object* parent, Vector2 localPos);
};

class WarTagWidget : public ViewObjBase {
 public:
  static WarTagWidget* CreatMe(Object* parent);
  void ShowAttacked() { attacked_->SetActive(true); }
  void ShowBesieged() { besieged_->SetActive(true); }

 private:
  Child<Object> attacked_{this, "Attacked"};
  Child<Object> besieged_{this, "Besieged"};
};

}  // namespace KeldSea
