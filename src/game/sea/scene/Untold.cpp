// What nobody is to see before the story has come to it.   behaviours: {Untold: {task: 20073}}
#include "core/views/ViewObjBase.h"
#include "engine/ui/Template.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

class Untold : public ViewObjBase {
 public:
  std::string Task;  // that tells of it

 protected:
  void Start() override {
    object()->SetActive(!KeldTaskMgr::me || KeldTaskMgr::me->IsMainTaskComplete(Task));  // none: a picture
  }
};

static const Behaviour<Untold> behavesUntold{
    "Untold", [](Untold& one, const Values& values) { one.Task = values.Word("task"); }};

}  // namespace KeldSea
