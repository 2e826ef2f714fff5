#include "engine/draw/Window.h"

#include <SDL.h>
#include <SDL_image.h>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Font.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"
#include "engine/script/Script.h"

#if defined(__SANITIZE_ADDRESS__)
// Drivers stay loaded until the end, so that what they keep can be told from what we leak
// (tools/foreign-leaks.txt).
extern "C" int dlclose(void*) {
  return 0;
}
#endif

namespace {
Vector2 pixels{720, 1280};
SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
bool visible = false;
constexpr float Highest = 1600;
bool stale = true;  // the window may have lost what was painted

Painter& ThePainter() {
  static Painter painter;
  return painter;
}

// As high as the screen leaves room for below a title bar, so that no button lies outside, and exactly 9:16.
SDL_Point FittingSize() {
  SDL_Rect room{0, 0, 600, 1067};
  SDL_GetDisplayUsableBounds(0, &room);
  const int size = std::min(room.w / 9, room.h * 9 / 10 / 16);
  return {9 * size, 16 * size};
}

// OpenGL draws everywhere. Some remote desktops offer it only by way of EGL.
bool OpenRenderer(const std::string& title, SDL_Point size, Uint32 flags) {
  // Never by SDL's own software, which gets triangles wrong, though the environment may ask for it.
  if (const char* driver = SDL_GetHint(SDL_HINT_RENDER_DRIVER); driver && !SDL_strcasecmp(driver, "software"))
    SDL_SetHintWithPriority(SDL_HINT_RENDER_DRIVER, "", SDL_HINT_OVERRIDE);
  for (const char* byEgl : {"0", "1"}) {
    SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, byEgl);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return false;
    // SDL's last resort, which nobody sees.
    if (SDL_GetCurrentVideoDriver() == std::string("offscreen") && !SDL_GetHint(SDL_HINT_VIDEODRIVER)) {
      SDL_SetError("there is no display");
      return false;
    }
    if (!size.x) size = FittingSize();
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // what is drawn later lies on top
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                              flags | SDL_WINDOW_OPENGL);
    if (window)
      renderer = SDL_CreateRenderer(
          window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC | SDL_RENDERER_TARGETTEXTURE);
    if (renderer) return true;
    Renderer::Close();
  }
  return false;
}

// The smallest rectangle that holds every pixel that is not clear.
Renderer::Shot CutToSeen(const Renderer::Shot& shot) {
  int left = shot.width, right = 0, top = shot.height, bottom = 0;
  for (int y = 0; y < shot.height; ++y)
    for (int x = 0; x < shot.width; ++x)
      if (shot.rgba[(size_t(y) * shot.width + x) * 4 + 3])
        left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y),
        bottom = std::max(bottom, y + 1);
  if (left >= right) return shot;
  Renderer::Shot cut{right - left, bottom - top, {}};
  for (int y = top; y < bottom; ++y) {
    auto row = shot.rgba.begin() + (long(y) * shot.width + left) * 4;
    cut.rgba.insert(cut.rgba.end(), row, row + long(cut.width) * 4);
  }
  return cut;
}

Vector2 ScreenUnits(int x, int y) {
  int width = 1, height = 1;
  SDL_GetWindowSize(window, &width, &height);
  const Vector2 units = pixels / Window::PixelsPerUnit();
  return {x * units.x / static_cast<float>(std::max(1, width)),
          units.y - y * units.y / static_cast<float>(std::max(1, height))};
}

// A phone gives the game its whole screen, whatever size was asked for.
void MeasureWindow() {
  int width = 0, height = 0;
  if (SDL_GetRendererOutputSize(renderer, &width, &height) == 0) Window::SetPixels(width, height);
}

void ShowIcon(const std::string& path) {
  const Sprite* sprite = path.empty() ? nullptr : Resources::GetSprite(path);
  if (!sprite) return;
  const SDL_Rect part{static_cast<int>(sprite->x), static_cast<int>(sprite->y),
                      static_cast<int>(sprite->width), static_cast<int>(sprite->height)};
  SDL_Surface* page =
      IMG_Load((Resources::Folder() + "/atlas/" + std::to_string(sprite->page) + ".png").c_str());
  SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormat(0, part.w, part.h, 32, SDL_PIXELFORMAT_RGBA32);
  SDL_SetSurfaceBlendMode(page, SDL_BLENDMODE_NONE);
  SDL_BlitSurface(page, &part, icon, nullptr);
  SDL_SetWindowIcon(window, icon);
  SDL_FreeSurface(icon);
  SDL_FreeSurface(page);
}

bool Translate(const SDL_Event& e, RawInput& out) {
  switch (e.type) {
    case SDL_QUIT:
      out = {RawInput::Quit, {}, {}};
      return true;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (e.button.button != SDL_BUTTON_LEFT) return false;
      out = {e.type == SDL_MOUSEBUTTONDOWN ? RawInput::Down : RawInput::Up,
             ScreenUnits(e.button.x, e.button.y),
             {}};
      return out.kind == RawInput::Up || out.at.y <= Window::Units().y;  // above the game is nothing to press
    case SDL_MOUSEMOTION:
      out = {RawInput::Move, ScreenUnits(e.motion.x, e.motion.y), {}};
      return true;
    case SDL_MOUSEWHEEL: {
      int x = 0, y = 0;
      SDL_GetMouseState(&x, &y);
      out = {RawInput::Wheel, ScreenUnits(x, y), {}, static_cast<float>(e.wheel.y)};
      return true;
    }
    case SDL_TEXTINPUT:
      out = {RawInput::Char, {}, e.text.text};
      return true;
    case SDL_KEYDOWN: {
      SDL_Keycode key = e.key.keysym.sym;
      if (key == SDLK_v && e.key.keysym.mod & (KMOD_CTRL | KMOD_GUI)) {
        char* copied = SDL_GetClipboardText();
        out = {RawInput::Char, {}, copied ? copied : ""};
        SDL_free(copied);
        return true;
      }
      const char* name = key == SDLK_BACKSPACE                        ? "Backspace"
                         : key == SDLK_RETURN || key == SDLK_KP_ENTER ? "Return"
                         : key == SDLK_ESCAPE || key == SDLK_AC_BACK  ? "Escape"
                                                                      : nullptr;
      if (name) out = {RawInput::Key, {}, name};
      return name != nullptr;
    }
    case SDL_APP_DIDENTERBACKGROUND:
      out = {RawInput::Pause, {}, {}};
      return true;
    case SDL_APP_DIDENTERFOREGROUND:
      out = {RawInput::Resume, {}, {}};
      return true;
    case SDL_WINDOWEVENT:
      if (e.window.event == SDL_WINDOWEVENT_MINIMIZED)
        out = {RawInput::Pause, {}, {}};
      else if (e.window.event == SDL_WINDOWEVENT_RESTORED)
        out = {RawInput::Resume, {}, {}};
      else if (e.window.event == SDL_WINDOWEVENT_CLOSE) {
        if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED)
          SDL_RestoreWindow(window);  // to see the question
        out = {RawInput::Close, {}, {}};
      } else
        return false;
      return true;
    default:
      return false;
  }
}
}  // namespace

// --- Window --------------------------------------------------------------------------------------

Vector2 Window::Pixels() {
  return pixels;
}
void Window::SetPixels(int width, int height) {
  pixels = {static_cast<float>(std::max(1, width)), static_cast<float>(std::max(1, height))};
}
float Window::PixelsPerUnit() {
  return std::min(pixels.x / 720, pixels.y / 1280);
}
Vector2 Window::Units() {
  const Vector2 all = pixels / PixelsPerUnit();
  return {all.x, std::min(all.y, Highest)};
}
float Window::RoomAbove() {
  return pixels.y / PixelsPerUnit() - Units().y;
}

void Window::SetTyping(const Rect& field) {
  static SDL_Rect told;
  int width = 0;
  if (window) SDL_GetWindowSize(window, &width, nullptr);
  const float points = static_cast<float>(width) / pixels.x * PixelsPerUnit();  // of the window, for one unit
  const float above = pixels.y / PixelsPerUnit() - field.yMax();
  const SDL_Rect place{RoundToInt(field.x * points), RoundToInt(above * points),
                       RoundToInt(field.width * points), RoundToInt(field.height * points)};
  if (!SDL_RectEquals(&place, &told)) SDL_SetTextInputRect(&(told = place));
}

// --- Renderer ------------------------------------------------------------------------------------

SDL_Renderer* Renderer::Get() {
  return renderer;
}

bool Renderer::Open() {
  if (renderer) return true;
  SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);  // not what a desktop sets
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody asks for events here, so Ctrl+C ends the process
  const bool opened =
      OpenRenderer("", {static_cast<int>(pixels.x), static_cast<int>(pixels.y)}, SDL_WINDOW_HIDDEN);
  SDL_ResetHint(SDL_HINT_VIDEODRIVER);
  if (!opened) LogError(std::string("Nothing can draw here: ") + SDL_GetError());
  return opened;
}

void Renderer::Close() {
  Texture::ForgetAll();
  if (renderer) SDL_DestroyRenderer(renderer);
  if (window) SDL_DestroyWindow(window);
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_QuitSubSystem(SDL_INIT_VIDEO);
  renderer = nullptr, window = nullptr, visible = false;
}

Renderer::Shot Renderer::Take(const Object* only) {
  if (!Open()) return {};
  passes::Layout();
  ThePainter().Collect(only);
  ThePainter().Paint(renderer);
  stale = true;
  Shot shot{static_cast<int>(pixels.x), static_cast<int>(pixels.y), {}};
  shot.rgba.resize(size_t(shot.width) * shot.height * 4);
  if (SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGBA32, shot.rgba.data(), shot.width * 4))
    return {};
  if (only) return CutToSeen(shot);
  for (size_t i = 3; i < shot.rgba.size(); i += 4) shot.rgba[i] = 255;  // a screen is never seen through
  return shot;
}

float Renderer::TimesOver() {
  return ThePainter().TimesOver();
}

bool Renderer::Save(const std::string& file, const std::vector<Shot>& sideBySide) {
  int width = 0, height = 0, x = 0;
  for (const Shot& shot : sideBySide) width += shot.width, height = std::max(height, shot.height);
  SDL_Surface* all = width && height
                         ? SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32)
                         : nullptr;
  for (const Shot& shot : sideBySide) {
    for (int y = 0; all && y < shot.height; ++y)
      std::copy_n(&shot.rgba[size_t(y) * shot.width * 4], shot.width * 4,
                  static_cast<Uint8*>(all->pixels) + y * all->pitch + x * 4);
    x += shot.width;
  }
  bool ok = all && IMG_SavePNG(all, file.c_str()) == 0;
  SDL_FreeSurface(all);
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
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");   // who comes from another window is heard at once
  SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");  // the game asks first
  SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait PortraitUpsideDown");
  SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");  // the input method shows what is being composed
  if (!OpenRenderer(options.title, {options.width, options.height},
                    SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI)) {
    LogError(std::string("No window can be opened: ") + SDL_GetError());
    return Loop::Quit(1);
  }
  SDL_StopTextInput();  // until a field asks: SDL begins with it, and any letter would call the input method
  ShowIcon(options.icon);
  MeasureWindow();
  visible = true;
}

void PollWindow(std::vector<RawInput>& events) {
  if (!visible) return;
  SDL_Event e;
  RawInput input;
  while (SDL_PollEvent(&e)) {
    if (e.type == SDL_RENDER_DEVICE_RESET || e.type == SDL_RENDER_TARGETS_RESET) Texture::ForgetAll();
    stale |= e.type < SDL_KEYDOWN || e.type >= SDL_RENDER_TARGETS_RESET;  // all that is no touch or key
    if (Translate(e, input)) events.push_back(input);
  }
  MeasureWindow();
}

void CloseWindow() {
  Renderer::Close();
  Font::Close();
}

void Draw() {
  if (!visible) return;
  ThePainter().Collect();
  if (ThePainter().Empty()) return;  // between two scenes the last picture stays
  if (ThePainter().Paint(renderer, stale)) SDL_RenderPresent(renderer);
  stale = false;
}

}  // namespace passes
