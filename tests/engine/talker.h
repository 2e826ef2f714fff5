// A server that says exactly what a test wants, wrong things too.
#pragma once

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <string>
#include <thread>
#include <vector>

class Talker {
 public:
  // Answers each connection in turn with the next text, then closes it.
  explicit Talker(std::vector<std::string> answers, int port = 0) : socket_(socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    place.sin_port = htons(static_cast<uint16_t>(port));
    socklen_t size = sizeof place;
    int yes = 1;
    setsockopt(socket_, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    bind(socket_, reinterpret_cast<sockaddr*>(&place), size);
    listen(socket_, 8);
    getsockname(socket_, reinterpret_cast<sockaddr*>(&place), &size);
    address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port)) + "/";
    thread_ = std::thread([this, answers] {
      for (auto& answer : answers) Talk(answer);
    });
  }
  ~Talker() {
    shutdown(socket_, SHUT_RDWR);  // whoever was not asked for stops waiting
    thread_.join();
    close(socket_);
  }

  static std::string Ok(const std::string& body) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
  }

  std::string address;
  std::vector<std::string> heard;  // whole requests

 private:
  void Talk(const std::string& answer) {
    int caller = accept(socket_, nullptr, nullptr);
    if (caller < 0) return;
    std::string& request = heard.emplace_back();
    char bytes[65536];
    while (!Whole(request)) {
      ssize_t count = recv(caller, bytes, sizeof bytes, 0);
      if (count <= 0) break;
      request.append(bytes, static_cast<size_t>(count));
    }
    send(caller, answer.data(), answer.size(), MSG_NOSIGNAL);
    close(caller);
  }
  static bool Whole(const std::string& request) {
    size_t head = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
    return head != request.npos && length != request.npos &&
           request.size() >= head + 4 + std::stoul(request.substr(length + 16));
  }

  int socket_;
  std::thread thread_;
};
