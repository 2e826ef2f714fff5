/*
 * Holds, reads, writes and compares JSON values. A scalar lives in text_, a list or object in a
 * body_ that copies share until one of them changes. Changes go through Own, which gives the value
 * a body of its own and marks it lent, as the caller may keep a reference into it; the copy
 * constructor looks at that mark. Parse feeds JsonReader, which builds the tree from the inside
 * out. Reading what is absent gives a shared empty value, while adding to a value of the wrong
 * kind throws.
 */
#include "engine/base/Json.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/base/Number.h"

namespace {

// Deeper texts are no data of ours, and would only exhaust the stack.
constexpr size_t MaxDepth = 200;

void WriteEscape(std::string& out, unsigned char c) {
  constexpr char hex[] = "0123456789abcdef";
  switch (c) {
    case '"':
      out += "\\\"";
      break;
    case '\\':
      out += "\\\\";
      break;
    case '\n':
      out += "\\n";
      break;
    case '\r':
      out += "\\r";
      break;
    case '\t':
      out += "\\t";
      break;
    default:
      out += "\\u00", out += hex[c >> 4], out += hex[c & 15];
  }
}

void WriteText(std::string& out, std::string_view text) {
  out += '"';
  size_t copied = 0;  // runs without anything special are copied in one go
  for (size_t at = 0; at < text.size();) {
    size_t from = at;
    unsigned char c = text[at];
    if (c >= 0x80) {
      // NextChar moves `at` on, and 0xFFFD stands for bytes that are no valid UTF-8. A real U+FFFD
      // comes through here too and is written as itself.
      if (NextChar(text, at) != 0xFFFD) continue;
    } else {
      ++at;
      if (c >= 0x20 && c != '"' && c != '\\') continue;
    }
    // For ab"c the quote stands at 2: ab is copied, the quote escaped, and c waits for the next
    // copy.
    out += text.substr(copied, from - copied);
    copied = at;
    if (c >= 0x80)
      out += "\uFFFD";
    else
      WriteEscape(out, c);
  }
  out += text.substr(copied);
  out += '"';
}

void NewLine(std::string& out, int indent) {
  if (indent < 0) return;
  out += '\n';
  out.append(2 * indent, ' ');
}

// References to these are returned for what is absent, so a chain of reads needs no check at each
// step.
const Json Null;
const std::vector<Json> NoItems;
const Dic<std::string, Json> NoEntries;

}  // namespace

struct Json::Body {
  std::vector<Json> items;
  Dic<std::string, Json> entries;
  // Somebody may hold a reference into this body, so the next copy of the value must not share it.
  bool lent = false;
};

// Builds a Json from the events of the JSON parser.
class JsonReader : public nlohmann::json_sax<nlohmann::json> {
 public:
  explicit JsonReader(std::string_view text, std::string_view source) : text_(text), source_(source) {}

  bool null() override { return Put(Json()); }
  bool boolean(bool value) override { return Put(Json(value)); }
  bool number_integer(number_integer_t value) override { return Put(Json(value)); }
  bool number_unsigned(number_unsigned_t value) override { return Put(Json(value)); }
  bool number_float(number_float_t value, const string_t&) override { return Put(Json(value)); }
  bool string(string_t& value) override { return Put(Json(std::move(value))); }
  bool binary(binary_t&) override { return false; }
  bool start_object(size_t) override { return Open(Json::Kind::Object); }
  // Each open container has its own slot in keys_, lists too, so a key survives while its nested
  // value is read.
  bool key(string_t& value) override {
    keys_.back() = std::move(value);
    return true;
  }
  bool end_object() override { return Close(); }
  bool start_array(size_t) override { return Open(Json::Kind::Array); }
  bool end_array() override { return Close(); }

  bool parse_error(size_t position, const std::string&, const nlohmann::json::exception& error) override {
    std::string_view what = error.what();
    if (size_t colon = what.find(": "); colon != what.npos) what.remove_prefix(colon + 2);
    Fail(position, what);
  }

  Json Take() { return std::move(root_); }

 private:
  bool Put(Json value) {
    if (open_.empty()) {
      root_ = std::move(value);
    } else if (Json& parent = open_.back(); parent.IsArray()) {
      parent.body_->items.push_back(std::move(value));
    } else {
      // A repeated key keeps its first place and takes the last value.
      parent.body_->entries.Set(std::move(keys_.back()), std::move(value));
    }
    return true;
  }
  bool Open(Json::Kind kind) {
    // 200 levels may be open, and the next one fails. Position 0 leaves line and column out of the
    // message.
    if (open_.size() >= MaxDepth) Fail(0, "lists and objects are nested too deeply");
    open_.push_back(Json(kind, {}));
    open_.back().body_ = std::make_shared<Json::Body>();
    keys_.emplace_back();
    return true;
  }
  bool Close() {
    Json value = std::move(open_.back());
    // Popped before Put, so that the value goes into its parent or, with none left, becomes the
    // root.
    open_.pop_back();
    keys_.pop_back();
    return Put(std::move(value));
  }
  [[noreturn]] void Fail(size_t position, std::string_view what) const {
    std::string where(source_);
    if (position > 0) {
      std::string_view before = text_.substr(0, std::min(position - 1, text_.size()));
      size_t line = std::count(before.begin(), before.end(), '\n') + 1;
      size_t column = before.size() - (before.rfind('\n') + 1) + 1;  // npos + 1 is 0
      if (!where.empty()) where += ':';
      where += std::to_string(line) + ':' + std::to_string(column);
    }
    throw ParseError(where + ": " + std::string(what));
  }

  std::string_view text_, source_;
  Json root_;
  std::vector<Json> open_;
  std::vector<std::string> keys_;
};

// JSON cannot write infinity or NaN, so they become 0.
Json::Json(float value) : kind_(Kind::Number), text_(std::isfinite(value) ? ToText(value) : "0") {}
Json::Json(double value) : kind_(Kind::Number), text_(std::isfinite(value) ? ToText(value) : "0") {}

Json::Json(const Json& o) : kind_(o.kind_), text_(o.text_) {
  if (!o.body_) return;
  // After Json& x = a["k"]; Json b = a; a later x = 5 must not reach b, so a lent body is copied
  // at once. Its nested values pass through this constructor as well.
  if (o.body_->lent) {
    body_ = std::make_shared<Body>(*o.body_);
    body_->lent = false;
  } else {
    body_ = o.body_;
  }
}
// Leaves the source null. Being noexcept lets a growing vector move its items instead of copying
// them.
Json::Json(Json&& o) noexcept
    : kind_(std::exchange(o.kind_, Kind::Null)), text_(std::move(o.text_)), body_(std::move(o.body_)) {}
// The argument is a value of its own, so j = j["a"] works although the old body may die with it.
Json& Json::operator=(Json o) noexcept {
  kind_ = o.kind_;
  text_.swap(o.text_);
  body_.swap(o.body_);
  return *this;
}

Json Json::Array(std::initializer_list<Json> items) {
  Json json(Kind::Array, {});
  json.body_ = std::make_shared<Body>();
  json.body_->items = items;
  return json;
}
Json Json::Object(std::initializer_list<std::pair<std::string_view, Json>> entries) {
  Json json(Kind::Object, {});
  json.body_ = std::make_shared<Body>();
  json.body_->entries = entries;
  return json;
}

// The body for a change: null turns into `kind`, and a body that copies share is taken apart first.
Json::Body& Json::Own(Kind kind) {
  if (kind_ == Kind::Null) {
    kind_ = kind;
    body_ = std::make_shared<Body>();
  }
  if (kind_ != kind)
    throw ParseError((kind == Kind::Array ? "not a list: " : "not an object: ") + AsString());
  if (body_.use_count() > 1) body_ = std::make_shared<Body>(*body_);
  body_->lent = true;
  return *body_;
}

Json Json::Parse(std::string_view text, std::string_view source) {
  JsonReader reader(text, source);
  // The result needs no test: a syntax error leaves through Fail as a ParseError.
  nlohmann::json::sax_parse(text.begin(), text.end(), &reader);
  return reader.Take();
}

std::string Json::Write() const {
  std::string out;
  WriteTo(out, -1);
  return out;
}
std::string Json::WritePretty() const {
  std::string out;
  WriteTo(out, 0);
  return out + '\n';
}

void Json::WriteTo(std::string& out, int indent) const {
  // `indent` is the depth of the closing bracket, `inner` that of the contents; -1 stays -1 and
  // keeps everything on one line.
  int inner = indent < 0 ? -1 : indent + 1;
  bool first = true;
  auto next = [&] {
    if (!first) out += ',';
    first = false;
    NewLine(out, inner);
  };
  switch (kind_) {
    case Kind::Null:
      out += "null";
      break;
    case Kind::Bool:
    case Kind::Number:
      out += text_;
      break;
    case Kind::String:
      WriteText(out, text_);
      break;
    case Kind::Array:
      out += '[';
      for (auto& item : Items()) next(), item.WriteTo(out, inner);
      if (!first) NewLine(out, indent);
      out += ']';
      break;
    case Kind::Object:
      out += '{';
      for (auto& [key, value] : Entries()) {
        next();
        WriteText(out, key);
        out += indent < 0 ? ":" : ": ";
        value.WriteTo(out, inner);
      }
      if (!first) NewLine(out, indent);
      out += '}';
  }
}

std::string Json::AsString() const {
  switch (kind_) {
    case Kind::Null:
      return {};
    case Kind::Bool:
      // Differs from Write, which gives true and false.
      return text_ == "true" ? "True" : "False";
    case Kind::Number:
    case Kind::String:
      return text_;
    default:
      return Write();
  }
}
int Json::AsInt() const {
  return body_ ? ParseInt(Write()) : ParseInt(text_);
}
long long Json::AsLong() const {
  return body_ ? ParseLong(Write()) : ParseLong(text_);
}
float Json::AsFloat() const {
  return body_ ? ParseFloat(Write()) : ParseFloat(text_);
}
bool Json::AsBool() const {
  return body_ ? ParseBool(Write()) : ParseBool(text_);
}

const Dic<std::string, Json>& Json::Entries() const& {
  return body_ && IsObject() ? body_->entries : NoEntries;
}
const std::vector<Json>& Json::Items() const& {
  return body_ && IsArray() ? body_->items : NoItems;
}

bool Json::Has(std::string_view key) const {
  return Entries().Has(std::string(key));
}
const Json& Json::operator[](std::string_view key) const& {
  auto* value = Entries().Find(std::string(key));
  return value ? *value : Null;
}
// Chosen for a non-const lvalue even when it is only read, and then adds a null entry for a new
// key. Has, Str and the like never add one.
Json& Json::operator[](std::string_view key) & {
  return Own(Kind::Object).entries[std::string(key)];
}
bool Json::Remove(std::string_view key) {
  // Has comes first, so that a missing key neither throws on a wrong kind nor splits a shared
  // body.
  return Has(key) && Own(Kind::Object).entries.Remove(std::string(key));
}
std::vector<std::string> Json::Keys() const {
  return Entries().Keys();
}

std::string Json::Str(std::string_view key, std::string_view otherwise) const {
  auto& value = (*this)[key];
  // A key that holds null counts as absent, here and in the four methods below.
  return value.IsNull() ? std::string(otherwise) : value.AsString();
}
int Json::Int(std::string_view key, int otherwise) const {
  auto& value = (*this)[key];
  return value.IsNull() ? otherwise : value.AsInt();
}
long long Json::Long(std::string_view key, long long otherwise) const {
  auto& value = (*this)[key];
  return value.IsNull() ? otherwise : value.AsLong();
}
float Json::Float(std::string_view key, float otherwise) const {
  auto& value = (*this)[key];
  return value.IsNull() ? otherwise : value.AsFloat();
}
bool Json::Bool(std::string_view key, bool otherwise) const {
  auto& value = (*this)[key];
  return value.IsNull() ? otherwise : value.AsBool();
}

size_t Json::Count() const {
  return IsObject() ? Entries().Count() : Items().size();
}
const Json& Json::operator[](int index) const& {
  auto& items = Items();
  return index >= 0 && static_cast<size_t>(index) < items.size() ? items[index] : Null;
}
Json& Json::operator[](int index) & {
  // Tested here because Own would turn null into a list. A negative index becomes a huge size_t,
  // for which at() throws.
  if (!IsArray()) throw std::out_of_range("no list: " + AsString());
  return Own(Kind::Array).items.at(index);
}
void Json::Add(Json item) {
  Own(Kind::Array).items.push_back(std::move(item));
}

bool operator==(const Json& a, const Json& b) {
  // The number 5 equals the string "5", as both keep the same text; true and "true" differ.
  auto scalar = [](const Json& j) { return j.kind_ == Json::Kind::Number || j.kind_ == Json::Kind::String; };
  if (a.kind_ != b.kind_ && !(scalar(a) && scalar(b))) return false;
  if (a.text_ != b.text_) return false;
  // Objects with the same entries in another order are unequal, since Dic compares in order.
  return a.body_ == b.body_ || (a.Items() == b.Items() && a.Entries() == b.Entries());
}
