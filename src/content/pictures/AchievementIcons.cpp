#include "content/pictures/AchievementIcons.h"

#include "content/reliefs/AchievementBadges.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"

namespace {

constexpr std::string_view Folder = "Icons/AchievementRibbon/";

// The game makes what isn't earned yet black: then the blank is shown.
class Badge final : public Button {
 public:
  std::string achievement;

  void SetColour(Colour colour) override {
    Button::SetColour(colour);
    if (isShown_ && isBlank_ != IsBlank()) ShowPicture();
  }
  void FirstFrame() override { ShowPicture(); }

 protected:
  Colour Tint() const override {
    const float bright = IsBlank() ? 1 : colour_.r;
    return {bright, bright, bright, isShown_ ? colour_.a : 0};
  }

 private:
  bool IsBlank() const { return colour_.r + colour_.g + colour_.b == 0; }

  void ShowPicture() {
    isShown_ = true;
    isBlank_ = IsBlank();
    SetPicture(
        Resources::Load<Texture>(fmt::format("{}{}-{}", Folder, isBlank_ ? "Blank" : "Badge", achievement)));
    Refresh();
  }

  bool isShown_ = false, isBlank_ = false;
};

void RegisterPictures(std::string_view kind, Relief (*finish)(Relief)) {
  for (const auto& [size, side] : {std::pair("", 144), std::pair("Large", 264)}) {
    const std::string start = fmt::format("{}{}{}-", Folder, size, kind);
    Resources::Register<Texture>(start + "*", [=](const std::string& path) -> Shared<Texture> {
      const Relief* const relief = AchievementBadges::Of(path.substr(start.size()));
      return relief ? finish(*relief).Strike(side) : nullptr;
    });
  }
}

}  // namespace

void AchievementIcons::Register() {
  RegisterPictures("Badge", [](Relief relief) { return relief; });
  RegisterPictures("Blank", [](Relief relief) {
    relief.metal = Metals::Iron;
    relief.isFilled = false;
    return relief;
  });
  static const std::string start = fmt::format("{}AchievementIcon-", Folder);
  Resources::RegisterTemplate(start + "*", [](const std::string& path) -> Ref<SceneObject> {
    const std::string achievement = path.substr(start.size());
    if (!AchievementBadges::Of(achievement)) return nullptr;
    const auto icon = NewObject();
    const auto badge = icon->Add<Badge>();
    badge->SetSize({Size, Size});
    badge->achievement = achievement;
    return icon;
  });
}
