#include "app/dev/TemplateCheck.h"

#include <cstdio>
#include <set>

#include "engine/base/Log.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Resources.h"
#include "engine/ui/TemplateStore.h"

void TemplateCheck::Bind(const MadeFromBase& made) {
  if (!Resources::HasTemplate(made.path)) return LogError("Template " + made.path + " is missing");
  Object* object = Resources::Create(made.path);
  Component* component = made.make();
  for (ChildBase* child = component->children_; child; child = child->next_) {
    Object* found = object->FindOptional(child->path_);
    if ((found && child->Bind(found)) || child->optional_) continue;
    LogError(made.path + " has no \"" + child->path_ + "\" with " + child->Kind());
  }
  const auto* animator = object->GetBelow<Animator>();
  for (const std::string& clip : made.clips)
    if (!animator || !animator->HasClip(clip)) LogError(made.path + " has no clip " + clip);
  component->Release();
  object->Destroy();
}

bool TemplateCheck::Run() {
  ClearLogErrors();
  auto paths = TemplateStore::Paths();
  for (const std::string& path : paths) {
    int before = LogErrorCount();
    Resources::Create(path)->Destroy();
    if (LogErrorCount() > before) std::printf("  in %s\n", path.c_str());
  }
  for (const MadeFromBase& made : MadeFromBase::All()) Bind(made);
  std::printf("%zu templates, %zu classes made from them: %d faults\n", paths.size(),
              MadeFromBase::All().size(), LogErrorCount());
  return LogErrorCount() == 0;
}
