// The game server of one computer, on the loopback only: the entrance, and below it one address for each game
// mode, "keld/" and "sea/".
#pragma once

#include <memory>
#include <mutex>
#include <string>
#include <thread>

#include "Service.h"

namespace httplib {
class Server;
struct Request;
}  // namespace httplib

struct ServerOptions {
  std::string data;       // folder of its own
  std::string sailors;    // the sailor table; without it a new player's collection is empty
  std::string key;        // of the wire format, 16 characters
  int port = 7770;        // 0: a free one
  bool gameDate = false;  // answers with the date that the game sends along (a run without a window)
};

class Server {
 public:
  explicit Server(const ServerOptions& options);  // throws when it cannot start
  ~Server();
  int Port() const { return port_; }

 private:
  std::string Answer(const httplib::Request& request, const std::string& body);
  Reply Answer(const std::string& path, const Json& request, const std::string& now);
  Reply Entrance(const Json& request) const;
  std::string OnlyForward_(const std::string& now);

  ServerOptions options_;
  Store store_;
  Service service_;
  std::mutex one_;  // request after the other
  std::unique_ptr<httplib::Server> http_;
  std::thread thread_;
  int port_ = 0;
  long long latest_, ahead_;  // the last time told, and by how much the computer's clock lies behind it
};
