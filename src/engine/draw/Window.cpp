#include "engine/draw/Window.h"

#include <SDL.h>
#include <SDL_image.h>

#include "engine/base/Log.h"
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Font.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Script.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"

namespace {
Vector2 pixels{720, 1280};
SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
SDL_Surface* memory = nullptr;  // what the software renderer draws on without a window
bool visible = false;

Painter& ThePainter() {
  static Painter painter;
  return painter;
}

SDL_Renderer* WithVideo(const char* driver, Uint32 flags) {
  if (driver) SDL_SetHint(SDL_HINT_VIDEODRIVER, driver);
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return nullptr;
  window = SDL_CreateWindow("", 0, 0, static_cast<int>(pixels.x), static_cast<int>(pixels.y), flags);
  SDL_Renderer* made = window ? SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE) : nullptr;
  if (made) return made;
  if (window) SDL_DestroyWindow(window);
  window = nullptr;
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  return nullptr;
}

SDL_Renderer* InMemory() {
  memory = SDL_CreateRGBSurfaceWithFormat(0, static_cast<int>(pixels.x), static_cast<int>(pixels.y), 32, SDL_PIXELFORMAT_RGBA32);
  return memory ? SDL_CreateSoftwareRenderer(memory) : nullptr;
}

void Clear(bool transparent) {
  Color back = transparent ? Color{0, 0, 0, 0} : ThePainter().Background();
  SDL_SetRenderDrawColor(renderer, Uint8(back.r * 255), Uint8(back.g * 255), Uint8(back.b * 255), transparent ? 0 : 255);
  SDL_RenderClear(renderer);
}

// What is seen of a surface: the smallest rectangle that holds every pixel that is not clear.
SDL_Rect Seen(const SDL_Surface& s) {
  int left = s.w, right = 0, top = s.h, bottom = 0;
  for (int y = 0; y < s.h; ++y)
    for (int x = 0; x < s.w; ++x)
      if (static_cast<const Uint8*>(s.pixels)[y * s.pitch + x * 4 + 3])
        left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y), bottom = std::max(bottom, y + 1);
  return left < right ? SDL_Rect{left, top, right - left, bottom - top} : SDL_Rect{0, 0, s.w, s.h};
}

bool WritePicture(const std::string& file, bool cut) {
  SDL_Surface* all = SDL_CreateRGBSurfaceWithFormat(0, static_cast<int>(pixels.x), static_cast<int>(pixels.y), 32, SDL_PIXELFORMAT_RGBA32);
  if (!all) return false;
  bool ok = SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGBA32, all->pixels, all->pitch) == 0;
  if (!cut)  // a screen is never seen through
    for (int i = 3; i < all->h * all->pitch; i += 4) static_cast<Uint8*>(all->pixels)[i] = 255;
  SDL_Rect part = cut ? Seen(*all) : SDL_Rect{0, 0, all->w, all->h};
  SDL_Surface* shown = SDL_CreateRGBSurfaceWithFormatFrom(static_cast<Uint8*>(all->pixels) + part.y * all->pitch + part.x * 4, part.w,
                                                          part.h, 32, all->pitch, SDL_PIXELFORMAT_RGBA32);
  ok = ok && shown && IMG_SavePNG(shown, file.c_str()) == 0;
  SDL_FreeSurface(shown);
  SDL_FreeSurface(all);
  return ok;
}

Vector2 ScreenUnits(int x, int y) {
  int width = 1, height = 1;
  SDL_GetWindowSize(window, &width, &height);
  Vector2 units = Window::Units();
  return {x * units.x / static_cast<float>(std::max(1, width)), units.y - y * units.y / static_cast<float>(std::max(1, height))};
}

bool Translate(const SDL_Event& e, RawInput& out) {
  switch (e.type) {
    case SDL_QUIT: out = {RawInput::Quit, {}, {}}; return true;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (e.button.button != SDL_BUTTON_LEFT) return false;
      out = {e.type == SDL_MOUSEBUTTONDOWN ? RawInput::Down : RawInput::Up, ScreenUnits(e.button.x, e.button.y), {}};
      return true;
    case SDL_MOUSEMOTION: out = {RawInput::Move, ScreenUnits(e.motion.x, e.motion.y), {}}; return true;
    case SDL_TEXTINPUT: out = {RawInput::Char, {}, e.text.text}; return true;
    case SDL_KEYDOWN: {
      SDL_Keycode key = e.key.keysym.sym;
      const char* name = key == SDLK_BACKSPACE                       ? "Backspace"
                         : key == SDLK_RETURN || key == SDLK_KP_ENTER ? "Return"
                         : key == SDLK_ESCAPE || key == SDLK_AC_BACK  ? "Escape"
                                                                      : nullptr;
      if (name) out = {RawInput::Key, {}, name};
      return name != nullptr;
    }
    case SDL_APP_DIDENTERBACKGROUND: out = {RawInput::Pause, {}, {}}; return true;
    case SDL_APP_DIDENTERFOREGROUND: out = {RawInput::Resume, {}, {}}; return true;
    case SDL_WINDOWEVENT:
      if (e.window.event == SDL_WINDOWEVENT_MINIMIZED) out = {RawInput::Pause, {}, {}};
      else if (e.window.event == SDL_WINDOWEVENT_RESTORED) out = {RawInput::Resume, {}, {}};
      else return false;
      return true;
    default: return false;
  }
}
}  // namespace

// --- Window --------------------------------------------------------------------------------------

Vector2 Window::Pixels() { return pixels; }
void Window::SetPixels(int width, int height) {
  pixels = {static_cast<float>(std::max(1, width)), static_cast<float>(std::max(1, height))};
}
float Window::PixelsPerUnit() { return std::min(pixels.x / 720, pixels.y / 1280); }
Vector2 Window::Units() { return pixels / PixelsPerUnit(); }

// --- Renderer ------------------------------------------------------------------------------------

SDL_Renderer* Renderer::Get() { return renderer; }

bool Renderer::Open() {
  if (renderer) return true;
  renderer = WithVideo("offscreen", SDL_WINDOW_HIDDEN | SDL_WINDOW_OPENGL);
  if (!renderer) renderer = InMemory();
  if (!renderer) LogError(std::string("Nothing can draw here: ") + SDL_GetError());
  return renderer != nullptr;
}

void Renderer::Close() {
  Texture::ForgetAll();
  if (renderer) SDL_DestroyRenderer(renderer);
  if (memory) SDL_FreeSurface(memory);
  if (window) {
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }
  renderer = nullptr, memory = nullptr, window = nullptr, visible = false;
}

bool Renderer::Save(const std::string& file, const Object* only) {
  if (!Open()) return false;
  passes::Layout();
  ThePainter().Collect(only);
  Clear(only != nullptr);
  ThePainter().Paint(renderer);
  bool ok = WritePicture(file, only != nullptr);
  if (!ok) LogError("Picture " + file + " cannot be written: " + SDL_GetError());
  return ok;
}

// --- The loop's passes ---------------------------------------------------------------------------

namespace passes {

void OpenWindow(const LoopOptions& options) {
  Window::SetPixels(options.width, options.height);
  Script::Me().Open(options);
  if (!options.window) return;
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait PortraitUpsideDown");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return LogError(std::string("No screen: ") + SDL_GetError());
  window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width, options.height,
                            SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window) return LogError(std::string("No window: ") + SDL_GetError());
  renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC | SDL_RENDERER_TARGETTEXTURE);
  if (!renderer) return LogError(std::string("Nothing can draw here: ") + SDL_GetError());
  visible = true;
}

void PollWindow(std::vector<RawInput>& events) {
  if (!visible) return;
  SDL_Event e;
  RawInput input;
  while (SDL_PollEvent(&e)) {
    if (e.type == SDL_RENDER_DEVICE_RESET || e.type == SDL_RENDER_TARGETS_RESET) Texture::ForgetAll();
    if (Translate(e, input)) events.push_back(input);
  }
  int width = 0, height = 0;
  if (SDL_GetRendererOutputSize(renderer, &width, &height) == 0) Window::SetPixels(width, height);
}

void CloseWindow() {
  Renderer::Close();
  Font::Close();
}

void Draw() {
  if (!visible) return;
  ThePainter().Collect();
  if (ThePainter().Empty()) return;  // between two scenes the last picture stays
  Clear(false);
  ThePainter().Paint(renderer);
  SDL_RenderPresent(renderer);
}

}  // namespace passes
