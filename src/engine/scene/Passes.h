// What the loop asks of the other floors of the engine, in the order of a frame. Each is implemented beside
// the classes it serves.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Vector2.h"

class Object;
struct LoopOptions;

// One event of the window, or of the script that plays without hands, in screen units from the lower left.
struct RawInput {
  enum Kind { Down, Move, Up, Wheel, Char, Key, Pause, Resume, Close, Quit } kind;
  Vector2 at;
  std::string text;   // Char: what was typed; Key: "Backspace", "Return", "Escape"
  float notches = 0;  // Wheel: turned away from the player
};

namespace passes {

// draw/Window.cpp
void OpenWindow(const LoopOptions& options);
void PollWindow(std::vector<RawInput>& events);
void CloseWindow();
// script/Script.cpp: what the script or the monkey does in this frame
void PollScript(std::vector<RawInput>& events);
// ui/Input.cpp: turns them into touches, presses, drags and typed text
void OpenInput();
void Input(const std::vector<RawInput>& events);
// service/Services.cpp: the data folder, sounds and requests. Services() hands out the answers that have
// come; without a window it first waits for all that are under way.
void OpenServices(const LoopOptions& options);
void Services();
void CloseServices();
void Pause(bool away);  // told by Input: the game went to the background or came back
void AskToClose();      // likewise: the player closes the window
// contact/Contacts.cpp: after the updates of one fixed step
void Contacts();
// ui/Layout.cpp: everything is in place before it is drawn
void Layout();
// ui/Layout.cpp: the children of an element changed in number, order or visibility
void ChildrenChanged(Object* parent);
// draw/Window.cpp
void Draw();

}  // namespace passes
