#include "config/Table.h"

#include <unordered_map>

#include "core/values/JsonDataMgr.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

struct Row::Columns_ {
  struct Hash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
  };
  std::string table;
  std::unordered_map<std::string, size_t, Hash, std::equal_to<>> places;
  std::vector<std::string> names;
};

const Row::Cell* Row::Find(std::string_view column) const {
  auto it = columns_->places.find(column);
  if (it == columns_->places.end() || it->second >= cells_.size()) return nullptr;
  auto& cell = cells_[it->second];
  return cell.isThere ? &cell : nullptr;
}

const Row::Cell& Row::Get(std::string_view column) const {
  auto* cell = Find(column);
  if (!cell) Fail(column, "no such column");
  return *cell;
}

void Row::Fail(std::string_view column, const std::string& what) const {
  throw ParseError("Table " + columns_->table + ", row " + id_ + ", column " + std::string(column) + ": " +
                   what);
}

int Row::Int(std::string_view column) const {
  auto& cell = Get(column);
  if (!cell.isWhole) Fail(column, "not a whole number: \"" + cell.text + '"');
  return cell.whole;
}

float Row::Float(std::string_view column) const {
  auto& cell = Get(column);
  if (!cell.isDecimal) Fail(column, "not a number: \"" + cell.text + '"');
  return cell.decimal;
}

std::string Row::Str(std::string_view column, std::string_view otherwise) const {
  auto* cell = Find(column);
  return cell ? cell->text : std::string(otherwise);
}

std::vector<std::string> Row::Columns() const {
  std::vector<std::string> names;
  for (size_t i = 0; i < cells_.size(); ++i)
    if (cells_[i].isThere) names.push_back(columns_->names[i]);
  return names;
}

Table::Table(std::string name, const Json& records) : name_(std::move(name)) {
  auto columns = std::make_shared<Row::Columns_>();
  columns->table = name_;
  auto place = [&](const std::string& column) {
    auto [it, isNew] = columns->places.try_emplace(column, columns->names.size());
    if (isNew) columns->names.push_back(column);
    return it->second;
  };
  for (auto& [id, record] : records.Entries()) {
    Row row;
    row.id_ = id;
    row.columns_ = columns;
    row.cells_.resize(columns->names.size());
    auto put = [&row = row](size_t at, const Json& value) {
      if (at >= row.cells_.size()) row.cells_.resize(at + 1);
      auto& cell = row.cells_[at];
      cell.isThere = true;
      cell.text = value.AsString();
      for (auto& item : value.Items()) cell.texts.push_back(item.AsString());
      cell.isWhole = TryInt(cell.text, cell.whole);
      cell.isDecimal = TryFloat(cell.text, cell.decimal);
    };
    if (record.IsObject())
      for (auto& [column, value] : record.Entries()) put(place(column), value);
    else
      put(place(""), record);
    rows_.Set(id, std::move(row));
  }
}

const Row& Table::operator[](const std::string& id) const {
  auto* row = Find(id);
  if (!row) throw ParseError("Table " + name_ + " has no row \"" + id + '"');
  return *row;
}

const Table& Tables::operator[](const std::string& code) const {
  auto* table = Find(code);
  if (!table) throw ParseError("No table for \"" + code + '"');
  return *table;
}

Table Table::Load(const std::string& folder, const std::string& name) {
  try {
    return Table(name, folder == JsonDataMgr::JsonDataPath ? JsonDataMgr::GetData(name)
                                                           : JsonDataMgr::GetKeldData(name));
  } catch (const ParseError& error) {
    LogFault(error.what());
    return Table(name, {});
  }
}
