#include "content/pictures/AchievementIcons.h"

#include <cctype>

#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"

void AchievementIcons::Register() {
  static const std::string folder = "Icons/AchievementRibbon/AchievementIcon-";
  Resources::RegisterTemplate(folder + "*", [](const std::string& path) {
    std::string words;
    for (const char letter : path.substr(folder.size())) {
      if (std::isupper(static_cast<unsigned char>(letter)) && !words.empty()) words += '\n';
      words += letter;
    }
    const auto icon = NewObject();
    const auto button = icon->Add<Button>();
    button->SetSize({Size, Size});
    button->SetPlate(Theme::Brass);
    button->SetText("-");
    button->TextSprite()->SetCharacterSize(0.052f);
    button->SetText(words);  // fits into the button from now on
    return icon;
  });
}
