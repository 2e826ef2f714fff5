// A lucky encounter: a stranger talks, then gives word of a sailor, or some goods.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "game/fleet/GachaSailorData.h"

namespace KeldSea {

class KeldNpcChat;
class KeldPubGoodData;

// The gift inside the talk, with room for the button that takes it.
class GetEncounterWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/SeaEvent/GetEncounter";
  static GetEncounterWidget* CreatMe(Object* parent);
  void ShowSailor(const GachaSailorData& result);
  void ShowGoods(const Shared<KeldPubGoodData>& good);
  Object* GetWidgetSpot() const { return spot_.Get(); }

 private:
  Child<Object> frag_{this, "Root/Auto/FragPos"};
  Child<Object> goods_{this, "Root/Auto/StoreItemBlock"};
  Child<Object> spot_{this, "Root/WidgetSpot"};
};

class MeetEncounterDialog : public ViewObjBase {
 public:
  static constexpr const char *MeetSailorTalk = "fnchat357", *MeetGoodsTalk = "fnchat356";
  static MeetEncounterDialog* CreatMe(Object* parent);
  void InitMeetSailor(const GachaSailorData& result);
  void CheckShowFlash();  // a whole sailor first steps out of the talk
  void ShowMeetSailor();  // the fragments are the player's from here on
  void InitMeetGoods(const Shared<KeldPubGoodData>& good);
  void ShowMeetGoods();
  void GetGoods();
  void Kill();

  Ref<KeldNpcChat> NpcChat;
  GachaSailorData SailorData;
  Shared<KeldPubGoodData> GoodData;

 private:
  GetEncounterWidget* ShowGift_(void (MeetEncounterDialog::*take)());
};

}  // namespace KeldSea
