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
#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeTables.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "try_hands/Plan.h"

using namespace Trying;

namespace {

struct Gesture {
  const char* kind;
  Vector3 way{0, 0, 0};  // none for a tap
};

constexpr Vector3 ToMuzzle{0, 0, -1}, ToButt{0, 0, 1};

// The way that swings something off its rail.
Vector3 Away(Direction rail) { return rail == Direction::Up ? Up : rail == Direction::Down ? -Up : ToButt; }

std::vector<Gesture> GesturesFor(const SceneObject& box) {
  const auto part = box.Get<AttachmentBehaviour>();
  const Vector3 away = part && part->baseLogic ? Away(part->baseLogic->railDirection) : Up;
  if (box.Get<Attachment_TorchControl>()) return {{"light"}, {"light"}};
  if (box.Get<Attachment_TapAnimationToggle>()) return {{"folding grip"}, {"folding grip"}};
  if (box.Get<Attachment_RotationToggle>())
    return {{"swing a magnifier out", 0.4f * away}, {"swing a magnifier back", 0.4f * ToMuzzle}};
  if (box.Get<Attachment_SwipeAnimationToggle>())
    return {{"raise folded sights", 0.3f * Up}, {"fold sights", -0.3f * Up}};
  if (box.Get<Attachment_SwipeSwipe>())
    return {{"close a lens cap", -0.4f * Up}, {"open a lens cap", 0.4f * Up}};
  if (const auto bipod = box.Get<Attachment_BipodControl>()) {
    if (!bipod->tapTriggersAnimation)
      return {{"swing an own bipod out", -0.8f * Up}, {"swing an own bipod back", 0.8f * ToMuzzle}};
    return {{"swing a bipod out", 0.8f * away},
            {"open a bipod's legs"},
            {"close a bipod's legs"},
            {"swing a bipod back", 0.8f * ToMuzzle}};
  }
  const bool isAside = away == ToButt;
  if (box.Get<Attachment_TacticalBipod>() && isAside)
    return {{"fold a tactical bipod out", 0.7f * ToMuzzle},
            {"make its legs longer", 0.7f * ToMuzzle},
            {"fold a tactical bipod in", 0.7f * ToButt},
            {"make its legs shorter", 0.7f * ToButt}};
  if (box.Get<Attachment_TacticalBipod>())
    return {{"fold a tactical bipod out", 0.7f * away},
            {"make its legs longer", 0.7f * away},
            {"make its legs shorter", -0.7f * away},
            {"fold a tactical bipod in", 0.7f * ToMuzzle}};
  if (box.Get<Attachment_BipodForegrip>()) {
    const Vector3 draws = 0.6f * (isAside ? ToMuzzle : away);
    return {
        {"draw a grip's legs", draws}, {"push a grip's legs in", -draws}, {"fold a grip"}, {"unfold a grip"}};
  }
  if (const auto launcher = box.Get<Attachment_GrenadeLauncher>()) {
    if (launcher->launcherComponent == WeaponComponent::Trigger) return {{"pull a launcher's trigger"}};
    return {{"open a launcher", 0.8f * ToMuzzle},
            {"close a launcher", 0.8f * ToButt},
            {"fire a launcher by its barrel"}};
  }
  if (const auto stock = box.Get<Attachment_StockLogic>()) {
    if (stock->stockType == StockType::Sliding)
      return {{"draw a stock out", 2.5f * ToButt}, {"push a stock in", 2.5f * ToMuzzle}};
    const Vector3 folds = stock->foldDirection == Direction::Right ? ToMuzzle : ToButt,
                  first = stock->baseLogic->isDeployed ? folds : -folds;
    return {{"fold a stock", 0.8f * first}, {"unfold a stock", -0.8f * first}};
  }
  if (box.Get<Attachment_AdvancedFolding>())
    return {{"draw a folding stock out", 0.8f * ToButt}, {"push a folding stock in", 0.8f * ToMuzzle},
            {"raise a cheek piece", 0.6f * Up},          {"lower a cheek piece", -0.6f * Up},
            {"fold a folding stock", 0.8f * ToMuzzle},   {"unfold a folding stock", 0.8f * ToButt}};
  if (box.Get<Attachment_Stock_ExtendingFolding>())
    return {{"draw a pistol's stock out", 0.8f * ToButt},
            {"push a pistol's stock in", 0.8f * ToMuzzle},
            {"fold a pistol's stock", 0.8f * ToMuzzle},
            {"unfold a pistol's stock", 0.8f * ToButt}};
  if (box.Get<Attachment_StockHinge>())
    return {{"raise a shoulder rest", 1.4f * Up}, {"lower a shoulder rest", -1.4f * Up}};
  if (box.Get<Attachment_AnimationScrub>())
    return {{"raise a cheek piece", 0.6f * Up}, {"lower a cheek piece", -0.6f * Up}};
  return {};
}

}  // namespace

Plan Plan::Item(const std::string& item) {
  std::vector<std::pair<Ref<SceneObject>, Gesture>> all;
  return {[=](const Bench& bench, int done) mutable -> std::optional<Movement> {
    if (done == 0) {
      for (const auto& logic : bench.Control()->GetAllBelow<Attachment_BaseLogic>(false)) {
        if (!item.empty() && (!logic->attachedItem || logic->attachedItem->shortNameOfItem != item)) continue;
        for (const auto& box : logic->object->GetAllBelow<BoxCollider>(false))
          for (const Gesture& gesture : GesturesFor(*box->object)) all.emplace_back(box->object, gesture);
      }
    }
    if (done >= std::ssize(all)) return std::nullopt;
    const auto& [box, gesture] = all[static_cast<size_t>(done)];
    return On(gesture.kind, box, gesture.way);
  }};
}

std::vector<std::string> Trying::OperableItems() {
  std::vector<std::string> items;
  const auto add = [&](const std::string& kind, const std::string& item) {
    const auto carrier = Resources::LoadTemplate("pRail/A_" + kind + item);
    if (!carrier) return;
    const auto boxes = carrier->GetAllBelow<BoxCollider>();
    const auto isOperable = [](const auto& box) { return !GesturesFor(*box->object).empty(); };
    if (std::ranges::any_of(boxes, isOperable)) items.push_back(item);
  };
  for (const Row<Attachment>& item : AttachmentTables::AVAILABLEATTACHMENTS)
    add(item->attachmentType == AttachmentType::Stock ? "S_" : "P_", item->shortNameOfItem);
  for (const Row<UpgradeAttachment>& mount : UpgradeTables::UPGRADEATTACHMENTS)
    add("U_", mount->shortNameOfItem);
  return items;
}
