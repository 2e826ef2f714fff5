#include "core/values/DataEncrypt.h"

#include "engine/base/Number.h"
#include "engine/service/Cipher.h"

DataEncrypt::Algorithm::Algorithm(std::string key) : key_(std::move(key)) {
  Cipher::Encrypt("", key_);
}

std::string DataEncrypt::Algorithm::Encrypt(const std::string& text) const {
  return Cipher::Encrypt(text, key_);
}

std::string DataEncrypt::Algorithm::Decrypt(const std::string& base64) const {
  std::string text;
  if (!Cipher::Decrypt(base64, key_, text))
    throw ParseError("an enciphered text is damaged, or has another key");
  return text;
}

Shared<DataEncrypt::Algorithm> DataEncrypt::GetAlgorithm(const std::string& key) {
  return encryptAlgorithm_ = std::make_shared<Algorithm>(key);
}
