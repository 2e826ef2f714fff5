// Pieces for the bars and the chart that no screen places yet: a board with the weather, a count of sailors,
// marks for pirates who invade or besiege, and a talk about a sea's prices.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldMapData;

class SeaClimate : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/BuildPort/SeaClimate";
  static SeaClimate* CreatMe(Object* parent);
  void Refresh(int CanSailDay, int windLv, float pos_x, float pos_y);

 private:
  Child<Text> txt_Days{this, "ClimateBoard/SailTimeText"}, txt_Wind{this, "ClimateBoard/WindText"},
      txt_Pos{this, "Coordinate/Text"};
};

class EventIconView : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/LandExplore/LandMaterial";
  static EventIconView* CreatMe(int count, Object* parent);

 private:
  Child<Image> img_Icon{this, "Image"};
  Child<Text> txt_Count{this, "Text"};
};

class PirateInvadeIcon : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/WorldEvent/EventKnife";
  static PirateInvadeIcon* CreatMe(Object* parent);
};

class PirateSiegeIcon : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/WorldEvent/EventPirate";
  static PirateSiegeIcon* CreatMe(Object* parent);
};

class SeaTradeInfoDialog : public TownDialog {
 public:
  static constexpr const char* DefaultTalk = "fnchat313";
  static SeaTradeInfoDialog* CreatMe(Object* parent, Shared<KeldMapData> mapData, SimpleCallback quitCb);
  Shared<KeldMapData> CurMapData;

 private:
  void ShowGoods_();
};

}  // namespace KeldSea
