// What the game may ask about the machine that it runs on. Read once at the start; tests write what they
// need.
#pragma once

#include <string>
#include <string_view>

// The numbers are stored and compared by the game.
enum class Language {
  Afrikaans,
  Arabic,
  Basque,
  Belarusian,
  Bulgarian,
  Catalan,
  Chinese,
  Czech,
  Danish,
  Dutch,
  English,
  Estonian,
  Faroese,
  Finnish,
  French,
  German,
  Greek,
  Hebrew,
  Hungarian,
  Icelandic,
  Indonesian,
  Italian,
  Japanese,
  Korean,
  Latvian,
  Lithuanian,
  Norwegian,
  Polish,
  Portuguese,
  Romanian,
  Russian,
  Croatian,
  Slovak,
  Slovenian,
  Spanish,
  Swedish,
  Thai,
  Turkish,
  Ukrainian,
  Vietnamese,
  Unknown
};

std::string_view LanguageName(Language language);
Language LanguageOfCode(std::string_view code);  // "de" is German

struct Device {
  static int memory;                                // megabytes
  static int processors;                            // that run at once
  static Language language;                         // that the player has chosen for the desktop
  static inline bool hasMotionSensor = false;       // that reports to InputSource::Acceleration
  static inline bool hasTouchScreen = false;        // that is known from the start
  static inline std::string graphicsName = "none";  // told by the renderer once it draws
  static bool HasGraphicsCard();                    // or else the processors draw
};
