/*
 * Builds the cards of the dealer's lists when their templates are asked for. Both kinds share
 * BuildCard, which makes the button, its text and the plate of a chosen card; weapons get a
 * picture on top. The text and picture are found by what the path or the list supplies, so the
 * cards hold no prices or states.
 */
#include "content/dealer/DealerCards.h"

#include "catalogue/FindWeapon.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/pictures/WeaponPicture.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "state/BrassmoorEnums.h"

namespace {

constexpr float Height = 0.28f;

Ref<SceneObject> BuildCard(float width, float textAt) {
  const auto card = NewObject();
  card->Add<ListButton>()->SetSize({width, Height});
  Template::Add(card,
                {.path = "control_text",
                 .place = {0, textAt},
                 .size = {width - 0.05f, 0.05f},
                 .style = Style::Heading,
                 .shrinks = true},
                4);
  const auto selection = NewObject("Selected_Overlay", card);
  selection->SetLocalPosition({0, 0, -0.002f});  // behind the picture
  Template::Add(selection, {.path = "Plate", .size = {width, Height}, .style = Style::Chosen}, 0);
  return card;
}

// All kinds stand side by side.
Ref<SceneObject> BuildKind(const std::string&) {
  constexpr float Gap = 0.01f;  // as lists leave it
  const auto kinds = static_cast<float>(BrassmoorEnums::GetCurrentlyUsedWeaponTypes().size());
  // One gap is added before dividing, since n cards have only n - 1 gaps: a width of 2 for 4 kinds
  // gives 2.01 / 4 - 0.01 = 0.4925, and 4 cards with 3 gaps fill 2 again.
  return BuildCard((DealersListWidth * PictureSpread() + Gap) / kinds - Gap, 0);
}

Ref<SceneObject> BuildWeapon(const std::string& path) {
  constexpr float Width = 0.5f;
  // Without a dash, find_last_of gives npos, and adding 1 wraps to 0, so the whole path is taken
  // as the name. An unknown weapon gets no card.
  const std::string name = path.substr(path.find_last_of('-') + 1);
  if (!FindWeapon(name)) return nullptr;
  // Above the name lies what the game puts on a card: how long a delivery takes, or that a weapon is new.
  const auto card = BuildCard(Width, 0.045f - Height / 2);
  const auto picture = NewObject("Picture", card);
  picture->SetLocalPosition({0, 0.03f, -0.004f});
  const auto portrait = picture->Add<Control>();
  // Touches must reach the card's button behind the picture.
  portrait->takesTouches = false;
  portrait->SetAlpha(0);
  portrait->SetSize({Width - 0.05f, 0.17f});
  picture->Add<WeaponPicture>()->weapon = name;
  return card;
}

}  // namespace

void DealerCards::Register() {
  Resources::RegisterTemplate("Icons/GunType/GunType_*", BuildKind);
  Resources::RegisterTemplate("Icons/GunRibbon_Dealer/Dealer_GunIcon-*", BuildWeapon);
}
