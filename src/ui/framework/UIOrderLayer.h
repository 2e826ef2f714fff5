// The canvas orders of the layers that both modes share. Panels may use numbers between them.
#pragma once

enum class UIOrderLayer {
  Bottom = -1,
  UnderWindor = 40,  // full-screen lists
  WindowFrame = 50,  // HUD bars, map controls
  UpWindow = 60,     // most panels
  UnderTop = 70,     // details, the conversation box
  Top = 100,         // story talks, message boxes
  UpTop = 120,       // floating hints
  SystemMessage = 150,
  Curtain = 200,  // the story's
  Leaving = 950,  // the question at the closing window, over the covers of a scene switch
  Border = 1000,
};
