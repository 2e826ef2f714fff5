// A small asset folder of its own for every test, and the finger of a player.
#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TemplateStore.h"
#include "engine/ui/Widgets.h"

class UiTest : public testing::Test {
 protected:
  void SetUp() override {
    folder_ = std::filesystem::temp_directory_path() / ("ui-test-" + std::to_string(getpid()));
    std::filesystem::remove_all(folder_);
    std::filesystem::create_directories(folder_ / "Prefab");
    TemplateStore::Forget();
    Loop::OpenForTest(folder_.string());
    ClearLogErrors();
  }
  void TearDown() override {
    Loop::CloseForTest();
    std::filesystem::remove_all(folder_);
  }

  void Write(const std::string& path, const std::string& text) {
    std::filesystem::path file = folder_ / (path + ".yaml");
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file) << text;
    TemplateStore::Forget();
  }
  Object* Make(const std::string& text, Object* parent = nullptr) {
    Write("Prefab/Test", text);
    return Resources::Create("Prefab/Test", parent);
  }
  // A screen canvas with what the text says below it.
  Object* Screen(const std::string& text) { return Make("order: 1\n" + text); }

  static void Send(std::vector<RawInput> events) { passes::Input(events); }
  static void Down(Vector2 at) { Send({{RawInput::Down, at, ""}}); }
  static void Move(Vector2 at) { Send({{RawInput::Move, at, ""}}); }
  static void Up(Vector2 at) { Send({{RawInput::Up, at, ""}}); }
  // Until another button under the same finger takes a press.
  static void Rest() {
    for (int i = 0; i < 5; ++i) Loop::Frame(0.1f);
  }
  static void Tap(Vector2 at) {
    Rest();
    Down(at);
    Up(at);
  }
  static void Tap(const Object* object) { Tap(object->element()->WorldRect().Center()); }

  std::filesystem::path folder_;
};
