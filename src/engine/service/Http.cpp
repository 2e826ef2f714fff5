#include "engine/service/Http.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <deque>
#include <memory>

#include "engine/scene/Loop.h"
#include "engine/script/Album.h"
#include "engine/service/ServicePasses.h"

namespace {

constexpr size_t Piece = 512 << 10;  // of a long body

// One post from its sending to its callback.
class Request {
 public:
  Request(const std::string& address, const Http::Pairs& form, const Http::Pairs& headers, float timeOut,
          SimpleCallbackOf<const HttpReply&> callback)
      : callback_(std::move(callback)), easy_(curl_easy_init()) {
    for (auto& [name, value] : headers) headers_ = curl_slist_append(headers_, (name + ": " + value).c_str());
    headers_ = curl_slist_append(headers_, "Expect:");  // no round trip before a long body
    for (auto& [name, value] : form)
      body_ += (body_.empty() ? "" : "&") + Escaped(name) + "=" + Escaped(value);
    curl_easy_setopt(easy_, CURLOPT_URL, address.c_str());
    curl_easy_setopt(easy_, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy_, CURLOPT_POSTFIELDS, body_.c_str());
    curl_easy_setopt(easy_, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(body_.size()));
    curl_easy_setopt(easy_, CURLOPT_HTTPHEADER, headers_);
    curl_easy_setopt(easy_, CURLOPT_TIMEOUT_MS, static_cast<long>(timeOut * 1000));
    curl_easy_setopt(easy_, CURLOPT_UPLOAD_BUFFERSIZE, static_cast<long>(Piece));
    // No proxy reaches the computer's own server. For others the environment's exceptions hold.
    if (address.starts_with("http://127.0.0.1:")) curl_easy_setopt(easy_, CURLOPT_NOPROXY, "127.0.0.1");
    curl_easy_setopt(easy_, CURLOPT_NOSIGNAL, 1L);
    // On a connection kept from before, a request whose answer is lost would silently be sent again.
    curl_easy_setopt(easy_, CURLOPT_FORBID_REUSE, 1L);
    curl_easy_setopt(easy_, CURLOPT_ERRORBUFFER, error_);
    curl_easy_setopt(easy_, CURLOPT_WRITEFUNCTION, Append);
    curl_easy_setopt(easy_, CURLOPT_WRITEDATA, &reply_.body);
  }
  ~Request() {
    curl_easy_cleanup(easy_);
    curl_slist_free_all(headers_);
  }
  Request(const Request&) = delete;
  Request& operator=(const Request&) = delete;

  CURL* easy() const { return easy_; }
  // Whether much of its body still has to go out.
  bool Sending() const {
    curl_off_t sent = 0;
    curl_easy_getinfo(easy_, CURLINFO_SIZE_UPLOAD_T, &sent);
    return !done_ && static_cast<size_t>(sent) + Piece < body_.size();
  }
  bool Done() const { return done_; }

  void Finish(CURLcode result) {
    long status = 0;
    curl_easy_getinfo(easy_, CURLINFO_RESPONSE_CODE, &status);
    done_ = true;
    if (result != CURLE_OK) {
      reply_.error = error_[0] ? error_ : curl_easy_strerror(result);
      return;
    }
    reply_.status = static_cast<int>(status);
    reply_.ok = status >= 200 && status < 300;
    if (!reply_.ok) reply_.error = "HTTP status " + std::to_string(status);
  }
  void Tell() {
    Loop::Guard([this] { callback_(reply_); }, "the answer to a request");
  }

 private:
  static size_t Append(char* bytes, size_t size, size_t count, void* to) {
    static_cast<std::string*>(to)->append(bytes, size * count);
    return size * count;
  }
  std::string Escaped(const std::string& text) const {
    std::unique_ptr<char, decltype(&curl_free)> escaped(
        curl_easy_escape(easy_, text.data(), static_cast<int>(text.size())), curl_free);
    return escaped ? escaped.get() : "";
  }

  SimpleCallbackOf<const HttpReply&> callback_;
  CURL* easy_;
  curl_slist* headers_ = nullptr;
  std::string body_;
  HttpReply reply_;
  char error_[CURL_ERROR_SIZE] = "";
  bool done_ = false;
};

struct Line {
  CURLM* multi = nullptr;
  std::deque<std::unique_ptr<Request>> requests;  // in the order asked
  std::deque<Request*> arrived;
};
Line line;

void Receive() {
  int running = 0, left = 0;
  curl_multi_perform(line.multi, &running);
  while (CURLMsg* message = curl_multi_info_read(line.multi, &left)) {
    if (message->msg != CURLMSG_DONE) continue;
    CURL* easy = message->easy_handle;
    CURLcode result = message->data.result;
    curl_multi_remove_handle(line.multi, easy);
    for (auto& request : line.requests)
      if (request->easy() == easy) {
        request->Finish(result);
        line.arrived.push_back(request.get());
      }
  }
}

void Tell(Request* request) {
  auto own =
      std::find_if(line.requests.begin(), line.requests.end(), [&](auto& r) { return r.get() == request; });
  std::unique_ptr<Request> keep = std::move(*own);
  line.requests.erase(own);
  Loop::AddWaiting(-1);
  keep->Tell();  // it may ask for the next one
}

// A save goes out in many pieces, each as soon as there is room for it. With one a frame it would take half a
// second.
void SendLongBodies() {
  using Clock = std::chrono::steady_clock;
  auto end = Clock::now() + std::chrono::milliseconds(10);
  auto sending = [](auto& request) { return request->Sending(); };
  while (std::any_of(line.requests.begin(), line.requests.end(), sending) && Clock::now() < end) {
    curl_multi_poll(line.multi, nullptr, 0, 2, nullptr);
    Receive();
  }
}

// Nothing happens in the game meanwhile, so the order asked is as good as that of arrival, and it repeats.
void AnswerAllInOrder() {
  while (!line.requests.empty()) {
    Request* first = line.requests.front().get();
    while (!first->Done()) {
      Receive();
      if (!first->Done()) curl_multi_poll(line.multi, nullptr, 0, 100, nullptr);
    }
    Tell(first);
  }
  line.arrived.clear();
}

}  // namespace

void Http::Post(const std::string& address, const Pairs& form, const Pairs& headers, float timeOut,
                SimpleCallbackOf<const HttpReply&> callback) {
  if (!line.multi) {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    line.multi = curl_multi_init();
  }
  line.requests.push_back(std::make_unique<Request>(address, form, headers, timeOut, std::move(callback)));
  curl_multi_add_handle(line.multi, line.requests.back()->easy());
  Loop::AddWaiting(1);
}

void passes::PollHttp() {
  if (line.requests.empty()) return;
  Album::BeforeOutside();
  if (Loop::Headless()) return AnswerAllInOrder();
  Receive();
  SendLongBodies();
  while (!line.arrived.empty()) {
    Request* next = line.arrived.front();
    line.arrived.pop_front();
    Tell(next);
  }
}

void passes::CloseHttp() {
  for (auto& request : line.requests) {
    if (!request->Done()) curl_multi_remove_handle(line.multi, request->easy());
    Loop::AddWaiting(-1);
  }
  line.arrived.clear();
  line.requests.clear();
  if (line.multi) curl_multi_cleanup(line.multi);
  line.multi = nullptr;
}
