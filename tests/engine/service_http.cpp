// Form posts, and all the ways in which they fail.
#include "engine/service/Http.h"
#include "scene_fixture.h"
#include "talker.h"

namespace {

class HttpTest : public SceneTest {
 protected:
  std::vector<HttpReply> replies;
  void Post(const std::string& address, float timeOut = 5) {
    Http::Post(address, {{"data", "a+b/c="}}, {{"Accept", "application/json"}}, timeOut,
               [this](const HttpReply& reply) { replies.push_back(reply); });
  }
};

TEST_F(HttpTest, SendsTheFormAndAnswersBeforeTheNextFrame) {
  Talker talker({Talker::Ok("hi")});
  Post(talker.address + "login/");
  EXPECT_TRUE(replies.empty()) << "never inside the call";
  Loop::Frame();
  ASSERT_EQ(replies.size(), 1u);
  EXPECT_TRUE(replies[0].ok);
  EXPECT_EQ(replies[0].body, "hi");
  EXPECT_TRUE(talker.heard[0].starts_with("POST /login/ "));
  EXPECT_NE(talker.heard[0].find("\r\nAccept: application/json\r\n"), std::string::npos);
  EXPECT_TRUE(talker.heard[0].ends_with("\r\n\r\ndata=a%2Bb%2Fc%3D"));
}

TEST_F(HttpTest, EveryFailureIsToldWithAText) {
  Talker talker({"HTTP/1.1 500 Oops\r\nContent-Length: 2\r\n\r\nno",
                 "HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhalf a rep", ""});
  for (int i = 0; i < 3; ++i) {
    Post(talker.address);
    Loop::Frame();
  }
  Post("http://127.0.0.1:1/");
  Post("file:///etc/hostname");
  Loop::Frame();
  ASSERT_EQ(replies.size(), 5u);
  for (auto& reply : replies) {
    EXPECT_FALSE(reply.ok);
    EXPECT_FALSE(reply.error.empty());
  }
  EXPECT_EQ(replies[0].status, 500);
  EXPECT_EQ(replies[1].status, 0) << "a reply that broke off never came";
  EXPECT_TRUE(replies[4].body.empty());
}

TEST_F(HttpTest, ATimeOutEndsTheWaiting) {
  int deaf = socket(AF_INET, SOCK_STREAM, 0);
  sockaddr_in place{};
  place.sin_family = AF_INET;
  place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof place;
  bind(deaf, reinterpret_cast<sockaddr*>(&place), size);
  listen(deaf, 1);
  getsockname(deaf, reinterpret_cast<sockaddr*>(&place), &size);
  Post("http://127.0.0.1:" + std::to_string(ntohs(place.sin_port)) + "/", 0.2f);
  Loop::Frame();
  ASSERT_EQ(replies.size(), 1u);
  EXPECT_FALSE(replies[0].ok);
  close(deaf);
}

}  // namespace
