// A whole career, from the first start of the game on, by somebody who keeps books of what the game promises,
// pays and takes.
#include <sys/mman.h>

#include "catalogue/Ladders.h"
#include "catalogue/WeaponTables.h"
#include "support/GameTest.h"
#include "support/Person.h"

namespace {

// What the player has, by what the game said. Outlives each run of the program.
struct Books {
  // Plain numbers and flags without pointers, so that the books can lie in memory shared between
  // processes.
  int cash = 0, coins = 0;
  int weapons = 0, ordered = 0, eventsPassed = 0;  // daily trials aside, which begin anew each day
  bool hasGrant = false, isTrained = false;
};

// Keeps the books by what is on the screen. Read takes in each page and Taps each button before it
// has its effect, and Compare holds the result against the game's own records whenever the store
// can be seen. A difference is thrown as an exception, which Session reports along with the
// player's taps.
class Bookkeeper : public Person {
 public:
  Bookkeeper(Books& books, bool hasTouchScreen) : Person(hasTouchScreen), books_(books) {}

  // May stop in the middle of a lesson, which is how the career test breaks off the tutorial.
  void GoOnFor(double seconds) {
    const double end = Time::exactReal + seconds;
    while (!books_.isTrained && Time::exactReal < end) GoOn();
  }
  // Until nothing is on its way into the books any more.
  void Settle() {
    // A prize still on show is held in prize_, which is lost with this object. Going on until
    // "TOTAL" has gone moves it into the books, which outlast the run.
    GoOnUntil("STORE");
    while (before_.Find("TOTAL")) GoOn();
  }

  // From the map to the results.
  void PlayEvent() {
    // The first START is on the map, the second at the range.
    Follow({"START", "START"});
    GoOnUntil("TOTAL");
  }
  bool HasWon() const { return isWon_; }  // against an opponent

 protected:
  void Read(const Page& page) override {
    // Words are news only on the first page that shows them. Without this, a popup that stays for
    // several pages would be booked several times.
    const auto news = [&](const char* words) { return before_.Find(words) ? nullptr : page.Find(words); };
    ExpectOwnControls(page.Text());
    const bool isCovered = page.Find("PROMOTED") || page.Find("PROMOTION!") || page.Find("I CAN WAIT");
    if (const Words* const total = page.Find("TOTAL"); total && !isReplay_) {
      // A duel is passed by winning it, any other event by results that don't say "FAILED".
      const bool isPassed = isDuel_ ? isWon_ : !page.Find("FAILED");
      if (news("TOTAL") && isPassed && !page.Find("Bullseyes")) ++books_.eventsPassed;
      // The amount is read anew from each uncovered page, so the last one shown is what counts.
      if (!isCovered) prize_ = page.NumberBy(*total);
    } else if (!total) {
      // Booked once the results are gone. The exchange empties prize_, so a prize of 500 is added
      // once and later pages add nothing.
      books_.cash += std::exchange(prize_, 0);
    }
    if (news("PROMOTED")) ++books_.coins;  // which may be collected before the popup names it
    if (const Words* const drop = news("You received*")) {
      (drop->text.find("cash") != drop->text.npos ? books_.cash : books_.coins) += Page::NumberIn(drop->text);
    }
    if (page.Find("Congratulations! You*")) isDuel_ = isWon_ = true;
    if (news("DELIVERED")) books_.weapons += std::exchange(books_.ordered, 0);
    // The page is tested first, so that the flag is set only when the words are there. As the flag
    // is part of the books, the grant is counted once in the whole career, however often the words
    // return.
    if (page.Find("Purchase your first weapon.") && !std::exchange(books_.hasGrant, true)) {
      books_.cash += 15'500;
    }
    if (page.Find("Tutorial Complete")) books_.isTrained = true;
    if (page.Find("STORE") && !isCovered) Compare();
    // Must stay last, because everything above compares the new page with the one before.
    before_ = page;
  }

  void Taps(const Words& button, const Page& page) override {
    const std::string& says = button.text;
    if (says == "PAY CASH") books_.cash -= page.NumberBy(button);
    if (says == "COLLECT" && page.Find("DAILY REWARD")) books_.cash += page.NumberBy(button);
    // A new weapon counts as owned when it is paid for. "I CAN WAIT" then turns it into an order:
    // weapons go from 1 to 0 and ordered from 0 to 1, until "DELIVERED" turns them back.
    if ((says == "PAY CASH" && page.Find("NEW WEAPON")) || says == "Collect Free Weapon") ++books_.weapons;
    if (says == "I CAN WAIT") --books_.weapons, ++books_.ordered;
    // Results seen again after this earn nothing, so Read passes over them until the next START.
    if (says == "REPLAY") isReplay_ = true;
    if (says == "START") {
      isReplay_ = isWon_ = false;
      // At the range the opponent is no longer named, so the second START keeps the answer of the
      // first. A page that names a prize ends it.
      isDuel_ = page.Find("COMPETITOR") || (isDuel_ && !page.Find("PRIZE*"));  // as the map told before
    }
  }

 private:
  // The game speaks of what the player has in his hands, and of nothing else.
  void ExpectOwnControls(const std::string& text) const {
    static constexpr const char *Fingers[] = {"finger", "Tap ",       "tap ", "TAP ",
                                              "pinch",  "Slide down", "shake"},
                                *Mouse[] = {"mouse", "CLICK ", "Press R", "Shift"};
    // Picks the words of the controls that the player doesn't have. The lists differ in length, so
    // one is made a span to give both branches a common type.
    for (const char* const word : HasTouchScreen() ? std::span<const char* const>(Mouse) : Fingers) {
      if (text.find(word) != std::string::npos) throw std::runtime_error("there is no such control: " + text);
    }
  }
  void Compare() const {
    const auto isOwned = [](const Row<Weapon>& weapon) {
      // An alternate is a row of its own in the table but no further weapon in the books.
      return weapon->itemPurchased && !weapon->isAlternate;
    };
    const auto weapons = std::ranges::count_if(WeaponTables::WEAPONS, isOwned);
    int passed = 0;
    for (const auto& pack : Ladders::LADDERS) {
      for (const Row<Ladder>& ladder : pack) {
        if (ladder->ladderName != "Daily")
          passed += Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber];
      }
    }
    const auto tell = [](int cash, int coins, long weapons, int events) {
      return fmt::format("{} in cash, {} coins, {} weapons, {} events passed", cash, coins, weapons, events);
    };
    const std::string expected =
        tell(books_.cash + prize_, books_.coins, books_.weapons, books_.eventsPassed);
    const std::string recorded = tell(Player::PrizeMoneyOwned(), Player::CoinsOwned(), weapons, passed);
    if (recorded != expected)
      throw std::runtime_error("there should be " + expected + ", but there are " + recorded);
  }

  Books& books_;
  Page before_;
  int prize_ = 0;  // on the results that are shown
  bool isDuel_ = false, isWon_ = false;
  bool isReplay_ = false;  // the player knows these results
};

// The log warns of each change of a weapon's looks, though nothing is wrong.
bool TellsOfLooks(std::string_view line) {
  constexpr std::string_view Beginnings[] = {" Handling the Shaders for the attachments",
                                             " Setting the Shader to ",
                                             " We need to check for Camo",
                                             " Here we are setting the shader to ",
                                             " Settings the Shader to ",
                                             " Updating Camouflage to ",
                                             " Setting Camouflage to ",
                                             " Handling the range slide mounted attachment for ",
                                             " attachment point is now ",
                                             " Transform Point handled",
                                             "AttachmentRotationToggle InitAttachment called on ",
                                             " Why am i being destroyed?"};
  // Compared from the first character on, so the leading spaces in the list matter.
  return std::ranges::any_of(Beginnings, [line](std::string_view each) { return line.starts_with(each); });
}

class CareerTest : public GameTest {
 protected:
  CareerTest() {
    // Shared, so that what a run writes into the books in a process of its own is there for the
    // next. Ordinary memory would keep its old contents on this side.
    void* const shared =
        mmap(nullptr, sizeof(Books), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    books = new (shared) Books;
    complaints_ = Log::Listen([](const Log::Line& line) {
      // Any warning or error in the log fails the test, even if the player notices nothing.
      if (line.level != Log::Level::Info && !TellsOfLooks(line.text)) ADD_FAILURE() << line.text;
    });
  }
  ~CareerTest() override {
    Log::StopListening(complaints_);
    munmap(books, sizeof(Books));
  }

  // Each time that the player sits down to it, with a phone and at a desk in turns.
  void Session(const std::function<void(Bookkeeper& player)>& play, Ending ending = Quits) {
    // After a failure the books and the game may disagree for good, and further sessions would
    // only repeat the complaint.
    if (HasFailure()) return;
    // Switched outside the run, so that the change is kept. The first session is on the phone.
    isOnPhone_ = !isOnPhone_;
    Program(
        [&] {
          StartGame();
          Bookkeeper player(*books, isOnPhone_);
          try {
            play(player);
            // Comes before either ending, so a killed run has its prizes in the books too.
            player.Settle();
          } catch (const std::exception& error) {
            ADD_FAILURE() << error.what() << "\nThe player tapped:\n" << player.Diary();
          }
        },
        ending);
  }

  Books* books;

 private:
  int complaints_;
  bool isOnPhone_ = false;
};

TEST_F(CareerTest, LeadsFromTheFirstStartToAWeaponOfOnesOwnChoice) {
  // Noon in UTC: 1'500'033'600 is 17'361 whole days and 43'200 seconds, or 12 hours.
  constexpr double Noon = 1'500'033'600, Day = 86'400;
  Time::calendar = Noon;
  // The tutorial is broken off every 60 seconds, by a kill and by quitting in turns, and has to go
  // on from there in the next session.
  for (int session = 0; !books->isTrained && !HasFailure(); ++session) {
    Session([](Bookkeeper& player) { player.GoOnFor(60); }, session % 2 == 0 ? IsKilled : Quits);
  }
  Session([](Bookkeeper& player) {
    player.Follow({"NEXT", "NEXT", "SHOOTING ALLEY", "START", "OK", "OK", "OK"});
    player.GoOn();  // shoots
    player.Pause();
    player.Follow({"LEAVE THE RANGE", "STANDARD RANGE", "PISTOL"});
    player.PlayEvent();
    // The results come up a second time here, which mustn't change the books.
    player.Follow({"REPLAY", "NEXT"});
  });
  // Saves up for the weapon bought below at 15000. Each round is a new day, since the three daily
  // trials can be shot once a day.
  while (books->cash < 15'000 && !HasFailure()) {
    Time::calendar += Day;
    Session([](Bookkeeper& player) {
      player.Follow({"NEXT", "NEXT", "STANDARD RANGE", "DAILY"});
      for (int trial = 0; trial < 3; ++trial) {
        player.PlayEvent();
        player.Follow({"NEXT", "NEXT"});
      }
    });
  }
  const auto buyWeapon = [](Bookkeeper& player) {
    player.Follow({"NEXT", "WEAPON STORE"});
    player.Press("BtnStatArrowRight/Button_ArrowRight");
    player.Follow({"15000", "PAY CASH", "I CAN WAIT", "EXIT"});
  };
  // Killed with the weapon paid for but not delivered, so the order itself has to survive.
  Session(buyWeapon, IsKilled);
  // Gives the order half a day to arrive before the next session.
  Time::calendar += Day / 2;
  Session([](Bookkeeper& player) {
    player.Follow({"NEXT", "MY GUNS", "G17", "UPGRADES", "DAMAGE", "125", "PAY CASH", "EXIT"});
    player.Follow({"NEXT", "COMPETITION"});
    player.PlayEvent();
    // START clears the win, so each duel is judged by itself and the loop ends with the first that
    // isn't won.
    while (player.HasWon()) {  // and so meets the next opponent
      player.Follow({"NEXT", "NEXT"});
      player.PlayEvent();
    }
  });
}

}  // namespace
