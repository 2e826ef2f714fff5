#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/service/Files.h"
#include "engine/service/ServicePasses.h"

namespace passes {

void OpenServices(const LoopOptions& options) {
  if (!options.user.empty()) Files::SetFolder(options.user);
  OpenSound(options.assets, options.window);
}

void Services() {
  AnswerPlatform();
  PollHttp();
}

void CloseServices() {
  CloseHttp();
  CloseSound();
  ClosePlatform();
}

}  // namespace passes
