#include "content/map/EventMap.h"

#include <span>

#include "catalogue/Weapon.h"
#include "content/WeaponPicture.h"
#include "content/interface/Pieces.h"
#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "content/map/RangePages.h"
#include "content/map/Signs.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollList.h"
#include "range_modes/DifficultyPipHandler.h"
#include "range_modes/MapViewController.h"
#include "state/ActiveEquipment.h"

namespace {

using Anchor = TextStyle::Anchor;

constexpr float InterfaceX = 500;
// How far in front of the pages the other parts lie.
constexpr float FrameInFront = 0.15f, EventInFront = 0.2f, LockInFront = 0.3f, CardInFront = 0.6f;

// Three columns below the line with the event's number: the weapon, the event, and what it pays.
constexpr float Top = -0.11f, Bottom = -0.95f, Middle = (Top + Bottom) / 2;
struct Column {
  float x, width;
  constexpr float Left() const { return x - width / 2; }
};
constexpr Column Weapons{-1.3f, 0.78f}, Event{-0.07f, 1.6f}, Prize{1.225f, 0.93f};

// The weapon that the player holds, for as long as no other one is lent.
class OwnWeapon final : public Component {
 public:
  Ref<WeaponPicture> picture;
  Ref<SpriteText> name;

  void Wake() override {
    const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
    if (!weapon) return;
    picture->weapon = weapon->shortNameOfItem;
    name->SetText(weapon->nameOfItem);
  }
};

// ---- Around the event

Pieces Frame() {
  constexpr float Y = -0.02f;
  return Together(
      {{{"MapViewScrollList", {0, -0.09f}, {2 * HalfWidth, 1.82f}, Style::List},
        {"MapViewUI", {}},
        {"MapViewUI/MAP_RangeTabScroller", {0, 0.72f}, {3.4f, 0.2f}, Style::List},
        {"MapViewUI/MAP_ComingSoon", {0, 0.1f}, {0, 0.12f}, Style::Title, "MORE RANGES ARE ON THEIR WAY"},
        {"MapViewUI/MAP_LadderEventSpawnPoint", {}},
        {"MapViewUI/MAP_EventSelBkg", {0, -0.46f}, {3.48f, 1.04f}, Style::Panel}},
       Below("MapViewUI/MAP_EventSelBkg/MAP_BottomBarBtnBkg",
             {{"", {0, Y}, {3.4f, 0.14f}, Style::Strip},
              {"MAP_YellowArrowBtnLeft", {-1.57f, Y}, {0.26f, 0.14f}, Style::Button, "<"},
              {"MAP_YellowArrowBtnRight", {1.57f, Y}, {0.26f, 0.14f}, Style::Button, ">"},
              {"MAP_EventNoTxt", {0, Y}, {}, Style::Heading}})});
}

// ---- The event

Pieces YourWeapon() {
  return Below(
      "MapView_Event/Own_Weapon",
      {{"", {Weapons.x, Middle}, {Weapons.width, Top - Bottom}, Style::Inset},
       {"Heading", {Weapons.x, Top - 0.07f}, {}, Style::Small, "YOUR WEAPON"},
       {"Picture", {Weapons.x, Middle}, {Weapons.width - 0.04f, 0.42f}, Style::Icon},
       {"Name", {Weapons.x, Bottom + 0.09f}, {Weapons.width - 0.06f, 0.065f}, Style::Body, .shrinks = true}});
}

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

Pieces Described() {
  constexpr float Y = Top - 0.1f, Text = Event.Left() + 0.26f, ResultY = -0.45f;
  const Vector2 sign{Event.Left() + 0.11f, Y};
  Pieces pieces = {
      {"Event_EventIcons", sign, {0.22f, 0.2f}, Style::Inset},
      {"Event_Name", {Text, Y + 0.045f}, {1.3f, 0.09f}, Style::Sign, .anchor = Anchor::MiddleLeft},
      {"Event_Name/control_text",
       {Text, Y + 0.045f},
       {1.3f, 0.085f},
       Style::Heading,
       .anchor = Anchor::MiddleLeft,
       .shrinks = true},
      {"Event_Difficulty", {Text, Y - 0.055f}, {0.3f, 0.06f}, Style::Sign, .anchor = Anchor::MiddleLeft},
      {"Event_Difficulty/control_text",
       {Text, Y - 0.055f},
       {},
       Style::Small,
       "DIFFICULTY",
       .anchor = Anchor::MiddleLeft},
      {"Event_PipHolder", {Text + 0.36f, Y - 0.055f}},
      {"Result_Ground", {Event.x, ResultY}, {Event.width, 0.24f}, Style::Inset},
      LeftText("Result_Heading", {Text, ResultY + 0.055f}, Style::Small, "YOUR BEST RESULT"),
      {"Event_WepName", {Text, ResultY - 0.035f}, {1.3f, 0.08f}, Style::Sign, .anchor = Anchor::MiddleLeft},
      {"Event_WepName/control_text",
       {Text, ResultY - 0.035f},
       {1.3f, 0.065f},
       Style::Body,
       .anchor = Anchor::MiddleLeft,
       .shrinks = true},
      {"Event_Result", {sign.x, ResultY}},
      {"Event_Result/Empty",
       {sign.x, ResultY},
       {0.2f, 0.2f},
       Style::Icon,
       .material = "Icons/Signs/NoMedal"}};
  for (const Sign& kind : Kinds) {
    pieces.push_back({fmt::format("Event_EventIcons/{}", kind.name),
                      sign,
                      {0.2f, 0.16f},
                      Style::Icon,
                      .material = kind.picture});
  }
  for (const Sign& result : Results) {
    pieces.push_back({fmt::format("Event_Result/Event_Result_{}", result.name),
                      {sign.x, ResultY},
                      {0.26f, 0.21f},
                      Style::Icon,
                      .material = result.picture});
  }
  return Below("MapView_Event", std::move(pieces));
}

// What the event asks for.
Pieces Needed() {
  constexpr float Y = -0.78f, Height = 0.3f, Text = Event.Left() + 0.26f;
  const auto icon = [&](std::string path, std::string_view material) {
    return Piece{
        std::move(path), {Event.Left() + 0.11f, Y}, {0.2f, 0.17f}, Style::Icon, .material = material};
  };
  return Below(
      "MapView_Event/Event_Recommendations",
      {{"", {Event.x, Y}},
       {"Event_Rec_Button", {Event.x, Y}, {Event.width, Height}, Style::QuietButton},
       LeftText("Event_Rec_Title", {Text, Y + 0.06f}, Style::Amount),
       {"Event_Rec_Name",
        {Text, Y - 0.045f},
        {1.3f, 0.075f},
        Style::Body,
        .anchor = Anchor::MiddleLeft,
        .shrinks = true},
       icon("Event_Rec_Attention_InActive", "Icons/Signs/Done"),
       LeftText("Event_Rec_Attention_InActive/Text", {Text, Y}, Style::Body, "Any equipment will do"),
       icon("Event_Rec_Attention_Active", "Icons/Signs/Attention"),
       icon("Event_Rec_Attention_Required", "Icons/Signs/Attention"),
       icon("Event_Rec_Attention_Proceed", "Icons/Signs/Done")});
}

Pieces Paid() {
  constexpr float PrizeY = Top - 0.1f, AmmunitionY = PrizeY - 0.23f, StartY = -0.76f,
                  Edge = Prize.Left() + 0.05f;
  Pieces pieces = {
      {"Prize_Ground", {Prize.x, PrizeY}, {Prize.width, 0.2f}, Style::Inset},
      LeftText("Prize_Heading", {Edge, PrizeY}, Style::Small, "PRIZE"),
      {"Prize_Notes", {Edge + 0.36f, PrizeY}, {0.13f, 0.1f}, Style::Icon, .material = "Icons/Currency/Notes"},
      {"Event_Reward", {Prize.x + 0.2f, PrizeY}, {0.44f, 0.12f}, Style::Sign},
      {"Event_Reward/control_text", {Prize.x + 0.2f, PrizeY}, {0.44f, 0.1f}, Style::Amount, .shrinks = true},
      {"Ammunition_Ground", {Prize.x, AmmunitionY}, {Prize.width, 0.2f}, Style::Inset},
      LeftText("Ammunition_Heading", {Edge, AmmunitionY}, Style::Small, "AMMUNITION"),
      {"Event_Ammo_Holder", {Prize.x + 0.12f, AmmunitionY}, {0.32f, 0.14f}, Style::Sign},
      {"Event_AmmoReq", {Prize.x + 0.37f, AmmunitionY}, {0.12f, 0.12f}, Style::Sign},
      {"Event_AmmoReq/control_text", {Prize.x + 0.37f, AmmunitionY}, {0.12f, 0.08f}, Style::Amount},
      {"Event_Range", {Prize.x, StartY}, {Prize.width, 0.34f}, Style::MainButton, "START"}};
  for (int pip = 0; pip < 3; ++pip) {
    const Vector2 place{Prize.x + 0.03f + 0.09f * static_cast<float>(pip), AmmunitionY}, size{0.13f, 0.13f};
    const std::string box = fmt::format("Event_Ammo_Holder/Pip_{}", pip);
    pieces.push_back({box, place, size, Style::Icon, .material = "Icons/Signs/Cartridge"});
    pieces.push_back({box + "/Lit", place, size, Style::Icon, .material = "Icons/Signs/Cartridge"});
  }
  return Below("MapView_Event", std::move(pieces));
}

// ---- In place of the event, or of the player's weapon

Pieces Locked() {
  return Below("MapView_Event_Locked",
               {{"", {0, Middle}, {3.4f, Top - Bottom}, Style::Inset},
                {"Padlock", {-0.62f, Middle}, {0.3f, 0.3f}, Style::Icon, .material = "Icons/Signs/Padlock"},
                {"Event_Info", {-0.4f, Middle}, {1.4f, 0.14f}, Style::Sign, .anchor = Anchor::MiddleLeft},
                {"Event_Info/control_text",
                 {-0.4f, Middle},
                 {0, 0.11f},
                 Style::Heading,
                 .anchor = Anchor::MiddleLeft}});
}

Pieces LoanCard() {
  constexpr float X = Weapons.x, Width = Weapons.width, WeaponY = -0.45f, MedalY = -0.83f;
  Pieces pieces = {
      {"", {X, Middle}, {Width, Top - Bottom}, Style::Panel},
      {"Loaned_Text", {X, Top - 0.07f}, {}, Style::Amount},
      {"LoanedWeapon_Icon_Background_White", {X, WeaponY}, {Width - 0.03f, 0.42f}, Style::Accent},
      {"Ground", {X, WeaponY}, {Width - 0.05f, 0.4f}, Style::Panel},
      {"LoanedWeapon_Accept", {X, MedalY}, {Width - 0.1f, 0.17f}, Style::Button},
      {"LoanedWeapon_Accept/Accept_Text", {X, MedalY}, {}, Style::Heading},
      {"Loaned_Competition", {X, Middle - 0.06f}, {Width - 0.03f, Top - Bottom - 0.15f}, Style::Panel},
      {"Loaned_Competition/Competition_Portraits", {X, Middle}},
      {"Loaned_Competition/Competition_Result", {X, MedalY}},
      LeftText("Loaned_Competition/Competition_Result/Heading", {X - 0.33f, MedalY}, Style::Small,
               "TO BEAT")};
  for (const Sign& result : std::span(Results).subspan(1)) {
    pieces.push_back({fmt::format("Loaned_Competition/Competition_Result/Event_Result_{}", result.name),
                      {X + 0.24f, MedalY},
                      {0.25f, 0.22f},
                      Style::Icon,
                      .material = result.picture});
  }
  return Below("MapView_LoanedWeapon", std::move(pieces));
}

// ---- What tables don't say

void AddDifficulty(const Ref<SceneObject>& holder) {
  constexpr Colour Levels[] = {{0.45f, 0.78f, 0.3f},  {0.68f, 0.8f, 0.25f},  {0.95f, 0.8f, 0.2f},
                               {0.98f, 0.62f, 0.16f}, {0.95f, 0.38f, 0.12f}, {0.9f, 0.16f, 0.1f}};
  const auto pips = holder->Add<DifficultyPipHandler>();
  for (const Colour& level : Levels) {
    const auto add = [&](std::string_view layer, float opacity) {
      const size_t number = pips->pipColours.size();
      const std::string path = fmt::format("{}_{}", layer, number);
      Template::Lay(holder, {{path, {0.1f * static_cast<float>(number), 0}, {0.085f, 0.04f}, Style::Icon}});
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
  Tint(signs->Find("Event_Rec_Attention_Active"), {1, 0.7f, 0.2f});
  Tint(signs->Find("Event_Rec_Attention_Required"), {1, 0.3f, 0.2f});
  Tint(signs->Find("Event_Rec_Attention_Proceed"), {0.5f, 0.85f, 0.35f});

  const auto own = event->Find("Own_Weapon");
  const auto weapon = own->Add<OwnWeapon>();
  weapon->picture = own->Find("Picture")->Add<WeaponPicture>();
  weapon->name = own->Find("Name")->Get<SpriteText>();
}

void PutInFront(const Ref<SceneObject>& part, float by) { part->Move({0, 0, -by}); }

Ref<SceneObject> BuildMap(const std::string&) {
  const auto map = NewObject();
  Template::Lay(map, Together({Frame(),
                               {{"MapView_Event", {}}},
                               YourWeapon(),
                               Described(),
                               Needed(),
                               Paid(),
                               Locked(),
                               LoanCard()}));
  map->SetPosition({InterfaceX, 0, 0});
  LinkEvent(map->Find("MapView_Event"));
  PutInFront(map->Find("MapViewUI"), FrameInFront);
  PutInFront(map->Find("MapView_Event"), EventInFront);
  PutInFront(map->Find("MapView_Event_Locked"), LockInFront);
  PutInFront(map->Find("MapView_LoanedWeapon"), CardInFront);
  for (const char* const plate : {"MapViewUI/MAP_EventSelBkg", "MapView_LoanedWeapon"}) {
    map->Find(plate)->Get<Control>()->takesTouches = true;  // a drag on it turns no page
  }
  const auto pages = map->Find("MapViewScrollList")->Get<ScrollList>();
  pages->snaps = true;
  pages->spacing = 0;
  map->Add<MapViewController>()->scrollList = pages;
  return map;
}

Ref<SceneObject> BuildLoanedWeapon(const std::string& path) {
  const auto icon = NewObject();
  Template::Lay(icon, {{"", {}, {Weapons.width - 0.08f, 0.38f}, Style::Icon}});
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
