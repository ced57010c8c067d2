// Texts by number in the player's language, from the asset "LanguageText": a table with a column for each
// language, separated by tabs.
#pragma once

#include <string>
#include <vector>

#include "engine/object/Component.h"
#include "engine/platform/Device.h"

class LanguageHandler final : public Component {
  static inline Language currentLanguage = Language(0);
  static inline std::vector<std::string> languageText;

 public:
  static constexpr bool forceLocale = false;            // debugLocale instead of the device's language
  static constexpr Language debugLocale = Language(0);  // when set, the handler logs what it does
  static constexpr bool debugLocaleVerbose = false;
  static constexpr bool debugLanguage = false;

  void Wake() override { InitLanguage(); }

  static void InitLanguage();
  static void SetLanguage();
  static void SetLanguage(Language newLanguage);
  static void ReadLanguageFile();
  static std::string GetText(int stringID);  // "!!" outside the table
};
