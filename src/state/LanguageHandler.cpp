/*
 * Holds the game's texts in one language, read from a tab-separated table with a row for each text
 * and a column for each language. InitLanguage chooses the language and then fills languageText,
 * from which GetText answers by row number. Choosing without an argument only sets
 * currentLanguage, while the overload that takes a language also reads the table again.
 */
#include "state/LanguageHandler.h"

#include <sstream>

#include "engine/Log.h"
#include "engine/resources/Resources.h"

namespace {

// Rows beyond this number are ignored, and GetText answers "!!" for their IDs.
constexpr size_t TableRows = 450;

// The languages of the table, in the order of its columns.
constexpr Language columns[] = {Language::English, Language::French, Language::Italian,  Language::German,
                                Language::Spanish, Language::Korean, Language::Japanese, Language::Chinese};

bool HasColumn(Language language) { return std::ranges::find(columns, language) != std::end(columns); }

size_t ColumnOf(Language language) {
  // A language without a column gets column 0, which is English.
  return HasColumn(language) ? static_cast<size_t>(std::ranges::find(columns, language) - std::begin(columns))
                             : 0;
}

std::vector<std::string> Split(const std::string& line) {
  std::vector<std::string> fields;
  for (size_t begin = 0;;) {
    const size_t tab = line.find('\t', begin);
    // In the last field tab is npos, and substr cuts the oversized length at the line's end. Empty
    // fields are kept so that columns don't shift: "a", two tabs and "b" give three fields.
    fields.push_back(line.substr(begin, tab - begin));
    if (tab == line.npos) return fields;
    begin = tab + 1;
  }
}

// Any debugLocale other than number 0 turns on these log lines, even when forceLocale is off.
bool Talks() { return LanguageHandler::debugLocale != Language(0); }

}  // namespace

void LanguageHandler::InitLanguage() {
  SetLanguage();
  ReadLanguageFile();
}

void LanguageHandler::SetLanguage() {
  if (Talks()) Log::Info("LanguageHandler.SetLanguage()");
  currentLanguage = forceLocale ? debugLocale : Device::language;
  // A forced locale skips this check and stays in currentLanguage even without a column; ColumnOf
  // then supplies the English texts.
  if (!forceLocale && !HasColumn(currentLanguage)) {
    currentLanguage = Language::English;
    if (Talks()) {
      Log::Info("LanguageHandler.SetLanguage() - Failed Language qualification, fallback set to English");
    }
  }
  if (Talks()) Log::Info("LanguageHandler.currentLanguage = {}", LanguageName(currentLanguage));
}

void LanguageHandler::SetLanguage(Language newLanguage) {
  currentLanguage = newLanguage;
  ReadLanguageFile();
}

void LanguageHandler::ReadLanguageFile() {
  // Done before loading, so no text of the former language survives. If the table is missing, or
  // shorter than TableRows, the rows left over give empty texts.
  languageText.assign(TableRows, "");
  const auto table = Resources::Load<TextFile>("LanguageText");
  if (!table) return;
  const size_t column = ColumnOf(currentLanguage);
  std::istringstream lines(table->text);
  std::string line;
  std::getline(lines, line);  // names the columns
  // Row 0 is the line after the column names, so text ID 0 stands on the file's second line.
  for (size_t row = 0; row < TableRows && std::getline(lines, line); ++row) {
    // With Windows line ends the carriage return would otherwise stick to the last field.
    if (line.ends_with('\r')) line.pop_back();
    const std::vector<std::string> fields = Split(line);
    // A row that is too short shows "..": Japanese is column 6, so its line needs at least seven
    // fields.
    languageText[row] = column < fields.size() ? fields[column] : "..";
    if (!debugLocaleVerbose) continue;
    Log::Info("LanguageHandler.ReadLanguageFile(). Row#{}: {} (Length {})", row, line, fields.size());
    Log::Info("LanguageHandler.ReadLanguageFile() Extracted word {} into languageText[{}]", languageText[row],
              row);
  }
  if (Talks()) {
    Log::Info("LanguageHandler.ReadLanguageFile() - Total languageText length = {}", languageText.size());
  }
}

std::string LanguageHandler::GetText(int stringID) {
  if (debugLanguage) {
    Log::Info("LanguageHandler: Received request for {} ID #{}", LanguageName(currentLanguage), stringID);
  }
  // The marks tell the cases apart on the screen: "!!" is an ID outside the table, such as -1 or
  // 450, and ".." a row without this language.
  return stringID >= 0 && stringID < std::ssize(languageText) ? languageText[static_cast<size_t>(stringID)]
                                                              : "!!";
}
