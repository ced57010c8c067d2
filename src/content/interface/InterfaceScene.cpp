/*
 * Builds the whole interface once: a master object with camera, sounds and driver, the screens
 * below it, and the popups beside it. The objects that the driver refers to are made first, then
 * the layouts dress them and add the rest, and at last come the links that need finished pieces.
 * Builder carries the shared state through these steps: the two roots, the driver that buttons
 * call, the dusk that collects shades, and the spread that fits widths to the picture. Most steps
 * look objects up by path and use them at once, so their order matters.
 */
#include "content/interface/InterfaceScene.h"

#include <array>

#include "content/interface/Template.h"
#include "content/interface/Theme.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/audio/SoundListener.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/Button.h"
#include "engine/ui/EnterKey.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/PanelManager.h"
#include "events/ChallengeListController.h"
#include "game/MenuInterface.h"
#include "menu/LoginInterface.h"
#include "menu/PhotoHint.h"
#include "range/replays/ReplayUIFrame.h"
#include "screens/popups/AchievementPopup.h"
#include "screens/popups/Dusk.h"

using Template::Made;

namespace {

constexpr Vector3 Place{500, 0, 0};  // the interface stands aside from the game's world
// Depths in front of the screens have to stay below this, or a popup would lie behind the eye. The
// farthest forward is CameraFade at 8.5.
constexpr float EyeDistance = 10;
// Steps add up along a layout: about 158 pieces fit between a screen at 0 and the focus blocks at
// 0.95.
constexpr float Step = 0.006f;  // from a piece to the next one, which lies in front of it

// The screens from first to last: going to a later one moves forward.
constexpr std::array ScreenNames = {"LandingUI",
                                    "ProfileUI",
                                    "OptionsUI",
                                    "AudioOptionsUI",
                                    "NotificationOptionsUI",
                                    "StatisticsUI",
                                    "FriendsUI",
                                    "FriendsListUI",
                                    "LeaderBoardsUI",
                                    "PersonalUI",
                                    "MenuUI",
                                    "AltShowcaseUI",
                                    "GunSelectionUI",
                                    "SimulatorUI",
                                    "SimulatorUI-Menu",
                                    "SimpleUpgradesUI",
                                    "UpgradesUI",
                                    "DealerUI",
                                    "EmptyDealerUI",
                                    "StoreUI",
                                    "StoreUI-Coins",
                                    "MapViewUI",
                                    "ChallengeUI",
                                    "RangeUI",
                                    "RangeUI-SimpleRange",
                                    "RangeUI-Started",
                                    "RangeUI-PauseMenu",
                                    "RangeUI-Options",
                                    "RangeUI-AnimatedResults",
                                    "RangeUI-Results",
                                    "RangeUI-ChallengeResults",
                                    "RangeUI-SendChallenge",
                                    "RangeUI-Replay",
                                    "RangeUI-TournamentEnd",
                                    "EmptyUI"};

// How far in front of the screens each of the layer's objects lies. Focus blocks lie at 0.95, between what
// they cover and the popups.
struct Depth {
  std::string_view name;
  float inFront;
};
// Popups that can be up together need different depths, with room between them for their pieces: a
// gap of 0.5 holds 83 steps. A popup without an entry gets DepthOfOthers.
constexpr Depth Depths[] = {{"TabBar", 0.7f},           {"SUPurchaseConfirmation", 2.5f},
                            {"DailyRewardPopup", 3},    {"TimeGateTimeUpConfirmation", 4},
                            {"AchievementPopup", 3.5f}, {"AchievementEarned", 6.5f},
                            {"LevelUpPopup", 3.5f},     {"DialoguePopup", 4.5f},
                            {"GenericPopup", 5},        {"GenericLargePopup", 5.5f},
                            {"_MainFade", 8},           {"TournamentFade", 7.5f},
                            {"CameraFade", 8.5f}};
// The dusk lies just behind the popups of ordinary depth and in front of the tab bar and the
// screens.
constexpr float DepthOfOthers = 2, DepthOfDusk = 1.95f;

// Screens lie at 0. What interrupts a run covers all that the run shows of itself, the countdown and texts in
// flight too.
constexpr std::array Interruptions = {"RangeUI-PauseMenu", "RangeUI-Options"};
// In front of the focus blocks at 0.95 and the tab bar at 0.7, yet behind the dusk.
constexpr float DepthOfInterruptions = 1.1f;

// Buttons that the tutorial covers: until it has reached a step, and while it leads to another one of them.
constexpr struct {
  std::string_view button;
  int untilStep = TutorialIndex::Aiming;  // with which it all begins
} Covers[] = {
    {"MenuUI/ShowcasePanel/BtnStandSta/Button_Stats"},
    {"MenuUI/ShowcasePanel/BtnStandLdr/Button_Leaderboards"},
    {"MenuUI/ShowcasePanel/BtnStandAch/Button_Achievements"},
    {"MenuUI/ShowcasePanel/BtnStandOpt/Button_Options"},
    {"MenuUI/ShowcasePanel/BtnStandNxt/Button_Next"},
    {"RangeUI-PauseMenu/Leave", TutorialIndex::Buying}};  // there is no way out of the practice runs

// Compares whole names, so a variant needs an entry of its own: GenericPopup gives 5, while
// SpeechPopup is not listed and gives 2.
float InFront(std::string_view name) {
  const auto* const found = std::ranges::find(Depths, name, &Depth::name);
  return found != std::end(Depths) ? found->inFront : DepthOfOthers;
}

// Until it is brought in, which fades it in on the way.
void KeepAway(Panel& panel, const Piece& piece) {
  // Both resting states are the same, so the panel leaves towards the side it came from. They are
  // set before Dismiss, which needs to know where away is.
  panel.before = panel.behind = {.offset = {piece.comesFrom, 0}, .opacity = 0};
  panel.seconds = piece.wayTakes;
  panel.Dismiss();
}

// Its methods are meant to run once each, in the order in which Build calls them.
class Builder {
 public:
  // The master object stands where the eye is, ten in front of the screens. Its children are
  // therefore put in place by world positions, not by local ones.
  Builder() {
    master_->SetPosition(Place - Vector3(0, 0, EyeDistance));
    popups_->SetPosition(Place);
  }

  void BuildDriver() {
    const auto camera = master_->Add<Camera>();
    camera->orthographic = true;
    camera->depth = 10;
    // Clears no colours, so the game's picture stays visible wherever the interface leaves a gap.
    camera->clear = Camera::Clear::Depth;
    camera->SetEnabled(false);  // or the first frame would draw every screen at once
    master_->Add<SoundListener>();
    master_->Add<SoundSource>();
    master_->Add<PanelManager>();
    driver_ = master_->Add<MenuInterface>();
    master_->Add<LoginInterface>();
    NewObject("UIManager", master_)->Add<InputManager>();
    NewObject("MusicManager", master_)->Add<SoundSource>()->fades = 0.6f;
  }

  void BuildScreens() {
    for (const std::string_view name : ScreenNames) {
      const auto screen = NewObject(name, master_);
      // The search compares texts and not pointers, because name is a string_view.
      const bool interrupts = std::ranges::find(Interruptions, name) != Interruptions.end();
      screen->SetPosition(Place - Vector3(0, 0, interrupts ? DepthOfInterruptions : 0));
      screen->Add<Panel>();
    }
    master_->Find("ChallengeUI")->Add<ChallengeListController>();
    NewObject("PhotoHint", master_->Find("AltShowcaseUI"))->Add<PhotoHint>();
  }

  // Makes the objects that the driver's bindings name and lets each binding furnish its own. Lay
  // later reaches the same objects by the same paths, and it counts its pieces' depths from the
  // popup's position, so the popups have to be in place before it runs.
  void BuildWhatTheDriverNames() {
    for (const Binding* const binding : Binding::Of(*driver_)) {
      binding->Furnish(Made(binding->root == InterfaceRoot::Screens ? master_ : popups_, binding->path));
    }
    for (const Ref<SceneObject>& popup : popups_->Children()) {
      popup->SetPosition(Place - Vector3(0, 0, InFront(popup->Name())));
      // Panels inside a popup only move, while the one on the popup itself may fade it as a whole.
      for (const Ref<Panel>& panel : popup->GetAllBelow<Panel>()) panel->onlyMoves = panel->object != popup;
    }
    popups_->Add<AchievementPopup>();
    // An exception to the loop above, which has just set this to false, so it has to follow the
    // loop.
    popups_->Find("TabBar")->Get<Panel>()->onlyMoves = true;
  }

  // Runs after the popups have been given their depths, or that loop would move the dusk from 1.95
  // to 2, and before Lay, which adds the shades of the popups to it.
  void AddDusk() {
    const auto plate = NewObject("Dusk", popups_);
    plate->SetPosition(Place - Vector3(0, 0, DepthOfDusk));
    Theme::Dress(plate, {.style = Style::Cover});
    plate->Get<Control>()->takesTouches = false;
    dusk_ = plate->Add<Dusk>();
  }

  // The points follow the edges of the actual picture: with a spread of 1.2 the back tap lies at
  // -1.62 * 1.2 = -1.944 from the middle.
  void PlacePoints() {
    const float edge = HalfWidth * spread_;
    master_->Find("UI-Screen-Alignment-Tool")->SetPosition(Place + Vector3(edge, 0, 0));
    // The left point is a child of the right one, so it is placed second: moving the parent
    // afterwards would drag it along.
    master_->Find("UI-Screen-Alignment-Tool/UI-Screen-Alignment-Tool-Left")
        ->SetPosition(Place - Vector3(edge, 0, 0));
    // In front of the back buttons of the tab bar and of the simulator.
    master_->Find("AndroidBackTap")->SetPosition(Place + Vector3(-1.62f * spread_, 0.91f, -3));
  }

  // What the handler of a pointer popup moves and fills.
  void LinkPointer(std::string_view name) {
    // Needs the popup to be laid already, since it measures the finished pieces instead of
    // repeating their numbers. For the box of 1.1 by 0.44 the handler gets a height of 0.44, an
    // offset of 1.1 * 0.36 = 0.396 and an arrow of 0.1 by 0.1.
    const auto popup = popups_->Find(name);
    const auto handler = popup->Find("RTP_Manager")->Get<TutorialPopupHandler>();
    const auto control = [&](std::string_view path) { return popup->Find(path)->Get<Control>(); };
    handler->panel = popup->Get<TwoStatePanel>();
    handler->pointer = popup->Find("RTP_Pointer");
    handler->align = popup->Find("RTP_Pointer/RTP_Align");
    handler->pointerBtn = control("RTP_Pointer/RTP_Arrow");
    handler->bodyText = control("RTP_Pointer/RTP_Align/RTP_Body");
    handler->okayBtn = control("RTP_Pointer/RTP_Align/RTP_Okay");
    handler->okayBtn->target = handler;
    handler->okayBtn->operation = "ButtonPressed";
    handler->pointerWidth = handler->pointerBtn->Size().x;
    handler->pointerHeight = handler->pointerBtn->Size().y;
    handler->popupHeight = handler->bodyText->Size().y;
    handler->popupOffset = handler->bodyText->Size().x * 0.36f;
  }

  void LinkReplayFrame() {
    const auto screen = master_->Find("RangeUI-Replay");
    const auto frame = screen->Add<ReplayUIFrame>();
    frame->usernameLabel = screen->Find("UsernameLabel")->Get<SpriteText>();
    frame->timerLabel = screen->Find("TimerLabel")->Get<SpriteText>();
  }

  // The list of weapons is a mode of the simulator.
  void LinkSimulatorTabs() { master_->Find("SimulatorUI/SIMUI_MyGuns")->Get<Button>()->data = ModMode::Gun; }

  // The dealer's list slides out of sight below, and what his weapon costs comes down with it.
  void SetUpDealer() {
    const auto screen = master_->Find("DealerUI");
    for (const auto& [name, way] :
         {std::pair("DEALER_TopPanel", 1.4f), std::pair("DEALER_BottomPanel", -0.33f)}) {
      const auto panel = screen->Find(name)->Get<Panel>();
      panel->onlyMoves = true;
      // The top panel rests 1.4 above its place and the bottom one 0.33 below, and each goes out
      // the way it came in.
      panel->before = panel->behind = {.offset = {0, way, 0}};
    }
    KeepShapeOfRatings(screen->Find("DEALER_TopPanel/StatsRightAligner"));
  }

  // They keep their shape on every picture and grow on a wide one, from the upper right corner.
  static void KeepShapeOfRatings(const Ref<SceneObject>& ratings) {
    // Lay has spread the plate's width but not its height, which has bent its shape. The width is
    // therefore set anew from 0.6 and the height multiplied by the same factor. With a spread of
    // 1.25 the plate becomes 0.75 wide and a height of 0.8 becomes 1, while a spread below 1
    // leaves the height and brings the width back to 0.6. A second run would make the plate grow
    // again.
    const float grown = std::max(1.0f, PictureSpread()), width = 0.6f * grown;
    const auto plate = ratings->Find("Plate"), bars = ratings->Find("DUI_StatsPanelRight");
    const Vector2 size = plate->Get<Control>()->Size(), place(plate->LocalPosition());
    // The right and upper edges are taken from the plate as laid and stay fixed, so it grows to
    // the left and downwards.
    const float left = place.x + size.x / 2 - width, top = place.y + size.y / 2;
    const Vector3 name = bars->LocalPosition();
    plate->Get<Control>()->SetSize({width, size.y * grown});
    plate->SetLocalPosition({left + width / 2, top - size.y * grown / 2, plate->LocalPosition().z});
    // The distance from the top grows with the plate: bars that began 0.1 below it begin 0.125
    // below at a factor of 1.25.
    bars->SetLocalPosition({left + 0.06f * grown, top - (top - name.y) * grown, name.z});
    bars->SetLocalScale(One * width);
  }

  void CoverForTutorial() {
    for (const auto& [button, untilStep] : Covers) {
      master_->Find(button)->Add<TutorialDisable>()->disableBeforeStep = untilStep;
    }
  }

  // Is drawn over photos, by a camera that sees nothing else.
  void SetUpWatermark() {
    constexpr int OnlyOnPhotos = 9;
    const auto watermark = popups_->Find("WatermarkPrefab");
    // Reaches only the parts that exist by now, which is why the layouts have to be laid first.
    for (const Ref<SceneObject>& part : watermark->AllBelow()) part->layer = OnlyOnPhotos;
    const auto eye = watermark->Find("Watermark_Camera");
    eye->SetLocalPosition({0, 0, -1});
    const auto camera = eye->Add<Camera>();
    camera->orthographic = true;
    camera->clear = Camera::Clear::Depth;
    camera->layers = OnlyLayer(OnlyOnPhotos);
    // Stays off until a photo needs it, or the watermark would be drawn in ordinary frames too.
    camera->SetEnabled(false);
  }

  // Turns one layout into objects. A name found below the master is a screen, and any other
  // belongs to the popups. Pieces land on existing objects where the path matches, so what a
  // binding has furnished is dressed and not doubled.
  void Lay(const Layout& layout) {
    const Ref<SceneObject> screen = master_->Find(layout.name);
    // Screens, the tab bar and the fades stretch sideways with the picture, while other popups
    // keep their size in the middle.
    const bool spreads = screen || layout.name == "TabBar" || layout.name.ends_with("Fade");
    const Ref<SceneObject> whole = screen ? screen : Made(popups_, layout.name);
    float depth = whole->Position().z;
    // A copy, because place and size are changed below while the layout stays constant.
    for (Piece piece : layout.pieces) {
      const auto object = Made(whole, piece.path);
      if (spreads) {
        piece.place.x *= spread_;
        piece.size.x *= spread_;
        const bool isPicture = piece.style == Style::Icon && !piece.material.empty();
        // A picture must not be stretched, so it becomes a square of its shorter side: 0.2 by 0.2
        // at a spread of 1.3 would be 0.26 wide and goes back to 0.2.
        if (isPicture) piece.size = Vector2(std::min(piece.size.x, piece.size.y));
      }
      if (Theme::CoversPicture(piece.style)) {
        // Replaces the width, spread or not, and reaches 0.05 past both edges, so that no strip
        // stays uncovered. A height given by the piece is kept.
        piece.size = {2 * HalfWidth * spread_ + 0.1f, piece.size.y > 0 ? piece.size.y : 2.1f};
      }
      // An empty path means the screen or popup itself, which keeps its place and uses up no step.
      // The pieces of GenericPopup, which lies at -5, come to -5.006, -5.012 and so on. Parents
      // have to be listed before their children, as moving a parent later would carry the children
      // off.
      if (!piece.path.empty()) object->SetPosition({Place.x + piece.place.x, piece.place.y, depth -= Step});
      if (piece.scale != 1) object->SetLocalScale(One * piece.scale);
      // Comes before the lines below, which count on the control that dressing gives the object.
      Theme::Dress(object, piece);
      if (piece.style == Style::Shade && !screen) dusk_->shades.push_back(object->Get<Control>());
      if (const auto control = spreads ? object->Get<Control>() : nullptr)
        control->SetTextHeight(ButtonTextHeight());
      if (!piece.operation.empty()) {
        object->Get<Control>()->target = driver_;
        object->Get<Control>()->operation = piece.operation;
      }
      if (piece.takesEnter) object->Add<EnterKey>();
      if (piece.isUnseen) object->Get<Control>()->Hide(true);
      if (piece.particles) {
        if (!object->Get<ParticleSystem>()) object->Add<ParticleSystem>();
        object->SetAngles({0, 180, 0});
        // Assigns the settings alone and leaves the rest of the particle system as it is.
        static_cast<ParticleSettings&>(*object->Get<ParticleSystem>()) = *piece.particles;
      }
      if (piece.isHidden) object->SetActive(false);
    }
    // A second pass, because pieces are placed by world positions: a panel already moved aside
    // would get its children at the wrong distance from itself.
    for (const Piece& piece : layout.pieces) {
      const bool slides = piece.comesFrom != Vector2(0, 0);
      if (slides) KeepAway(*Made(whole, piece.path)->Get<Panel>(), piece);
    }
  }

 private:
  Ref<SceneObject> master_ = NewObject("UI-Master"), popups_ = NewObject("Pop-Ups");
  Ref<MenuInterface> driver_;
  Ref<Dusk> dusk_;
  // Read once, so the interface fits the picture as it was when building began.
  float spread_ = PictureSpread();
};

}  // namespace

void InterfaceScene::Build() {
  // Comes first, before anything is dressed.
  Theme::Apply();
  Builder builder;
  builder.BuildDriver();
  builder.BuildScreens();
  builder.BuildWhatTheDriverNames();
  builder.AddDusk();
  builder.PlacePoints();
  for (auto* const part : {layouts::Landing, layouts::Options, layouts::Player, layouts::Simulator,
                           layouts::Run, layouts::Results, layouts::Workshop, layouts::Dealer,
                           layouts::TabBar, layouts::Dialogues, layouts::LogIn, layouts::Awards}) {
    // The list that part returns lives until the loop ends, so the reference stays valid.
    for (const Layout& layout : part()) builder.Lay(layout);
  }
  // From here on the steps read sizes, labels and buttons that the layouts have made, so none of
  // them may move above the loop.
  builder.LinkPointer("RangeTutorialPopup");
  builder.LinkPointer("RangeTutorialPopupThin");
  builder.LinkReplayFrame();
  builder.LinkSimulatorTabs();
  builder.SetUpDealer();
  builder.CoverForTutorial();
  builder.SetUpWatermark();
}
