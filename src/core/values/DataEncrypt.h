// Builds the one cipher of the game: AES in ECB mode with PKCS7 padding under the bytes of a key text.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"

class DataEncrypt {
 public:
  // A key of 16, 24 or 32 bytes; any other is refused with a ParseError.
  class Algorithm {
   public:
    explicit Algorithm(std::string key);
    std::string Encrypt(const std::string& text) const;    // Base64
    std::string Decrypt(const std::string& base64) const;  // throws ParseError when it is damaged

   private:
    std::string key_;
  };
  static Shared<Algorithm> GetAlgorithm(const std::string& key);
  static inline Shared<Algorithm> encryptAlgorithm_;  // the last one built
};
