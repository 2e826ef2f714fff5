#include "ui/framework/KeldNpcTalkStruct.h"

#include "engine/base/Number.h"

namespace KeldSea {

KeldNpcTalkStruct KeldNpcTalkStruct::GetMessageFormat(const std::vector<std::string>& args) const {
  return ChangeMessage(Format(message, args));
}

}  // namespace KeldSea
