// What a sea event is, how strong, what it costs to go there and what may be found. The panel of the map and
// the widget of the sea event's dialog both carry this card, in templates with the same children.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KXEventData;

// One thing that may be found.
class EventControlDrop : public ViewObjBase {
 public:
  static EventControlDrop* CreatMe(Object* parent, const std::string& matId, int count);

 private:
  Child<Image> icon_{this, "Icon"};
  Child<Text> count_{this, "Text"};
};

class MapEventCard : public ViewObjBase {
 public:
  void Show(const KXEventData& event);  // once

 private:
  void ShowCost(const std::string& cost);
  void ShowRows(const KXEventData& event, const std::string& kind);
  void Fill(const char* label0, const std::string& value0, const char* label1, const std::string& value1);
  Child<Image> icon_{this, "root/Icon"};
  Child<Text> type_{this, "root/Type/Text"};
  Child<Text> name_{this, "root/Name/Text"};
  Child<Text> info_{this, "root/Info"};
  Child<Object> cost_{this, "root/Cost"};
  Child<Image> costIcon_{this, "root/Cost/icon"};
  Child<Text> costNum_{this, "root/Cost/num"};
  Child<Text> label0_{this, "root/Row0/name"};
  Child<Text> value0_{this, "root/Row0/num"};
  Child<Text> label1_{this, "root/Row1/name"};
  Child<Text> value1_{this, "root/Row1/num"};
  Child<Object> drops_{this, "root/Drops"};
};

}  // namespace KeldSea
