#include "faults.h"

#include <gmock/gmock.h>

#include <map>

#include "engine/base/Log.h"

namespace {

std::map<std::string, bool> announced;  // and whether it came

class FaultListener : public testing::EmptyTestEventListener {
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

int main(int count, char** values) {
  testing::InitGoogleMock(&count, values);
  testing::UnitTest::GetInstance()->listeners().Append(new FaultListener);
  return RUN_ALL_TESTS();
}
