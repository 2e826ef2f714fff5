#include "engine/script/Album.h"
#include "engine/service/Http.h"
#include "talker.h"
#include "ui_fixture.h"

class AlbumTest : public UiTest {};

TEST_F(AlbumTest, LeavesAWaitingRequestToTheGameAndThenTakesItsPicture) {
  Screen("/back: {color: white, anchor: fill}\n");
  Talker talker({Talker::Ok(""), Talker::Ok("")});
  Http::Post(talker.address, {{"save", "1"}}, {}, 5, [](const HttpReply&) {});
  Album album(folder_ / "album");
  for (int i = 0; i < 2; ++i) {
    while (album.ForkAtNewScreen()) Loop::Frame();  // a copy of the game ends in here
    EXPECT_EQ(std::filesystem::exists(folder_ / "album/known.txt"), i == 1);
    Loop::Frame();
    EXPECT_EQ(talker.heard.size(), 1u);
  }
}
