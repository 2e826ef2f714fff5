// AES (ECB, PKCS7) with a key of 16, 24 or 32 bytes, and Base64: the server's messages and local records.
#pragma once

#include <string>
#include <string_view>

class Cipher {
 public:
  static std::string Encrypt(std::string_view plain, std::string_view key);  // Base64 of the cipher text
  static bool Decrypt(std::string_view base64, std::string_view key,
                      std::string& plain);  // false when damaged
  static std::string ToBase64(std::string_view bytes);
  static bool FromBase64(std::string_view text, std::string& bytes);
};
