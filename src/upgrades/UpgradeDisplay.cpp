/*
 * Fills the workshop's page for the one item that the upgrades screen has on show. Each update
 * reduces ownership and delivery to a single Standing, which decides the texts and which buttons
 * appear. Training then shows its gain and its level among the pips, while other items are
 * compared with the weapon through RatingPreviews where that applies, the result being read back
 * from a shared value. With no item, or a locked one, the page is switched to its empty state
 * instead. A weapon has to be in use, since its name and ID are read without a test.
 */
#include "upgrades/UpgradeDisplay.h"

#include <algorithm>

#include "catalogue/Attachment.h"
#include "catalogue/Weapon.h"
#include "economy/ItemOwnership.h"
#include "economy/Purchases.h"
#include "economy/ShopNews.h"
#include "economy/TimegateController.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "screens/InterfaceMeasures.h"
#include "screens/ScreenGrid.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/TimerController.h"
#include "state/ActiveEquipment.h"
#include "state/TutorialFlags.h"
#include "upgrades/ItemIcon.h"
#include "upgrades/RatingPreviews.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/TrainingCourses.h"
#include "upgrades/UpgradeFitting.h"

namespace {

// In capitals; a level of training goes by the name of its course.
std::string TitleOf(Row<StoreItem> item) {
  const std::string& name = item->nameOfItem;
  // Cuts at the first capital L, so "Reload Level 2" would become "RELOAD " with the space kept.
  // The small l in the name doesn't count. Without a capital L, find gives npos and the whole name
  // stays.
  return ToUpper(AttributeUpgrade::IsTraining(*item) ? name.substr(0, name.find('L')) : name);
}

std::string_view WordFor(UpgradeList list) {
  // Indexed by the value of the list, so a new list needs its word at the same position.
  constexpr std::string_view Words[] = {"ACCURACY", "CAPACITY", "DAMAGE", "SPEED", "STABILITY", "ESSENTIAL"};
  return Words[static_cast<size_t>(list)];
}

std::string_view WordFor(TrainingType course) {
  constexpr std::string_view Words[] = {"RELOAD SPEED", "HANDLING SPEED", "ACCURACY", "OVERALL"};
  return Words[static_cast<size_t>(course)];
}

// Places are given for a picture of 16 to 9.
float PictureSpread() { return Menu<InterfaceMeasures>()->uiScreenRightGUISpace / ScreenGrid::HalfWidth; }

void PlaceAt(const Ref<SceneObject>& button, float x) {
  // The x is set outright and not added to the old one, so repeated calls don't make the button
  // drift. The other coordinates are kept.
  button->SetLocalPosition(WithX(button->LocalPosition(), x * PictureSpread()));
}

// An item that is neither kind leaves the bars and the stored difference untouched. For an
// attachment the comparison is with whatever it would replace, which may be nothing.
void Preview(Row<StoreItem> item, const RatingPreviews::Bars& bars) {
  const int weaponID = ActiveEquipment::ACTIVEWEAPON->weaponID;
  if (const auto ammunition = item.As<AttributeUpgrade>()) {
    RatingPreviews::DetermineAttributeBonus(ammunition, weaponID, bars);
  } else if (const auto attachment = item.As<Attachment>()) {
    RatingPreviews::ShowSwap(attachment, UpgradeFitting::ReplacedBy(*attachment), weaponID, bars);
  }
}

}  // namespace

void UpgradeDisplay::updateSimpleUpgradesInformation() {
  const auto screen = Menu<SimpleUpgradesScreen>();
  const Row<StoreItem> item = screen->ShownUpgrade();
  if (!item || Menu<UpgradeLists>()->IsLocked(screen->activeUpgradeMode, item)) return LockUpgradeScreen();

  // Remembered for WasUpgradeOwned, which keeps giving this answer after a purchase until the next
  // update.
  wasOwned_ = ItemOwnership::CheckOwnership(item);
  const bool isOnItsWay = TimegateController::present->IsWaitingFor(item);
  // Ownership wins when the item is also waited for.
  const Standing standing = wasOwned_ ? Standing::Owned : isOnItsWay ? Standing::OnItsWay : Standing::ForSale;
  const bool isTaught = TutorialFlags::UPGRADETUT;
  navArrowLeft_SU->SetActive(!isTaught && screen->HasNext(-1));
  navArrowRight_SU->SetActive(!isTaught && screen->HasNext(1));
  noUpgradesAvailable_SU->SetActive(false);
  recommendedUpgrade_SU->SetText("RECOMMENDED UPGRADE");
  recommendedName_SU->SetText(ToUpper(ActiveEquipment::ACTIVEWEAPON->nameOfItem));
  attributeName_SU->SetText(TitleOf(item));
  // An item on its way already counts as purchased here, although ShowPrices gives it a button of
  // its own.
  purchaseStatus_SU->SetText(standing == Standing::ForSale ? "BUY UPGRADE" : "UPGRADE PURCHASED");
  simpleUpgradesPlane->SetActive(standing == Standing::ForSale && Purchases::ComesLater(*item));
  ShowPrices(*item, standing);
  ShowIcon(item);
  // This has to follow ShowIcon, because the timer is put on the icon which that call has just
  // made.
  if (isOnItsWay) ShowCountDown(item);
  if (AttributeUpgrade::IsTraining(*item)) {
    ShowTraining(*item.As<AttributeUpgrade>());
  } else {
    ShowEffect(item, standing);
  }
}

// The only way to pay takes the place of both.
void UpgradeDisplay::ShowPrices(const StoreItem& item, Standing standing) {
  const bool isForSale = standing == Standing::ForSale;
  // A price of 0 means that the item isn't sold in that currency. Once it is owned or on its way,
  // both buttons go, whatever the prices.
  const bool forCash = isForSale && item.priceOfItem > 0, forCoins = isForSale && item.coinPriceOfItem > 0;
  cashButton_SU->SetActive(forCash);
  coinsButton_SU->SetActive(forCoins);
  splitText_SU->SetActive(forCash && forCoins);
  // Each button's place depends on whether the other is there. An item with only a cash price has
  // its button at 0.79; with a coin price as well it moves to about 0.38.
  PlaceAt(cashButton_SU, forCoins ? 0.3815002f : 0.79f);
  PlaceAt(coinsButton_SU, forCash ? 0.4723816f : 0.019f);
  PriceTag::Write(purchaseCashAmount_SU, item.priceOfItem, CurrencyType::PrizeMoney,
                  cashButton_SU->Find("Button_BuyWithCash")->Get<Button>());
  PriceTag::Write(purchaseCoinsAmount_SU, item.coinPriceOfItem, CurrencyType::Coins);
  deliverButton_SU->SetActive(standing == Standing::OnItsWay);
  purchasedButton_SU->SetActive(standing == Standing::Owned);
}

// ---- Its picture

void UpgradeDisplay::ShowIcon(Row<StoreItem> item) {
  constexpr Vector3 Place{0, 0.04115236f, -0.05f};
  // The cap takes over from a spread of about 0.89 upwards, as 1.9 / 2.13 is 0.892. At 0.8 the
  // scale is 1.704.
  const float scale = std::min(1.9f, 2.13f * PictureSpread());  // beside lists of such cards
  RemoveUpgradeIcon();
  icon_ = NewObject("UpgradeIcon", upgradeIconPlace);
  icon_->SetLocalPosition(Place);
  ItemIcon::Show(item, icon_, scale);
}

void UpgradeDisplay::ShowCountDown(Row<StoreItem> item) {
  Menu<ShopNews>()->activeTimegatePurchase = item;
  TimerController::PutOn(icon_, {0, 0, -0.13f}, item, TimerController::Place::Upgrade);
}

// The member is null before the object goes, so nothing here can reach a destroyed icon
// afterwards.
void UpgradeDisplay::RemoveUpgradeIcon() { Destroy(std::exchange(icon_, nullptr)); }

// ---- What it does

void UpgradeDisplay::ShowTraining(const AttributeUpgrade& level) {
  const TrainingType course = TrainingCourses::CourseOf(level.upgradeType);
  // These two courses have the longest texts in WordFor, 12 and 14 characters against 8 at most,
  // and get the smaller type. A change of the words may need a change here.
  const bool isLong = course == TrainingType::Reload || course == TrainingType::Sighting;
  statProgress_SU->Show(false);
  increaseDetail_SU->SetText(std::string(WordFor(course)));
  increaseDetail_SU->SetCharacterSize(isLong ? 0.06f : 0.08f);
  increaseTitle_SU->SetText("INCREASE");
  percentageText_SU->SetText(TrainingCourses::GainOf(level));
  // ShowEffect may have switched it off for an earlier item without a difference.
  percentageText_SU->object->SetActive(true);
  extraInfoGroup_SU->SetActive(true);
  ShowLevel(level.upgradeLevel);
}

void UpgradeDisplay::ShowEffect(Row<StoreItem> item, Standing standing) {
  const UpgradeList list = Menu<SimpleUpgradesScreen>()->activeUpgradeMode;
  const bool isAccessory = list == UpgradeList::Essential;
  // Accessories aren't compared with the weapon, and neither is an item that is owned already.
  const bool isPreviewed = standing != Standing::Owned && !isAccessory;
  ShowLevel(0);
  statProgress_SU->Show(false, isPreviewed ? "No statistical difference." : "");
  // The difference is shared and outlives an item. Without this, one that isn't previewed would
  // show the number of the item before it.
  RatingPreviews::ForgetDifference();
  if (isPreviewed) Preview(item, {statProgress_SU});
  const int change = Truncate(RatingPreviews::STATDIFFERENCE);
  increaseDetail_SU->SetText(std::string(WordFor(list)));
  increaseDetail_SU->SetCharacterSize(0.08f);
  increaseTitle_SU->SetText(isAccessory ? "ACCESSORY" : change < 0 ? "DECREASE" : "INCREASE");
  // The sign is always written: 5 gives "+5%" and -3 gives "-3%". A change of 0 is hidden by the
  // next line.
  percentageText_SU->SetText(fmt::format("{:+}%", change));
  percentageText_SU->object->SetActive(change != 0);
  // An accessory keeps its title and word even without a number.
  extraInfoGroup_SU->SetActive(isAccessory || change != 0);
}

// The levels below it are filled, and it stands out.
void UpgradeDisplay::ShowLevel(int level) {
  statParent->SetActive(level > 0);
  // For level 3 the pips at index 0 and 1 are filled and the one at 2 stands out. Level 0 matches
  // no index, so all go off along with their parent.
  for (int i = 0; i < std::ssize(trainingGroup); ++i) {
    filledPipGroup[static_cast<size_t>(i)]->SetActive(i < level - 1);
    trainingGroup[static_cast<size_t>(i)]->SetActive(i == level - 1);
  }
}

void UpgradeDisplay::LockUpgradeScreen() {
  // There is no item now, so the answer for the last one must not linger.
  wasOwned_ = false;
  // What an update can switch on has to be switched off here, or it would stay from the item
  // before. A new part of the page belongs in this list too.
  for (const Ref<SceneObject>& part : std::initializer_list<Ref<SceneObject>>{
           cashButton_SU, coinsButton_SU, splitText_SU, deliverButton_SU, purchasedButton_SU, navArrowLeft_SU,
           navArrowRight_SU, simpleUpgradesPlane, extraInfoGroup_SU}) {
    part->SetActive(false);
  }
  RemoveUpgradeIcon();
  ShowLevel(0);
  statProgress_SU->Show(false);
  noUpgradesAvailable_SU->SetActive(true);
  noUpgradesAvailable_SU->Find("SU_NoUpgradesText")->Get<SpriteText>()->SetText("NO UPGRADES\nAVAILABLE");
  recommendedUpgrade_SU->SetText("NO UPGRADES AVAILABLE");
  attributeName_SU->SetText("NO UPGRADES AVAILABLE");
  recommendedName_SU->SetText(ToUpper(ActiveEquipment::ACTIVEWEAPON->nameOfItem));
  purchaseStatus_SU->SetText("");
}
