#include "ui/framework/talks/AutoText.h"

#include "engine/base/Number.h"
#include "engine/draw/TextLayout.h"
#include "engine/scene/Time.h"

constexpr float TypingSpeed = 0.05f;  // seconds a step
constexpr std::string_view RunOpen = "<color=#", RunClose = "</color>";

// Characters that the reader sees of the first `end` bytes: tags are none.
static int SeenChars(std::string_view text, size_t end) {
  return TextLayout(text.substr(0, end), {}).chars;
}

void AutoText::Refresh(const std::string& text) {
  Clean();  // the words before were perhaps somebody else's
  LoadText(text);
  AutoOn = true;
  TypingTimer = 0;
  TypingIdx = 0;
  EndTag->SetActive(false);
}

void AutoText::LoadText(const std::string& text) {
  TypingString = Replace(text, "@", "\n");
}

void AutoText::Update() {
  if (!AutoOn) return;
  TypingTimer += Time::UnscaledDelta();
  if (TypingTimer < TypingSpeed) return;
  TypingTimer = 0;
  if (TypingIdx == 0) TextObj->SetText(TypingString);
  Step();
  TextObj->SetShown(SeenChars(TypingString, TypingIdx));
  if (TypingIdx >= TypingString.size()) Finish();
}

// A colour that is never closed holds to the end of the text, and so does its step.
void AutoText::Step() {
  if (TypingString.compare(TypingIdx, RunOpen.size(), RunOpen) == 0) {
    size_t end = TypingString.find(RunClose, TypingIdx);
    TypingIdx = end == std::string::npos ? TypingString.size() : end + RunClose.size();
    return;
  }
  SkipTags();
  if (TypingIdx < TypingString.size()) NextChar(TypingString, TypingIdx);
  SkipTags();
}

// Any other tag comes with the character beside it.
void AutoText::SkipTags() {
  while (TypingIdx < TypingString.size() && TypingString[TypingIdx] == '<') {
    size_t end = TypingString.find('>', TypingIdx);
    bool tag =
        end != std::string::npos && SeenChars(TypingString, end + 1) == SeenChars(TypingString, TypingIdx);
    if (!tag || TypingString.compare(TypingIdx, RunOpen.size(), RunOpen) == 0) return;
    TypingIdx = end + 1;
  }
}

void AutoText::Flush() {
  TextObj->SetText(TypingString);
  Finish();
}

void AutoText::Clean() {
  TextObj->SetText("");
}

void AutoText::Finish() {
  TextObj->SetShown(-1);
  AutoOn = false;
  EndTag->SetActive(true);
}
