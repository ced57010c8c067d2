/*
 * Registers one template for every path under the ribbon folder and makes for it a small button
 * that shows the capitals of the rest of the path.
 */
#include "content/AchievementIcons.h"

#include <algorithm>
#include <cctype>

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"

void AchievementIcons::Register() {
  static const std::string folder = "Icons/AchievementRibbon/AchievementIcon-";
  Resources::RegisterTemplate(folder + "*", [](const std::string& path) {
    std::string initials;
    // Cuts the folder off first because it has capitals too: "BestShot" gives "BS".
    std::ranges::copy_if(path.substr(folder.size()), std::back_inserter(initials),
                         [](unsigned char letter) { return std::isupper(letter); });
    const auto icon = NewObject();
    const auto button = icon->Add<Button>();
    button->SetSize({0.2f, 0.2f});
    button->SetText(initials);
    return icon;
  });
}
