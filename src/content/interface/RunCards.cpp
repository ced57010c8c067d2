/*
 * Builds two kinds of signs when their templates are asked for: the pair of cards shown before a
 * run, and the suit shown during one. The pictures come from the same outlines, bodies and suits
 * that other content uses, so they needn't be drawn twice. The cards hold several icons on one
 * spot, all switched off, and whoever shows a card has to find the right ones by name and switch
 * them on.
 */
#include "content/interface/RunCards.h"

#include "catalogue/RangePacks.h"
#include "content/clay/Bodies.h"
#include "content/clay/ClayPicture.h"
#include "content/fairground/FairTargets.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/targets/Suits.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

namespace {

using Template::Add;

constexpr Colour Green{0.3f, 0.62f, 0.22f}, Red{0.78f, 0.16f, 0.1f}, White{0.95f, 0.94f, 0.9f};

// ---- Before the run

constexpr Vector2 Card{0.62f, 0.86f};
// Close to the middle of what the band leaves free, which reaches from 0.31 down to -0.43.
constexpr Vector2 IconPlace{0, -0.07f};

Ref<SceneObject> AddIcon(const Ref<SceneObject>& card, std::string_view name) {
  const auto icon = NewObject(name, card);
  icon->SetLocalPosition({IconPlace, -0.008f});
  // Off from the start, because a card holds icons for different ranges in the same place.
  icon->SetActive(false);
  return icon;
}

// The very target that will stand on the range, without its support: boards of the same picture.
void AddTarget(const Ref<SceneObject>& card, std::string_view name, const Cutout& cutout,
               const std::vector<Outline>& boards, float scale, float foot) {
  // The target is put together on its own and hung into the card afterwards. All its boards share
  // one material with the cutout's texture.
  const auto target = NewObject("Target");
  const auto paint = Shared<Material>::Make("Sprite", cutout.Paint()->texture);
  for (const Outline& outline : boards) {
    const auto board = NewObject("Board", target);
    cutout.Cut(board, outline);
    // Cut has to come first: it gives the board the renderer that is fetched here.
    board->Get<MeshRenderer>()->SetSharedMaterial(paint);
  }
  target->SetParent(AddIcon(card, name), false);
  target->SetLocalScale(One * scale);
  target->SetLocalPosition({0, foot, 0});
}

void AddPerson(const Ref<SceneObject>& card, std::string_view name, Bodies::Kind kind) {
  constexpr int Width = 264, Height = 400;
  constexpr float High = 0.68f;
  // The painter takes the kind by value, so that it can still run after this function has
  // returned.
  const auto picture = Shared<Texture>::Make(Width, Height, [kind] {
    return ClayPicture::Paint(Bodies::Of(kind), {.width = Width,
                                                 .height = Height,
                                                 .span = 190,
                                                 .middle = {0, 89, 0},
                                                 .distance = 600,
                                                 .turn = 12,
                                                 .isCut = true});
  });
  picture->repeats = false;
  picture->comesLater = true;
  const auto person = NewObject("Person", AddIcon(card, name));
  // The width follows from the picture's proportions, 0.68 * 264 / 400 = 0.449, so the body isn't
  // distorted. The minus sign mirrors it.
  person->SetLocalScale({-High * Width / Height, High, 1});  // as seen on the range
  const auto renderer = person->Add<MeshRenderer>();
  renderer->mesh = Mesh::Quad();
  renderer->SetSharedMaterial(Shared<Material>::Make("Sprite", picture));
}

void AddFairTarget(const Ref<SceneObject>& card, std::string_view name, SideshowTargetType kind) {
  AddTarget(card, name, FairTargets::Painted(kind), {FairTargets::OutlineOf(kind)}, 0.95f, -0.04f);
}

Ref<SceneObject> AddCard(const Ref<SceneObject>& whole, std::string_view name, float x, std::string_view text,
                         Colour colour) {
  const auto card =
      Add(whole, {.path = std::string(name), .place = {x, 0}, .size = Card, .style = Style::Panel});
  // The band is 0.12 high and its middle 0.06 below the card's upper edge, so the two edges meet.
  // A different height needs half of it here.
  const Vector2 heading{0, Card.y / 2 - 0.06f};
  Add(card, {.path = "Band", .place = heading, .size = {Card.x, 0.12f}, .style = Style::Accent})
      ->Get<Control>()
      ->SetPlate(colour);
  Add(card, {.path = "Text", .place = heading, .size = {0, 0.066f}, .style = Style::Heading, .text = text},
      2);
  return card;
}

Ref<SceneObject> BuildBriefing(const std::string& path) {
  const auto& prefixes = RangePacks::rangePrefix;
  // The path's ending tells which range the cards are for. The first prefix that fits wins, so
  // none should be the ending of a later one.
  const auto prefix =
      std::ranges::find_if(prefixes, [&](const std::string& each) { return path.ends_with(each); });
  // A path with an unknown ending gives no object at all, so whoever asks for one has to expect
  // null.
  if (prefix == prefixes.end()) return nullptr;
  // Goes by position: the third entry of rangePrefix is the range with soldiers and villagers.
  // Reordering that list changes who is shown here.
  const bool isAllied = prefix - prefixes.begin() == 2;
  const auto briefing = NewObject();
  briefing->SetPosition({500, 0.17f, -0.2f});
  const auto toShoot = AddCard(briefing, "Range_ShootThis", -0.34f, "SHOOT", Green);
  AddPerson(toShoot, "Icon_Simple_Terrorist", isAllied ? Bodies::Kind::Soldier : Bodies::Kind::Gunman);
  // The standard target is on both cards under the same name, so an icon has to be looked up
  // within its card.
  AddFairTarget(toShoot, "Icon_SideShow_Standard", SideshowTargetType::standard);
  AddFairTarget(toShoot, "Icon_SideShow_Green", SideshowTargetType::green);
  const auto toLeave = AddCard(briefing, "Range_DontShootThis", 0.34f, "DON'T SHOOT", Red);
  AddPerson(toLeave, "Icon_Simple_Hostage", isAllied ? Bodies::Kind::Villager : Bodies::Kind::Walker);
  AddFairTarget(toLeave, "Icon_SideShow_Standard", SideshowTargetType::standard);
  AddFairTarget(toLeave, "Icon_SideShow_DontHit", SideshowTargetType::dontHit);
  return briefing;
}

// ---- During the run

// Stands near the left edge of the picture, whatever its shape.
Ref<SceneObject> BuildNomination(const std::string&) {
  // Indexed by the value of the suit, so the order has to be that of NominatedIconType.
  constexpr const char* Names[] = {"RNI_Spade", "RNI_Club", "RNI_Heart", "RNI_Diamond"};
  const auto indicator = NewObject();
  for (const NominatedIconType suit : Suits::All) {
    Canvas canvas({-15, -15}, {15, 15}, 5);
    // The disc's radius of 14.4 leaves 0.6 to the edge of the canvas, so its rim isn't cut off.
    canvas.Fill(Canvas::Oval({0, 0}, {14.4f, 14.4f}, 10), White);
    Suits::Paint(canvas, suit, {0, 0});
    const auto icon = NewObject(Names[static_cast<size_t>(suit)], indicator);
    // At a spread of 1 the icon stays at the middle of its parent; at 1.2 it moves 0.266 to the
    // left, along with the edge of the wider picture. All four suits share this spot.
    icon->SetLocalPosition({1.33f * (1 - PictureSpread()), -0.13f, 0});
    const auto card = icon->Add<Button>();
    card->takesTouches = false;
    card->SetSize({0.3f, 0.3f});
    card->SetPicture(canvas.ToTexture());
  }
  return indicator;
}

}  // namespace

void RunCards::Register() {
  // The star stands for any ending, and the builder reads that ending from the path it is given.
  Resources::RegisterTemplate("UI-Prefabs/Range/Range_DoAndDont_ShootThis_*", BuildBriefing);
  Resources::RegisterTemplate("UI-Prefabs/Range/Range_Nominated_Indicator", BuildNomination);
}
