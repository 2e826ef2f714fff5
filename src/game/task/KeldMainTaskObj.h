// The task that the story stands at.
#pragma once

#include "game/task/KeldTaskObjBase.h"

namespace KeldSea {

class KeldMainTaskObj : public KeldTaskObjBase {
 public:
  explicit KeldMainTaskObj(const std::string& id);
  explicit KeldMainTaskObj(const Json& data);

  // Copies taken by ReadRow_, whereas the getters below look the row up by Id at each call.
  // Whoever changes Id must therefore call ReadRow_ again, as the loading constructor does after
  // replacing an Id.
  std::string NextTask, TalkId;  // no talk: "0"

  bool CanExitPort() const { return Cfg_().Str("exitport") == "1"; }
  std::string GetTriggerInfo() const override { return Cfg_().Str("type"); }
  std::string GetConditions() const override { return Cfg_().Str("stype"); }
  std::string GetGiftsInfo() const override { return Cfg_().Str("reward"); }
  std::string GetAcceptHint() const override { return Cfg_().Str("accept"); }

 private:
  const Row& Cfg_() const;
  void ReadRow_();
};

}  // namespace KeldSea
