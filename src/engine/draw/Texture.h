// Pixels that are drawn: read from a file or made in memory, and handed to the renderer when first shown.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

struct SDL_Surface;
struct SDL_Texture;

class Texture {
 public:
  explicit Texture(std::string file) : file_(std::move(file)) {}
  Texture(int width, int height);
  ~Texture() { Forget(), Keep(nullptr); }
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  int Width() { return Measure(), width_; }
  int Height() { return Measure(), height_; }
  // Reads those that have not been shown yet, several at a time: the first picture of a scene. Then others
  // that nobody sees any more make room.
  static void ReadAll(const std::vector<Texture*>& textures);
  // For the renderer; nullptr when it cannot be read. Grey is a second copy, made when first asked for.
  SDL_Texture* Get(bool gray = false);
  bool Changed(bool gray = false) const;  // since the renderer got it
  // Half as wide and high, for what is painted much smaller than it was drawn; made when first shown.
  Texture* Half();
  bool Solid(int x, int y);  // alpha of 0.1 or more
  // The part of a sprite. Whether it is opaque is known as soon as the file has been read.
  void AddPart(int x, int y, int width, int height) { parts_.push_back({x, y, width, height}); }
  bool IsPartOpaque(int x, int y) const;  // the part that begins there

  // Replaces a part of one made in memory; rows from above, with transparent colours left as they are.
  void Write(int x, int y, int width, int height, const uint8_t* rgba);

  static size_t BytesShown();  // that the renderer holds
  void Forget();               // the renderer's copies
  static void ForgetAll();     // before the renderer ends

 private:
  struct Part {
    int x, y, width, height;
    bool opaque = false;
  };
  bool IsOpaque(const Part& part) const;
  static void MakeRoom(const std::vector<Texture*>& coming);
  size_t Held() const;  // bytes, by the renderer
  void Measure();       // by the head of the file
  void Load();
  bool Read();
  void Keep(SDL_Surface* pixels);  // in place of those before
  SDL_Texture* Make(std::span<const uint8_t> rgba);
  std::string file_;  // empty: made in memory
  int halvings_ = 0;  // of what stands in the file
  std::unique_ptr<Texture> half_;
  int width_ = 0, height_ = 0;
  SDL_Surface* surface_ = nullptr;  // of one read from a file only until the renderer has it
  std::span<uint8_t> rgba_;         // its pixels
  std::vector<bool> solid_;
  std::vector<Part> parts_;
  SDL_Texture *plain_ = nullptr, *gray_ = nullptr;
  long long frame_ = -1;  // in which it was last seen
  int dirtyLeft_ = 0, dirtyTop_ = 0, dirtyRight_ = 0, dirtyBottom_ = 0;
};
