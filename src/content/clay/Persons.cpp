/*
 * Holds fixed tables of faces with their hair and beards, one table for each kind of person, and
 * builds the hair from them. Of picks an entry, and AddHair turns its choices into calls on Heads
 * and Hairdo. The entries are constants, so the references that Of returns stay valid.
 */
#include "content/clay/Persons.h"

#include "content/clay/Hairdo.h"

using Bodies::Kind, Bodies::Alike;
using Heads::Fair, Heads::Tanned, Heads::Brown, Heads::Dark, Heads::BlueEyes, Heads::BrownEyes;
using V = Vector3;

namespace {

using Beard = Person::Beard;
using Hair = Person::Hair;

// Most of these serve more than one table, so a change shows on several kinds of people.
constexpr V GreenEyes{0.11f, 0.17f, 0.09f}, Chestnut{0.075f, 0.036f, 0.016f}, Ginger{0.20f, 0.065f, 0.018f},
    Straw{0.27f, 0.17f, 0.07f}, Grey{0.20f, 0.170f, 0.135f};

// The hands of all who don't wear gloves have the colour of the first one's skin, so theirs is close to it.
constexpr V Villagers = Brown * 1.2f;

// clang-format off
constexpr Person Soldiers[Alike] = {
    {{.skin = Fair, .eyes = BrownEyes, .hair = Chestnut, .jaw = 1.05f, .brow = 1.3f, .lids = 0.84f, .age = 0.6f}, Hair::None, Beard::Moustache},
    {{.skin = Fair * 0.84f, .eyes = BlueEyes, .hair = Dark, .jaw = 0.86f, .nose = 1.3f, .brow = 1.0f, .lids = 0.9f, .stubble = 0.9f, .age = 0.2f}},
    {{.skin = Fair * 1.08f, .eyes = GreenEyes, .hair = Ginger, .jaw = 1.25f, .nose = 0.85f, .brow = 1.5f, .lids = 0.8f, .age = 0.9f}, Hair::None, Beard::Full}};

// Only these set a hood. Their hair colour still matters without any hair, since the brows are
// painted with it.
constexpr Person Gunmen[Alike] = {
    {{.skin = Tanned, .eyes = BrownEyes, .hair = Dark, .jaw = 1.05f, .brow = 1.3f, .lids = 0.84f, .age = 0.6f}, Hair::None, Beard::None, {0.020f, 0.020f, 0.023f}},
    {{.skin = Fair, .eyes = BlueEyes, .hair = Straw, .brow = 0.9f, .lids = 0.86f, .age = 0.2f}, Hair::None, Beard::None, {0.034f, 0.041f, 0.022f}},
    {{.skin = Brown, .eyes = BrownEyes, .hair = Dark, .brow = 1.6f, .lids = 0.78f, .age = 0.9f}, Hair::None, Beard::None, {0.058f, 0.040f, 0.026f}}};

// Lids above 1 open the eyes wider than the usual 0.92, and a negative smile pulls the mouth's
// corners down. Named fields must stay in the order in which Face declares them.
constexpr Person Walkers[Alike] = {
    {{.skin = Fair, .eyes = BlueEyes, .hair = Chestnut, .smile = -0.35f, .jaw = 0.95f, .brow = 0.8f, .lids = 1.12f, .age = 0.4f}, Hair::Parted, Beard::Full},
    {{.skin = Fair * 1.08f, .eyes = GreenEyes, .hair = Straw, .smile = -0.3f, .jaw = 0.84f, .nose = 0.85f, .brow = 0.7f, .lids = 1.15f}, Hair::Short},
    {{.skin = Fair * 0.86f, .eyes = BrownEyes, .hair = Grey, .smile = -0.4f, .jaw = 1.2f, .nose = 1.3f, .brow = 1.2f, .lids = 1.05f, .age = 1.0f}, Hair::Crop, Beard::Moustache}};

// The first skin is Villagers itself. The others are 1.15 and 0.86 times that, close enough for
// the hands they share.
constexpr Person Locals[Alike] = {
    {{.skin = Villagers, .eyes = BrownEyes, .hair = Dark, .smile = -0.35f, .jaw = 0.95f, .brow = 0.8f, .lids = 1.12f, .age = 1.0f}, Hair::Curls, Beard::Moustache},
    {{.skin = Villagers * 1.15f, .eyes = BrownEyes, .hair = Dark, .smile = -0.3f, .jaw = 0.85f, .nose = 0.85f, .brow = 1.1f, .lids = 1.15f, .stubble = 0.7f}, Hair::Short},
    {{.skin = Villagers * 0.86f, .eyes = BrownEyes, .hair = Grey, .smile = -0.4f, .jaw = 1.15f, .nose = 1.3f, .brow = 1.2f, .lids = 1.0f, .age = 1.3f}, Hair::Crop, Beard::Full}};
// clang-format on

}  // namespace

const Person& Person::Of(Kind kind, int who) {
  // All tables have the same type, so the choice yields the array itself and not a copy. Any kind
  // not named here gets Locals.
  const auto& all = kind == Kind::Soldier  ? Soldiers
                    : kind == Kind::Gunman ? Gunmen
                    : kind == Kind::Walker ? Walkers
                                           : Locals;
  // Not checked: who has to be from 0 to Alike - 1.
  return all[who];
}

// Needs a head in the clay already, as it adds only what grows on it.
void Person::AddHair(Clay& clay) const {
  switch (hair) {
    case Hair::None:
      break;
    case Hair::Parted:
      Hairdo::AddParted(clay, face.hair);
      break;
    case Hair::Curls:
      Hairdo::AddCurls(clay, face.hair);
      break;
    case Hair::Short:
      Heads::AddShortHair(clay, face.hair);
      break;
    case Hair::Crop:
      Hairdo::AddCrop(clay, face.hair);
  }
  // A full beard passes both conditions, so it gets the moustache as well. Neither depends on the
  // hair above.
  if (beard != Beard::None) Hairdo::AddMoustache(clay, face.hair, 3.1f, 0.9f, 0.48f);
  if (beard == Beard::Full) Hairdo::AddBeard(clay, face.hair, 0);
}
