/*
 * Lays out the strip that announces an achievement. Places count from the middle of the picture,
 * even for pieces under the strip.
 */
#include "content/interface/Layout.h"

std::vector<Layout> layouts::Awards() {
  return {{"AchievementEarned",
           {{"AEA_Bkg", {0, 0.8f}, {1.6f, 0.24f}, Style::Strip},
            {"AEA_Bkg/AEA_PreTxt", {0.1f, 0.8f}, {}, Style::Heading, "ACHIEVEMENT EARNED"},
            {"AEA_Bkg/AEA_NameTxt", {0.1f, 0.8f}, {}, Style::Heading},
            {"AEA_Bkg/AEA_IconPos", {-0.68f, 0.6f}, {}, Style::Point}}}};
}
