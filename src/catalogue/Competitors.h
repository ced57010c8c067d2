// Who competes in a tournament, in which order, and what those people have to say.
#pragma once

#include <string>
#include <vector>

#include "catalogue/RangePacks.h"

class Competitors {
 public:
  using Texts = std::vector<std::string>;

  static const RangePacks::ByPack<std::vector<Texts>> competition_Characters;  // by competition and event
  // Of the active ladder's competition, by event.
  static const Texts& GetAllCompetitionCharacters();
  static const std::string& GetCompetitionCharacter(int eventIndex);

  // The medal that beats each of them, by event: bronze, silver, gold.
  static const RangePacks::ByPack<std::vector<int>> competitionResults;

  // An unknown key means the qualifier, number 0.
  static int GetCharacterIndex(const std::string& competitor);
  static std::string GetCharacterName(int characterIndex);
  static std::string GetCharacterDesc(int characterIndex);
  static Ref<SceneObject> GetCharacterObject(const std::string& competitor);

  // The last of each tournament speaks to the player.
  static const RangePacks::ByPack<std::string> bossNames, bossType;
  static const RangePacks::ByPack<std::string> competitionTaunts;
  static const RangePacks::ByPack<Texts> replies_Pass, replies_Fail;
};
