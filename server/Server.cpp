#include "Server.h"

#include <httplib.h>

#include <fstream>
#include <sstream>

#include "Dates.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

namespace {

constexpr const char* Loopback = "127.0.0.1";
constexpr size_t LongestBody = 64 << 20;

std::vector<std::string> SailorIds(const std::string& table) {
  std::ifstream in(table, std::ios::binary);
  std::ostringstream text;
  text << in.rdbuf();
  if (!in) {
    LogLine("no sailor table: " + table);
    return {};
  }
  return Json::Parse(text.str(), table).Keys();
}

std::string DateOf(const httplib::Request& request, bool gameDate) {
  std::string date = gameDate ? request.get_header_value("Game-Date") : "";
  if (date.empty()) return DateNow();
  SecondsBetween(date, date);  // throws when it is none
  return date;
}

}  // namespace

Server::Server(const ServerOptions& options)
    : options_(options), store_(options.data), service_(store_, SailorIds(options.sailors)) {
  auto game = [this](Mode mode) {
    return [this, mode](auto& path, auto& request, auto& now) { return service_.Answer(mode, path, request, now); };
  };
  keldPort_ = Listen(0, game(Mode::Keld));
  seaPort_ = Listen(0, game(Mode::Sea));
  port_ = Listen(options.port, [this](auto& path, auto& request, auto&) { return Entrance(path, request); });
}

Server::~Server() {
  for (auto& listener : listeners_) listener->stop();
  for (auto& thread : threads_) thread.join();
}

int Server::Listen(int port, Handler handler) {
  auto& listener = *listeners_.emplace_back(std::make_unique<httplib::Server>());
  listener.set_payload_max_length(LongestBody);
  listener.set_socket_options([](socket_t socket) {  // no two servers on one port
    int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  });
  listener.Post("/.*", [this, handler](const httplib::Request& request, httplib::Response& response,
                                       const httplib::ContentReader& read) {
    std::string body;
    read([&](const char* bytes, size_t count) {
      body.append(bytes, count);
      return true;
    });
    response.set_content(Answer(request, body, handler), "application/json");
  });
  int bound = port == 0 ? listener.bind_to_any_port(Loopback) : listener.bind_to_port(Loopback, port) ? port : -1;
  if (bound < 0) throw std::runtime_error("port " + std::to_string(port) + " is taken");
  threads_.emplace_back([&listener] { listener.listen_after_bind(); });
  while (!listener.is_running()) std::this_thread::sleep_for(std::chrono::milliseconds(1));  // else stop() is lost
  return bound;
}

std::string Server::Answer(const httplib::Request& request, const std::string& body, const Handler& handler) {
  std::lock_guard lock(one_);
  Reply reply{"600"};
  try {
    reply = handler(request.path.substr(1), wire::Read(body, options_.key), DateOf(request, options_.gameDate));
  } catch (const ParseError& error) {
    LogLine(std::string("refused: ") + error.what());
  }
  return wire::Write(reply, options_.key);
}

Reply Server::Entrance(const std::string& path, const Json& request) const {
  if (path == "Enter/Notice") return {.data = Json::Object({{"notice", NoticeText()}})};
  std::string mode = request["mod"].AsString();
  if (path != "Enter" || (mode != "KELD" && mode != "SEA")) return {"600"};
  Json place = Json::Object({{"ip", Loopback}, {"port", mode == "SEA" ? seaPort_ : keldPort_}});
  return {.data = Json::Object({{"srv", place}, {"notice", NoticeText()}})};
}
