#include "content/items/Handling.h"

#include <algorithm>

#include "attachments/Attachment_AdvancedFolding.h"
#include "attachments/Attachment_StockLogic.h"
#include "attachments/Attachment_TorchControl.h"
#include "content/armoury/TouchBox.h"
#include "engine/resources/Resources.h"

namespace {

Shared<Sound> PartSound(std::string_view name) {
  return Resources::Load<Sound>("Audio/Parts/" + std::string(name));
}

// On a box of its own.
template <typename Behaviour>
Ref<Behaviour> AddTo(const Ref<SceneObject>& carrier, const Bounds& bounds,
                     std::string_view name = "C_Attachment") {
  const auto touched = TouchBox::Add(carrier, name, bounds);
  touched->Retag("AttachmentCollider");
  return touched->Add<Behaviour>();
}

// The rods of a sliding stock lie along the weapon, whose own parts are touched there.
Bounds ButtOf(Bounds stock) {
  constexpr float Longest = 1;
  stock.low.z = std::max(stock.low.z, stock.high.z - Longest);
  return stock;
}

// Swipes towards the muzzle fold stocks and push them in.
void AddStock(const Ref<SceneObject>& carrier, const Bounds& bounds, StockType type) {
  const auto stock = AddTo<Attachment_StockLogic>(carrier, ButtOf(bounds), "C_AttachmentStock");
  stock->stockType = type;
  stock->foldDirection = Direction::Right;
  stock->toggleSound = PartSound("BoltHome");
}

void AddAdvancedStock(const Ref<SceneObject>& carrier, const Bounds& bounds) {
  const auto stock = AddTo<Attachment_AdvancedFolding>(carrier, ButtOf(bounds), "C_AttachmentStock");
  stock->animationA = "Fold";
  stock->animationExtend = "Extend";
  stock->animationB = "Raise";
  stock->swipeDeploy = Direction::Left;
  stock->swipeReset = Direction::Right;
  stock->soundSwipe = PartSound("BoltHome");
  stock->soundScrub = PartSound("Selector");
}

}  // namespace

void Handling::Add(const Ref<SceneObject>& carrier, Handled handled, const Model::Built& built) {
  const Measures measures(built);
  const Bounds whole = measures.Whole(), beam = measures.Of("Beam");
  if (!beam.IsEmpty()) {
    const auto torch = AddTo<Attachment_TorchControl>(carrier, beam);
    torch->torchLightName = "Beam";
    torch->toggleSound = PartSound("EmptyClick");
  }
  switch (handled) {
    case Handled::AsSlidingStock:
      return AddStock(carrier, whole, StockType::Sliding);
    case Handled::AsFoldingStock:
      return AddStock(carrier, whole, StockType::Animated);
    case Handled::AsAdvancedStock:
      return AddAdvancedStock(carrier, whole);
    default:
      return;
  }
}
