/*
 * Checks that records are written byte for byte as .NET's binary serialization lays them out, and
 * that reading gives back the same records. The first tests compare with fixed bytes; those in the
 * middle write, read and write again, or patch written bytes to imitate older files and other
 * writers; the last ones feed in streams that are cut off, altered or ask for too much. The
 * session is shared by the whole process and is part of the player's file, so tests that depend on
 * it set it first.
 */
#include <gtest/gtest.h>

#include <map>
#include <sstream>

#include "engine/Log.h"
#include "profile/Base64.h"
#include "profile/Challenge.h"
#include "profile/Player.h"
#include "profile/RangeResultSubmit.h"
#include "profile/SaveDataBundle.h"
#include "profile/UserScores.h"
#include "profile/WeaponStatistics.h"
#include "profile/backend/PlayerProgressSubmit.h"
#include "profile/save_format/RecordStream.h"
#include "profile/save_format/StreamReader.h"
#include "profile/save_format/StreamWriter.h"

namespace {

using namespace std::string_literals;

// Replaces only the first occurrence. Names in a stream carry their length in front, so a
// replacement has to be of equal length or include that length byte. If the text isn't found, the
// test fails and replace throws.
std::string Replaced(std::string text, std::string_view from, std::string_view to) {
  const auto place = text.find(from);
  EXPECT_NE(place, text.npos) << from;
  return text.replace(place, from.size(), to);
}

// As another writer, whose library is called "L", gives it.
template <typename Record>
std::string ElsewhereWritten(Record record) {
  // Only the library's name, with its length in front, differs between the two writers. The
  // literal for it is split because the B after \x09 is a hexadecimal digit and would be read as
  // part of the escape.
  const std::string bytes = RecordStream<Record>::Write(Shared<Record>::Make(std::move(record)));
  return Base64::Encode(Replaced(bytes,
                                 "\x09"
                                 "Brassmoor",
                                 "\x01L"));
}

std::string Hex(std::string_view bytes) {
  std::string digits;
  // The byte has to be unsigned, or values from 0x80 on could be printed as negative numbers.
  for (const unsigned char byte : bytes) digits += fmt::format("{:02x}", byte);
  return digits;
}

TEST(StreamTest, RecordsAreWrittenAsStandardWritersDo) {
  EXPECT_EQ(
      ElsewhereWritten(EventHighScore{1, 2, 3, 4}),
      "AAEAAAD/////AQAAAAAAAAAMAgAAAAFMBQEAAAAORXZlbnRIaWdoU2NvcmUEAAAACWhpZ2hTY29yZQxzY29yZVBlcmNlbnQId2Vh"
      "cG9uSWQScHJpemVNb25leVJlY2VpdmVkAAAAAAgICAgCAAAAAQAAAAIAAAADAAAABAAAAAs=");

  // The configuration holds the cases that are easily confused: an array that is absent and one
  // that is empty, an absent text inside an array, and an empty text beside absent ones.
  WeaponConfig config;
  config.versionReference = 2;
  config.weaponIndex = 7;
  config.railNames = {"A_Stock", "A_Barrel"};
  config.railAttachmentNames = {std::nullopt, "!ACOG"};
  config.upgradeNames = WeaponConfig::Texts::Empty();
  config.ammunitionUpgrade = "";
  config.camouflageTexture = "none";
  config.camouflageTiling = 1;
  EXPECT_EQ(
      ElsewhereWritten(config),
      "AAEAAAD/////AQAAAAAAAAAMAgAAAAFMBQEAAAAbU3RvcmFnZU1hbmFnZXIrV2VhcG9uQ29uZmlnEgAAAAVpc05ldxB2ZXJzaW9u"
      "UmVmZXJlbmNlC3dlYXBvbkluZGV4CXJhaWxOYW1lcxNyYWlsQXR0YWNobWVudE5hbWVzDHVwZ3JhZGVOYW1lcwx1cGdyYWRlUmFp"
      "bHMadXBncmFkZVJhaWxBdHRhY2htZW50TmFtZXMQY3VzdG9tQ29tcG9uZW50cwtuYXRpdmVTdG9jaxFhbW11bml0aW9uVXBncmFk"
      "ZRFjYW1vdWZsYWdlVGV4dHVyZRBjYW1vdWZsYWdlVGlsaW5nFXJlbG9hZFNwZWVkTXVsdGlwbGllchdzaWdodGluZ1NwZWVkTXVs"
      "dGlwbGllchVhY3Rpb25TcGVlZE11bHRpcGxpZXISYWNjdXJhY3lNdWx0aXBsaWVyFGhvbGRCcmVhdGhNdWx0aXBsaWVyAAAABgYG"
      "BgYGAgEBAAAAAAAAAQgICwsLCwsLAgAAAAACAAAABwAAAAkDAAAACQQAAAAJBQAAAAoKCgoGBgAAAAAGBwAAAARub25lAACAPwAA"
      "AAAAAAAAAAAAAAAAAAAAAAAAEQMAAAACAAAABggAAAAHQV9TdG9jawYJAAAACEFfQmFycmVsEQQAAAACAAAACgYKAAAABSFBQ09H"
      "EQUAAAAAAAAACw==");

  // Both purchases are of the same class, so the second can refer to the declaration that came
  // with the first.
  const DateTime due = DateTime::Of(2016, 5, 28, 2, 40);
  const Array<Shared<GatedPurchase>> purchases = {Shared<GatedPurchase>::Make(1501, due, 7, 2500, 0),
                                                  Shared<GatedPurchase>::Make(1502, due, 7, 2600, 0)};
  EXPECT_EQ(
      ElsewhereWritten(GatedPurchases{false, purchases}),
      "AAEAAAD/////AQAAAAAAAAAMAgAAAAFMBQEAAAAdU3RvcmFnZU1hbmFnZXIrR2F0ZWRQdXJjaGFzZXMCAAAABWlzTmV3FHN0b3Jl"
      "ZEdhdGVkUHVyY2hhc2VzAAQBHlN0b3JhZ2VNYW5hZ2VyK0dhdGVkUHVyY2hhc2VbXQIAAAACAAAAAAkDAAAABwMAAAAAAQAAAAIA"
      "AAAEHFN0b3JhZ2VNYW5hZ2VyK0dhdGVkUHVyY2hhc2UCAAAACQQAAAAJBQAAAAUEAAAAHFN0b3JhZ2VNYW5hZ2VyK0dhdGVkUHVy"
      "Y2hhc2UFAAAABml0ZW1JRAp1bmxvY2tUaW1lBndlYXBvbgtwcmljZU9mSXRlbQtoYXNVbmxvY2tlZAAAAAAACA0ICAgCAAAA3QUA"
      "AAAAJl2hhtOIBwAAAMQJAAAAAAAAAQUAAAAEAAAA3gUAAAAAJl2hhtOIBwAAACgKAAAAAAAACw==");
}

TEST(StreamTest, TablesAndArraysAreWrittenAsStandardWritersDo) {
  // Drops the header, which is 17 bytes and so 34 digits: a marker byte and four numbers of four
  // bytes.
  const auto body = [](const std::string& bytes) { return Hex(bytes).substr(2 * 17); };

  ExtraData data;
  // A table is stored as two arrays, the keys and then the values, in matching order. The values
  // carry their types: 08 08 14000000 is the int 20, and 08 01 01 is true.
  data.Set("a", 20);
  data.Set("b", true);
  const std::string table = StreamWriter::Write(data);
  EXPECT_EQ(table.size(), 263);
  EXPECT_TRUE(
      Hex(table).ends_with("100200000002000000"
                           "06040000000161"
                           "06050000000162"
                           "100300000002000000"
                           "080814000000"
                           "080101"
                           "0b"));

  // The outer array holds only references, 09 with the numbers 2 and 3. The inner arrays follow it
  // in that order, the empty one with length 0 and no elements.
  EXPECT_EQ(body(StreamWriter::Write(Array<Array<int>>{{5}, Array<int>::Empty()})),
            "070100000001010000000200000007080902000000090300000"
            "00f0200000001000000080500000"
            "00f030000000000000008"
            "0b");
  // A grid is one array with two lengths, and its four numbers follow directly instead of through
  // references.
  EXPECT_EQ(body(StreamWriter::Write(Grid(2, 2, {1, 2, 3, 4}))),
            "07010000000202000000020000000200000000080100000002000000030000000400000"
            "00b");

  // Runs of absent elements take a count.
  Array<std::optional<std::string>> texts = Array<std::optional<std::string>>::OfLength(305);
  // Two absent elements come before the first text, written as 0d with a one-byte count. Between
  // places 2 and 304 lie 301 more, too many for one byte, so 0e takes a four-byte count, 2d010000.
  // The equal text at the end is a reference to number 2.
  texts[2] = texts[304] = "x";
  EXPECT_EQ(body(StreamWriter::Write(texts)),
            "110100000031010000"
            "0d02"
            "06020000000178"
            "0e2d010000"
            "0902000000"
            "0b");
}

TEST(StreamTest, OnlyTheFirstDeclarationOfAClassIsReferredTo) {
  const auto alone = Shared<ProductSubmit>::Make(false, 0, 5),
             ofWeapon = Shared<ProductSubmit>::Make(false, 0, 5, 1);
  // Copies are needed because the same object a second time would be written as a mere reference.
  const auto copy = [](const auto& record) { return Shared<ProductSubmit>::Make(*record); };
  const std::string bytes = StreamWriter::Write(Array{alone, ofWeapon, copy(alone), copy(ofWeapon)});
  int declarations = 0;
  for (auto place = bytes.find("SaleDate"); place != bytes.npos; place = bytes.find("SaleDate", place + 1))
    ++declarations;
  // A purchase with a weapon declares its class differently from one without. The first two
  // records declare both forms. The third fits the first declaration and refers to it; the fourth
  // differs from that one and is declared again, although the second would fit.
  EXPECT_EQ(declarations, 3);
}

// Writes the record, reads it, and writes what was read.
template <typename Record>
Shared<Record> Again(const Shared<Record>& record) {
  const std::string bytes = RecordStream<Record>::Write(record);
  const Shared<Record> read = RecordStream<Record>::Read(bytes);
  EXPECT_TRUE(read);
  // Comparing the bytes covers every member that is written, without naming them. The hexadecimal
  // form keeps a failure readable.
  EXPECT_EQ(Hex(RecordStream<Record>::Write(read)), Hex(bytes)) << Record::NameInFiles;
  return read;
}

Shared<RangeResult> SomeResult(int rangeId) {
  auto result = Shared<RangeResult>::Make();
  int next = rangeId;
  // Gives the members rising numbers in the order of the file, so that two swapped members would
  // show. From 70,000 on, RangeId gets 70,000, the third member 70,002 and UserId, the nineteenth,
  // 70,018.
  const auto fill = [&](std::string_view, auto& member) {
    member = static_cast<std::decay_t<decltype(member)>>(next++);
  };
  // The cast picks the base's member list; the members that RangeResult adds, one of them a text,
  // are set by hand below.
  static_cast<RangeResultBase&>(*result).Members(fill);
  result->topScore = 100'000;
  result->scorePercent = 70;
  result->scoreResult = "Gold";
  result->bullseyes = 40'000;
  result->totalReloads = 3;
  result->perfectReloads = 2;
  return result;
}

TEST(StreamTest, EveryKindOfRecordSurvives) {
  const Shared<RangeResult> result = Again(SomeResult(70'000));
  // 70,000 does not fit into 16 bits, so a narrower member or field would change it.
  EXPECT_EQ(result->RangeId, 70'000) << "at its full width";
  EXPECT_EQ(result->AccuracyPercentage, 70'002);
  EXPECT_EQ(result->UserId, 70'018);
  EXPECT_EQ(result->bullseyes, 40'000);
  Again(Shared<RangeResultBase>::Make(*result));

  const auto statistic = Shared<WeaponStatistic>::Make(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11);
  // The absent second element has to survive, because the result is compared byte for byte with
  // what was written.
  EXPECT_EQ(Again(Shared<WeaponStatistics>::Make(true, Array{statistic, {}}))
                ->storedWeaponStatistics[0]
                ->laddersComplete,
            11);
  // The text "a" occurs twice, so the second becomes a reference and reading has to resolve it.
  Again(Shared<UserScores>::Make(1, Array{1, 2}, Array{-3}, Array<std::optional<std::string>>{"a", {}, "a"}));
  Again(Shared<ServerManager::ResponseModels::Friend>::Make(7, "Ann", "NZ", ""));

  const auto playback = Shared<PlaybackStorage>::Make(Array<std::uint8_t>{0, 255, 10}, 1, 2, 40'000);
  // The name has a letter outside ASCII, whose length in bytes differs from its number of letters.
  const auto challenge = Again(Shared<Challenge>::Make(playback, SomeResult(1), "Zoë", 9));
  EXPECT_EQ(challenge->playback->replayData[1], 255);
  EXPECT_EQ(challenge->UserName, "Zoë");
  EXPECT_FALSE(Again(Shared<Challenge>::Make())->result);
  EXPECT_FALSE(Again(Shared<GatedPurchases>::Make())->storedGatedPurchases) << "none is not empty";
}

Shared<Player> SomePlayer() {
  // Nests arrays of one element. Written as Array{Array{1}}, the language would deduce a copy of
  // the inner array instead of an array that holds it.
  const auto list = [](auto first, auto... rest) { return Array<decltype(first)>{first, rest...}; };
  const auto score = Shared<EventHighScore>::Make(1, 2, 3, 4);
  const auto player = Shared<Player>::Make(
      2, 3, list(list(1), list(2, 3)), list(list(list(score, Shared<EventHighScore>::Make()))),
      list(list(500), Array<int>()), list(list(SomeResult(5), Shared<RangeResult>(), SomeResult(6))));
  player->SetActiveWeaponID(1);
  player->weaponExperience[1] = 900;
  player->achievementsUnlocked.Append(Shared<AchievementData>::Make(3, 10, "2016-05-28"));
  player->achievementsUnlocked.Append(Shared<AchievementData>::Make(4, 20));
  player->AddPurcahsedProduct({true, 1, 1001});
  player->AddPurcahsedProduct({false, 2, 1002, 1001});
  player->coinsSpent = 11;
  player->prizeMoneySpent = 12;
  player->firstWeaponRecieved = true;
  // One array is put both into the member and into the extra data below, so the file has to store
  // it once and refer to it twice.
  player->storedGatedPurchases = {Shared<GatedPurchase>::Make(1501, DateTime::Now(), 7, 2500, 1)};
  player->extraData.Set("storedTimegateItems", player->storedGatedPurchases);
  player->extraData.Set("offerIndex", 3);
  player->extraData.Set("MapView.DailyEventDate", "2016-05-28");
  player->extraData.Set("dailyRewardLastTime", DateTime::Of(2016, 5, 28));
  player->extraData.Set("ShotWarnTut", true);
  return player;
}

TEST(StreamTest, APlayerSurvivesWithWhatItShares) {
  Log::ShowOnTerminal(false);
  ServerManager::Session->UserName = "Ann";
  const Shared<Player> player = Again(SomePlayer());
  EXPECT_EQ(player->weaponExperience[1], 900);
  EXPECT_EQ(player->prizeMoneySpent, 12);
  EXPECT_EQ(player->PurchasedProducts()[1]->AssociatedProductId, 1001);
  EXPECT_EQ(player->extraData.Get<int>("offerIndex"), 3);
  EXPECT_EQ(player->extraData.Get<DateTime>("dailyRewardLastTime"), DateTime::Of(2016, 5, 28));
  EXPECT_EQ(player->storedGatedPurchases.Length(), 1);
  // Reading must give back one shared array, as it was before, and not two equal copies.
  EXPECT_EQ(player->extraData.Get<Array<Shared<GatedPurchase>>>("storedTimegateItems"),
            player->storedGatedPurchases);

  Again(Shared<PlayerProgressSubmit>::Make(player->PlayerProgress()));
  const auto bundle = Shared<SaveDataBundle>::Make(player, Array{Shared<WeaponConfig>::Make()});
  // The bundle holds the player and the weapon configurations in one stream.
  EXPECT_EQ(SaveDataBundle::FromByteArray(SaveDataBundle::ToByteArray(bundle))->weaponConfigurations.Length(),
            1);
  // Bytes of another class give no bundle rather than an error.
  EXPECT_FALSE(
      SaveDataBundle::FromByteArray(RecordStream<WeaponConfig>::Write(bundle->weaponConfigurations[0])));
}

// A record that is absent in a list is nothing that a player has done or owns. Where the place in an array
// tells what an element belongs to, it stays.
TEST(StreamTest, AbsentRecordsLeaveListsButNotTheirPlaceInArrays) {
  Log::ShowOnTerminal(false);
  const auto player = SomePlayer();
  // Absent entries stand before and after the one that counts, so both ends of the list are
  // covered.
  player->achievementsUnlocked = {nullptr, Shared<AchievementData>::Make(3, 10, "2016-05-28"), nullptr};
  player->storedGatedPurchases = {nullptr, player->storedGatedPurchases[0]};
  // The table is set again because the member now refers to a new array; both places must share
  // it, also after the absent entry is dropped.
  player->extraData.Set("storedTimegateItems", player->storedGatedPurchases);
  // Arrays with a place for each weapon are missing altogether here; reading makes them again with
  // the player's two places.
  player->weaponExperience = player->weaponsRangesCompleted = nullptr;
  const auto bundle = Shared<SaveDataBundle>::Make(player, Array{{}, Shared<WeaponConfig>::Make()});
  const auto read = SaveDataBundle::FromByteArray(SaveDataBundle::ToByteArray(bundle));
  ASSERT_TRUE(read);
  EXPECT_EQ(read->weaponConfigurations.Length(), 1);
  const Player& stored = *read->player;
  ASSERT_EQ(stored.achievementsUnlocked.Length(), 1);
  EXPECT_EQ(stored.achievementsUnlocked[0]->AssociatedProductId, 3);
  ASSERT_EQ(stored.storedGatedPurchases.Length(), 1);
  EXPECT_EQ(stored.extraData.Get<Array<Shared<GatedPurchase>>>("storedTimegateItems"),
            stored.storedGatedPurchases);
  EXPECT_EQ(stored.weaponExperience.Length(), 2) << "one for each weapon";
  EXPECT_EQ(stored.weaponsRangesCompleted.Length(), 2);

  // A purchase in the middle, which no operation of a player would leave out.
  const std::string bytes = RecordStream<Player>::Write(SomePlayer());
  // The 20 letters of the class name and the library's number end the head of the purchases'
  // array, so its elements follow directly. The member list of the player names the array type
  // instead, which has the brackets and another length, and does not match.
  const std::string list = "\x14Player+ProductSubmit\2\0\0\0"s;
  const auto first = bytes.find(list) + list.size();
  // The first element is a reference of five bytes, 09 and a number. One byte, 0A for an absent
  // element, takes its place, so only the second purchase remains.
  const auto without = RecordStream<Player>::Read(std::string(bytes).replace(first, 5, "\x0A"));
  ASSERT_EQ(without->PurchasedProducts().Length(), 1);
  EXPECT_EQ(without->PurchasedProducts()[0]->ProductId, 1002);

  // The place in this array tells the weapon, so the absent first element must not move the second
  // one to the front.
  const auto results = Shared<WeaponStatistics>::Make(false, Array{{}, Shared<WeaponStatistic>::Make(7)});
  EXPECT_EQ(Again(results)->storedWeaponStatistics[1]->bulletsFired, 7);
}

// How a class is declared, from pairs of a type and a name. Types that aren't listed are classes.
std::string Declared(std::string_view className, const std::string& members) {
  // Pairs the one-byte code for the kind of a member with the detail stored after it. Numbers,
  // dates and truth values add their type, arrays of numbers the type of their elements, while
  // texts need no detail. The word "none" stands for a member without a value, which is declared
  // as a plain object.
  static const std::map<std::string_view, std::pair<char, std::string>> known = {
      {"bool", {0, "\x01"}}, {"int", {0, "\x08"}},    {"float", {0, "\x0B"}}, {"date", {0, "\x0D"}},
      {"uint", {0, "\x10"}}, {"text", {1, ""}},       {"none", {2, ""}},      {"any[]", {5, ""}},
      {"text[]", {6, ""}},   {"byte[]", {7, "\x02"}}, {"int[]", {7, "\x08"}},
  };
  const auto text = [](std::string_view letters) {
    // One byte is enough for the length, as the names used here are shorter than 128 letters.
    return std::string(1, static_cast<char>(letters.size())) + std::string(letters);
  };
  std::string names, codes, details;
  std::istringstream words(members);
  // Names, codes and details are collected apart because the stream stores them as three lists in
  // a row. For example, "bool isNew" adds a 5 and the name to the first, 0 to the second and 1 to
  // the third.
  for (std::string type, name; words >> type >> name;) {
    names += text(name);
    if (const auto found = known.find(type); found != known.end()) {
      codes += found->second.first;
      details += found->second.second;
    } else {
      const bool isPlatformClass = type.starts_with("System.");
      codes += isPlatformClass ? 3 : 4;
      // Classes of the platform are stored by name only. For others the number of the library
      // follows, which is 2 in these streams.
      details += text(type) + (isPlatformClass ? "" : "\2\0\0\0"s);
    }
  }
  // The number of members takes four bytes, of which only the lowest is used here.
  return text(className) + static_cast<char>(codes.size()) + "\0\0\0"s + names + codes + details;
}

// What is stored must stay readable, misspelt names included.
TEST(StreamTest, ClassesAreDeclaredAsTheyAlwaysWere) {
  Log::ShowOnTerminal(false);
  ServerManager::Session->UserName = "Ann";
  const auto player = SomePlayer();
  const auto write = []<typename Record>(const Shared<Record>& record) {
    return RecordStream<Record>::Write(record);
  };
  const std::string playerBytes = write(player);
  // Serves both the base class and RangeResult, whose declaration repeats these members before its
  // own.
  const std::string resultBase =
      "int RangeId int Score float Accuracy int BonusPoints int GunId int ScopeId int LaserId int StockId "
      "int MagazineId int GripId int BulletsFired int TargetsHit int TargetsMissed int LongestStreak "
      "float AverageTime float AverageDistance float Time float BestShot uint UserId ";
  const struct {
    std::string_view className;
    // The members are listed in the order of the file and under the names used there, which may
    // differ from those in the code, such as "bulleyes" for bullseyes. A member that is absent in
    // the written record appears as "none", so the lists depend on the values as well as on the
    // class. ProductSubmit is therefore listed in two forms, without and with a weapon.
    std::string members, bytes;
  } cases[] = {
      {"Player",
       "ServerManager+SessionDetail session System.Int32[,] ownershipMatrix System.Int32[][] ladderProgress "
       "EventHighScore[][][] ladderEventScores System.Int32[][] ladderHighScores "
       "StorageManager+RangeResult[][] rangeResults int[] weaponsRangesCompleted int[] weaponExperience "
       "Player+AchievementData[] achievementsUnlocked int coinsOwned int prizeMoneyOwned "
       "int ammunitionTokens int coinsSpent int coinsPurchased int prizeMoneyPurchased int prizeMoneyEarned "
       "int activeWeaponID int previousRank int tutorialStage int fruitDestroyed bool isFreeAmmoRefillUsed "
       "Player+ProductSubmit[] purchasedProducts Player+ProductIATSubmit[] purchasedIAT "
       "bool FirstWeaponRecieved StorageManager+GatedPurchase[] storedGatedPurchases "
       "System.Collections.Hashtable extraData int prizeMoneySpent",
       playerBytes},
      {"ServerManager+SessionDetail",
       "uint UserId uint SessionId uint LogonId text UserName none LogonName none Role none CachedPassword "
       "text Email",
       playerBytes},
      {"Player+ProductSubmit",
       "none AssociatedProductId bool PayUsingCoins int ScoreAmount int ProductId text SaleDate",
       playerBytes},
      {"Player+ProductSubmit",
       "int AssociatedProductId bool PayUsingCoins int ScoreAmount int ProductId text SaleDate", playerBytes},
      {"Player+AchievementData",
       "int AssociatedProductId int ScoreAmount text AchievementEarnedDate uint UserId", playerBytes},
      {"System.Collections.Hashtable",
       "float LoadFactor int Version System.Collections.IComparer Comparer "
       "System.Collections.IHashCodeProvider HashCodeProvider int HashSize any[] Keys any[] Values",
       playerBytes},
      {"StorageManager+RangeResult",
       resultBase + "int topScore int scorePercent text scoreResult int bulleyes int totalReloads "
                    "int perfectReloads",
       playerBytes},
      {"StorageManager+RangeResultBase", resultBase, write(Shared<RangeResultBase>::Make())},
      {"StorageManager+WeaponStatistics",
       "bool isNew StorageManager+WeaponStatistic[] storedWeaponStatistics",
       write(Shared<WeaponStatistics>::Make(false, Array<Shared<WeaponStatistic>>::Empty()))},
      {"StorageManager+WeaponStatistic",
       "int bulletsFired int timesReloaded int timeSpent int rangesCompleted int attachmentsOwned "
       "int skinsOwned int weaponLevel int bullseyes int zombieHeadshots int rangeAccuracy "
       "int laddersComplete",
       write(Shared<WeaponStatistics>::Make(false, Array{Shared<WeaponStatistic>::Make()}))},
      {"StorageManager+UserScores",
       "int versionReference int[] storedUserScores none storedEventScores text[] storedEventResult",
       write(Shared<UserScores>::Make(0, Array{1}, nullptr, Array<std::optional<std::string>>::Empty()))},
      {"StorageManager+PlaybackStorage",
       "byte[] replayData int challengeRange int challengeScore int challengeWeapon",
       write(Shared<PlaybackStorage>::Make(Array<std::uint8_t>{1}))},
      {"StorageManager+Challenge",
       "StorageManager+PlaybackStorage playback none result none UserName int UserId",
       write(Shared<Challenge>::Make(Shared<PlaybackStorage>::Make()))},
      {"ServerManager+ResponseModels+Friend", "int UId none Name none Cty none Email",
       write(Shared<ServerManager::ResponseModels::Friend>::Make())},
      {"Player+PlayerProgressSubmit",
       "EventHighScore[][][] ladderEventScores System.Int32[][] ladderProgress "
       "System.Int32[][] ladderHighScores int[] weaponExperience bool firstWeaponRecieved "
       "bool isFreeAmmoRefillUsed bool facebookCoinsClaimed int tutorialStage int previousRank "
       "System.Collections.Hashtable extraData",
       write(Shared<PlayerProgressSubmit>::Make(player->PlayerProgress()))},
      {"Player+RangeResultSubmit",
       "int ladderNumber int ladderPack bool submitted StorageManager+RangeResult RangeResultsFlat "
       "int playsSinceLadderSubmission",
       write(Shared<RangeResultSubmit>::Make(SomeResult(4), 1, 2, true, 5))},
      {"SaveDataBundle", "Player player StorageManager+WeaponConfig[] weaponConfigurations",
       write(Shared<SaveDataBundle>::Make())},
  };
  // The declaration may stand anywhere in the stream, so classes inside a player are found in the
  // player's bytes.
  for (const auto& [className, members, bytes] : cases)
    EXPECT_NE(bytes.find(Declared(className, members)), bytes.npos) << className << ": " << members;
}

TEST(StreamTest, ANewPlayersObjectsAreNumberedAsTheyAreMet) {
  Log::ShowOnTerminal(false);
  // Starts from a blank session, as its contents and the numbers of its texts are part of the
  // expected bytes.
  ServerManager::Session = Shared<SessionDetail>::Make();
  const auto player =
      Shared<Player>::Make(2, 3, Player::LadderNumbers::Empty(), Player::LadderScores::Empty(),
                           Player::LadderNumbers::Empty(), Player::LadderResults::Empty());
  const std::string bytes = Hex(RecordStream<Player>::Write(player));
  // The player is number 1 and the library 2, so the objects that its members refer to begin with
  // 3, the session. They are written after the player, in the order of their numbers.
  const std::string arrays = "090300000009040000000905000000090600000009070000000908000000";
  // These are seven of the player's counters in a row: ten tokens of ammunition first, four that
  // are zero, prizeMoneyEarned among them, and -1 for no active weapon.
  const std::string zero = "00000000", counters = "0a000000" + zero + zero + zero + zero + "ffffffff";
  EXPECT_NE(bytes.find(arrays + "0909000000090a000000090b000000" + zero + zero + counters + zero + zero +
                       zero + "00090c000000090d000000000a090e000000" + zero),
            bytes.npos);
  // The player's own members use up the numbers to 14. The session's members are met only after
  // that, so its e-mail address is number 15, 0f, with length 0.
  EXPECT_NE(bytes.find("060f00000000"), bytes.npos) << "the session's empty address";
}

TEST(StreamTest, TheSessionInTheFileTakesOver) {
  Log::ShowOnTerminal(false);
  ServerManager::Session->UserId = 42;
  ServerManager::Session->UserName = "Ann";
  const std::string bytes = RecordStream<Player>::Write(SomePlayer());
  ServerManager::Session = Shared<SessionDetail>::Make();

  // A stream of another class is turned down before its objects are built. Otherwise the session
  // inside would already have replaced the current one.
  EXPECT_FALSE(RecordStream<WeaponConfig>::Read(bytes));
  EXPECT_EQ(ServerManager::Session->UserId, 0) << "what nobody asks for is not built";

  const Shared<Player> player = RecordStream<Player>::Read(bytes);
  EXPECT_EQ(ServerManager::Session->UserName, "Ann");
  // The session of the time when the purchase was made gave it this user, and the blank session at
  // the time of reading must not change that.
  EXPECT_EQ(player->PurchasedProducts()[0]->UserId, 42);
  EXPECT_EQ(player->achievementsUnlocked[0]->UserId, 42);

  // Unless the file is refused, be it for what comes after the player.
  const std::string bundle = SaveDataBundle::ToByteArray(
      Shared<SaveDataBundle>::Make(SomePlayer(), Array{Shared<WeaponConfig>::Make()}));
  // Blank again, so that a name left over from the refused bundle would show. The changed member
  // belongs to the weapon configuration, which comes after the player, and both names have 16
  // letters, so that only the name is wrong.
  ServerManager::Session = Shared<SessionDetail>::Make();
  EXPECT_FALSE(SaveDataBundle::FromByteArray(Replaced(bundle, "camouflageTiling", "camouflageXXXXXX")));
  EXPECT_FALSE(ServerManager::Session->UserName);
}

TEST(StreamTest, ASessionKeepsNoPassword) {
  const SessionDetail session(1, 2, "", 3, "Ann", true, std::nullopt);
  EXPECT_EQ(session.LogonName, "Facebook user");
  const std::string bytes = StreamWriter::Write(Shared<SessionDetail>::Make(session));
  // An older file has one in place of the none before the e-mail address.
  const std::string older = Replaced(bytes, "\x0A\x0A\x06"s, "\x0A\x06\x63\0\0\0\6secret\x06"s);
  // The inserted text has the number 0x63, which nothing else in this short stream uses, and a
  // length of 6. The reader has to take it without an error.
  const auto read = StreamReader::Read<Shared<SessionDetail>>(older);
  EXPECT_EQ(read->UserId, 3);
  EXPECT_EQ(read->Email, "");
  // Writing gives the bytes from before the insertion, so the password was dropped on reading.
  EXPECT_EQ(StreamWriter::Write(read), bytes);
}

TEST(StreamTest, OlderNamesOfMembersAreKnown) {
  Log::ShowOnTerminal(false);
  const std::string player = RecordStream<Player>::Write(SomePlayer());
  // A player's file without prizeMoneySpent is accepted and gives 0, although 12 was stored under
  // the altered name. For coinsSpent, below, a missing member is an error.
  EXPECT_EQ(
      RecordStream<Player>::Read(Replaced(player, "prizeMoneySpent", "prizeMoneyXXXXX"))->prizeMoneySpent, 0);
  EXPECT_THROW(RecordStream<Player>::Read(Replaced(player, "coinsSpent", "coinsXXXXX")), SerializerError);

  const auto submit = Shared<RangeResultSubmit>::Make(SomeResult(4), 1, 2, true, 5);
  const std::string bytes = RecordStream<RangeResultSubmit>::Write(submit);
  // The length in front of the name changes with it, from 16 letters to 11, so the stream stays
  // well formed.
  const auto old =
      RecordStream<RangeResultSubmit>::Read(Replaced(bytes, "\x10RangeResultsFlat", "\x0BrangeResult"));
  EXPECT_EQ(old->RangeResult->RangeId, 4);
  EXPECT_EQ(old->PlaysSinceLadderSubmission, 5);
  const auto unknown =
      RecordStream<RangeResultSubmit>::Read(Replaced(bytes, "RangeResultsFlat", "RangeResultsXXXX"));
  // With neither name present, the result stays absent, and the other members are still read.
  EXPECT_EQ(unknown->LadderNumber, 2);
  EXPECT_FALSE(unknown->RangeResult);
}

TEST(StreamTest, WholeNumbersAreReadFromEveryWidthThatTheyFit) {
  // Changes the declared types of the four members but not yet their values. Until read puts in
  // values of the new widths, 19 bytes instead of 16, the stream doesn't fit its own declaration.
  const std::string bytes =
      Replaced(RecordStream<EventHighScore>::Write(Shared<EventHighScore>::Make(1, 2, 3, 4)),
               "\x08\x08\x08\x08", "\x07\x09\x10\x02");  // 16 and 64 bits, 64 without a sign, a byte
  const auto read = [&](std::string_view values) {
    return RecordStream<EventHighScore>::Read(Replaced(bytes, "\1\0\0\0\2\0\0\0\3\0\0\0\4\0\0\0"s, values));
  };
  // FFFF is -1 in 16 bits and must stay -1 when widened to an int.
  const auto score = read("\xFF\xFF\2\0\0\0\0\0\0\0\3\0\0\0\0\0\0\0\4"s);
  EXPECT_EQ(score->highScore, -1);
  EXPECT_EQ(score->scorePercent, 2);
  EXPECT_EQ(score->weaponId, 3);
  EXPECT_EQ(score->prizeMoneyReceived, 4);
  // The second value is 2 plus 2 to the power of 32. Cut down to 32 bits it would pass as 2, so it
  // has to be refused.
  EXPECT_THROW(read("\1\0\2\0\0\0\1\0\0\0\3\0\0\0\0\0\0\0\4"s), SerializerError);
  // The third value has the highest of its 64 bits set. Cut to 32 bits it would pass as 3, and
  // taken as signed it would be negative.
  EXPECT_THROW(read("\1\0\2\0\0\0\0\0\0\0\3\0\0\0\0\0\0\x80\4"s), SerializerError);
}

// Whatever the bytes, the outcome is a record, none or an error.
template <typename Record>
void ReadDamaged(std::string_view bytes) {
  try {
    // The result is dropped on purpose, since a changed byte may still give a valid record. What
    // fails the test is a crash or an exception that isn't a standard one.
    RecordStream<Record>::Read(bytes);
  } catch (const std::exception&) {
  }
}

TEST(StreamTest, DamagedStreamsRaiseErrors) {
  Log::ShowOnTerminal(false);
  std::string bytes = RecordStream<Player>::Write(SomePlayer());
  // No beginning of the stream may pass for a whole one, so even the file that lacks only its last
  // byte has to raise an error.
  for (size_t length = 0; length < bytes.size(); ++length)
    EXPECT_THROW(RecordStream<Player>::Read(std::string(bytes, 0, length)), SerializerError) << length;
  for (char& byte : bytes) {
    const char right = byte;
    // The small values double as codes in a stream: 01 begins an object that reuses a class, 09 a
    // reference. 7F and FF are extremes for lengths and counts.
    for (const int wrong : {0x00, 0x01, 0x09, 0x7F, 0xFF}) {
      byte = static_cast<char>(wrong);
      ReadDamaged<Player>(bytes);
    }
    // Restored before the next turn, so that just one byte is wrong at a time.
    byte = right;
  }
}

// The beginnings of streams that ask for more than they hold.
TEST(StreamTest, HostileStreamsAreRefused) {
  // Copies the number as it lies in memory, which matches the stream on a little-endian machine.
  const auto number = [](int value) { return std::string(reinterpret_cast<const char*>(&value), 4); };
  // The suffix s keeps the leading zero byte; as a plain literal the text would be empty. The
  // first number names the root, so the objects below are number 1.
  const std::string header = "\0"s + number(1) + number(-1) + number(1) + number(0);

  std::string nested = header + "\x04"s + number(1) + "\x01N"s + number(1) + "\x01m\x02"s;
  // Each object is the only member of the one before, almost 100,000 deep. A reader that calls
  // itself for every level could run out of stack.
  for (int id = 2; id < 100'000; ++id) nested += "\x01"s + number(id) + number(1);
  std::string nulls = header;
  // Each array takes 14 bytes and announces 900,000 absent elements. One alone would be bearable,
  // but 999 of them make about 899 million, so a limit for single arrays isn't enough.
  for (int id = 1; id < 1000; ++id)
    nulls += "\x11"s + number(id) + number(900'000) + "\x0E" + number(900'000);

  // The array with two lengths of 0x10000 needs care: their product is 2 to the power of 32, which
  // becomes 0 if it is calculated in 32 bits and would then look like an empty array.
  const std::string cases[] = {
      nested + "\x0A\x0B",
      nulls + "\x0B",
      header + "\x11" + number(1) + number(0x7FFFFFFF) + "\x0E" + number(0x7FFFFFFF) + "\x0B",
      header + "\x0B",                                                // no root
      header + "\x11" + number(1) + number(0x7FFFFFFF) + "\x0A\x0B",  // more elements than bytes
      header + "\x0F" + number(1) + number(0x7FFFFFFF) + "\x08\x0B",  // more numbers
      header + "\x0F" + number(1) + number(-1) + "\x08\x0B",          //
      header + "\x07" + number(1) + "\x02" + number(2) + number(0x10000) + number(0x10000) + "\0\x08\x0B"s,
      header + "\x06" + number(1) + "\xFF\xFF\xFF\xFF\xFF\x0F",                // an endless length
      header + "\x01" + number(1) + number(1) + "\x0B",                        // laid out as itself
      header + "\x05" + number(1) + "\x01N" + number(0x7FFFFFFF),              // more members
      header + "\x05" + number(1) + "\x01N" + number(0) + number(9) + "\x0B",  // a library that isn't there
      header + "\x11" + number(1) + number(0) + "\x11" + number(1) + number(0) + "\x0B",  // an id twice
  };
  for (const std::string& bytes : cases) {
    EXPECT_THROW(StreamReader::Read<Array<std::optional<std::string>>>(bytes), SerializerError)
        << Hex(bytes.substr(0, 60));
  }

  // References to nowhere, and to one long text over and over.
  EXPECT_THROW(StreamReader::Read<Array<std::optional<std::string>>>(header + "\x11" + number(1) + number(1) +
                                                                     "\x09" + number(7) + "\x0B"),
               SerializerError);
  // The three bytes A0 8D 06 are the length 100,000 in groups of seven bits: 32 + 13 * 128 + 6 *
  // 16384.
  std::string echo = header + "\x11" + number(1) + number(10'001) + "\x06" + number(2) + "\xA0\x8D\x06" +
                     std::string(100'000, 'x');
  // Each reference takes five bytes but asks for a copy of 100,000, so a stream of about 150,000
  // bytes would grow to a billion.
  for (int i = 0; i < 10'000; ++i) echo += "\x09" + number(2);
  EXPECT_THROW(StreamReader::Read<Array<std::optional<std::string>>>(echo + "\x0B"), SerializerError);

  // One array that is a ladder's events and a pack's ladders in turn, and would be built anew each time.
  const std::string twoKinds = header + "\x10" + number(1) + number(2) + "\x09" + number(2) + "\x09" +
                               number(3) + "\x10" + number(2) + number(100) + "\x0D\x64" +  //
                               "\x10" + number(3) + number(1) + "\x09" + number(2) + "\x0B";
  // Array 2 is named by the outermost array and again by array 3, one level deeper, where its
  // elements would have to be of another type. Its hundred absent elements take two bytes, so
  // building it for every reference would cost far more than the stream holds.
  EXPECT_THROW(StreamReader::Read<Player::LadderScores>(twoKinds), SerializerError);
}

}  // namespace
