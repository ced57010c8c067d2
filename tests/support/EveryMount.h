// Puts everything that the simulator offers on each point of the weapon there, one after the other, and in
// every pose that a finger can bring it to.
#pragma once

#include <functional>
#include <string>

#include "attachments/SimGUIFunctions.h"
#include "attachments/items/Attachment_BaseLogic.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/Weapon.h"
#include "economy/Unlocking.h"
#include "engine/Loop.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "state/ActiveEquipment.h"

class EveryMount {
 public:
  // What is mounted, how weapon_picture would put it there ("Up_1Scope=RailLong,A_UPRail1Up_1Scope=ACOG"),
  // and the clip that it was moved by, if any.
  using Look =
      std::function<void(const Ref<SceneObject>& item, const std::string& how, const std::string& clip)>;
  using Choice = std::function<bool(const std::string& item)>;

  // A mount's rails are only tried with what was chosen; the mount itself is put on all the same.
  EveryMount(Look look, Choice isChosen)
      : look_(std::move(look)), isChosen_(std::move(isChosen)), gun_(FindFirst<SimGUIFunctions>()) {}

  void Try() {
    Unlocking::LockProductID();  // what doesn't fit isn't offered
    TakeAllOff();
    for (const auto& part : gun_->weaponModel->GetAllBelow<Attachment_BaseLogic>(false)) {
      if (isChosen_(part->attachmentToLoad)) ShowPoses(part->object, "as handed over");
    }
    TryPoints(PointsOf(gun_->attachIndicators), "");
    for (const auto& point : std::vector(gun_->upgradeIndicators)) {
      if (point) TryMounts(point);
    }
  }

 private:
  using Kind = AttachmentConnectionType;
  using Places = std::vector<Ref<SceneObject>>;

  static void Frame() { Loop::Frame(1.0 / 60); }

  template <typename Points>
  static Places PointsOf(const Points& points) {
    Places places;
    for (const auto& point : points) {
      if (point && point->attachPoint) places.push_back(point->attachPoint);
    }
    return places;
  }

  void TakeAllOff() {
    for (const auto& place : PointsOf(gun_->attachIndicators)) {
      gun_->SetAttachmentIndex(place);
      const Kind kind = gun_->GetActiveConnectionType();
      if (kind == Kind::Picatinny || kind == Kind::Barrel) gun_->RemoveAttachment();
    }
    for (const auto& place : PointsOf(gun_->upgradeIndicators)) {
      gun_->SetUpgradeAttachmentIndex(place);
      gun_->RemoveUpgrade();
    }
    Frame();
  }

  void TryMounts(const std::shared_ptr<UpgradeIndicator>& point) {
    for (const auto& mount : std::vector(point->compatibleUpgrades)) {
      gun_->SetUpgradeAttachmentIndex(point->attachPoint);
      gun_->AddUpgrade(mount);
      Frame();
      const std::string how = point->attachPoint->Name() + "=" + mount->shortNameOfItem;
      if (isChosen_(mount->shortNameOfItem)) ShowPoses(point->attachedObject, how);
      TryPoints(PointsOf(point->attachIndicators), how + ",");
      gun_->SetUpgradeAttachmentIndex(point->attachPoint);
      gun_->RemoveUpgrade();
      Frame();
    }
  }

  void TryPoints(const Places& places, const std::string& on) {
    for (const auto& place : places) {
      gun_->SetAttachmentIndex(place);
      const Kind kind = gun_->GetActiveConnectionType();
      bool isOccupied = false;
      for (const Row<Attachment>& item : AttachmentTables::AVAILABLEATTACHMENTS) {
        if (!IsOffered(item, kind) || !isChosen_(item->shortNameOfItem)) continue;
        gun_->SetAttachmentIndex(place);
        gun_->AttachmentChosen(item);
        Frame();
        isOccupied = true;
        ShowPoses(gun_->attachIndicators[static_cast<size_t>(gun_->activeAttachPointIndex)]->attachedObject,
                  on + place->Name() + "=" + item->shortNameOfItem);
      }
      if (!isOccupied) continue;
      gun_->SetAttachmentIndex(place);
      const bool hasOwn = kind == Kind::Magazine || (kind == Kind::Stock && gun_->hasNativeStock);
      hasOwn ? gun_->AttachmentChosen(AttachmentTables::attachment_Native) : gun_->RemoveAttachment();
      Frame();
    }
  }

  bool IsOffered(const Row<Attachment>& item, Kind point) const {
    if (item == AttachmentTables::attachment_None) return false;
    if (item->itemPurchaseStatus[ActiveEquipment::ACTIVEWEAPON->weaponID] < 0) return false;
    if (point == Kind::Stock) return std::ranges::count(gun_->compatibleStocks, item) > 0;
    if (!gun_->Takes(point, item->attachmentType)) return false;
    return point != Kind::Picatinny || IsSight(item->attachmentType) == FacesUp();
  }

  // Rails on top are offered sights, and others everything else.
  bool FacesUp() const { return gun_->GetActiveRailDirection() == Direction::Up; }

  // Clips begin and end in such a pose; what hangs on a hinge or slides has it marked beside it. Legs open
  // by a clip on a hinge that a finger swings.
  void ShowPoses(const Ref<SceneObject>& item, const std::string& how) {
    look_(item, how, "");
    Ref<Animation> clips;
    for (const auto& each : item->GetAllBelow<Animation>()) clips = each;
    const auto showClips = [&](const std::string& after) {
      if (!clips) return;
      for (const std::string& clip : clips->Names()) {
        for (const bool isEnd : {true, false}) {
          clips->Sample(clip, isEnd ? clips->State(clip).Length() : 0);
          look_(item, how, after + clip + (isEnd ? "" : " back"));
        }
      }
    };
    showClips("");
    for (const auto& part : item->AllBelow()) {
      const bool turns = part->Name() == "Z_HingeUpRot";
      const auto moved = turns                          ? part->Parent()->Find("Z_Hinge")
                         : part->Name() == "Z_StockMax" ? part->Parent()->Find("Z_Stock")
                                                        : nullptr;
      if (!moved || (turns && clips && !clips->Has("Legs"))) continue;
      const Vector3 place = moved->LocalPosition();
      const Quaternion turn = moved->LocalRotation();
      moved->SetLocalPosition(part->LocalPosition());
      moved->SetLocalRotation(part->LocalRotation());
      look_(item, how, turns ? "swung" : "drawn out");
      if (turns) showClips("swung, ");
      moved->SetLocalPosition(place);
      moved->SetLocalRotation(turn);
    }
  }

  const Look look_;
  const Choice isChosen_;
  const Ref<SimGUIFunctions> gun_;
};
