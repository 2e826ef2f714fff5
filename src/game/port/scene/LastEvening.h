// Home after the story's last battle: it is evening there until the supper has been eaten, and the chronicle
// tells of the morning.
#pragma once

#include "engine/scene/Component.h"

namespace KeldSea {

class KeldPortData;

class LastEvening : public Component {
 public:
  static bool IsTonight(const KeldPortData& port);

 protected:
  void Init() override;
  void Update() override;

 private:
  Ref<Object> night_;
};

}  // namespace KeldSea
