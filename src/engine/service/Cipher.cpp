#include "engine/service/Cipher.h"

#include <openssl/evp.h>

#include <array>
#include <memory>

#include "engine/base/Number.h"

namespace {

const char Alphabet[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// The value of every letter of the alphabet, -1 for all other bytes.
const std::array<signed char, 256> SixBits = [] {
  std::array<signed char, 256> values;
  values.fill(-1);
  for (int i = 0; i < 64; ++i) values[static_cast<unsigned char>(Alphabet[i])] = static_cast<signed char>(i);
  return values;
}();

const EVP_CIPHER* AesFor(std::string_view key) {
  switch (key.size()) {
    case 16:
      return EVP_aes_128_ecb();
    case 24:
      return EVP_aes_192_ecb();
    case 32:
      return EVP_aes_256_ecb();
  }
  throw ParseError("a cipher key has 16, 24 or 32 bytes, not " + std::to_string(key.size()));
}

// One pass over the whole text. False when the cipher text or its padding is damaged.
bool Run(bool encrypt, std::string_view in, std::string_view key, std::string& out) {
  std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> run(EVP_CIPHER_CTX_new(),
                                                                      EVP_CIPHER_CTX_free);
  auto bytes = [](std::string_view t) { return reinterpret_cast<const unsigned char*>(t.data()); };
  out.assign(in.size() + 16, '\0');
  auto* to = reinterpret_cast<unsigned char*>(out.data());
  int done = 0, rest = 0;
  bool fine = EVP_CipherInit_ex(run.get(), AesFor(key), nullptr, bytes(key), nullptr, encrypt) &&
              EVP_CipherUpdate(run.get(), to, &done, bytes(in), static_cast<int>(in.size())) &&
              EVP_CipherFinal_ex(run.get(), to + done, &rest);
  out.resize(fine ? static_cast<size_t>(done + rest) : 0);
  return fine;
}

}  // namespace

std::string Cipher::Encrypt(std::string_view plain, std::string_view key) {
  std::string bytes;
  Run(true, plain, key, bytes);
  return ToBase64(bytes);
}

bool Cipher::Decrypt(std::string_view base64, std::string_view key, std::string& plain) {
  std::string bytes;
  return FromBase64(base64, bytes) && Run(false, bytes, key, plain);
}

std::string Cipher::ToBase64(std::string_view bytes) {
  std::string text;
  text.reserve((bytes.size() + 2) / 3 * 4);
  for (size_t i = 0; i < bytes.size(); i += 3) {
    size_t n = std::min<size_t>(3, bytes.size() - i);
    unsigned three = 0;
    for (size_t k = 0; k < 3; ++k)
      three = three << 8 | (k < n ? static_cast<unsigned char>(bytes[i + k]) : 0);
    for (size_t k = 0; k < 4; ++k) text += k <= n ? Alphabet[three >> (18 - 6 * k) & 63] : '=';
  }
  return text;
}

bool Cipher::FromBase64(std::string_view text, std::string& bytes) {
  if (text.size() % 4 != 0) return false;
  size_t padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
  text.remove_suffix(padding);
  bytes.resize(text.size() * 3 / 4);
  size_t length = 0;
  unsigned held = 0;
  int bits = 0;
  for (char c : text) {
    int six = SixBits[static_cast<unsigned char>(c)];
    if (six < 0) return false;
    held = held << 6 | static_cast<unsigned>(six);
    if ((bits += 6) >= 8) bytes[length++] = static_cast<char>(held >> (bits -= 8) & 255);
  }
  return true;
}
