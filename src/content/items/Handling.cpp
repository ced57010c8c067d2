/*
 * Makes a mounted item react to fingers. Handling::Add measures the built model, gives a Beam part
 * a torch control if there is one, and then sets up the behaviour that the Handled value asks for.
 * AddTo does the common part, a touch box under the carrier with the behaviour on it, and the
 * helpers differ in the size of the box and in the settings. Several read the carrier's
 * Attachment_BaseLogic and some write its steadying flags, so that component has to be there, with
 * its fields filled in, before the call.
 */
#include "content/items/Handling.h"

#include <algorithm>

#include "attachments/items/Attachment_AdvancedFolding.h"
#include "attachments/items/Attachment_AnimationScrub.h"
#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/items/Attachment_BipodControl.h"
#include "attachments/items/Attachment_BipodForegrip.h"
#include "attachments/items/Attachment_GrenadeLauncher.h"
#include "attachments/items/Attachment_RotationToggle.h"
#include "attachments/items/Attachment_StockHinge.h"
#include "attachments/items/Attachment_StockLogic.h"
#include "attachments/items/Attachment_Stock_ExtendingFolding.h"
#include "attachments/items/Attachment_SwipeAnimationToggle.h"
#include "attachments/items/Attachment_SwipeSwipe.h"
#include "attachments/items/Attachment_TacticalBipod.h"
#include "attachments/items/Attachment_TapAnimationToggle.h"
#include "attachments/items/Attachment_TorchControl.h"
#include "content/armoury/TouchBox.h"
#include "content/sounds/Sounds.h"
#include "engine/resources/Resources.h"

namespace {

// On a box of its own.
template <typename Behaviour>
Ref<Behaviour> AddTo(const Ref<SceneObject>& carrier, const Bounds& bounds,
                     std::string_view name = "C_Attachment") {
  // The behaviour goes on the box and not on the carrier, so a carrier can have several, as the
  // launcher does.
  const auto touched = TouchBox::Add(carrier, name, bounds);
  touched->Retag("AttachmentCollider");
  return touched->Add<Behaviour>();
}

// A finger has to find thin legs.
void AddBipod(const Ref<SceneObject>& carrier, Bounds bounds, bool isWeaponsOwn) {
  constexpr float Way = 0.3f;
  // The box reaches at least 0.6 down from its top: legs from -0.2 to 0 get a box from -0.6 to 0,
  // while legs down to -0.8 keep theirs. That leaves room for a swipe, which has to cover Way.
  bounds.low.y = std::min(bounds.low.y, bounds.high.y - 2 * Way);
  const auto bipod = AddTo<Attachment_BipodControl>(carrier, bounds);
  bipod->bipodName = carrier->Get<Attachment_BaseLogic>()->attachmentToLoad;
  // The weapon's own bipod and a mounted one differ in these two flags alone; just the mounted one
  // plays its animation on a tap.
  bipod->nativeAttachment = isWeaponsOwn;
  bipod->tapTriggersAnimation = !isWeaponsOwn;
  bipod->swipeResistance = Way;
  bipod->foldSound = Sounds::OfPart("MagazineOut");
  bipod->collapseSound = Sounds::OfPart("HammerCocked");
}

void SteadyWhileDeployed(const Ref<SceneObject>& carrier) {
  const auto logic = carrier->Get<Attachment_BaseLogic>();
  logic->isStabiliser = logic->stabiliseOnDeploy = true;
}

// The rods of a sliding stock lie along the weapon, whose own parts are touched there.
Bounds ButtOf(Bounds stock) {
  constexpr float Longest = 1;
  // Keeps the rearmost unit, as the butt is at the high end of z: a stock from 0 to 1.6 is touched
  // from 0.6 to 1.6. One shorter than a unit keeps its full length.
  stock.low.z = std::max(stock.low.z, stock.high.z - Longest);
  return stock;
}

// Swipes towards the muzzle fold stocks and push them in.
void AddStock(const Ref<SceneObject>& carrier, const Bounds& bounds, StockType type) {
  const auto stock = AddTo<Attachment_StockLogic>(carrier, ButtOf(bounds), "C_AttachmentStock");
  stock->stockType = type;
  // True just for a folding stock that starts out folded. Its directions are then the other way
  // round, and it is not set to steady the weapon. Sliding stocks and folding ones that start open
  // take the other branch in both lines. isDeployed is read once, here.
  stock->swapDeploy = type == StockType::Animated && !carrier->Get<Attachment_BaseLogic>()->isDeployed;
  stock->foldDirection = stock->swapDeploy ? Direction::Left : Direction::Right;
  stock->toggleSound = Sounds::OfPart("BoltHome");
  if (!stock->swapDeploy) SteadyWhileDeployed(carrier);
}

// Swipes open and close the barrel, and a touch of the trigger fires it.
void AddLauncher(const Ref<SceneObject>& carrier, const Measures& measures) {
  // Two boxes carry the same behaviour. The barrel's holds the sounds, and the trigger's is told
  // its role and which barrel it belongs to.
  const auto barrel = AddTo<Attachment_GrenadeLauncher>(carrier, measures.Of("Z_Slide")),
             trigger = AddTo<Attachment_GrenadeLauncher>(carrier, measures.Of("Trigger"));
  barrel->soundOpen = Sounds::OfPart("Pump");
  barrel->soundClosed = Sounds::OfPart("BoltHome");
  barrel->soundFire = Resources::Load<Sound>("Audio/GrenadeLaunched");
  trigger->launcherComponent = WeaponComponent::Trigger;
  trigger->controllerBarrel = barrel;
}

void AddAdvancedStock(const Ref<SceneObject>& carrier, const Bounds& bounds) {
  // Three animations share one box. A and B have their own resistance, so a swipe of 0.22 is
  // enough for B but not for A.
  const auto stock = AddTo<Attachment_AdvancedFolding>(carrier, ButtOf(bounds), "C_AttachmentStock");
  stock->animationA = "Fold";
  stock->animationExtend = "Extend";
  stock->animationB = "Raise";
  stock->swipeDeploy = Direction::Left;
  stock->swipeReset = Direction::Right;
  stock->swipeResistanceA = 0.25f;
  stock->swipeResistanceB = 0.2f;  // or a hand that goes astray along the stock would raise it
  stock->frameCount = 2;
  stock->soundSwipe = Sounds::OfPart("BoltHome");
  stock->soundScrub = Sounds::OfPart("Selector");
  SteadyWhileDeployed(carrier);
}

void AddPistolStock(const Ref<SceneObject>& carrier, const Bounds& bounds) {
  // Only the two animations are named; the steadying flags on the carrier's logic stay as they
  // were.
  const auto stock = AddTo<Attachment_Stock_ExtendingFolding>(carrier, ButtOf(bounds), "C_AttachmentStock");
  stock->foldAnimation = "Fold";
  stock->extendAnimation = "Extend";
}

void AddShoulderRest(const Ref<SceneObject>& carrier, const Bounds& rest) {
  constexpr float DegreesPerUnit = 160;  // a little ahead of a finger that holds its middle
  // By this factor half a unit of swipe turns the rest by 80 degrees. For comparison, a point 0.36
  // from a hinge travels one unit along its arc in 160 degrees.
  AddTo<Attachment_StockHinge>(carrier, rest)->rotationAngleMultiplier = DegreesPerUnit;
}

void AddCheekPiece(const Ref<SceneObject>& carrier, Bounds cheek) {
  constexpr float Rises = 0.2f;
  // The box also covers the way up, so a raised cheek piece can still be grasped where it then is.
  // bounds come by value, so the caller's stay as they are.
  cheek.high.y += Rises;
  const auto piece = AddTo<Attachment_AnimationScrub>(carrier, cheek);
  piece->animatedObjectName = carrier->Get<Attachment_BaseLogic>()->attachmentToLoad;
  piece->forwardDirection = Direction::Up;
  piece->backwardsDirection = Direction::Down;
  piece->frameCount = 4;
  piece->clickSound = Sounds::OfPart("Selector");
}

void AddMagnifier(const Ref<SceneObject>& carrier, const Bounds& bounds) {
  const auto magnifier = AddTo<Attachment_RotationToggle>(carrier, bounds);
  magnifier->swipeResistance = 0.12f;
  // Not the whole item turns but its child Joint, so the model needs an object of that name.
  // attachmentToLoad has to be set by now.
  magnifier->rotationObjectname = carrier->Get<Attachment_BaseLogic>()->attachmentToLoad + "/Joint";
  magnifier->foldSound = Sounds::OfPart("Selector");
}

// A lamp that does nothing else is touched anywhere, and others not only on their glass.
void AddTorch(const Ref<SceneObject>& carrier, Bounds beam, const Bounds& whole, bool isOnlyLamp) {
  constexpr float Lamp = 0.4f;
  // The box grows to the rear, from the glass over the lamp's body. When the lamp is the item's
  // whole purpose, the full bounds are used and this has no effect.
  beam.high.z += Lamp;
  const auto torch = AddTo<Attachment_TorchControl>(carrier, isOnlyLamp ? whole : beam);
  torch->torchLightName = "Beam";
  torch->toggleSound = Sounds::OfPart("EmptyClick");
}

// It stands over the lens that it closes.
void AddLensCap(const Ref<SceneObject>& carrier, Bounds open) {
  // Doubles the height downwards to take in the lens: an open cap from 1 to 1.3 gets a box from
  // 0.7 to 1.3. So the same box serves for swiping the cap shut and open again.
  open.low.y -= open.Size().y;
  const auto cap = AddTo<Attachment_SwipeSwipe>(carrier, open);
  // The cap is modelled open, so that is the state it starts in.
  cap->deployed = true;
  cap->deployDirection = Direction::Up;
  cap->resetDirection = Direction::Down;
  cap->toggleSound = Sounds::OfPart("Selector");
}

}  // namespace

void Handling::Add(const Ref<SceneObject>& carrier, Handled handled, const Model::Built& built) {
  const Measures measures(built);
  const Bounds whole = measures.Whole(), beam = measures.Of("Beam");
  const auto logic = carrier->Get<Attachment_BaseLogic>();
  // Comes before the switch because a lamp can be part of an item that is handled in another way
  // too, and because NotAtAll returns at once. A model without a Beam part has empty bounds here
  // and gets no torch.
  if (!beam.IsEmpty()) {
    const bool isMount = logic->attachmentConnectionType == AttachmentConnectionType::Upgrade;
    // The whole item becomes the switch only if nothing else could be meant by touching it: it has
    // no handling of its own, no eye to look through, and is not an upgrade that serves as a
    // mount.
    AddTorch(carrier, beam, whole, handled == Handled::NotAtAll && !built.eye && !isMount);
  }
  // There is no default, so a new Handled value without a case here gets no touch box except for a
  // lamp.
  switch (handled) {
    case Handled::NotAtAll:
      return;
    case Handled::ByTap:
      AddTo<Attachment_TapAnimationToggle>(carrier, whole)->toggleSound = Sounds::OfPart("Selector");
      return;
    case Handled::BySwipe: {
      const auto toggle = AddTo<Attachment_SwipeAnimationToggle>(carrier, whole);
      toggle->deployDirection = Direction::Up;
      toggle->resetDirection = Direction::Down;
      toggle->toggleSound = Sounds::OfPart("Selector");
      return;
    }
    case Handled::AsBipod:
      return AddBipod(carrier, whole, false);
    case Handled::AsOwnBipod:
      return AddBipod(carrier, whole, true);
    case Handled::AsBipodGrip: {
      Bounds handle;  // without the lamp beside it
      // Collects just the pieces that move, as those make up the grip. If none of them moved, the
      // bounds would stay empty.
      for (const Model::Built::Piece& piece : built.pieces) {
        if (piece.movement) handle.Take(piece);
      }
      const auto grip = AddTo<Attachment_BipodForegrip>(carrier, handle);
      grip->tapAnimation = "Fold";
      grip->swipeAnimation = "Open";
      logic->isStabiliser = true;
      return;
    }
    case Handled::AsTacticalBipod: {
      const auto bipod = AddTo<Attachment_TacticalBipod>(carrier, whole);
      bipod->foldAnimation = "Fold";
      bipod->extendAnimation = "Extend";
      // This bipod starts out deployed, so its state is set along with the steadying.
      logic->isDeployed = logic->stabiliseOnDeploy = true;
      return;
    }
    case Handled::AsLauncher:
      return AddLauncher(carrier, measures);
    case Handled::AsSlidingStock:
      return AddStock(carrier, whole, StockType::Sliding);
    case Handled::AsFoldingStock:
      return AddStock(carrier, whole, StockType::Animated);
    case Handled::AsAdvancedStock:
      return AddAdvancedStock(carrier, whole);
    case Handled::AsPistolStock:
      return AddPistolStock(carrier, whole);
    case Handled::AsShoulderRest:
      // This case and the two for cheek piece and lens cap measure one named part, so the model
      // has to call it ShoulderRest, Cheek or Cap.
      return AddShoulderRest(carrier, measures.Of("ShoulderRest"));
    case Handled::AsCheekPiece:
      return AddCheekPiece(carrier, measures.Of("Cheek"));
    case Handled::AsMagnifier:
      return AddMagnifier(carrier, whole);
    case Handled::AsLensCap:
      return AddLensCap(carrier, measures.Of("Cap"));
  }
}
