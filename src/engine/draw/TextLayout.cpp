#include "engine/draw/TextLayout.h"

#include "engine/base/Number.h"
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Font.h"

namespace {
constexpr float LineHeight = 1.25f, BaseLine = 0.265f;  // shares of the size; the base line counts from below

// One character with what the tags around it ask for.
struct Letter {
  char32_t code;
  float size, advance;
  bool tinted;
  Color color;
};

constexpr std::u32string_view NeverFirst = U"，。！？、；：）》」』】〉〕”’…—～·％,.!?;:)]}%";
constexpr std::u32string_view Pauses = U"，。！？；：…";
constexpr std::u32string_view Closings = U"。！？";  // dots after them lead to the next sentence
constexpr std::u32string_view NeverLast = U"（《「『【〈〔“‘([{";
// Chinese has no blanks, but these mostly end a word or begin one.
constexpr std::u32string_view Endings = U"的了吗呢吧们么己";
constexpr std::u32string_view Beginnings = U"一二两三四五六七八九十百千零第不没很最这那";

bool IsWord(char32_t c) {
  return c < 0x250 && c > ' ' && NeverFirst.find(c) == NeverFirst.npos && c != '-';
}

bool MayBreak(char32_t before, char32_t after) {
  if (before == ' ' || (after == U'…' && Closings.find(before) != Closings.npos)) return true;
  if (after == ' ') return false;
  if (IsWord(before) && IsWord(after)) return false;
  if (before < 0x80 && after < 0x80 && (before == '.' || before == ',' || before == ':') && IsWord(after))
    return false;
  return NeverFirst.find(after) == NeverFirst.npos && NeverLast.find(before) == NeverLast.npos;
}

// Reads tags into letters; an unknown tag shows as written, one never closed holds to the end.
class TagReader {
 public:
  TagReader(std::string_view text, const TextStyle& style) : text_(text), bold_(style.bold) {
    states_.push_back({style.size, false, {}, 0});
  }

  std::vector<Letter> Read(std::string& plain) {
    std::vector<Letter> letters;
    for (size_t at = 0; at < text_.size();) {
      if (text_[at] == '<' && ReadTag(at)) continue;
      size_t begin = at;
      char32_t c = NextChar(text_, at);
      if (c == '\r') continue;
      plain += text_.substr(begin, at - begin);
      const State& s = states_.back();
      float advance = c == '\n' ? 0 : Font::Advance(c == '\t' ? U' ' : c, bold_) * s.size;
      letters.push_back({c, s.size, advance, s.tinted, s.color});
    }
    return letters;
  }

 private:
  struct State {
    float size;
    bool tinted;
    Color color;
    char kind;
  };

  bool ReadTag(size_t& at) {
    size_t end = text_.find('>', at);
    if (end == text_.npos || end - at > 40) return false;
    std::string tag(text_.substr(at + 1, end - at - 1));
    State next = states_.back();
    int size = 0;
    if (tag == "/color" || tag == "/size") {
      if (!Close(tag[1])) return false;
    } else if (tag.starts_with("color=") && Color::Parse(tag.substr(6), next.color)) {
      next.tinted = true, next.kind = 'c';
      states_.push_back(next);
    } else if (tag.starts_with("size=") && TryInt(tag.substr(5), size) && size > 0) {
      next.size = static_cast<float>(std::min(size, 400)), next.kind = 's';
      states_.push_back(next);
    } else {
      return false;
    }
    at = end + 1;
    return true;
  }

  // Ends the innermost tag of that kind; crossed tags keep what the others asked for.
  bool Close(char kind) {
    for (size_t i = states_.size(); i-- > 1;)
      if (states_[i].kind == kind) {
        for (size_t j = i + 1; j < states_.size(); ++j) {
          if (kind == 's')
            states_[j].size = states_[i - 1].size;
          else
            states_[j].tinted = states_[i - 1].tinted, states_[j].color = states_[i - 1].color;
        }
        states_.erase(states_.begin() + static_cast<long>(i));
        return true;
      }
    return false;
  }

  std::string_view text_;
  bool bold_;
  std::vector<State> states_;
};

struct Row {
  size_t first, last;  // letters first to last - 1
  float width, size;
};

// Sets letters into lines no wider than the box.
class Wrapper {
 public:
  Wrapper(const std::vector<Letter>& letters, float box, float scale, float size)
      : letters_(letters), box_(box), scale_(scale), size_(size) {}

  std::vector<Row> Wrap() const {
    std::vector<Paragraph> paragraphs;
    size_t count = 0;
    for (size_t first = 0; first <= letters_.size(); first = paragraphs.back().last + 1) {
      size_t last = first;
      while (last < letters_.size() && letters_[last].code != '\n') ++last;
      paragraphs.push_back({Fill(first, last), last});
      count += paragraphs.back().starts.size();
    }
    std::vector<Row> lines;
    for (Paragraph& p : paragraphs) {
      if (count <= ShortText) BreakWell(p);
      KeepCompany(p);
      for (size_t i = 0; i < p.starts.size(); ++i)
        lines.push_back(Line(p.starts[i], i + 1 < p.starts.size() ? p.starts[i + 1] : p.last));
    }
    return lines;
  }

 private:
  static constexpr size_t ShortText = 4;     // lines; what is longer reads better as a block
  static constexpr float LeastShare = 0.4f;  // of the box, that a line which ends early still takes

  struct Paragraph {
    std::vector<size_t> starts;  // of its lines
    size_t last;
  };

  bool MayBreakAt(size_t i) const { return MayBreak(letters_[i - 1].code, letters_[i].code); }

  float Width(size_t first, size_t last) const {
    while (last > first && letters_[last - 1].code == ' ') --last;  // blanks at the end take no room
    float width = 0;
    for (size_t i = first; i < last; ++i) width += letters_[i].advance * scale_;
    return width;
  }

  Row Line(size_t first, size_t last) const {
    float size = 0;
    for (size_t i = first; i < last; ++i) size = std::max(size, letters_[i].size * scale_);
    return {first, last, Width(first, last), first == last ? size_ * scale_ : size};
  }

  // Where the lines of a paragraph begin when each takes all that it can.
  std::vector<size_t> Fill(size_t first, size_t last) const {
    std::vector<size_t> starts{first};
    float width = 0;
    size_t lastBreak = first;
    for (size_t i = first; i < last; ++i) {
      if (i > first && MayBreakAt(i)) lastBreak = i;
      width += letters_[i].advance * scale_;
      if (box_ > 0 && width > box_ + 0.01f && i > first && letters_[i].code != ' ') {
        first = lastBreak > first ? lastBreak : i;
        starts.push_back(first);
        lastBreak = first;
        width = 0;
        for (size_t j = first; j <= i; ++j) width += letters_[j].advance * scale_;
      }
    }
    return starts;
  }

  // A short text breaks where its reader pauses, or else not within a coloured name or what looks like a
  // word.
  void BreakWell(Paragraph& paragraph) const {
    for (size_t i = 1; i < paragraph.starts.size(); ++i) {
      const auto pauses = [&](size_t at) { return Pauses.find(letters_[at - 1].code) != Pauses.npos; };
      const auto leads = [&](size_t at) {  // two dots after a whole sentence
        return letters_[at - 1].code == U'…' && at > 2 &&
               Closings.find(letters_[at - 3].code) != Closings.npos;
      };
      BreakEarlier(paragraph, i, [&](size_t at) { return pauses(at) && !leads(at); });
      BreakEarlier(paragraph, i, pauses);
      BreakEarlier(paragraph, i, [&](size_t at) {
        const Letter &before = letters_[at - 1], &after = letters_[at];
        return !(before.tinted && after.tinted) && before.code != after.code &&
               Beginnings.find(before.code) == Beginnings.npos && Endings.find(after.code) == Endings.npos;
      });
    }
  }

  // Line i begins at the last such place that costs no line and leaves the one before it long enough.
  void BreakEarlier(Paragraph& paragraph, size_t i, auto&& wanted) const {
    std::vector<size_t>& starts = paragraph.starts;
    for (size_t at = starts[i]; at > starts[i - 1] && Width(starts[i - 1], at) >= box_ * LeastShare; --at) {
      if (!wanted(at) || !MayBreakAt(at)) continue;
      const std::vector<size_t> rest = Fill(at, paragraph.last);
      if (i + rest.size() <= starts.size()) {
        starts.resize(i);
        starts.insert(starts.end(), rest.begin(), rest.end());
      }
      return;
    }
  }

  // No character stands alone on a paragraph's last line: the line above gives it company.
  void KeepCompany(Paragraph& paragraph) const {
    std::vector<size_t>& starts = paragraph.starts;
    size_t first = starts.back();
    if (starts.size() < 2 || first - starts[starts.size() - 2] < 6) return;
    for (size_t i = first + 1; i < paragraph.last; ++i)
      if (NeverFirst.find(letters_[i].code) == NeverFirst.npos) return;
    size_t from = first - 1;
    while (from > first - 4 && !MayBreakAt(from)) --from;
    if (MayBreakAt(from)) starts.back() = from;
  }

  const std::vector<Letter>& letters_;
  float box_, scale_, size_;
};

Vector2 SizeOf(const std::vector<Row>& lines) {
  Vector2 size;
  for (const Row& line : lines) size.x = std::max(size.x, line.width), size.y += line.size * LineHeight;
  return size;
}
}  // namespace

TextLayout::TextLayout(std::string_view text, const TextStyle& style) : style_(style) {
  std::vector<Letter> letters = TagReader(text, style).Read(plain);
  std::vector<Row> set = Wrapper(letters, style.width, 1, style.size).Wrap();
  if (style.least > 0 && style.least < style.size && style.width > 0) {
    auto fits = [&] {
      size = SizeOf(set);
      return size.x <= style.width + 0.5f && (style.height <= 0 || size.y <= style.height + 0.5f);
    };
    for (float s = style.size; !fits() && s > style.least;) {
      s = std::max(s - 1, style.least);
      scale = s / style.size;
      set = Wrapper(letters, style.width, scale, style.size).Wrap();
    }
  }
  size = SizeOf(set);
  lines = static_cast<int>(set.size());
  chars = static_cast<int>(letters.size());

  glyphs.reserve(letters.size());
  float y = style.height * style.rise + size.y * (1 - style.rise);
  for (const Row& line : set) {
    y -= line.size * LineHeight;
    float x = (style.width - line.width) * style.align;
    for (size_t i = line.first; i < line.last; ++i) {
      const Letter& l = letters[i];
      if (l.code != ' ' && l.code != 0x3000 && l.code != '\t')
        glyphs.push_back(
            {l.code, x, y + line.size * BaseLine, l.size * scale, static_cast<int>(i), l.tinted, l.color});
      x += l.advance * scale;
    }
  }
}

const TextLayout& TextLayout::Of(const Text& text) {
  return DrawAccess::Layout(text);
}
