// Templates and the theme as their authors wrote them, with everything that `like` takes over worked in.
//
// Reads files when they are first asked for. Resources::Create makes objects of it (Create.cpp).
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Vector2.h"
#include "engine/ui/Yaml.h"

// One object of a template.
struct Part {
  std::string name;
  Yaml values;  // a map
  std::vector<Part> children;

  Part& Child(std::string_view childName);  // made when missing
  const Part* Find(std::string_view path) const;
};

class TemplateStore {
 public:
  static bool Has(std::string_view path);
  static const Part* Find(std::string_view path);  // nullptr when missing
  static std::vector<std::string> Paths();         // of all templates, as written

  static bool NamedColor(const std::string& name, Color& out);
  // What is drawn for a text's colour that could not be read on paper, or on dark ground.
  static Color Readable(Color asked, bool onPaper);
  // The same for an image that is tinted with a pure colour of the screen.
  static Color Dye(Color asked);

  static void Forget();          // all are read anew: files have changed
  static unsigned Generation();  // counts how often that happened
};

std::string NearestWord(std::string_view word,
                        const std::vector<std::string_view>& known);  // empty: none is near
