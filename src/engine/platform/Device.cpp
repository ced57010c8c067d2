/*
 * Asks SDL about the machine while the program's static variables are set up, and translates
 * between language codes, names and numbers. One table serves both directions, with the language's
 * number as the place in it.
 */
#include "engine/platform/Device.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <memory>

#include "engine/Text.h"

namespace {

struct Known {
  std::string_view code, name;
};

// Must keep the order of the enum Language: "de" is at place 15, and German is 15. Unknown has to
// stay last, since the search ends there.
constexpr std::array<Known, 41> Languages{{
    {"af", "Afrikaans"},  {"ar", "Arabic"},    {"eu", "Basque"},   {"be", "Belarusian"}, {"bg", "Bulgarian"},
    {"ca", "Catalan"},    {"zh", "Chinese"},   {"cs", "Czech"},    {"da", "Danish"},     {"nl", "Dutch"},
    {"en", "English"},    {"et", "Estonian"},  {"fo", "Faroese"},  {"fi", "Finnish"},    {"fr", "French"},
    {"de", "German"},     {"el", "Greek"},     {"he", "Hebrew"},   {"hu", "Hungarian"},  {"is", "Icelandic"},
    {"id", "Indonesian"}, {"it", "Italian"},   {"ja", "Japanese"}, {"ko", "Korean"},     {"lv", "Latvian"},
    {"lt", "Lithuanian"}, {"no", "Norwegian"}, {"pl", "Polish"},   {"pt", "Portuguese"}, {"ro", "Romanian"},
    {"ru", "Russian"},    {"hr", "Croatian"},  {"sk", "Slovak"},   {"sl", "Slovenian"},  {"es", "Spanish"},
    {"sv", "Swedish"},    {"th", "Thai"},      {"tr", "Turkish"},  {"uk", "Ukrainian"},  {"vi", "Vietnamese"},
    {"", "Unknown"},
}};

Language ChosenLanguage() {
  // The list comes with the most preferred language first and is freed as a whole. It may be null.
  const std::unique_ptr<SDL_Locale, decltype(&SDL_free)> locales(SDL_GetPreferredLocales(), SDL_free);
  return locales && locales->language ? LanguageOfCode(locales->language) : Language::Unknown;
}

}  // namespace

int Device::memory = SDL_GetSystemRAM();
int Device::processors = SDL_GetCPUCount();
Language Device::language = ChosenLanguage();

bool Device::HasGraphicsCard() {
  // These names belong to renderers that draw on the processor. Until the renderer has told its
  // name, "none" counts as a card.
  return std::ranges::none_of(std::array{"llvmpipe", "softpipe", "SwiftShader"},
                              [](const char* name) { return Contains(graphicsName, name); });
}

// A number outside the table raises std::out_of_range.
std::string_view LanguageName(Language language) { return Languages.at(static_cast<size_t>(language)).name; }

Language LanguageOfCode(std::string_view code) {
  // Bokmål and Nynorsk have codes of their own, but the table has only "no".
  if (code == "nb" || code == "nn") return Language::Norwegian;
  // Serbian and Bosnian are treated as Croatian.
  if (code == "sr" || code == "bs") return Language::Croatian;
  size_t place = 0;
  while (place < Languages.size() - 1 && Languages[place].code != code) ++place;
  // A code that isn't found leaves place at 40, which is Unknown.
  return static_cast<Language>(place);
}
