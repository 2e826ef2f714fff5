/*
 * Creates each stored template twice, once in the normal way and once under a destroyed parent,
 * then matches each registered class to its template, children, clips and panel row. Run clears
 * the error log first, because the log's count is both the tally and the verdict. PanelRows builds
 * the table that Bind strikes each panel from, so the rows left after the last Bind have no class.
 */
#include "app/dev/TemplateCheck.h"

#include <cstdio>
#include <set>

#include "engine/base/Log.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Resources.h"
#include "engine/ui/TemplateStore.h"
#include "ui/framework/KeldMainUIObj.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/PanelBase.h"
#include "ui/framework/UIManager.h"

// What both managers can open. Two rows have no class, on purpose.
static Dic<std::string, std::string> PanelRows() {
  auto rows = KeldSea::KeldUIManager::PathName;
  for (auto& [name, path] : UIManager::PathName) rows.Set(name, "Prefab/UI/Panel/" + path);
  for (const char* name : {"KeldSkillSplash", "startPanel"}) rows.Remove(name);
  return rows;
}

static bool IsPanel(Component* made) {
  return dynamic_cast<KeldSea::KeldPanelBase*>(made) || dynamic_cast<KeldSea::KeldMainUIObj*>(made) ||
         dynamic_cast<PanelBase*>(made);
}

void TemplateCheck::Bind(const MadeFromBase& made, Dic<std::string, std::string>& panels) {
  // Returning here leaves a panel's row in the table, so Run also reports it as a row without a
  // class.
  if (!Resources::HasTemplate(made.path)) return LogError("Template " + made.path + " is missing");
  Object* object = Resources::Create(made.path);
  Component* component = made.make();
  for (ChildBase* child = component->children_; child; child = child->next_) {
    Object* found = object->FindOptional(child->path_);
    if ((found && child->Bind(found)) || child->optional_) continue;
    LogError(made.path + " has no \"" + child->path_ + "\" with " + TypeName(child->Kind()));
  }
  const auto* animator = object->GetBelow<Animator>();
  for (const std::string& clip : made.clips)
    if (!animator || !animator->HasClip(clip)) LogError(made.path + " has no clip " + clip);
  if (IsPanel(component)) {
    // KeldSea::KeldBag gives KeldBag; a name without a colon stays whole, as rfind then returns
    // npos and adding 1 wraps it to 0.
    const std::string type = TypeName(made.type.c_str()), name = type.substr(type.rfind(':') + 1);
    if (panels.Get(name) != made.path) LogError(name + " has no row with " + made.path + " among the panels");
    // The row goes even when its path did not match, so the same panel is not reported twice.
    panels.Remove(name);
  }
  component->Release();
  object->Destroy();
}

bool TemplateCheck::Run() {
  ClearLogErrors();
  auto paths = TemplateStore::Paths();
  Object* gone = Object::Make("gone");
  gone->Destroy();
  for (const std::string& path : paths) {
    int before = LogErrorCount();
    Resources::Create(path)->Destroy();
    Resources::Create(path, gone);  // as when its place is missing
    if (LogErrorCount() > before) std::printf("  in %s\n", path.c_str());
  }
  auto panels = PanelRows();
  for (const MadeFromBase& made : MadeFromBase::All()) Bind(made, panels);
  for (auto& [name, path] : panels) LogError("The panel " + name + " has a row and no class");
  std::printf("%zu templates, %zu classes made from them: %d faults\n", paths.size(),
              MadeFromBase::All().size(), LogErrorCount());
  return LogErrorCount() == 0;
}
