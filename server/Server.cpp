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
  return date.empty() ? DateNow() : date;
}

}  // namespace

Server::Server(const ServerOptions& options)
    : options_(options),
      store_(options.data),
      service_(store_, SailorIds(options.sailors)),
      http_(std::make_unique<httplib::Server>()),
      latest_(store_.NewestTime()),
      ahead_(store_.ClockAhead()) {
  http_->set_payload_max_length(LongestBody);
  http_->set_socket_options([](socket_t socket) {  // no two servers on one port
    int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  });
  http_->Post("/.*", [this](const httplib::Request& request, httplib::Response& response,
                            const httplib::ContentReader& read) {
    std::string body;
    // The library checks only the declared length, which a chunked or compressed body does not keep.
    const bool whole = read([&](const char* bytes, size_t count) {
      if (body.size() + count > LongestBody) return false;
      body.append(bytes, count);
      return true;
    });
    if (!whole) {
      response.status = 413;
      return;
    }
    response.set_content(Answer(request, body), "application/json");
  });
  bool free = options.port == 0 || http_->bind_to_port(Loopback, options.port);
  if (!free) throw std::runtime_error("port " + std::to_string(options.port) + " is taken");
  port_ = options.port == 0 ? http_->bind_to_any_port(Loopback) : options.port;
  thread_ = std::thread([this] { http_->listen_after_bind(); });
  while (!http_->is_running())
    std::this_thread::sleep_for(std::chrono::milliseconds(1));  // else stop() is lost
}

Server::~Server() {
  http_->stop();
  thread_.join();
}

std::string Server::Answer(const httplib::Request& request, const std::string& body) {
  std::lock_guard lock(one_);
  Reply reply{"600"};
  try {
    reply = Answer(request.path.substr(1), wire::Read(body, options_.key),
                   OnlyForward_(DateOf(request, options_.gameDate)));
  } catch (const ParseError& error) {
    LogLine(std::string("refused: ") + error.what());
  }
  return wire::Write(reply, options_.key);
}

// A computer's clock is put right now and then. What has begun before would stand still for as long as it was
// wrong, so the server's goes on from where it was, and keeps its lead when it starts again.
std::string Server::OnlyForward_(const std::string& now) {
  const long long seconds = SecondsOf(now), before = ahead_;
  ahead_ = seconds < latest_ ? std::max(ahead_, latest_ - seconds) : 0;
  if (ahead_ != before) store_.SetClockAhead(ahead_);
  latest_ = seconds + ahead_;
  return DateAt(latest_);
}

Reply Server::Answer(const std::string& path, const Json& request, const std::string& now) {
  if (path == "Enter") return Entrance(request);
  if (path == "Enter/Notice") return {.data = Json::Object({{"notice", NoticeText()}})};
  if (path.starts_with("keld/")) return service_.Answer(Mode::Keld, path.substr(5), request, now);
  if (path.starts_with("sea/")) return service_.Answer(Mode::Sea, path.substr(4), request, now);
  return {"600"};
}

// The game puts the address together as http://ip:port/, so the mode's folder travels with the port.
Reply Server::Entrance(const Json& request) const {
  std::string mode = Lower(request["mod"].AsString());
  if (mode != "keld" && mode != "sea") return {"600"};
  Json place = Json::Object({{"ip", Loopback}, {"port", std::to_string(port_) + "/" + mode}});
  return {.data = Json::Object({{"srv", place}, {"notice", NoticeText()}})};
}
