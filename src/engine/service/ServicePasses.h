// What each service does once a frame, and at the end.
#pragma once

#include <string>

namespace passes {

void PollHttp();
void CloseHttp();
// `assets` holds sounds.txt. Without a device everything is silent, yet lengths and "is it playing" hold.
void OpenSound(const std::string& assets, bool audible);
void PauseSound(bool on);
void FollowMusic();  // the next begins when the last has faded away
void CloseSound();
void AnswerPlatform();
void ClosePlatform();

}  // namespace passes
