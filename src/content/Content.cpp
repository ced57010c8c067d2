/*
 * Brings the registration of the content that is built in code together in a single call.
 * Content::Register goes through the modules one after the other, and each makes its own paths
 * known to the resources. Two short texts that belong to no module are added at the end. What is
 * registered is mostly a function that builds the thing when it is asked for, so this costs little
 * by itself.
 */
#include "content/Content.h"

#include "content/Particles.h"
#include "content/StartScenes.h"
#include "content/armoury/Armoury.h"
#include "content/dealer/Dealer.h"
#include "content/fairground/Fairground.h"
#include "content/interface/AmmoRounds.h"
#include "content/interface/CamouflageSlider.h"
#include "content/interface/CountDown.h"
#include "content/interface/FloatingTexts.h"
#include "content/interface/ItemCards.h"
#include "content/interface/ModificationRibbon.h"
#include "content/interface/MouseWording.h"
#include "content/interface/Rows.h"
#include "content/interface/RunCards.h"
#include "content/interface/StoreShelves.h"
#include "content/interface/Symbols.h"
#include "content/interface/TournamentCard.h"
#include "content/interface/TrainingBar.h"
#include "content/interface/WeaponRibbon.h"
#include "content/items/Items.h"
#include "content/map/EventMap.h"
#include "content/pictures/AchievementIcons.h"
#include "content/pictures/Camouflages.h"
#include "content/pictures/InterfaceIcons.h"
#include "content/pictures/Money.h"
#include "content/pictures/Portraits.h"
#include "content/pictures/RankBadges.h"
#include "content/pictures/Surfaces.h"
#include "content/places/Showcase.h"
#include "content/range_weapon/ControlRig.h"
#include "content/range_weapon/Impacts.h"
#include "content/range_weapon/RangeWeapons.h"
#include "content/ranges/Ranges.h"
#include "content/reliefs/MedalPictures.h"
#include "content/sounds/Sounds.h"
#include "content/targets/Targets.h"
#include "content/weapons/Weapons.h"
#include "engine/resources/Resources.h"

namespace {

// The text moves into the stored function, which therefore depends on nothing of the caller's.
// Each call of that function makes a TextFile from a copy, so the text is still there for the next
// one, and it ignores the path that it is given.
void RegisterText(std::string_view path, std::string text) {
  Resources::Register<TextFile>(
      path, [text = std::move(text)](const std::string&) { return Shared<TextFile>::Make(TextFile{text}); });
}

}  // namespace

// A new module needs its call here: including its header alone makes none of its paths known.
void Content::Register() {
  MouseWording::Register();
  Symbols::Register();
  AchievementIcons::Register();
  InterfaceIcons::Register();
  Portraits::Register();
  StartScenes::Register();
  Particles::Register();
  Surfaces::Register();
  Weapons::Register();
  Items::Register();
  Armoury::Register();
  Camouflages::Register();
  CamouflageSlider::Register();
  Sounds::Register();
  RankBadges::Register();
  MedalPictures::Register();
  Money::Register();
  Rows::Register();
  Showcase::Register();
  WeaponRibbon::Register();
  StoreShelves::Register();
  Dealer::Register();
  ItemCards::Register();
  ModificationRibbon::Register();
  Ranges::Register();
  Targets::Register();
  Fairground::Register();
  RangeWeapons::Register();
  Impacts::Register();
  ControlRig::Register();
  CountDown::Register();
  FloatingTexts::Register();
  RunCards::Register();
  EventMap::Register();
  TournamentCard::Register();
  TrainingBar::Register();
  AmmoRounds::Register();
  // Both versions are texts, not numbers, so the zero in front of "01" stays. They are found as
  // TextFile under just these names, without a folder or an ending.
  RegisterText("VersionInfo", "1.0.0");
  RegisterText("DeveloperVersionInfo", "01");
}
