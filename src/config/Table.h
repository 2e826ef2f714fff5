// A configuration table, as code reads it:
//
//   auto& port = KeldConfig::KXPortCfg["7015"];
//   port.Str("name"); port.Int("lv"); port.Float("rate"); port.Texts("message");
//   for (auto& [id, port] : KeldConfig::KXPortCfg) ...          in the order of the file
//   if (auto* port = KeldConfig::KXPortCfg.Find(id)) ...        for rows that may be missing
//
// Cells are parsed once, when the table is loaded. Asking for a row or a cell that is not there, or a number
// that is none, throws ParseError naming table, row and column; give a default for columns that rows may
// lack.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Shared.h"

class Row {
 public:
  const std::string& Id() const { return id_; }
  bool Has(std::string_view column) const { return Find(column) != nullptr; }

  const std::string& Str(std::string_view column) const { return Get(column).text; }
  int Int(std::string_view column) const;
  float Float(std::string_view column) const;
  const std::vector<std::string>& Texts(std::string_view column) const {
    return Get(column).texts;
  }  // a JSON list

  std::string Str(std::string_view column, std::string_view otherwise) const;
  int Int(std::string_view column, int otherwise) const { return Has(column) ? Int(column) : otherwise; }
  float Float(std::string_view column, float otherwise) const {
    return Has(column) ? Float(column) : otherwise;
  }

  // For tables whose records are single values (fame, texts).
  const std::string& AsString() const { return Str(""); }
  int AsInt() const { return Int(""); }

  std::vector<std::string> Columns() const;  // those this row has

 private:
  friend class Table;
  struct Columns_;  // of the whole table
  struct Cell {
    std::string text;
    std::vector<std::string> texts;
    int whole = 0;
    float decimal = 0;
    bool isThere = false, isWhole = false, isDecimal = false;
  };

  const Cell* Find(std::string_view column) const;
  const Cell& Get(std::string_view column) const;
  [[noreturn]] void Fail(std::string_view column, const std::string& what) const;

  std::string id_;
  Shared<const Columns_> columns_;
  std::vector<Cell> cells_;
};

class Table {
 public:
  Table() = default;
  Table(std::string name, const Json& records);
  // From the game's text files. A missing or broken one is logged and gives an empty table.
  static Table Load(const std::string& folder, const std::string& name);

  const std::string& Name() const { return name_; }
  const Row& operator[](const std::string& id) const;  // throws when there is none
  const Row* Find(const std::string& id) const { return rows_.Find(id); }
  // For what only shows: empty when row or column is missing.
  std::string Cell(const std::string& id, const char* column) const {
    const Row* row = Find(id);
    return row ? row->Str(column, "") : "";
  }
  bool Has(const std::string& id) const { return rows_.Has(id); }
  size_t Count() const { return rows_.Count(); }
  bool Empty() const { return rows_.Empty(); }
  std::vector<std::string> Keys() const { return rows_.Keys(); }
  auto begin() const { return rows_.begin(); }
  auto end() const { return rows_.end(); }

 private:
  std::string name_;
  Dic<std::string, Row> rows_;
};

// Several tables of one kind, by a code: fleets by their type, events by theirs.
class Tables {
 public:
  Tables() = default;
  Tables(std::initializer_list<std::pair<std::string_view, Table>> tables) : tables_(tables) {}

  const Table& operator[](const std::string& code) const;  // throws when there is none
  const Table* Find(const std::string& code) const { return tables_.Find(code); }
  bool Has(const std::string& code) const { return tables_.Has(code); }
  std::vector<std::string> Keys() const { return tables_.Keys(); }
  auto begin() const { return tables_.begin(); }
  auto end() const { return tables_.end(); }

 private:
  Dic<std::string, Table> tables_;
};
