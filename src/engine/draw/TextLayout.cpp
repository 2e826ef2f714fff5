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
constexpr std::u32string_view NeverLast = U"（《「『【〈〔“‘([{";

bool IsWord(char32_t c) {
  return c < 0x250 && c > ' ' && NeverFirst.find(c) == NeverFirst.npos && c != '-';
}

bool MayBreak(char32_t before, char32_t after) {
  if (before == ' ') return true;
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

std::vector<Row> Wrap(const std::vector<Letter>& letters, float box, float scale, float size) {
  std::vector<Row> lines;
  size_t first = 0;
  auto row = [&](size_t from, size_t last) {
    size_t seen = last;
    while (seen > from && letters[seen - 1].code == ' ') --seen;  // blanks at the end take no room
    Row line{from, last, 0, 0};
    for (size_t i = from; i < seen; ++i) line.width += letters[i].advance * scale;
    for (size_t i = from; i < last; ++i) line.size = std::max(line.size, letters[i].size * scale);
    if (from == last) line.size = size * scale;
    return line;
  };
  auto end = [&](size_t last, size_t next) {
    lines.push_back(row(first, last));
    first = next;
  };
  // No character stands alone on a paragraph's last line: the line above gives it company.
  auto endParagraph = [&](size_t last, size_t next) {
    auto isMark = [](const Letter& letter) { return NeverFirst.find(letter.code) != NeverFirst.npos; };
    if (first < last && !lines.empty() && lines.back().last == first && first - lines.back().first >= 6 &&
        std::all_of(letters.begin() + static_cast<long>(first) + 1, letters.begin() + static_cast<long>(last),
                    isMark)) {
      size_t from = first - 1;
      while (from > first - 4 && !MayBreak(letters[from - 1].code, letters[from].code)) --from;
      if (MayBreak(letters[from - 1].code, letters[from].code)) {
        lines.back() = row(lines.back().first, from);
        first = from;
      }
    }
    end(last, next);
  };
  float width = 0;
  size_t lastBreak = 0;
  for (size_t i = 0; i < letters.size(); ++i) {
    if (letters[i].code == '\n') {
      endParagraph(i, i + 1);
      width = 0, lastBreak = first;
      continue;
    }
    if (i > first && MayBreak(letters[i - 1].code, letters[i].code)) lastBreak = i;
    width += letters[i].advance * scale;
    if (box > 0 && width > box + 0.01f && i > first && letters[i].code != ' ') {
      size_t next = lastBreak > first ? lastBreak : i;
      end(next, next);
      lastBreak = first;
      width = 0;
      for (size_t j = first; j <= i; ++j) width += letters[j].advance * scale;
    }
  }
  if (first < letters.size() || lines.empty() || letters.back().code == '\n')
    endParagraph(letters.size(), letters.size());
  return lines;
}

Vector2 SizeOf(const std::vector<Row>& lines) {
  Vector2 size;
  for (const Row& line : lines) size.x = std::max(size.x, line.width), size.y += line.size * LineHeight;
  return size;
}
}  // namespace

TextLayout::TextLayout(std::string_view text, const TextStyle& style) : style_(style) {
  std::vector<Letter> letters = TagReader(text, style).Read(plain);
  std::vector<Row> set = Wrap(letters, style.width, 1, style.size);
  if (style.least > 0 && style.least < style.size && style.width > 0) {
    auto fits = [&] {
      size = SizeOf(set);
      return size.x <= style.width + 0.5f && (style.height <= 0 || size.y <= style.height + 0.5f);
    };
    for (float s = style.size; !fits() && s > style.least;) {
      s = std::max(s - 1, style.least);
      scale = s / style.size;
      set = Wrap(letters, style.width, scale, style.size);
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
