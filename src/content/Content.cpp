#include "content/Content.h"

#include "content/AchievementIcons.h"
#include "content/CamouflageSlider.h"
#include "content/Camouflages.h"
#include "content/InterfaceIcons.h"
#include "content/ItemCards.h"
#include "content/ModificationRibbon.h"
#include "content/Money.h"
#include "content/Particles.h"
#include "content/Portraits.h"
#include "content/Ranks.h"
#include "content/Rows.h"
#include "content/Showcase.h"
#include "content/Sounds.h"
#include "content/StartScenes.h"
#include "content/StoreShelves.h"
#include "content/Surfaces.h"
#include "content/WeaponRibbon.h"
#include "content/armoury/Armoury.h"
#include "content/control_rig/ControlRig.h"
#include "content/dealer/Dealer.h"
#include "content/fairground/Fairground.h"
#include "content/impacts/Impacts.h"
#include "content/interface/AmmoRounds.h"
#include "content/interface/CountDown.h"
#include "content/interface/FloatingTexts.h"
#include "content/interface/RunCards.h"
#include "content/interface/Symbols.h"
#include "content/interface/TournamentCard.h"
#include "content/interface/TrainingBar.h"
#include "content/items/Items.h"
#include "content/map/EventMap.h"
#include "content/range_weapons/RangeWeapons.h"
#include "content/ranges/Ranges.h"
#include "content/targets/Targets.h"
#include "content/weapons/Weapons.h"
#include "engine/resources/Resources.h"

namespace {

void RegisterText(std::string_view path, std::string text) {
  Resources::Register<TextFile>(
      path, [text = std::move(text)](const std::string&) { return Shared<TextFile>::Make(TextFile{text}); });
}

}  // namespace

void Content::Register() {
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
  Ranks::Register();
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
  RegisterText("VersionInfo", "1.0.0");
  RegisterText("DeveloperVersionInfo", "01");
}
