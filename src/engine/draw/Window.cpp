#include "engine/draw/Window.h"

#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"

namespace {
Vector2 pixels{720, 1280};
}

Vector2 Window::Pixels() { return pixels; }
void Window::SetPixels(int width, int height) { pixels = {float(std::max(1, width)), float(std::max(1, height))}; }
float Window::PixelsPerUnit() { return std::min(pixels.x / 720, pixels.y / 1280); }
Vector2 Window::Units() { return pixels / PixelsPerUnit(); }

namespace passes {
void OpenWindow(const LoopOptions&) {}
void PollWindow(std::vector<RawInput>&) {}
void CloseWindow() {}
}  // namespace passes
