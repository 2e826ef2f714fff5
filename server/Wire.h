// The game's wire format: a form post with the one field "data", enciphered JSON in, code and enciphered JSON
// out.
#pragma once

#include <string>
#include <string_view>

#include "engine/base/Json.h"

struct Reply {
  std::string code = "100";
  Json data;  // null: none
};

namespace wire {

// The request in a form's body. Throws ParseError for anything else.
Json Read(std::string_view body, std::string_view key);
std::string Write(const Reply& reply, std::string_view key);

}  // namespace wire
