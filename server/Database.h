// The thin side of SQLite that the server needs: statements with bound values, and transactions.
#pragma once

#include <functional>
#include <stdexcept>
#include <string>
#include <vector>

struct sqlite3;

struct DatabaseError : std::runtime_error {
  using std::runtime_error::runtime_error;
};
// What was to be read or deleted is no longer whole.
struct DamagedData : DatabaseError {
  using DatabaseError::DatabaseError;
};

class Database {
 public:
  using Row = std::vector<std::string>;

  explicit Database(const std::string& file);
  ~Database();
  Database(const Database&) = delete;
  Database& operator=(const Database&) = delete;

  // Runs one statement; every "?" takes the next value. Answers its rows.
  std::vector<Row> Run(const char* statement, const std::vector<std::string>& values = {});
  long long LastId() const;
  // All or nothing, and on the disk when it returns. Fails when the file has been deleted or moved meanwhile.
  void Transaction(const std::function<void()>& work);

 private:
  Database() = default;  // so that what can't be opened is closed, too
  [[noreturn]] void Fail() const;
  bool HasMoved() const;
  sqlite3* handle_ = nullptr;
};
