/*
 * Registers the portraits and then asks the two lookups for a picture of each listed speaker and
 * each competitor in the rosters, as a missing one gives null.
 */
#include "content/pictures/Portraits.h"

#include <gtest/gtest.h>

#include "catalogue/Competitors.h"
#include "catalogue/RangePacks.h"
#include "support/SceneTest.h"

namespace {

class PortraitsTest : public SceneTest {};

TEST_F(PortraitsTest, WhoeverSpeaksOrCompetesHasOne) {
  Portraits::Register();
  for (const char* const speaker :
       {"marksman", "shopgirl", "shopgirlallied", "mechanic", "training", "pilot"}) {
    EXPECT_TRUE(RangePacks::GetCharacterTexture(speaker)) << speaker;
  }
  for (const auto& rosters : Competitors::competition_Characters) {
    for (const auto& roster : rosters) {
      for (const std::string& competitor : roster)
        EXPECT_TRUE(Competitors::GetCharacterObject(competitor)) << competitor;
    }
  }
}

}  // namespace
