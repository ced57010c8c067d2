/*
 * Leads the player through a dialogue to the workshop and to the purchase button there, or ends
 * the step if the purchase can't be offered. The object's name picks one row of Lessons, which
 * supplies the flag, the texts, the list to open and the item. Run chooses the hint by where the
 * player is. On the map it also sets comesFromMap_, so that the next check in the showcase resumes
 * with a hint instead of opening the dialogue again.
 */
#include "tutorials/TutorialWorkshop.h"

#include <algorithm>

#include "catalogue/AttributeUpgrade.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "profile/Player.h"
#include "screens/Fades.h"
#include "screens/Ways.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"
#include "tutorials/Hint.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradePurchases.h"

using T = TutorialFlags;

// Holds what differs between the lessons. The text is a format string parsed at run time, so a
// literal brace in it has to be doubled, or fmt throws when the dialogue is built.
struct WorkshopLesson {
  std::string_view step;
  bool Taught::* subject;  // the workshop leads through the purchase
  const char *title, *text, *instruction, *answer;
  const char* wayIn;  // at the workshop's button
  void (SimpleUpgradesScreen::*openList)();
  const Row<AttributeUpgrade>* item;  // or the first of the list
};

namespace {

// The placeholders are filled by name, so a text may leave them out: the first uses neither the
// praise nor the weapon, the second uses both.
const WorkshopLesson Lessons[] = {
    {.step = "TutorialUpgrades",
     .subject = &Taught::upgrade,
     .title = "UPGRADE",
     .text = "Hate to say it, but that punk's right.\nYou'll never beat that range without more "
             "firepower.\n\nLuckily for you, firepower is my bread and butter.\nStep into my workshop and "
             "let's tweak that shooter.",
     .instruction = "You can earn cash to upgrade your weapons.",
     .answer = "OKAY",
     .wayIn = "Tap here to upgrade your weapon.",
     .openList = &SimpleUpgradesScreen::selectDamageSU,
     .item = nullptr},
    {.step = "TutorialCapacity",
     .subject = &Taught::firstTraining,
     .title = "TIME FOR TRAINING",
     .text = "{praise}Weapon skills are key to success here in Brassmoor. Each weapon has its own "
             "certification certificate with several attributes to train in to unlock that weapon's true "
             "potential.\n\nFor now, let's train you in accuracy for your {weapon} which will reduce "
             "potentially costly misses.",
     .instruction = "New training available",
     .answer = "TRAIN",
     .wayIn = "Tap here to enter the upgrades and training area.",
     .openList = &SimpleUpgradesScreen::selectAccuracySU,
     .item = &UpgradeTables::attributeUpgrade_Accuracy1},
};

constexpr Hint ToPurchase{
    .control = "UI-Master/SimpleUpgradesUI/SU_PurchaseButtons/SimpleUgradesCash/Button_BuyWithCash",
    .text = "Tap here to buy.",
    .isThin = true};

}  // namespace

// A new workshop step needs a row whose step equals its object's name exactly, or the first call
// throws. The reference points into a static table and stays valid.
const WorkshopLesson& TutorialWorkshop::Lesson() const {
  const auto* const found = std::ranges::find(Lessons, object->Name(), &WorkshopLesson::step);
  if (found == std::end(Lessons)) throw std::out_of_range("no lesson is called " + object->Name());
  return *found;
}

bool TutorialWorkshop::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  // Has to come before the general test below, which is also true in the showcase and would run
  // Init and its dialogue a second time.
  if (Guidance::IsAtShowcase() && comesFromMap_) {
    Guidance::ToShowcase.End();
    // Checks may repeat while the routine waits for the fade, and this keeps a second one from
    // starting beside it.
    if (!pointing_.IsRunning()) pointing_ = Start(PointAtWorkshopSoon());
    return true;
  }
  if (!Guidance::IsOnMap() && !Guidance::IsAtShowcase()) return false;
  Init();
  return true;
}

void TutorialWorkshop::Init() {
  const WorkshopLesson& lesson = Lesson();
  T::Begin(lesson.subject);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::MECHANICNAME,
      .text = fmt::format(fmt::runtime(lesson.text), fmt::arg("praise", T::CERTIFICATETUTORIALTEXT),
                          fmt::arg("weapon", ActiveEquipment::ACTIVEWEAPON->nameOfItem)),
      .title = lesson.title,
      .instruction = lesson.instruction,
      .first = {lesson.answer, "TutorialStartFromDialogue"},
      .image = "mechanic",
  });
}

void TutorialWorkshop::Run() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) {
    PointAtPurchase();
  } else if (Guidance::IsOnMap()) {
    comesFromMap_ = true;
    Guidance::ToShowcase.Show([] { Menu<Ways>()->TabBarBack(); });
  } else if (Guidance::IsAtShowcase()) {
    Guidance::PointAtWorkshop(Lesson().wayIn);
  }
}

// comesFromMap_ is cleared only after the fade, so checks made during the wait still take the
// resuming branch. The place is tested again at the end because the player may have left
// meanwhile.
Routine TutorialWorkshop::PointAtWorkshopSoon() {
  co_await Until([] { return !Menu<Fades>()->GetFadedOut(); });
  comesFromMap_ = false;
  if (Guidance::IsAtShowcase()) Guidance::PointAtWorkshop("Tap upgrades to upgrade your weapon.");
}

// Also after the player has thought again.
void TutorialWorkshop::PointAtPurchase() {
  // Cleared at each attempt and again in Complete, so that one refusal doesn't carry over into the
  // next attempt or past the lesson.
  T::SetPurchaseDeclined(false);
  if (Menu<TrainingPopup>()->GetTrainingPopupActive()) return;  // something was bought before
  const WorkshopLesson& lesson = Lesson();
  const auto workshop = Menu<SimpleUpgradesScreen>();
  ((*workshop).*lesson.openList)();
  if (lesson.item) workshop->DisplaySimpleUpgradeItem(*lesson.item);
  const auto level = workshop->ShownUpgrade().As<AttributeUpgrade>();  // none once all are owned
  // The order matters: the level is tested before its price is read, and the price before the hint
  // is shown. Owning exactly the price is enough: with 500 in hand, an upgrade at 500 gets the
  // hint and one at 501 ends the step. If Show returns false, the step ends too.
  const bool canBuy = level && Player::PrizeMoneyOwned() >= level->priceOfItem && ToPurchase.Show([] {
    ToPurchase.End();
    Menu<UpgradePurchases>()->buyWithCashSU();
  });
  if (canBuy) return;
  ToPurchase.End();  // or what has pointed at the workshop
  Log::Info("{} ends, since the player can't buy what it is about", Describe());
  Guidance::EndStep();
}

void TutorialWorkshop::Complete() {
  T::End(Lesson().subject);
  T::SetPurchaseDeclined(false);
}
