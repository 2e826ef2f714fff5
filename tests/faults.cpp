#include "faults.h"

#include <gmock/gmock.h>

#include <cstdio>
#include <cstdlib>
#include <map>

#include "engine/base/Log.h"

namespace {

std::map<std::string, bool> announced;  // and whether it came

class FaultListener : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo& test) override {
    LogLine(std::string("=== ") + test.test_suite_name() + "." + test.name());
  }
  void OnTestEnd(const testing::TestInfo&) override {
    for (const std::string& fault : TakeLogFaults()) {
      bool isAnnounced = false;
      for (auto& [text, came] : announced)
        if (fault.find(text) != std::string::npos) came = isAnnounced = true;
      if (!isAnnounced) ADD_FAILURE() << "Fault: " << fault;
    }
    for (auto& [text, came] : announced)
      if (!came) ADD_FAILURE() << "The announced fault did not come: " << text;
    announced.clear();
    ClearLogErrors();
  }
};

}  // namespace

void ExpectFault(const std::string& text) {
  announced.emplace(text, false);
}

// What the game logs goes to a file beside the program, one for each shard, so that a failure stands alone.
int main(int count, char** values) {
  testing::InitGoogleMock(&count, values);
  const char* shard = std::getenv("GTEST_SHARD_INDEX");
  const std::string log = std::string(values[0]) + (shard ? std::string("-") + shard : "") + ".log";
  std::remove(log.c_str());  // another run may still be writing there
  if (std::FILE* file = std::fopen(log.c_str(), "w")) {
    std::setvbuf(file, nullptr, _IOLBF, BUFSIZ);  // a crash leaves the way to it
    LogInto(file);
    std::printf("What the game logs: %s\n", log.c_str());
  }
  testing::UnitTest::GetInstance()->listeners().Append(new FaultListener);
  return RUN_ALL_TESTS();
}
