#include "Wire.h"

#include "engine/base/Number.h"
#include "engine/service/Cipher.h"

namespace {

int HexDigit(char c) {
  if (c >= '0' && c <= '9') return c - '0';
  c = static_cast<char>(c | 32);
  return c >= 'a' && c <= 'f' ? c - 'a' + 10 : -1;
}

std::string Unescape(std::string_view text) {
  std::string plain(text.size(), '\0');
  size_t length = 0;
  for (size_t i = 0; i < text.size(); ++i) {
    char c = text[i] == '+' ? ' ' : text[i];
    int high = c == '%' && i + 2 < text.size() ? HexDigit(text[i + 1]) : -1,
        low = high >= 0 ? HexDigit(text[i + 2]) : -1;
    if (low >= 0) c = static_cast<char>(high << 4 | low), i += 2;
    plain[length++] = c;
  }
  plain.resize(length);
  return plain;
}

}  // namespace

Json wire::Read(std::string_view body, std::string_view key) {
  constexpr std::string_view Field = "data=";
  std::string text;
  if (!body.starts_with(Field) || body.find('&') != body.npos)
    throw ParseError("not the one form field that was expected");
  if (!Cipher::Decrypt(Unescape(body.substr(Field.size())), key, text)) throw ParseError("does not decipher");
  Json request = Json::Parse(text, "request");
  if (!request.IsObject()) throw ParseError("not an object");
  return request;
}

std::string wire::Write(const Reply& reply, std::string_view key) {
  Json data = reply.data.IsNull() ? Json(0) : Json(Cipher::Encrypt(reply.data.Write(), key));
  return Json::Object({{"code", Json::Object({{"code", reply.code}})}, {"data", data}}).Write();
}
