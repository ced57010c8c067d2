#include "content/map/EventMap.h"

#include <span>

#include "catalogue/Weapon.h"
#include "content/interface/Pieces.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/map/RangePages.h"
#include "content/map/Signs.h"
#include "content/pictures/WeaponPicture.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollList.h"
#include "events/DifficultyPipHandler.h"
#include "events/MapViewController.h"
#include "state/ActiveEquipment.h"

namespace {

using Anchor = TextStyle::Anchor;
using ScreenGrid::Edge, ScreenGrid::Gap;

constexpr float InterfaceX = 500;
constexpr float PortraitScale = 1.4f;  // of a competitor
// How far in front of the pages the other parts lie.
constexpr float FrameInFront = 0.15f, EventInFront = 0.2f, LockInFront = 0.3f, CardInFront = 0.6f;

// Tutorials point at these places on every picture: at (0.57, 0.23) from below for the price, at (0.57, -0.1)
// from above for what is needed, and at (-1.15, -0.51) from above for the objective.
struct Card {
  float left, right, top, bottom;

  constexpr Vector2 Middle() const { return {(left + right) / 2, (top + bottom) / 2}; }
  constexpr Vector2 Size() const { return {right - left, top - bottom}; }
};
constexpr Card Whole{-Edge, Edge, 0.6f, -0.47f};
constexpr Card Held{Whole.left, -0.91f, Whole.top, Whole.bottom};
constexpr float Beside = Held.right + Gap, Half = 0.4f;
constexpr Card Title{Beside, Whole.right, Whole.top, 0.41f};
constexpr Card Prize{Beside, Half, 0.39f, 0.245f}, Price{Half + Gap, Whole.right, Prize.top, Prize.bottom};
constexpr Card Best{Beside, Half, 0.225f, -0.085f}, Hardness{Half + Gap, Whole.right, Best.top, Best.bottom};
constexpr Card Needs{Beside, Whole.right, -0.105f, Whole.bottom};
constexpr Card Begin{1.04f, Whole.right, -0.64f, -0.97f};

// The weapon that the player holds, for as long as no other one is lent.
class OwnWeapon final : public Component {
 public:
  Ref<WeaponPicture> picture;
  Ref<SpriteText> name;

  void Wake() override {
    const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
    if (!weapon) return;
    picture->weapon = weapon->shortNameOfItem;
    picture->isPlayers = true;
    name->SetText(weapon->nameOfItem);
  }
};

Piece Ground(std::string path, const Card& card) {
  return {std::move(path), card.Middle(), card.Size(), Style::Panel};
}

// All that is said of an event stands on one plate, parted by lines.
Pieces Plate() {
  constexpr float Thin = 0.006f, Inside = 0.06f, Wide = Whole.right - Beside - 2 * Inside;
  const auto line = [](std::string_view name, Vector2 place, Vector2 size) {
    return Piece{fmt::format("Ground/{}", name), place, size, Style::Mark};
  };
  const float x = (Beside + Whole.right) / 2, top = Prize.top, bottom = Best.bottom;
  return {Ground("Ground", {Beside, Whole.right, Whole.top, Whole.bottom}),
          line("Below title", {x, Title.bottom - Gap / 2}, {Wide, Thin}),
          line("Below terms", {x, Prize.bottom - Gap / 2}, {Wide, Thin}),
          line("Between", {Half + Gap / 2, (top + bottom) / 2}, {Thin, top - bottom - 0.04f})};
}

// Square, and as large on a picture of 4 to 3.
Piece Picture(std::string path, Vector2 place, float size, std::string_view material) {
  return {std::move(path), place, {size / 0.75f, size}, Style::Icon, .material = material};
}

// A control that the game writes on. The text begins at the place, or ends there, and shrinks when it is too
// long.
Pieces Written(const std::string& path, Vector2 place, Vector2 size, Style style, std::string_view text = "",
               Anchor anchor = Anchor::MiddleLeft) {
  return {{path, place, size, Style::Sign, .anchor = anchor},
          {path + "/control_text", place, size, style, text, .anchor = anchor, .shrinks = true}};
}

// ---- Around the event

Pieces Frame() {
  constexpr float Y = -0.555f, Left = 0.55f, Right = 1.57f;
  return Together(
      {{{"MapViewScrollList", {}, {2 * HalfWidth, 2}, Style::List},
        {"MapViewUI", {}},
        {"MapViewUI/MAP_RangeTabScroller", RangePages::TabsPlace(), RangePages::TabsSize(), Style::List},
        {"MapViewUI/MAP_ComingSoon", {0, 0.1f}, {0, 0.12f}, Style::Title, "MORE RANGES ARE ON THEIR WAY"},
        {"MapViewUI/MAP_LadderEventSpawnPoint", {}},
        {"MapViewUI/MAP_EventSelBkg", {}},
        {"MapViewUI/MAP_EventSelBkg/MAP_EVLADNAME",
         {Whole.left + 0.03f, Y},
         {0, 0.075f},
         Style::Heading,
         .anchor = Anchor::MiddleLeft,
         .hasGround = true}},
       Below(
           "MapViewUI/MAP_EventSelBkg/MAP_BottomBarBtnBkg",
           {{"", {(Left + Right) / 2, Y}, {Right - Left + 0.26f, 0.13f}, Style::Strip},
            {"MAP_YellowArrowBtnLeft", {Left, Y}, {0.26f, 0.13f}, Style::Button, "<"},
            {"MAP_YellowArrowBtnRight", {Right, Y}, {0.26f, 0.13f}, Style::Button, ">"},
            {"MAP_EventNoTxt", {(Left + Right) / 2, Y}, {0.72f, 0.075f}, Style::Heading, .shrinks = true}})});
}

// ---- The event

struct Sign {
  std::string_view name, picture;
};
// What kinds of events there are, in the order in which the game counts them.
constexpr Sign Kinds[] = {{"Action", "Icons/Signs/Action"},           {"Plain", "Icons/Signs/Alley"},
                          {"Nominated", "Icons/Signs/Nominated"},     {"Marksman", "Icons/Signs/Marksman"},
                          {"Destruction", "Icons/Signs/Destruction"}, {"Zombie", "Icons/Signs/Zombie"},
                          {"Several", "Icons/Signs/Several"}};
constexpr Sign Results[] = {{"Failed", "Icons/Medals/Failed"},
                            {"Bronze", "Icons/Medals/Bronze"},
                            {"Silver", "Icons/Medals/Silver"},
                            {"Gold", "Icons/Medals/Gold"},
                            {"Platinum", "Icons/Medals/Platinum"}};

Pieces YourWeapon() {
  const float x = Held.Middle().x, width = Held.Size().x;
  return {{"Own_Weapon", Held.Middle(), Held.Size(), Style::Panel},
          {"Own_Weapon/Heading", {x, Held.top - 0.08f}, {}, Style::Small, "YOUR WEAPON"},
          {"Own_Weapon/Picture", Held.Middle(), {width - 0.04f, 0.5f}, Style::Icon},
          {"Own_Weapon/Name", {x, Held.bottom + 0.1f}, {width - 0.06f, 0.07f}, Style::Body, .shrinks = true}};
}

Pieces Described() {
  const Vector2 sign{Title.left + 0.13f, Title.Middle().y};
  Pieces pieces = Together({{{"Event_EventIcons", sign, {0.2f, 0.16f}, Style::Sign}},
                            Written("Event_Name", {Title.left + 0.28f, sign.y}, {2.2f, 0.1f}, Style::Heading),
                            Written("Event_Difficulty", {Hardness.left + 0.07f, Hardness.top - 0.09f},
                                    {0.6f, 0.05f}, Style::Small, "DIFFICULTY"),
                            {{"Event_PipHolder", {Hardness.left + 0.16f, Hardness.bottom + 0.12f}}}});
  for (const Sign& kind : Kinds) {
    pieces.push_back(Picture(fmt::format("Event_EventIcons/{}", kind.name), sign, 0.15f, kind.picture));
  }
  return pieces;
}

Pieces YourBest() {
  const Vector2 medal{Best.left + 0.18f, Best.Middle().y};
  const float text = Best.left + 0.36f;
  Pieces pieces =
      Together({{LeftText("Result_Heading", {text, medal.y + 0.065f}, Style::Small, "BEST RESULT"),
                 {"Event_Result", medal},
                 Picture("Event_Result/Empty", medal, 0.2f, "Icons/Signs/NoMedal")},
                Written("Event_WepName", {text, medal.y - 0.035f}, {0.88f, 0.075f}, Style::Body)});
  for (const Sign& result : Results) {
    pieces.push_back(
        Picture(fmt::format("Event_Result/Event_Result_{}", result.name), medal, 0.27f, result.picture));
  }
  return pieces;
}

// What the event pays, what it takes, and the way to it.
Pieces Terms() {
  const float y = Prize.Middle().y, pips = Price.left + 0.1f, inside = 0.06f;
  Pieces pieces = Together(
      {{Picture("Prize_Notes", {Prize.left + 0.18f, y}, 0.12f, "Icons/Currency/Notes"),
        LeftText("Prize_Heading", {Prize.left + 0.36f, y}, Style::Small, "PRIZE FOR GOLD")},
       Written("Event_Reward", {Prize.right - inside, y}, {0.6f, 0.11f}, Style::Amount, "",
               Anchor::MiddleRight),
       {{"Event_Ammo_Holder", {pips + 0.09f, y}, {0.3f, 0.12f}, Style::Sign},
        LeftText("Price_Heading", {pips + 0.27f, y}, Style::Small, "AMMUNITION")},
       Written("Event_AmmoReq", {Price.right - inside, y}, {0.2f, 0.11f}, Style::Amount, "",
               Anchor::MiddleRight),
       {{"Event_Range", Begin.Middle(), Begin.Size(), Style::MainButton, "START", .takesEnter = true}}});
  for (int pip = 0; pip < 3; ++pip) {
    const Vector2 place{pips + 0.09f * static_cast<float>(pip), y};
    const std::string box = fmt::format("Event_Ammo_Holder/Pip_{}", pip);
    pieces.push_back(Picture(box, place, 0.11f, "Icons/Signs/Cartridge"));
    pieces.push_back(Picture(box + "/Lit", place, 0.11f, "Icons/Signs/Cartridge"));
  }
  return pieces;
}

// What the event asks for.
Pieces Needed() {
  const float y = Needs.Middle().y, text = Needs.left + 0.36f;
  const auto sign = [&](std::string path, std::string_view material) {
    return Picture(std::move(path), {Needs.left + 0.18f, y}, 0.2f, material);
  };
  return Below(
      "Event_Recommendations",
      {{"", Needs.Middle()},
       {"Event_Rec_Button", Needs.Middle(), Needs.Size(), Style::QuietButton},
       LeftText("Event_Rec_Title", {text, y + 0.065f}, Style::Amount),
       {"Event_Rec_Name",
        {text, y - 0.045f},
        {2.1f, 0.085f},
        Style::Body,
        .anchor = Anchor::MiddleLeft,
        .shrinks = true},
       sign("Event_Rec_Attention_InActive", "Icons/Signs/Done"),
       LeftText("Event_Rec_Attention_InActive/Text", {text, y}, Style::Body, "Any equipment will do"),
       sign("Event_Rec_Attention_Active", "Icons/Signs/Attention"),
       sign("Event_Rec_Attention_Required", "Icons/Signs/Attention"),
       sign("Event_Rec_Attention_Proceed", "Icons/Signs/Done")});
}

// ---- In place of the event, or of the player's weapon

Pieces Locked() {
  const float y = Whole.Middle().y;
  return Below("MapView_Event_Locked",
               Together({{Ground("", Whole), Picture("Padlock", {-0.62f, y}, 0.24f, "Icons/Signs/Padlock")},
                         Written("Event_Info", {-0.4f, y}, {1.6f, 0.11f}, Style::Heading)}));
}

Pieces LoanCard() {
  const float x = Held.Middle().x, width = Held.Size().x, lowest = Held.bottom + 0.12f;
  const Vector2 weapon{x, 0.12f};
  Pieces pieces = {
      {"", Held.Middle(), Held.Size(), Style::Panel},
      {"LoanedWeapon_Icon_Background_White", weapon, {width - 0.04f, 0.5f}, Style::Accent},
      {"Ground", weapon, {width - 0.06f, 0.48f}, Style::Panel},
      {"Loaned_Name", {x, -0.2f}, {width - 0.06f, 0.07f}, Style::Body, .shrinks = true},
      {"LoanedWeapon_Accept", {x, lowest}, {width - 0.1f, 0.17f}, Style::Button},
      {"LoanedWeapon_Accept/Accept_Text",
       {x, lowest},
       {width - 0.16f, 0.08f},
       Style::Heading,
       .shrinks = true},
      {"Loaned_Competition", Held.Middle(), Held.Size(), Style::Panel},
      {"Loaned_Text", {x, Held.top - 0.08f}, {width - 0.06f, 0.07f}, Style::Amount, .shrinks = true},
      {"Loaned_Competition/Competition_Portraits", {x, 0.17f}},
      {"Loaned_Competition/Competition_Result", {x, lowest}},
      LeftText("Loaned_Competition/Competition_Result/Heading", {x - 0.3f, lowest}, Style::Small, "TO BEAT")};
  for (const Sign& result : std::span(Results).subspan(1)) {
    pieces.push_back(
        Picture(fmt::format("Loaned_Competition/Competition_Result/Event_Result_{}", result.name),
                {x + 0.2f, lowest}, 0.22f, result.picture));
  }
  return Below("MapView_LoanedWeapon", std::move(pieces));
}

// ---- What tables don't say

void AddDifficulty(const Ref<SceneObject>& holder) {
  constexpr Colour Levels[] = {{0.42f, 0.62f, 0.3f}, {0.6f, 0.66f, 0.28f},  {0.84f, 0.7f, 0.28f},
                               {0.86f, 0.54f, 0.2f}, {0.83f, 0.38f, 0.17f}, {0.76f, 0.22f, 0.15f}};
  const auto pips = holder->Add<DifficultyPipHandler>();
  for (const Colour& level : Levels) {
    const auto add = [&](std::string_view layer, float opacity) {
      const size_t number = pips->pipColours.size();
      const std::string path = fmt::format("{}_{}", layer, number);
      Template::Lay(holder, {{path, {0.19f * static_cast<float>(number), 0}, {0.16f, 0.07f}, Style::Icon}});
      const auto pip = holder->Find(path)->Get<Control>();
      pip->SetPlate({1, 1, 1, opacity});
      return pip;
    };
    pips->pipsBkg.push_back(add("Ground", 0.2f));
    pips->pipsMain.push_back(add("Lit", 1));
    pips->pipColours.push_back(level);
  }
}

void Tint(const Ref<SceneObject>& sign, Colour colour) { sign->Get<Control>()->SetColour(colour); }

void LinkEvent(const Ref<SceneObject>& event) {
  const auto control = [&](std::string_view path) { return event->Find(path)->Get<Control>(); };
  AddDifficulty(event->Find("Event_PipHolder"));
  for (const Sign& kind : Kinds) {
    control("Event_EventIcons")->layers.push_back(control(fmt::format("Event_EventIcons/{}", kind.name)));
  }
  for (int pip = 0; pip < 3; ++pip) {
    const auto box = control(fmt::format("Event_Ammo_Holder/Pip_{}", pip));
    box->SetAlpha(0.2f);
    box->layers = {box->object->Find("Lit")->Get<Control>()};
    control("Event_Ammo_Holder")->layers.push_back(box);
  }
  const auto signs = event->Find("Event_Recommendations");
  Tint(signs->Find("Event_Rec_Attention_InActive"), {0.5f, 0.5f, 0.5f});
  Tint(signs->Find("Event_Rec_Attention_Active"), Theme::Brass);
  Tint(signs->Find("Event_Rec_Attention_Required"), Theme::Loss);
  Tint(signs->Find("Event_Rec_Attention_Proceed"), Theme::Gain);

  const auto own = event->Find("Own_Weapon");
  const auto weapon = own->Add<OwnWeapon>();
  weapon->picture = own->Find("Picture")->Add<WeaponPicture>();
  weapon->name = own->Find("Name")->Get<SpriteText>();
}

void PutInFront(const Ref<SceneObject>& part, float by) { part->Move({0, 0, -by}); }

Ref<SceneObject> BuildMap(const std::string&) {
  const auto map = NewObject();
  const Pieces event = Together({YourWeapon(), Plate(), Described(), YourBest(), Terms(), Needed()});
  Template::Lay(
      map, Together({Frame(), {{"MapView_Event", {}}}, Below("MapView_Event", event), Locked(), LoanCard()}));
  map->SetPosition({InterfaceX, 0, 0});
  LinkEvent(map->Find("MapView_Event"));
  PutInFront(map->Find("MapViewUI"), FrameInFront);
  PutInFront(map->Find("MapView_Event"), EventInFront);
  PutInFront(map->Find("MapView_Event_Locked"), LockInFront);
  PutInFront(map->Find("MapView_LoanedWeapon"), CardInFront);
  map->Find("MapView_LoanedWeapon/Loaned_Competition/Competition_Portraits")
      ->SetLocalScale(One * PortraitScale);
  for (const char* const card : {"MapView_LoanedWeapon", "MapView_LoanedWeapon/Loaned_Competition"}) {
    map->Find(card)->Get<Control>()->SetPlate(Theme::Steel);  // hides what is written behind it
  }
  const auto pages = map->Find("MapViewScrollList")->Get<ScrollList>();
  pages->snaps = true;
  pages->spacing = 0;
  map->Add<MapViewController>()->scrollList = pages;
  return map;
}

Ref<SceneObject> BuildLoanedWeapon(const std::string& path) {
  const auto icon = NewObject();
  Template::Lay(icon, {{"", {}, {Held.Size().x - 0.08f, 0.46f}, Style::Icon}});
  icon->Add<WeaponPicture>()->weapon = path.substr(path.find_last_of('-') + 1);
  return icon;
}

// What the menu driver asks for, and steps through, when a ladder is chosen.
Ref<SceneObject> BuildEventList(const std::string&) {
  const auto events = NewObject();
  NewObject("LadderEventScrollList", events)->Add<ScrollList>()->takesTouches = false;
  return events;
}

}  // namespace

void EventMap::Register() {
  Signs::Register();
  RangePages::Register();
  Resources::RegisterTemplate("UI-Prefabs/MapView/MapViewPrefab", BuildMap);
  Resources::RegisterTemplate("UI-Prefabs/MapView/Events/LadderEventPrefab", BuildEventList);
  Resources::RegisterTemplate("Icons/MapView/LoanedWeaponIcons/LoanedWeapon-*", BuildLoanedWeapon);
}
