// Runs each test in a process of its own, since the game's state is static: what one leaves behind would
// mislead the next.
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <string>
#include <vector>

namespace {

// The first process only chooses tests: before they would run, the listener starts this program
// again for each one, filtered to its name, and judges it by its exit status. A process with fewer
// than two tests runs them as usual, which ends the recursion.
std::vector<std::string> arguments;

bool Passes(const std::string& test) {
  // Otherwise the test's name, still in the buffer, could appear after the child's output.
  std::fflush(nullptr);
  const pid_t process = fork();
  if (process == 0) {
    std::vector<std::string> words = arguments;
    // Put last, since the later of two filters wins.
    words.insert(words.end(), {"--gtest_filter=" + test, "--gtest_brief=1"});
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    execv("/proc/self/exe", pointers.data());
    // Reached only when execv fails; the test then counts as failed.
    std::_Exit(1);
  }
  int status = 1;
  waitpid(process, &status, 0);
  return status == 0;
}

// Hears which tests were chosen, just before the first one.
class OneByOne : public testing::EmptyTestEventListener {
  void OnTestProgramStart(const testing::UnitTest& all) override {
    if (all.test_to_run_count() < 2) return;
    std::string failed;
    for (int i = 0; i < all.total_test_suite_count(); ++i) {
      const testing::TestSuite& suite = *all.GetTestSuite(i);
      for (int j = 0; j < suite.total_test_count(); ++j) {
        const testing::TestInfo& test = *suite.GetTestInfo(j);
        const std::string name = std::string(suite.name()) + "." + test.name();
        if (!test.should_run()) continue;
        fmt::print("{}\n", name);
        if (!Passes(name)) failed += "  " + name + "\n";
      }
    }
    fmt::print("{} tests. {}\n{}", all.test_to_run_count(),
               failed.empty() ? "All passed." : "These failed:", failed);
    std::fflush(nullptr);
    std::_Exit(!failed.empty());
  }
};

}  // namespace

int main(int count, char** words) {
  // Copied before InitGoogleTest takes its flags out of words.
  arguments.assign(words, words + count);
  testing::InitGoogleTest(&count, words);
  testing::UnitTest::GetInstance()->listeners().Append(new OneByOne);
  return RUN_ALL_TESTS();
}
