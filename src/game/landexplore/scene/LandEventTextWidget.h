// The banner that says what the party has met: an event, enemies, or the boss. After two seconds it calls
// back and is gone.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class LandEventTextWidget : public ViewObjBase {
 public:
  static LandEventTextWidget* CreateMe(Object* parent, const std::string& type, const std::string& eventId,
                                       SimpleCallback endCb);

 private:
  void Show_(const char* words, const char* cloth);

  Child<Text> EventText{this, "body/text"};
  Child<Image> EventBG{this, "body/DialogBG"};
};

}  // namespace KeldSea
