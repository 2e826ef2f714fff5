#include <filesystem>
#include <utility>

#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"
#include "engine/service/Files.h"
#include "engine/service/ServicePasses.h"

namespace passes {

// A run without a window keeps away from the player's own data unless it is told otherwise.
static std::string passing;

static std::string PassingFolder() {
  std::string name = std::filesystem::temp_directory_path() / "keldsea-XXXXXX";
  if (!mkdtemp(name.data())) LogError("no folder for the data of this run");
  return passing = name;
}

void OpenServices(const LoopOptions& options) {
  Files::SetFolder(options.user.empty() && !options.window ? PassingFolder() : options.user);
  OpenSound(options.assets.empty() ? "" : Resources::Folder(), options.window);
}

void Services() {
  AnswerPlatform();
  PollHttp();
  FollowMusic();
}

void CloseServices() {
  CloseHttp();
  CloseSound();
  ClosePlatform();
  Files::SetFolder({});
  std::error_code error;
  if (!passing.empty()) std::filesystem::remove_all(std::exchange(passing, {}), error);
}

}  // namespace passes
