// How one object of a template is made: its place, and steps that add its components with their values.
//
// The constructor holds the vocabulary of docs/templates.md; a new key belongs there, into the function of
// its component, and into that page.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/base/Vector2.h"
#include "engine/scene/Object.h"
#include "engine/ui/Template.h"

struct Part;

struct Plan {
  using Step = std::function<void(Object&)>;

  explicit Plan(const Part& part);

  std::string path, name, tag, layer;
  bool off = false, scaled = false;
  bool onCanvas = false, inWorld = false;  // both false: as its parent
  bool screen = false;                     // carries a screen canvas
  float turn = 0;
  Vector2 scale{1, 1};

  struct Place {
    Vector2 at, size{100, 100}, low{0.5f, 0.5f}, high{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vector2 hold{0.5f, 0.5f};  // the point of the element itself that `at` leads to
    float left = 0, bottom = 0, right = 0, top = 0;
    bool hasSize = false;
    std::string sprite;  // gives the size when none is written
    void HoldAnchor();
    void Apply(Element& element) const;
  } place;

  std::vector<Step> before, after;  // its children
  std::vector<Plan> children;

 private:
  void ReadPlace(const Values& v);
  void ReadAnchor(const Values& v);
  void ReadElement(const Values& v);
  void ReadCanvas(const Values& v);
  void ReadImage(const Values& v);
  void ReadText(const Values& v);
  void ReadLayout(const Values& v);
  void ReadWidgets(const Values& v);
  void ReadWorld(const Values& v);
  void ReadPicture(const Values& v);
  void ReadCollider(const Values& v);
  void ReadLine(const Values& v);
  void ReadParticles(const Values& v);
  void ReadCamera(const Values& v);
  void ReadClips(const Values& v);
  void ReadBehaviours(const Values& v);

  template <class F>
  void Before(F step) {
    before.emplace_back(std::move(step));
  }
  template <class F>
  void After(F step) {
    after.emplace_back(std::move(step));
  }
};
