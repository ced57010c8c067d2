/*
 * Checks the lookup of texts by row and language, and the reading and comparing of version
 * numbers. A LanguageHandler that wakes takes its column from the device's language, and GetText
 * then answers from that column without needing the object.
 */
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "state/CountryManager.h"
#include "state/LanguageHandler.h"
#include "state/VersionManager.h"
#include "support/SceneTest.h"

namespace {

class LanguageTest : public SceneTest {
 protected:
  static void Wake(Language language) {
    // Has to be set before the handler is added, as the tests ask for texts without running a
    // frame in between.
    Device::language = language;
    NewObject()->Add<LanguageHandler>();
  }
};

TEST_F(LanguageTest, TheDevicesLanguagePicksTheColumn) {
  Resources::Register<TextFile>("LanguageText", [](const std::string&) {
    std::string table = "en\tfr\tit\tde\tes\tko\tja\tzh\nYes\tOui\tSi\tJa\tSi\tNe\tHai\tShi\nOnly\r\n";
    // Fills the table up to row 459, yet row 450 is expected to be outside: the limit is a fixed
    // one and not the table's end.
    for (int row = 2; row < 460; ++row) table += "more\n";
    return Shared<TextFile>::Make(TextFile{table});
  });
  // Portuguese has no column and falls back to English.
  for (const auto& [language, text] : {std::pair(Language::Korean, "Ne"),
                                       {Language::Chinese, "Shi"},
                                       {Language::German, "Ja"},
                                       {Language::Portuguese, "Yes"}}) {
    Wake(language);
    EXPECT_EQ(LanguageHandler::GetText(0), text);
  }
  // The line ends in a carriage return, which must not show up in the text.
  EXPECT_EQ(LanguageHandler::GetText(1), "Only");
  LanguageHandler::SetLanguage(Language::French);
  // The row has no French text, which gives "..", while a row outside gives "!!".
  EXPECT_EQ(LanguageHandler::GetText(1), "..");
  for (const int outside : {450, 1000, -1}) EXPECT_EQ(LanguageHandler::GetText(outside), "!!");
  EXPECT_EQ(CountryManager::Country(), CountryManager::SystemCountry::Portugal);
}

TEST_F(LanguageTest, WithoutATableTextsAreEmpty) {
  Wake(Language::English);
  EXPECT_EQ(LanguageHandler::GetText(0), "");
}

TEST_F(LanguageTest, AVersionIsThreeNumbers) {
  const struct {
    std::optional<std::string> text;
    const char* read;
    bool isWrong;
  } rows[] = {{"2.10.3", "2.10.3", false},       {" 1. 2 .3\n", "1.2.3", false}, {"0", "0.0.0", false},
              {std::nullopt, "0.0.0", false},    {"1.2", "0.0.0", true},         {"1.2.x", "1.2.0", true},
              {"1.99999999999.3", "1.0.0", true}};
  for (const auto& row : rows) {
    // A complaint about an earlier row would otherwise count for this one. Numbers read before a
    // bad part are kept, so "1.2.x" becomes 1.2.0, but two parts alone give 0.0.0.
    log.clear();
    EXPECT_EQ(VersionManager::VersionInfo(row.text).ToString(), row.read);
    EXPECT_EQ(Logged("not in valid format"), row.isWrong) << row.read;
  }
  using Version = VersionManager::VersionInfo;
  // The result is a difference with two digits for each lower part: 10203 - 10109 = 94.
  EXPECT_EQ(Version("1.2.3").CompareTo(Version("1.1.9")), 94);
  EXPECT_EQ(Version("2.0.0").CompareTo(Version("1.99.99")), 1);
  EXPECT_EQ(VersionManager::Versioning::FullVersion(), "0.0.0.00");
}

}  // namespace
