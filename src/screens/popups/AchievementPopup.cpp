/*
 * Takes titles from achQueue and shows them one at a time in a banner that first carries a heading
 * and then the title. EveryFrame starts PopAchievements when something waits, and moves the banner
 * to where the screen has room. PopAchievements runs ShowBanner as a routine of its own, so that
 * it can stop it when a popup comes up. The two share isRead_, which decides whether a title that
 * was cut off is shown again.
 */
#include "screens/popups/AchievementPopup.h"

#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "engine/render/Screen.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"
#include "screens/popups/Popups.h"
#include "state/MenuDriver.h"

namespace {

void SetOpacity(const Ref<Sprite>& sprite, float opacity) {
  if (sprite) sprite->SetColour({1, 1, 1, opacity});
}

// The last call sets the exact end value, since the steps rarely hit it. With 0.3 seconds and
// frames of 0.2 there is one step at two thirds of the way, then the end.
Routine Fade(Ref<Sprite> sprite, float from, float to, float seconds) {
  for (float elapsed = Time::frame; elapsed < seconds; elapsed += Time::frame) {
    SetOpacity(sprite, Lerp(from, to, elapsed / seconds));
    co_await NextFrame();
  }
  SetOpacity(sprite, to);
}

// Goes with its banner.
struct Icon {
  Ref<Sprite> sprite;
  // As a destructor it also runs when the routine that holds the icon is destroyed halfway, not
  // just at its end.
  ~Icon() {
    if (sprite) Destroy(sprite->object);
  }
};

}  // namespace

void AchievementPopup::Wake() {
  const auto panel = Find("AchievementEarned");
  achEarnedPopup = panel->Get<Panel>();
  achEarnedText = panel->Find("AEA_Bkg/AEA_NameTxt")->Get<SpriteText>();
  achEarnedPreText = panel->Find("AEA_Bkg/AEA_PreTxt")->Get<SpriteText>();
  achEarnedIconPos = panel->Find("AEA_Bkg/AEA_IconPos");
  // Taken before EveryFrame first shifts the banner, as WayFromHome measures from here.
  home_ = panel->Find("AEA_Bkg")->Position();
  panel->SetActive(false);
  runDisplay_ = MenuDriver::present->object->Find("RangeUI-Started");
  roomInResults_ = MenuDriver::present->object->Find("RangeUI-AnimatedResults/RoomForAchievements");
}

void AchievementPopup::EveryFrame() {
  StartPopping();
  const Vector3 way = WayFromHome();
  if (!achEarnedPopup || way == way_) return;
  const auto& banner = achEarnedPopup->object;
  // Adds only the change since the last shift. Going from -1.55 back to 0 moves the banner up by
  // 1.55, wherever else it has been moved meanwhile.
  banner->SetLocalPosition(banner->LocalPosition() + way - way_);
  way_ = way;
}

// Below all targets during a run, between its buttons or above them, and where its results leave room.
Vector3 AchievementPopup::WayFromHome() const {
  constexpr float RoomBetweenButtons = 1.68f;  // in pictures that are so much wider than high
  const bool isNarrow = Screen::Aspect() < RoomBetweenButtons;
  // At 4:3, about 1.33, the banner goes down by 1.25, and at 16:9, about 1.78, by 1.55.
  if (runDisplay_ && runDisplay_->IsActive()) return {0, isNarrow ? -1.25f : -1.55f, 0};
  const bool areResultsUp = roomInResults_ && roomInResults_->IsActive();
  return areResultsUp ? Vector3(Vector2(roomInResults_->Position() - home_), 0) : Zero;
}

void AchievementPopup::StartPopping() {
  // Called each frame and on enabling, so achIsPopping must keep a second routine from taking
  // titles from the same queue.
  if (!achIsPopping && !achQueue.empty() && achEarnedPopup && object->IsActive()) Start(PopAchievements());
}

// Popups have their headings where the banner comes, so it waits for them, and gives way to one that comes
// meanwhile.
Routine AchievementPopup::PopAchievements() {
  const Flag popping(achIsPopping);
  while (!achQueue.empty()) {
    while (!Menu<Popups>()->IsFree()) co_await NextFrame();
    achEarnedPopup->object->SetActive(true);
    // The last banner left the heading clear and the title opaque, so both are reset.
    SetOpacity(achEarnedPreText, 1);
    SetOpacity(achEarnedText, 0);
    const Banner banner = achQueue.front();
    achQueue.pop_front();
    isRead_ = false;
    Running show = Start(ShowBanner(banner));
    while (show.IsRunning() && !Menu<Popups>()->IsAnyPopupUp()) co_await NextFrame();
    // A title cut off before it was read goes back to the front and is the next one shown. One
    // that was read, or whose show has ended, is dropped.
    if (show.IsRunning() && !isRead_) achQueue.push_front(banner);
    show.Stop();
    achEarnedPopup->object->SetActive(false);
  }
}

// Lasts about 5.2 seconds: 0.9 for the heading, 0.3 and 0.3 for the change of texts, 3.1 for the
// title and 0.6 to leave. The branches with and without an icon take equally long.
Routine AchievementPopup::ShowBanner(Banner banner) {
  constexpr float ReadIn = 1;  // second
  constexpr float BesideIcon = 0.1f;
  achEarnedPopup->BringIn();
  achEarnedText->SetText(banner.title);
  const Icon icon{achIsShowingIcon ? MakeIcon(banner.shortName) : nullptr};
  for (const auto& text : {achEarnedPreText, achEarnedText}) {
    text->object->SetLocalPosition(WithX(text->object->LocalPosition(), icon.sprite ? BesideIcon : 0));
  }
  if (icon.sprite) {
    SetOpacity(icon.sprite, 0);
    co_await Fade(icon.sprite, 0, 1, 0.6f);
    co_await Seconds(0.3f);
  } else {
    co_await Seconds(0.9f);
  }
  co_await Fade(achEarnedPreText, 1, 0, 0.3f);
  co_await Fade(achEarnedText, 0, 1, 0.3f);
  co_await Seconds(ReadIn);
  isRead_ = true;
  co_await Seconds(3.1f - ReadIn);
  if (icon.sprite) icon.sprite->object->SetParent(achEarnedPopup->object->Parent());  // it fades for longer
  achEarnedPopup->Dismiss();
  if (icon.sprite) {
    co_await Fade(icon.sprite, 1, 0, 0.6f);
  } else {
    co_await Seconds(0.6f);
  }
}

// Gives null when there is no template or it has no sprite, and the banner then centres its texts
// and does without.
Ref<Sprite> AchievementPopup::MakeIcon(const std::string& shortName) const {
  const auto icon = Resources::LoadTemplate("Icons/AchievementRibbon/AchievementIcon-" + shortName);
  if (!icon) return nullptr;
  const auto made = Instantiate(icon, achEarnedIconPos->Position() + Vector3(0, 0.2f, 0));
  if (const auto control = made->Get<Control>()) control->takesTouches = false;
  if (const auto sprite = made->Get<Sprite>()) {
    made->SetParent(achEarnedPopup->object);  // and goes where that goes
    return sprite;
  }
  // No Icon holds this object yet, so it has to be destroyed here.
  Destroy(made);
  return nullptr;
}
