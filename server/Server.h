// The game server of one computer: the entrance and one address for each game mode, on the loopback only.
#pragma once

#include <memory>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "Service.h"

namespace httplib {
class Server;
struct Request;
}  // namespace httplib

struct ServerOptions {
  std::string data;      // folder of its own
  std::string sailors;   // the sailor table; without it a new player's collection is empty
  std::string key;       // of the wire format, 16 characters
  int port = 7770;       // of the entrance; 0: a free one
  bool gameDate = false; // answers with the date that the game sends along (a run without a window)
};

class Server {
 public:
  explicit Server(const ServerOptions& options);  // throws when it cannot start
  ~Server();
  int Port() const { return port_; }  // of the entrance

 private:
  using Handler = std::function<Reply(const std::string& path, const Json& request, const std::string& now)>;
  int Listen(int port, Handler handler);
  std::string Answer(const httplib::Request& request, const std::string& body, const Handler& handler);
  Reply Entrance(const std::string& path, const Json& request) const;

  ServerOptions options_;
  Store store_;
  Service service_;
  std::mutex one_;  // request after the other
  std::vector<std::unique_ptr<httplib::Server>> listeners_;
  std::vector<std::thread> threads_;
  int port_ = 0, keldPort_ = 0, seaPort_ = 0;
};
