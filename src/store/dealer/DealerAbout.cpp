/*
 * Answers with a fixed English text for a weapon, looked up by its short name. The texts sit in
 * one table that is built into the program, and a single function walks it from the top until a
 * name matches. Nothing is loaded, cached or changed at run time, so calls need no set-up and
 * don't affect one another. A name without a row still gets a sentence that can be shown, so the
 * caller has no error case to handle.
 */
#include "store/dealer/DealerAbout.h"

#include <algorithm>

namespace {

// A new weapon needs just a new row: the array takes its size from the rows, and the search runs
// to whatever end that gives. Their order doesn't matter as long as each name stands here once; of
// two rows with the same name the lower one would never be found. Neighbouring literals are joined
// with nothing between them, so a piece that breaks off inside a sentence keeps a space before its
// closing quote. Without it "fires the " and "7.62x51mm" would become "fires the7.62x51mm".
constexpr struct {
  // Both are views of string literals, which live as long as the program, so the table can be
  // constexpr and copies no characters. The rows fill them by position, the name first. As both
  // have the same type, a row with the two swapped would still compile, and its weapon would not
  // be found.
  std::string_view weapon, text;
} Texts[] = {
    {"SCARH",
     "The SCAR-H was developed in Belgium for the special forces of the United States. It fires the "
     "7.62x51mm NATO cartridge and has rails on all sides. Its controls can be reached with either hand."},
    {"PP2000",
     "The PP-2000 is a Russian submachine gun for police and security forces, first shown in 2004. It "
     "weighs less than one and a half kilograms and fires 9x19mm rounds. A spare magazine can serve as "
     "its stock."},
    {"Vector",
     "First shown in 2006, the Vector fires the heavy .45 ACP cartridge. Its bolt moves down behind the "
     "magazine when it recoils, which keeps the muzzle from climbing."},
    {"AWSM",
     "The AWSM is a British bolt-action sniper rifle, chambered in .338 Lapua Magnum. It grew out of a "
     "rifle made for arctic winters. In 2009 a hit from 2,475 meters made it famous."},
    {"MP5A3",
     "Developed in Germany in the 1960s, the MP5 is one of the most widely used submachine guns in the "
     "world. It fires 9x19mm rounds from a closed bolt, which makes it very accurate. The A3 has a "
     "sliding stock."},
    {"DESERTEAGLE",
     "Built in Israel from the early 1980s on, this pistol works with gas like a rifle. That lets it "
     "handle cartridges as powerful as the .50 Action Express. It is as heavy as it looks."},
    {"G36K",
     "The G36 has been the rifle of the German armed forces since 1997. It fires 5.56x45mm rounds, and "
     "most of it is made of reinforced plastic. The K is its shorter version."},
    {"TMP",
     "The TMP is an Austrian machine pistol from the early 1990s, chambered in 9x19mm. It has only 41 "
     "parts and a grip in front that helps to control its high rate of fire."},
    {"P90",
     "Designed in Belgium in the late 1980s, the P90 fires a small and fast 5.7x28mm round. Its magazine "
     "lies on top and holds 50 of them. Empty cases fall out below, so it suits left and right hands "
     "alike."},
    {"M870",
     "The M870 is an American pump-action shotgun, introduced in 1950. More than ten million have been "
     "made for hunters, police and armed forces. No other shotgun has sold better."},
    {"M9",
     "The M9 became the pistol of the United States armed forces in 1985. It is based on an Italian "
     "design and holds 15 rounds of 9x19mm. Its open slide is easy to recognize and rarely jams."},
    {"G17",
     "Designed in Austria in the early 1980s, the G17 was one of the first successful pistols with a "
     "plastic frame. It holds 17 rounds of 9x19mm and has no safety lever to forget."},
    {"G18",
     "The G18 looks like its sibling, the G17, but it can fire automatically. It was developed for an "
     "Austrian police unit. At more than 1,100 rounds per minute its magazine is empty within a second."},
    {"Vintorez",
     "The Vintorez is a silenced sniper rifle, developed in the Soviet Union in the 1980s for special "
     "forces. It fires heavy 9x39mm rounds that stay below the speed of sound. Its suppressor is part of "
     "the barrel."},
    {"Striker",
     "Designed in 1983, the Striker is a semi-automatic shotgun. The Striker is used around the world in "
     "combat and riot control situations due to its high capacity magazine and rapid-fire capability."},
    {"AK47",
     "Designed in 1947 in the Soviet Union, the AK-47 is the best known rifle in the world. It fires "
     "7.62x39mm rounds and keeps working in mud, sand and snow. This one has the early milled receiver."},
    {"PP19",
     "The PP-19 Bizon is a Russian submachine gun from the 1990s that shares many parts with the AK "
     "rifles. Its tube below the barrel is a magazine, in which 64 rounds lie in a spiral."},
    {"FAMASG2",
     "The FAMAS was the rifle of the French army for decades. Its magazine sits behind the grip, which "
     "makes it short. The G2 of the 1990s takes the magazines of other NATO rifles and has a guard for "
     "the whole hand."},
    {"MP7A1",
     "The MP7 was introduced in Germany in 2001 for soldiers who need their hands for other things. Its "
     "4.6x30mm rounds were made to defeat body armor. It is hardly larger than a pistol."},
    {"M1GARAND",
     "The M1 Garand was the first semi-automatic rifle to be issued to a whole army. It served the United "
     "States from 1936 on. After the eighth .30-06 round its clip flies out with a ping that nobody "
     "forgets."},
    {"M1928A1",
     "The M1928-A1 is a submachine gun in .45 ACP, known from both gangsters and soldiers. It can be "
     "loaded with a drum of 50 rounds. The fins on its barrel keep it cool."},
    {"M1911",
     "The M1911 was the pistol of the United States armed forces from 1911 until 1985. It fires the .45 "
     "ACP cartridge, which was made for it. Many pistols of today still work the way it does."},
    {"M3",
     "Introduced in 1942, the M3 was made of pressed steel to be quick and cheap to build. It fires .45 "
     "ACP rounds at a slow, steady rate. Soldiers called it the Grease Gun, after the tool that it looks "
     "like."},
    {"STENMKIIS",
     "The Sten was built in Britain by the million when weapons were badly needed in the Second World "
     "War. The Mk IIS has a suppressor around its barrel. It was made for commandos and the resistance."},
    {"PPSH41",
     "The PPSh-41 was the submachine gun of the Soviet army in the Second World War. About six million "
     "were made. Its drum holds 71 rounds of 7.62x25mm, which it fires at 900 rounds per minute and more."},
    {"M1891",
     "This bolt-action rifle entered Russian service in 1891 and was modernized in 1930. It fires the "
     "7.62x54mm cartridge, which is still in use today. Snipers made it famous in the Second World War."},
    {"M1918A2",
     "The M1918 was designed for soldiers who fire while they walk. It is chambered in .30-06 and holds "
     "20 rounds. The A2 got a bipod and served as a light machine gun in the Second World War."},
    {"M1897",
     "The M1897 was the first pump-action shotgun to be truly successful. In the First World War a "
     "shorter version with a heat shield cleared trenches, which gave it its name. Its hammer is on the "
     "outside."},
    {"BrenMkII",
     "The Bren is a British light machine gun, based on a Czechoslovak design and chambered in .303. Its "
     "curved magazine sits on top. The MkII of 1941 was made simpler, so that more of them could be built."},
    {"Delisle",
     "The Delisle is a British carbine for commandos of the Second World War. It fires .45 ACP rounds "
     "through a large suppressor and is one of the quietest firearms ever made. Only about 130 were built."},
    {"KSG",
     "Introduced in 2011, the KSG is an American pump-action shotgun with two magazines below its barrel. "
     "A lever chooses between them. Its action sits behind the grip, so it is short and still holds 14 "
     "shells."},
    {"GalilAce",
     "The Ace is an Israeli rifle, introduced in 2008 to succeed the Galil. The Ace 23 fires 5.56x45mm "
     "rounds. Its charging handle is on the left, so the right hand never has to leave the grip."},
    {"FRF2",
     "The FRF2 has been the sniper rifle of the French army since the 1980s. It is a bolt-action rifle in "
     "7.62x51mm. A plastic sleeve around the barrel keeps hot air out of the sights."},
    {"M249",
     "The M249 is the American version of a Belgian light machine gun and has been in service since 1984. "
     "It fires 5.56x45mm rounds from a belt, and takes a rifle's magazine when the belt runs out."},
    {"P556",
     "The Pistol 556 is a rifle without a stock. It fires the full 5.56x45mm cartridge from a barrel of "
     "only ten inches. That makes it loud, bright and surprisingly accurate."},
};

}  // namespace

// The name has to match a row to the letter, in upper and lower case as well: "Vector" is found,
// "VECTOR" is not. Hyphens count too, so "AK-47" finds nothing although the text spells it that
// way; the row is "AK47". The view is read only during the call, so the caller's characters need
// to last no longer.
std::string DealerAbout::GetWeaponDesc(std::string_view weaponName) {
  // The lambda is a projection: find applies it to each row it visits and compares the name it
  // returns with weaponName. It takes the row as auto because the struct has no name. Over a plain
  // array the result is a pointer, to the first matching row or to one past the last.
  const auto* const found = std::ranges::find(Texts, weaponName, [](const auto& row) { return row.weapon; });
  // The end has to be tested first, as found points to no row there and found->text would read
  // past the table. The literal and the text meet as a string_view, which doesn't become a
  // std::string by itself, so the conversion is written out. It copies the characters, and the
  // caller can keep or change them.
  return std::string(found == std::end(Texts) ? "Weapon info coming soon!" : found->text);
}
