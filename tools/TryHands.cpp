// try_hands [WISH...] [NAME...]: tells how often weapons do what a hand means. Many different hands make
// every movement that there is: what the lessons show, levers and stocks, and all mounted items that can be
// operated. They go 80 to 2,000 pixels a second, up to 20 degrees astray, tremble by up to 3 pixels and go up
// to 50 % too far, at 60, 30 and 20 frames a second, on both sides of the weapon, which they also see askew.
// A movement succeeds when it leaves the weapon as a calm and exact hand does. Names are those of weapons, of
// items, or parts of a movement's; without any, all are tried. Wishes:
//   hands=20         so many for each movement, in place of 60
//   hand=17          only this one
//   failures         lists them, each with its hand, and what it left otherwise
#include <fmt/format.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "attachments/Attachment_AdvancedFolding.h"
#include "attachments/Attachment_AnimationScrub.h"
#include "attachments/Attachment_BaseLogic.h"
#include "attachments/Attachment_BipodControl.h"
#include "attachments/Attachment_BipodForegrip.h"
#include "attachments/Attachment_GrenadeLauncher.h"
#include "attachments/Attachment_RotationToggle.h"
#include "attachments/Attachment_StockHinge.h"
#include "attachments/Attachment_StockLogic.h"
#include "attachments/Attachment_Stock_ExtendingFolding.h"
#include "attachments/Attachment_SwipeAnimationToggle.h"
#include "attachments/Attachment_SwipeSwipe.h"
#include "attachments/Attachment_TacticalBipod.h"
#include "attachments/Attachment_TapAnimationToggle.h"
#include "attachments/Attachment_TorchControl.h"
#include "attachments/SimGUIFunctions.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/Content.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Text.h"
#include "engine/input/InputSource.h"
#include "engine/math/Random.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/RigidBody.h"
#include "engine/platform/Application.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "game/GlobalControl.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "simulator/GunSimReceiverLogic.h"
#include "simulator/M3Parts.h"
#include "simulator/SimManager.h"
#include "simulator/SimWeaponManager.h"
#include "support/EveryWeapon.h"

namespace {

using G = GlobalControl;

// ---- Hands

constexpr std::array Speeds{80, 250, 600, 1200, 2000};  // pixels a second
constexpr std::array Rates{60, 30, 20};                 // frames a second

struct Hand {
  int number = -1;
  float speed = 250, astray = 0, trembles = 0, beyond = 0;
  int rate = 60;
  float yaw = 0, tilt = 0;  // degrees, from which it sees the weapon
  float early = 0.5f;       // by so much of a frame it touches before one begins

  static Hand Of(int number) {
    SeededRandom luck(number + 1);
    const float side = number / 15 % 2 == 0 ? 0 : 180;
    return {.number = number,
            .speed = static_cast<float>(Speeds[static_cast<size_t>(number) % Speeds.size()]),
            .astray = luck.Range(-20.0f, 20.0f),
            .trembles = luck.Range(0.0f, 3.0f),
            .beyond = luck.Range(0.0f, 0.5f),
            .rate = Rates[static_cast<size_t>(number) / Speeds.size() % Rates.size()],
            .yaw = side + luck.Range(-25.0f, 25.0f),
            .tilt = luck.Range(-10.0f, 10.0f),
            .early = luck.Range(0.0f, 1.0f)};
  }
};

void Frames(int count, int rate = 60) {
  for (int i = 0; i < count; ++i) Loop::Frame(1.0 / rate);
}

// Presses, goes there and lifts, as a touch screen reports it. A tap goes nowhere.
void Touch(Vector2 from, Vector2 way, const Hand& hand) {
  constexpr float Report = 1.0f / 120, ShortestTouch = 0.07f;
  const float turn = glm::radians(hand.astray);
  const Vector2 gone = (1 + hand.beyond) * Vector2(way.x * std::cos(turn) - way.y * std::sin(turn),
                                                   way.x * std::sin(turn) + way.y * std::cos(turn));
  const float lasts = way == Vector2(0, 0) ? ShortestTouch : glm::length(gone) / hand.speed;
  SeededRandom luck(hand.number + 1);
  const auto tremble = [&] { return luck.Range(-hand.trembles, hand.trembles); };
  const float frame = 1 / static_cast<float>(hand.rate);
  float time = 0;
  bool isDown = false, isOver = false;
  for (float end = frame * hand.early; !isOver; end += frame) {
    for (; time <= end && !isOver; time += Report) {
      const Vector2 place = from + gone * std::min(1.0f, time / lasts) + Vector2(tremble(), tremble());
      isOver = time >= lasts;
      isOver   ? InputSource::FingerUp(1, place)
      : isDown ? InputSource::FingerMoved(1, place)
               : InputSource::FingerDown(1, place);
      isDown = true;
    }
    Frames(1, hand.rate);
  }
}

// ---- The weapon

struct Movement {
  std::string kind;
  std::string held;                    // the touch box's object ...
  Vector3 heldAt{0, 0, 0};             // ... which is the nearest one of that name to this place
  Vector3 from{0, 0, 0}, to{0, 0, 0};  // in the world; a tap goes nowhere
  std::string leaves = {};             // the weapon so
  Vector3 goes{0, 0, 0};               // the touch box meanwhile
  bool isAsked = true;
  bool isShown = false;  // by a lesson, on the side that the player sees
};

// What is mounted where; nothing for the weapon as it is handed over.
struct Mounted {
  std::string point;
  Row<Attachment> item;
};

class Bench {
 public:
  Bench() = default;
  Bench(const Bench&) = delete;
  Bench& operator=(const Bench&) = delete;
  ~Bench() { Clear(); }

  void Clear() {
    if (control_) DestroyNow(control_);
    effect = "";
  }

  void Take(const Row<Weapon>& weapon, const Mounted& mounted) {
    Clear();
    StorageManager::RemoveAllFiles();  // what was mounted before
    InputSource::LetGo();
    Random::Seed(1);
    G::TakeWeapon(weapon);
    control_ = Instantiate(Resources::LoadTemplate(
        fmt::format("Guns/{}/SimControl_{}", weapon->packPath, weapon->shortNameOfItem)));
    Frames(5);
    weapon_ = control_->Get<SimWeaponManager>();
    loop = control_->Get<SimManager>();
    if (mounted.item) Mount(mounted);
    weapon_->SetAmmo(1);
    Frames(40);
    poses_.clear();
    for (const auto& logic : control_->GetAllBelow<Attachment_BaseLogic>()) Remember(logic->object);
    for (const char* const part : {"Z_VerticalIronSightRoot", "Z_BurstToggleRoot"})
      if (const auto found = Find(part)) Remember(found);
  }

  std::vector<Mounted> PlacesFor(const Row<Attachment>& item) const {
    std::vector<Mounted> places;
    if (item->itemPurchaseStatus[ActiveEquipment::ACTIVEWEAPON->weaponID] < 0) return places;  // never fits
    const auto points = control_->Get<SimGUIFunctions>();
    std::vector<Direction> faced;
    for (int i = 0; i < std::ssize(points->attachIndicators); ++i) {
      const auto& point = points->attachIndicators[static_cast<size_t>(i)];
      if (!point || !point->attachPoint) continue;
      if (i == WeaponPoints::Stock) {
        if (std::ranges::count(points->compatibleStocks, item)) places.push_back({NameOf(point), item});
      } else if (i >= WeaponPoints::FirstRail &&
                 points->Takes(AttachmentConnectionType::Picatinny, item->attachmentType)) {
        const Direction side = PointSelection::GetRailDirection(point->attachPoint);
        if (IsSight(item->attachmentType) != (side == Direction::Up) || std::ranges::count(faced, side))
          continue;
        faced.push_back(side);
        places.push_back({NameOf(point), item});
      }
    }
    return places;
  }

  // Does it from the side that the hand is on, or from where it can be done more easily. False when it can't
  // be.
  bool Do(const Movement& movement, const Hand& hand) {
    constexpr float Comfortable = 6, Tight = 0;  // pixels around the finger
    return Do(movement, hand, Comfortable) || Do(movement, hand, Tight);
  }

  std::string State() const {
    const auto& slide = weapon_->slideClass;
    std::string state = fmt::format(
        "slide {}, lever {}, chamber {}, hammer {}, mode {}{}{}{}{}{}", EnumeratorName(slide.position),
        EnumeratorName(slide.leverState), EnumeratorName(weapon_->receiverProperties.chamberState),
        EnumeratorName(weapon_->hammerClass.hammerState),
        EnumeratorName(weapon_->receiverProperties.fireMode),
        weapon_->safetyProperties.safetyEngaged ? ", safe" : "", weapon_->weaponIsOpen ? ", open" : "",
        slide.releaseEngaged ? ", held open" : "", weapon_->ammoCurrent > 0 ? ", rounds" : "", effect);
    for (const auto& launcher : control_->GetAllBelow<Attachment_GrenadeLauncher>()) {
      if (launcher->launcherComponent == WeaponComponent::Barrel)
        state += fmt::format(", grenade {}", EnumeratorName(launcher->GetChamberState()));
    }
    for (const Pose& pose : poses_) {
      if (!pose.part) continue;
      constexpr float Coarse = 0.05f, Degrees = 5;
      const float way = glm::distance(pose.part->LocalPosition(), pose.place),
                  turn = AngleBetween(pose.part->LocalRotation(), pose.rotation);
      if (way > Coarse / 2) state += fmt::format(", {} by {:.0f}", pose.part->Name(), way / Coarse);
      if (turn > Degrees / 2) state += fmt::format(", {} turned {:.0f}", pose.part->Name(), turn / Degrees);
      if (pose.part->IsSwitchedOn() != pose.isOn) state += fmt::format(", {} switched", pose.part->Name());
    }
    return state;
  }

  static Ref<SceneObject> BoxOf(const Movement& movement) {
    Ref<SceneObject> nearest;
    float least = 1e9f;
    for (const auto& box : FindTagged("LocalControl")->GetAllBelow<BoxCollider>(false)) {
      if (box->object->Name() != movement.held || !box->IsEnabled()) continue;
      const float apart = glm::distance(box->object->Position(), movement.heldAt);
      if (apart < least) least = apart, nearest = box->object;
    }
    return nearest;
  }

  const Ref<SceneObject>& Control() const { return control_; }
  SimWeaponManager& Weapon() const { return *weapon_; }
  Ref<SimManager> loop;
  std::string_view effect;  // of the last movement, beyond what can be seen

 private:
  struct Pose {
    Ref<SceneObject> part;
    Vector3 place;
    Quaternion rotation;
    bool isOn;
  };

  bool Do(const Movement& movement, const Hand& hand, float room) {
    const bool isTap = movement.from == movement.to;
    constexpr float ShortestWay = 50, Seen = 20;  // pixels
    for (const float turn : {0.0f, 180.0f, -50.0f, 50.0f, 130.0f, 230.0f}) {
      LookFrom(hand.yaw + turn, hand.tilt);
      const bool isBehind =
          movement.isShown && movement.from.x < 0 && SimManager::simCamera->object->Position().x > 0;
      const auto pixelOf = [&](Vector3 place) {
        return Vector2(SimManager::simCamera->WorldToScreen(isBehind ? WithX(place, -place.x) : place));
      };
      const Vector2 start = pixelOf(movement.from), way = pixelOf(movement.to) - start;
      if (!isTap && glm::length(way) < Seen) continue;
      const auto touched = PlaceToTouch(movement, start, room);
      if (!touched) continue;
      const float longer = isTap ? 1 : std::max(1.0f, ShortestWay / glm::length(way));
      const int shots = weapon_->shotsFired, rounds = weapon_->ammoCurrent;
      Touch(*touched, way * longer, hand);
      Settle(hand.rate);
      effect = weapon_->shotsFired > shots ? ", fired" : weapon_->ammoCurrent > rounds ? ", reloaded" : "";
      return true;
    }
    return false;
  }

  static std::string NameOf(const std::shared_ptr<AttachmentIndicator>& point) {
    return point->attachPoint->Name();
  }

  void Mount(const Mounted& mounted) {
    const auto points = control_->Get<SimGUIFunctions>();
    points->SetAttachmentIndex(Find(mounted.point));
    points->AttachmentChosen(mounted.item);
  }

  void Remember(const Ref<SceneObject>& whole) {
    for (const auto& part : whole->AllBelow()) {
      if (part->Get<BoxCollider>() || part->GetAbove<RigidBody>()) continue;
      poses_.push_back({part, part->LocalPosition(), part->LocalRotation(), part->IsSwitchedOn()});
    }
  }

  void LookFrom(float yaw, float tilt) const {
    control_->Find("CenterPivot")->SetAngles({0, yaw, 0});
    control_->Find("CenterPivot/UpDownPivot")->SetLocalAngles({0, 0, 90 + tilt});
    Frames(1);
  }

  // The nearest pixel at which a finger meets it before anything else, with some room around.
  static std::optional<Vector2> PlaceToTouch(const Movement& movement, Vector2 wanted, float room) {
    constexpr float Apart = 4, Farthest = 120;  // pixels
    static const std::vector<Vector2> ways = [] {
      std::vector<Vector2> all;
      for (float x = -Farthest; x <= Farthest; x += Apart)
        for (float y = -Farthest; y <= Farthest; y += Apart) all.emplace_back(x, y);
      std::ranges::stable_sort(all, {}, [](Vector2 way) { return glm::length(way); });
      return all;
    }();
    const Ref<SceneObject> box = BoxOf(movement);
    if (!box) return std::nullopt;
    const auto isMet = [&](Vector2 pixel) {
      const auto hit = Physics::Cast(SimManager::simCamera->ScreenRay(pixel), 200);
      return hit && hit->collider->object == box;
    };
    constexpr std::array Around{Vector2(0, 0), Vector2(1, 0), Vector2(-1, 0), Vector2(0, 1), Vector2(0, -1)};
    for (const Vector2& way : ways) {
      const auto isFree = [&](Vector2 aside) { return isMet(wanted + way + room * aside); };
      if (std::ranges::all_of(Around, isFree)) return wanted + way;
    }
    return std::nullopt;
  }

  void Settle(int rate) const {
    constexpr float Rest = 0.7f, Longest = 5;  // seconds
    float rested = 0;
    for (float time = 0; time < Longest && rested < Rest; time += 1 / static_cast<float>(rate)) {
      Frames(1, rate);
      rested = loop->inputLocked ? 0 : rested + 1 / static_cast<float>(rate);
    }
  }

  Ref<SceneObject> control_;
  Ref<SimWeaponManager> weapon_;
  std::vector<Pose> poses_;
};

// ---- What there is to do: each plan tells the next movement from the state of the weapon.

struct Plan {
  std::function<std::optional<Movement>(const Bench&, int done)> next;
  bool leads = false;  // hands also try to lead each part to where it goes
};

Vector3 MiddleOf(const Ref<SceneObject>& box) { return box->ToWorld(box->Get<BoxCollider>()->Centre()); }

Movement On(std::string kind, const Ref<SceneObject>& box, Vector3 way) {
  const Vector3 middle = MiddleOf(box);
  return {std::move(kind), box->Name(), box->Position(), middle, middle + way};
}

std::optional<Movement> Shown(std::string kind, std::string_view touched, const std::string& mark) {
  const auto start = Find(mark + "A"), end = Find(mark + "B"), tapped = Find(mark), box = Find(touched);
  if (!box || (!tapped && (!start || !end))) return std::nullopt;
  const Vector3 from = (tapped ? tapped : start)->Position();
  return Movement{.kind = std::move(kind),
                  .held = box->Name(),
                  .heldAt = box->Position(),
                  .from = from,
                  .to = tapped ? from : end->Position(),
                  .isShown = true};
}

// The lesson, from the first round to a shot of the reloaded weapon.
Plan Lesson() {
  int least = 0;
  bool isOver = false;
  return {[=](const Bench& bench, int) mutable -> std::optional<Movement> {
    constexpr const char* Drawn = "C_Slide";
    const auto cover = FindFirst<M3_EjectionCover>();
    if (cover && !cover->CheckIfCoverIsUp()) {
      auto movement = Shown("open the M3's cover", "C_Attachment", "TSafetyPos");
      movement->heldAt = cover->object->Position();
      return movement;
    }
    const int step = isOver ? -1 : bench.loop->GetTutorialStep(least);
    if (step < 0) return std::nullopt;
    const bool hasLid = Find("C_Lid") != nullptr;
    switch (bench.Weapon().tutorialSteps[static_cast<size_t>(step)].stepType) {
      using enum TutorialStepType;
      case Slide:
      case SlideBack: {
        const auto crank = FindFirst<M3_CockingLever>();
        auto movement = Shown("draw the slide", crank ? "C_Attachment" : Drawn, "TSlidePos");
        if (crank) movement->heldAt = crank->object->Position();
        return movement;
      }
      case SlideForward:
        return Shown("push it forward", Drawn, "TPushPos");
      case HandleUp:
        return hasLid ? Shown("open the lid", "C_Lid", "TLiftPos")
                      : Shown("lift the bolt's handle", Drawn, "TLiftPos");
      case HandleDown:
        return hasLid ? Shown("close the lid", "C_Lid", "TLowerPos")
                      : Shown("lower the bolt's handle", Drawn, "TLowerPos");
      case Fire:
        isOver = least > 0;
        return Shown("tap the trigger", Find("C_Trigger") ? "C_Trigger" : "C_TriggerAttachment",
                     "TTriggerPos");
      case Reload:
        least = step;
        return Shown("magazine, clip or shell", "C_Magazine", "TReloadPos");
      case SlideRelease:
        least = step;
        return Shown("tap the slide's release",
                     Find("C_CylinderLatch") ? "C_CylinderLatch" : "C_SlideRelease", "TReleasePos");
      case ShotgunReload:
        break;
    }
    return std::nullopt;
  }};
}

Plan Levers() {
  struct Lever {
    const char *box, *kind;
    Vector3 way;
  };
  static constexpr Lever Levers[] = {{"C_Hammer", "cock the hammer", {0, -0.8f, 0}},
                                     {"C_Safety", "tap the safety", {0, 0, 0}},
                                     {"C_FMSwitch", "tap the selector", {0, 0, 0}},
                                     {"C_VerticalIronSights", "tap the sights", {0, 0, 0}}};
  std::vector<Lever> present;
  return {[=](const Bench&, int done) mutable -> std::optional<Movement> {
    if (done == 0) {
      for (const Lever& lever : Levers)
        for (int times = lever.way == Zero ? 2 : 1; times > 0 && Find(lever.box); --times)
          present.push_back(lever);
    }
    if (done >= std::ssize(present)) return std::nullopt;
    const Lever& lever = present[static_cast<size_t>(done)];
    return On(lever.kind, Find(lever.box), lever.way);
  }};
}

struct Gesture {
  const char* kind;
  Vector3 way{0, 0, 0};  // none for a tap
};

constexpr Vector3 ToMuzzle{0, 0, -1}, ToButt{0, 0, 1};

// The way that swings something off its rail.
Vector3 Away(Direction rail) { return rail == Direction::Up ? Up : rail == Direction::Down ? -Up : ToButt; }

std::vector<Gesture> GesturesFor(const SceneObject& box) {
  const auto part = box.Get<AttachmentBehaviour>();
  const Vector3 away = part && part->baseLogic ? Away(part->baseLogic->railDirection) : Up;
  if (box.Get<Attachment_TorchControl>()) return {{"light"}, {"light"}};
  if (box.Get<Attachment_TapAnimationToggle>()) return {{"folding grip"}, {"folding grip"}};
  if (box.Get<Attachment_RotationToggle>())
    return {{"swing a magnifier out", 0.4f * away}, {"swing a magnifier back", 0.4f * ToMuzzle}};
  if (box.Get<Attachment_SwipeAnimationToggle>())
    return {{"raise folded sights", 0.3f * Up}, {"fold sights", -0.3f * Up}};
  if (box.Get<Attachment_SwipeSwipe>())
    return {{"close a lens cap", -0.4f * Up}, {"open a lens cap", 0.4f * Up}};
  if (const auto bipod = box.Get<Attachment_BipodControl>()) {
    if (!bipod->tapTriggersAnimation)
      return {{"swing an own bipod out", -0.8f * Up}, {"swing an own bipod back", 0.8f * ToMuzzle}};
    return {{"swing a bipod out", 0.8f * away},
            {"open a bipod's legs"},
            {"close a bipod's legs"},
            {"swing a bipod back", 0.8f * ToMuzzle}};
  }
  const bool isAside = away == ToButt;
  if (box.Get<Attachment_TacticalBipod>() && isAside)
    return {{"fold a tactical bipod out", 0.7f * ToMuzzle},
            {"make its legs longer", 0.7f * ToMuzzle},
            {"fold a tactical bipod in", 0.7f * ToButt},
            {"make its legs shorter", 0.7f * ToButt}};
  if (box.Get<Attachment_TacticalBipod>())
    return {{"fold a tactical bipod out", 0.7f * away},
            {"make its legs longer", 0.7f * away},
            {"make its legs shorter", -0.7f * away},
            {"fold a tactical bipod in", 0.7f * ToMuzzle}};
  if (box.Get<Attachment_BipodForegrip>()) {
    const Vector3 folds = 0.6f * (isAside ? ToMuzzle : away);
    return {
        {"open a grip's legs"}, {"close a grip's legs"}, {"fold a grip", folds}, {"unfold a grip", -folds}};
  }
  if (const auto launcher = box.Get<Attachment_GrenadeLauncher>()) {
    if (launcher->launcherComponent == WeaponComponent::Trigger) return {{"fire a grenade"}};
    return {{"open a launcher", 0.8f * ToMuzzle}, {"close a launcher", 0.8f * ToButt}};
  }
  if (const auto stock = box.Get<Attachment_StockLogic>()) {
    if (stock->stockType == StockType::Sliding)
      return {{"draw a stock out", 2.0f * ToButt}, {"push a stock in", 2.0f * ToMuzzle}};
    const Vector3 folds = stock->foldDirection == Direction::Right ? ToMuzzle : ToButt,
                  first = stock->baseLogic->isDeployed ? folds : -folds;
    return {{"fold a stock", 0.8f * first}, {"unfold a stock", -0.8f * first}};
  }
  if (box.Get<Attachment_AdvancedFolding>())
    return {{"draw a folding stock out", 0.8f * ToButt}, {"push a folding stock in", 0.8f * ToMuzzle},
            {"raise a cheek piece", 0.6f * Up},          {"lower a cheek piece", -0.6f * Up},
            {"fold a folding stock", 0.8f * ToMuzzle},   {"unfold a folding stock", 0.8f * ToButt}};
  if (box.Get<Attachment_Stock_ExtendingFolding>())
    return {{"draw a pistol's stock out", 0.8f * ToButt},
            {"push a pistol's stock in", 0.8f * ToMuzzle},
            {"fold a pistol's stock", 0.8f * ToMuzzle},
            {"unfold a pistol's stock", 0.8f * ToButt}};
  if (box.Get<Attachment_StockHinge>())
    return {{"raise a shoulder rest", 1.4f * Up}, {"lower a shoulder rest", -1.4f * Up}};
  if (box.Get<Attachment_AnimationScrub>())
    return {{"raise a cheek piece", 0.6f * Up}, {"lower a cheek piece", -0.6f * Up}};
  return {};
}

// Of an item, or of the weapon's own stock, bipod and lamp.
Plan Item(const Row<Attachment>& item) {
  std::vector<std::pair<Ref<SceneObject>, Gesture>> all;
  return {[=](const Bench& bench, int done) mutable -> std::optional<Movement> {
            if (done == 0) {
              for (const auto& logic : bench.Control()->GetAllBelow<Attachment_BaseLogic>(false)) {
                if (logic->attachedItem != Row<StoreItem>(item) && item) continue;
                for (const auto& box : logic->object->GetAllBelow<BoxCollider>(false))
                  for (const Gesture& gesture : GesturesFor(*box->object))
                    all.emplace_back(box->object, gesture);
              }
            }
            if (done >= std::ssize(all)) return std::nullopt;
            const auto& [box, gesture] = all[static_cast<size_t>(done)];
            return On(gesture.kind, box, gesture.way);
          },
          true};
}

// ---- Trying

struct Wishes {
  int hands = 60;
  std::optional<int> only;
  bool listsFailures = false;
  std::vector<std::string> movements;  // parts of their names

  bool Asks(const std::string& kind) const {
    return movements.empty() ||
           std::ranges::any_of(movements, [&](const auto& part) { return kind.find(part) != kind.npos; });
  }
};

class Trial {
 public:
  Trial(const Row<Weapon>& weapon, Mounted mounted, const Wishes& wishes, std::FILE* report)
      : weapon_(weapon), mounted_(std::move(mounted)), wishes_(wishes), report_(report) {}

  void Run(const Plan& plan) {
    Record(plan);
    TryAllHands();
    if (!plan.leads) return;
    for (Movement& movement : movements_) {
      constexpr float Clearly = 0.25f;
      movement.isAsked = glm::length(movement.goes) > Clearly && wishes_.Asks(movement.kind + ", led");
      if (!movement.isAsked) continue;
      movement.kind += ", led";
      movement.to = movement.from + 1.3f * movement.goes;
    }
    TryAllHands();
  }

 private:
  void TryAllHands() {
    if (std::ranges::none_of(movements_, &Movement::isAsked)) return;
    const int first = wishes_.only.value_or(0), end = wishes_.only ? first + 1 : wishes_.hands;
    for (int number = first; number < end; ++number) Try(Hand::Of(number));
  }

  // By a calm and exact hand.
  void Record(Plan plan) {
    constexpr int Most = 20;
    bench_.Take(weapon_, mounted_);
    for (int done = 0; done < Most; ++done) {
      auto movement = plan.next(bench_, done);
      if (!movement) return;
      movement->isAsked = wishes_.Asks(movement->kind);
      const std::string before = bench_.State();
      const auto box = Bench::BoxOf(*movement);
      const Vector3 place = MiddleOf(box);
      if (!bench_.Do(*movement, Hand())) return Miss(*movement, "no finger gets at it");
      movement->leaves = bench_.State();
      if (box) movement->goes = MiddleOf(box) - place;
      if (movement->leaves == before && bench_.effect.empty())
        return Miss(*movement, "nothing moves, even for a calm hand: " + before);
      movements_.push_back(std::move(*movement));
    }
  }

  void Miss(const Movement& movement, const std::string& why) const {
    fmt::print("{}{}: {}: {}\n", weapon_->shortNameOfItem, Item(), movement.kind, why);
    std::fflush(stdout);
  }

  void Try(const Hand& hand) {
    bench_.Take(weapon_, mounted_);
    for (size_t i = 0; i < movements_.size(); ++i) {
      const Movement& movement = movements_[i];
      const bool isPossible = bench_.Do(movement, movement.isAsked ? hand : Hand());
      const std::string left = isPossible ? bench_.State() : "out of reach";
      const bool isRight = left == movement.leaves;
      if (movement.isAsked) Report(movement, hand, left);
      if (isRight) continue;
      bench_.Take(weapon_, mounted_);
      for (size_t before = 0; before <= i; ++before) bench_.Do(movements_[before], Hand());
    }
  }

  void Report(const Movement& movement, const Hand& hand, const std::string& left) const {
    const bool isRight = left == movement.leaves;
    fmt::print(report_, "{}\t{}\t{}\n", movement.kind, hand.number, isRight ? 1 : 0);
    std::fflush(report_);
    if (isRight || !wishes_.listsFailures) return;
    fmt::print(
        "{}{}: {}: hand={} ({:.0f} pixels a second, {:.0f} degrees astray, {:.1f} trembling, {:.0f} % "
        "beyond, "
        "{} frames, from {:.0f}, {:.0f})\n  {}\n  {} was meant\n",
        weapon_->shortNameOfItem, Item(), movement.kind, hand.number, hand.speed, hand.astray, hand.trembles,
        100 * hand.beyond, hand.rate, hand.yaw, hand.tilt, left, movement.leaves);
    std::fflush(stdout);
  }

  std::string Item() const {
    return mounted_.item ? fmt::format(" {} on {}", mounted_.item->shortNameOfItem, mounted_.point) : "";
  }

  Row<Weapon> weapon_;
  Mounted mounted_;
  const Wishes& wishes_;
  std::FILE* report_;
  Bench bench_;
  std::vector<Movement> movements_;
};

struct Task {
  Row<Weapon> weapon;
  Row<Attachment> item;  // none for the weapon itself
};

void Perform(const Task& task, const Wishes& wishes, std::FILE* report) {
  std::vector<Mounted> places{{}};
  if (task.item) {
    Bench bench;
    bench.Take(task.weapon, {});
    places = bench.PlacesFor(task.item);
  }
  for (const Mounted& place : places) {
    if (task.item) {
      Trial(task.weapon, place, wishes, report).Run(Item(task.item));
      continue;
    }
    for (const Plan& plan : {Lesson(), Levers(), Item(nullptr)})
      Trial(task.weapon, place, wishes, report).Run(plan);
  }
}

// Each hand's owner is a process of its own, which takes whatever nobody has tried yet.
void TryAll(const std::vector<Task>& tasks, const Wishes& wishes, std::FILE* report) {
  const auto next = new (mmap(nullptr, sizeof(std::atomic<size_t>), PROT_READ | PROT_WRITE,
                              MAP_SHARED | MAP_ANONYMOUS, -1, 0)) std::atomic<size_t>(0);
  const size_t players = std::min<size_t>(std::max(1u, std::thread::hardware_concurrency()), tasks.size());
  std::fflush(nullptr);
  for (size_t player = 0; player < players; ++player) {
    if (fork() != 0) continue;
    Application::SetDataFolder(fmt::format("{}/{}", Application::DataFolder(), player));
    for (size_t i = (*next)++; i < tasks.size(); i = (*next)++) Perform(tasks[i], wishes, report);
    std::fflush(nullptr);
    std::_Exit(EXIT_SUCCESS);
  }
}

struct Count {
  int right = 0, all = 0;
  void Add(bool isRight) { right += isRight, ++all; }
  std::string Share() const { return all == 0 ? "-" : fmt::format("{:.0f}", 100.0 * right / all); }
};

struct Line {
  Count whole;
  std::array<Count, Speeds.size()> bySpeed;
  std::array<Count, Rates.size()> byRate;

  void Add(int hand, bool isRight) {
    const auto number = static_cast<size_t>(hand);
    whole.Add(isRight);
    bySpeed[number % Speeds.size()].Add(isRight);
    byRate[number / Speeds.size() % Rates.size()].Add(isRight);
  }
  void Print(const std::string& name) const {
    fmt::print("{:32}{:>5} % of {:<7}", name, whole.Share(), whole.all);
    for (const Count& each : bySpeed) fmt::print("{:>6}", each.Share());
    fmt::print("  ");
    for (const Count& each : byRate) fmt::print("{:>6}", each.Share());
    fmt::print("\n");
  }
};

void PrintAll(std::FILE* reports) {
  std::map<std::string, Line> lines;
  Line all;
  std::array<char, 200> text;
  while (std::fgets(text.data(), text.size(), reports)) {
    const std::string report = text.data();
    const size_t end = report.find('\t');
    int hand = 0, isRight = 0;
    if (std::sscanf(report.c_str() + end, "%d %d", &hand, &isRight) != 2) continue;
    lines[report.substr(0, end)].Add(hand, isRight != 0);
    all.Add(hand, isRight != 0);
  }
  fmt::print("{:49}{:>6}{:>6}{:>6}{:>6}{:>6}  {:>6}{:>6}{:>6}\n", "", "80", "250", "600", "1200", "2000",
             "60/s", "30/s", "20/s");
  for (const auto& [name, line] : lines) line.Print(name);
  all.Print("all");
}

// What has something to take hold of.
std::vector<Row<Attachment>> OperableItems() {
  std::vector<Row<Attachment>> items;
  for (const Row<Attachment>& item : AttachmentTables::AVAILABLEATTACHMENTS) {
    const auto kind = item->attachmentType == AttachmentType::Stock ? AttachmentConnectionType::Stock
                                                                    : AttachmentConnectionType::Picatinny;
    const std::string path = Mounting::GetAttachmentPath(kind) + item->shortNameOfItem;
    const auto carrier = Resources::LoadTemplate(path);
    if (!carrier) continue;
    const auto boxes = carrier->GetAllBelow<BoxCollider>();
    if (std::ranges::any_of(boxes, [](const auto& box) { return !GesturesFor(*box->object).empty(); }))
      items.push_back(item);
  }
  return items;
}

}  // namespace

int main(int count, const char* const* arguments) {
  const std::vector<std::string> everyWeapon = EveryWeapon();
  Content::Register();
  Log::ShowOnTerminal(false);
  Player::SetInstance(Shared<Player>::Make());
  G::SetGameMode(GameMode::Simulator);
  G::InitialiseCharactericStats(true);
  G::ResetCachedUpgrades();
  Wishes wishes;
  std::vector<Row<Weapon>> weapons;
  std::vector<Row<Attachment>> items;
  const auto operable = OperableItems();
  for (const std::string& word : std::vector<std::string>(arguments + 1, arguments + count)) {
    const auto item =
        std::ranges::find(operable, word, [](const auto& each) { return each->shortNameOfItem; });
    if (word == "failures") {
      wishes.listsFailures = true;
    } else if (word.starts_with("hands=")) {
      wishes.hands = std::stoi(word.substr(6));
    } else if (word.starts_with("hand=")) {
      wishes.only = std::stoi(word.substr(5));
    } else if (const auto weapon = FindWeapon(word)) {
      weapons.push_back(weapon);
    } else if (item != operable.end()) {
      items.push_back(*item);
    } else {
      wishes.movements.push_back(word);
    }
  }
  if (weapons.empty()) {
    for (const std::string& name : everyWeapon) weapons.push_back(FindWeapon(name));
  }
  const bool triesWeapons = items.empty();
  if (triesWeapons) items = operable;
  std::vector<Task> tasks;
  for (const auto& weapon : weapons) {
    if (triesWeapons) tasks.push_back({weapon, nullptr});
    for (const auto& item : items) tasks.push_back({weapon, item});
  }
  std::array<int, 2> ends;
  if (pipe(ends.data()) != 0) return EXIT_FAILURE;
  std::FILE* const report = fdopen(ends[1], "w");
  TryAll(tasks, wishes, report);
  std::fclose(report);  // so that the end of the last hand is the end of all reports
  PrintAll(fdopen(ends[0], "r"));
  while (wait(nullptr) > 0) {
  }
}
