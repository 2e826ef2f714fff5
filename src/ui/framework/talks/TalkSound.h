// The sound of every touch that moves a talk on.
#pragma once

#include "core/GameMain.h"
#include "core/Global.h"

inline void PlayTalkSound() {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::Talk);
}
