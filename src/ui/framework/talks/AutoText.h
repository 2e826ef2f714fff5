// Types a text out, one character every 0.05 s of real time; a coloured run appears in one go. "@" breaks the
// line. An end mark shows when all is there.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class AutoText : public ViewObjBase {
 public:
  void Refresh(const std::string& Text);   // types it from the start
  void LoadText(const std::string& Text);  // only keeps it
  void Flush();                            // all at once
  void Clean();
  bool IsAutoOn() const { return AutoOn; }

 protected:
  void Init() override { EndTag->SetActive(false); }
  void Update() override;

 private:
  void Step();
  void SkipTags();
  void Finish();
  Child<::Text> TextObj{this, "TalkText"};
  Child<Object> EndTag{this, "EndTalkTag"};
  bool AutoOn = false;
  float TypingTimer = 0;
  std::string TypingString;
  size_t TypingIdx = 0;  // what has been typed, in bytes
};
