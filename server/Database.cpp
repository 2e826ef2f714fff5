#include "Database.h"

#include <sqlite3.h>

#include <memory>

Database::Database(const std::string& file) : Database() {
  if (sqlite3_open(file.c_str(), &handle_) != SQLITE_OK) Fail();
  if (sqlite3_db_readonly(handle_, "main")) throw DatabaseError(file + " can only be read");
  sqlite3_busy_timeout(handle_, 1000);  // the game's window waits for its server to start
  Run("PRAGMA journal_mode = DELETE");  // between two saves nothing lies beside the file
  Run("PRAGMA synchronous = EXTRA");    // a confirmed save outlives a power cut, too
  Run("PRAGMA foreign_keys = ON");
  sqlite3_busy_timeout(handle_, 5000);  // a command may put in a mail meanwhile
}

Database::~Database() {
  sqlite3_close(handle_);
}

void Database::Fail() const {
  if (sqlite3_errcode(handle_) == SQLITE_CORRUPT) throw DamagedData(sqlite3_errmsg(handle_));
  throw DatabaseError(sqlite3_errmsg(handle_));
}

bool Database::HasMoved() const {
  int moved = 0;
  return sqlite3_file_control(handle_, nullptr, SQLITE_FCNTL_HAS_MOVED, &moved) == SQLITE_OK && moved;
}

std::vector<Database::Row> Database::Run(const char* statement, const std::vector<std::string>& values) {
  sqlite3_stmt* prepared = nullptr;
  if (sqlite3_prepare_v2(handle_, statement, -1, &prepared, nullptr) != SQLITE_OK) Fail();
  std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)> keep(prepared, sqlite3_finalize);
  for (size_t i = 0; i < values.size(); ++i)
    sqlite3_bind_text64(prepared, static_cast<int>(i) + 1, values[i].data(), values[i].size(), SQLITE_STATIC,
                        SQLITE_UTF8);
  std::vector<Row> rows;
  int result;
  while ((result = sqlite3_step(prepared)) == SQLITE_ROW) {
    Row& row = rows.emplace_back();
    for (int i = 0; i < sqlite3_column_count(prepared); ++i) {
      auto* text = reinterpret_cast<const char*>(sqlite3_column_text(prepared, i));
      row.emplace_back(text ? text : "", text ? static_cast<size_t>(sqlite3_column_bytes(prepared, i)) : 0);
    }
  }
  if (result != SQLITE_DONE) Fail();
  return rows;
}

long long Database::LastId() const {
  return sqlite3_last_insert_rowid(handle_);
}

void Database::Transaction(const std::function<void()>& work) {
  Run("BEGIN IMMEDIATE");
  try {
    work();
    Run("COMMIT");
  } catch (...) {
    if (!sqlite3_get_autocommit(handle_)) sqlite3_exec(handle_, "ROLLBACK", nullptr, nullptr, nullptr);
    throw;
  }
  if (HasMoved()) throw DatabaseError("the server's data were deleted or moved under the running game");
}
