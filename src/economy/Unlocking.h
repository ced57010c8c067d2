// Marks in the catalogue's rows what the player owns. That is done anew from the player's purchase records
// at every load, and never saved itself.
#pragma once

#include "engine/object/Routine.h"
#include "engine/object/Row.h"

struct Attachment;
struct AttributeUpgrade;
struct ProductFetch;

class Unlocking {
 public:
  // Unlocks a product for a weapon unless it is still on its way.
  static void UnlockProductID(int weaponID, int productID);
  static void ForceGateUnlock(int weaponID, int productID);

  // A weapon and its accessories, as a backend knows them.
  static void RestoreWeaponOwnership(const ProductFetch& productFetch);

  static void ForgetOwnership();  // for another player
  static void UnlockIncludedProducts();
  static void LockProductID();              // marks, for every weapon, the attachments that it can't take
  static void LockProductID(int weaponID);  // for one

  // Whoever buys a level gets those below it. They are in the player's record afterwards, not yet in the
  // file.
  static void UnlockPreviousAttributeLevels(Row<AttributeUpgrade> attribueUpgrade, int prevHighestIndex,
                                            int weaponID);
  static void UnlockPreviousMagazineLevels(Row<Attachment> attachmentProduct, int weaponID);

  // The highest level owned decides the bonus of a weapon and all its finishes, whichever was unlocked last.
  static void ApplyHighestLevel(int weaponID, int bundleID);
};
