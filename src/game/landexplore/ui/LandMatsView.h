// A material that an event ashore gives, or in red one that it takes.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

// One pair of a drop.
struct LandDropPair {
  explicit LandDropPair(const std::string& pair);  // "material,count"
  const std::string& Name() const;

  std::string id;
  int count = 0;
};

class LandMatsView : public ViewObjBase {
 public:
  static LandMatsView* CreatMe(const std::string& matId, int count, Object* parent);
  static void ShowDrop(const std::string& drop, Object* parent);  // one for each pair; none for "0"

 private:
  Child<Image> img_Icon{this, "Image"};
  Child<Text> txt_count{this, "Text"};
};

}  // namespace KeldSea
