// Names what anybody would call wrong with how something sits on the weapon in the simulator: that it reaches
// into other parts or stands in their way, covers what a finger needs, floats, or blocks the view.
#pragma once

#include <fmt/format.h>

#include <memory>
#include <optional>
#include <string>

#include "attachments/SimGUIFunctions.h"
#include "attachments/items/Attachment_BaseLogic.h"
#include "catalogue/Attachment.h"
#include "catalogue/Weapon.h"
#include "content/items/Items.h"
#include "content/weapons/Weapons.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "state/ActiveEquipment.h"
#include "support/Solid.h"

// Works in the weapon's own coordinates, in decimetres, with x to the left, y up and the view
// along negative z. Each call of Of sorts the shown meshes into those of the item and all others,
// then lets one check after the other add its faults. The solids are costly enough to be kept
// between calls, so one object can serve many poses and items on the same weapon.
class Seating {
 public:
  using Faults = std::vector<std::string>;

  Seating() : whole_(FindFirst<SimGUIFunctions>()->weaponModel) {}

  // Of an item in its present pose.
  Faults Of(const Ref<SceneObject>& item) {
    Look(item);
    faults_.clear();
    // Ends here, before anything below asks the item's logic for its kind of connection.
    if (items_.empty()) return {"has no model"};
    logic_ = item->Get<Attachment_BaseLogic>();
    // From the weapon's coordinates by way of the world into those of the item.
    toItem_ = glm::inverse(item->ToWorldMatrix()) * whole_->ToWorldMatrix();
    itemAt_ = whole_->ToLocal(item->Position());
    FindWhatItReachesInto();
    FindWhatItCovers();
    FindWhatMeetsIt();
    if (!IsBorne()) faults_.push_back("floats");
    FindWhatIsSeen();
    return faults_;
  }

 private:
  using Kind = AttachmentConnectionType;

  struct Piece {
    Ref<MeshRenderer> renderer;
    // Takes the mesh into the weapon's coordinates, so it stays the same when the whole weapon is
    // moved.
    Matrix4 place;
    std::string name;
    std::shared_ptr<const Solid> solid;
  };
  using Pieces = std::vector<Piece>;

  // ---- What there is

  void Look(const Ref<SceneObject>& item) {
    // Both old lists are searched for solids, since a part may have belonged to the item last time
    // and to the others now.
    Pieces before = std::exchange(items_, {});
    std::ranges::move(std::exchange(others_, {}), std::back_inserter(before));
    const Matrix4 toWhole = glm::inverse(whole_->ToWorldMatrix());
    for (const auto& renderer : whole_->GetAllBelow<MeshRenderer>(false)) {
      const auto& object = renderer->object;
      const bool isShown = renderer->mesh && renderer->IsEnabled() && !renderer->mesh->facesCamera;
      if (!isShown || Contains(object->PathName(), "_Range") || object->Name() == "M_Lens") continue;
      Piece piece{renderer, toWhole * object->ToWorldMatrix(), NameOf(*object), nullptr};
      // A solid is taken over when its renderer stands exactly where it did; a part that moved is
      // built anew.
      const auto same = std::ranges::find_if(before, [&](const Piece& other) {
        return other.renderer == renderer && other.place == piece.place && other.solid;
      });
      piece.solid = same != before.end() ? same->solid : SolidAt(piece, piece.place);
      (object == item || object->IsBelow(*item) ? items_ : others_).push_back(std::move(piece));
    }
  }

  static std::shared_ptr<const Solid> SolidAt(const Piece& piece, const Matrix4& place) {
    return std::make_shared<Solid>(*piece.renderer->mesh, place);
  }

  std::string NameOf(const SceneObject& shown) const {
    // A "Surface" goes by the names above it: below Z_SlideRoot and Z_Slide it is called
    // "Z_SlideRoot/Z_Slide". The checks look for parts by these paths.
    std::string name = shown.Name() == "Surface" ? "" : shown.Name();
    for (auto above = shown.Parent(); above && above != whole_; above = above->Parent()) {
      name = name.empty() ? above->Name() : above->Name() + "/" + name;
    }
    return name;
  }

  // ---- What it reaches into

  static float Common(const Solid& a, const Solid& b, const auto& counts) {
    // Spares the walk through the cells for solids that are far apart.
    if (!a.IsNear(b)) return 0;
    constexpr float Litre = 1000;  // cubic centimetres
    float volume = 0;
    a.ForEachCell([&](int z, int y) {
      for (const Solid::Span& one : a.Across(z, y)) {
        for (const Solid::Span& other : b.Across(z, y)) {
          // Spans from 0.1 to 0.5 and from 0.4 to 0.9 share 0.1, which times the area of a cell is
          // the common volume. The middle of the shared piece decides whether all of it counts.
          const float from = std::max(one.from, other.from), to = std::min(one.to, other.to);
          if (to > from && counts(Vector3((from + to) / 2, Solid::MiddleOf(y), Solid::MiddleOf(z)))) {
            volume += (to - from) * Solid::Cell * Solid::Cell * Litre;
          }
        }
      }
    });
    return volume;
  }

  // Clamps go around rails, and whatever is plugged on goes into its place.
  bool IsItsPlace(Vector3 point) const {
    // One is measured along the item's axes, which turn with it, the other along the weapon's axes
    // from where the item sits.
    const Vector3 at = Vector3(toItem_ * Vector4(point, 1)), along = point - itemAt_;
    switch (logic_->attachmentConnectionType) {
      case Kind::Picatinny:
        return at.y > -0.11f && at.y < 0.012f;
      case Kind::Upgrade:
        // Further out than 13 mm to either side the clamp may reach 25 mm down, closer in only 12
        // mm. A point at x 0.2 and y -0.2 is in its place, one at x 0 and y -0.2 is not.
        return logic_->isWarsaw || (at.y > (std::abs(at.x) > 0.13f ? -0.25f : -0.12f) && at.y < 0.01f);
      case Kind::Barrel:
        // A cylinder of 20 mm radius that reaches 30 mm back from the item towards the shooter.
        return along.z > -0.02f && along.z < 0.3f && std::hypot(along.x, along.y) < 0.2f;
      case Kind::Stock:
        return along.z > -0.12f && along.z < 0.03f;
      default:
        return false;
    }
  }

  bool Is(Kind kind) const { return logic_->attachmentConnectionType == kind; }

  // The weapon's own parts are modelled in their places; only what they meet elsewhere is wrong.
  void FindWhatItReachesInto() {
    constexpr float Noticed = 0.8f;
    if (Is(Kind::Magazine)) return;  // they fill the well
    for (const Piece& other : others_) {
      float volume = 0;
      if (Is(Kind::Stock) && other.name == "StockTube") continue;  // they slide over it
      for (const Piece& own : items_) {
        volume += Common(*own.solid, *other.solid, [&](Vector3 point) { return !IsItsPlace(point); });
      }
      // The first measurement for an item and a part becomes the usual one, and later ones count
      // only by what exceeds it: 2.0 at first gives 0, and 3.1 afterwards gives 1.1, which is
      // noticed. The first pose looked at is therefore the standard for the rest.
      if (Is(Kind::Native))
        volume -= usual_.try_emplace(logic_->attachmentToLoad + other.name, volume).first->second;
      if (volume > Noticed) faults_.push_back(fmt::format("reaches {:.1f} cm³ into {}", volume, other.name));
    }
  }

  // ---- What it covers

  static constexpr std::pair<std::string_view, std::string_view> Controls[] = {
      {"Z_Safety/", "safety"},
      {"Z_FMSwitch", "selector"},
      {"Z_SlideRelease/", "slide stop"},
      {"Z_MagazineRelease/", "magazine's catch"}};

  // On the side from which each cell of it can be seen.
  float Covered(const Piece& control) const {
    // Cells are counted once for each side they can be seen from without the item. If 10 are seen
    // from the left, none from the right, and the item hides 6, the result is 0.6.
    int seen = 0, hidden = 0;
    control.solid->ForEachCell([&](int z, int y) {
      const auto across = control.solid->Across(z, y);
      // The control's outermost faces. It is itself among the others, but does not hide itself, as
      // a span has to go beyond these faces to hide them.
      const float left = std::ranges::max(across, {}, &Solid::Span::to).to,
                  right = std::ranges::min(across, {}, &Solid::Span::from).from;
      const auto isHidden = [&](const Pieces& pieces, bool fromLeft) {
        return std::ranges::any_of(pieces, [&](const Piece& piece) {
          return std::ranges::any_of(piece.solid->Across(z, y), [&](const Solid::Span& span) {
            return fromLeft ? span.to > left : span.from < right;
          });
        });
      };
      for (const bool fromLeft : {false, true}) {
        if (isHidden(others_, fromLeft)) continue;
        ++seen;
        hidden += isHidden(items_, fromLeft);
      }
    });
    // A control that the weapon itself hides from both sides has nothing left to cover, and the
    // division by zero is avoided.
    return seen == 0 ? 0 : static_cast<float>(hidden) / static_cast<float>(seen);
  }

  void FindWhatItCovers() {
    for (const Piece& other : others_) {
      if (other.name.starts_with("Trigger") && !Contains(other.name, "Guard") &&
          CoversFinger(other.solid->bounds)) {
        faults_.push_back("covers the trigger");
      }
      for (const auto& [part, name] : Controls) {
        // The added slash lets a part match by its own whole name, too, and not just by that of
        // something below it.
        const float covered = Contains(other.name + "/", part) ? Covered(other) : 0;
        if (covered > 0.55f) faults_.push_back(fmt::format("covers {:.0f} % of the {}", 100 * covered, name));
      }
    }
    if (IsInWayOfCases()) faults_.push_back("covers the ejection port");
  }

  // A finger reaches it from one side at least.
  bool CoversFinger(Bounds trigger) const {
    constexpr float Finger = 0.15f;
    int covered = 0, all = 0;
    // The space for the finger: from 15 mm before the trigger to its back, and from its lowest
    // point up to its middle.
    for (int z = Solid::CellOf(trigger.low.z - Finger); z <= Solid::CellOf(trigger.high.z); ++z) {
      for (int y = Solid::CellOf(trigger.low.y); y <= Solid::CellOf(trigger.Middle().y); ++y) {
        ++all;
        covered += std::ranges::any_of(items_, [&](const Piece& own) {
          return std::ranges::any_of(own.solid->Across(z, y), [](const Solid::Span& span) {
            // Anything within 15 mm of the weapon's middle plane, on either side, takes up the
            // cell.
            return span.from < Finger && span.to > -Finger;
          });
        });
      }
    }
    // Whole numbers: of 95 cells more than 9 have to be covered, so grazing a few is allowed.
    return covered > all / 10;
  }

  // They fly to the right, and a little up.
  bool IsInWayOfCases() const {
    const auto mark = whole_->Find("Z_AmmoEjection");
    if (!mark) return false;
    const Vector3 from = whole_->ToLocal(mark->Position());
    int blocked = 0, all = 0;
    // Fifteen paths, from five places along the port at three slopes, each followed for nearly 50
    // mm in steps of 2 mm. A path counts as blocked once, at the first hit.
    for (const float along : {-0.1f, -0.05f, 0.0f, 0.05f, 0.1f}) {
      for (const float rise : {0.0f, 0.25f, 0.5f}) {
        ++all;
        for (float out = 0.02f; out < 0.5f; out += 0.02f) {
          if (!Has(items_, from + Vector3(-out, rise * out, along))) continue;
          ++blocked;
          break;
        }
      }
    }
    // More than a third, so 6 of the 15 paths.
    return blocked * 3 > all;
  }

  static bool Has(const Pieces& pieces, Vector3 point) {
    return std::ranges::any_of(pieces, [&](const Piece& piece) { return piece.solid->Has(point); });
  }

  // ---- What comes by

  void FindWhatMeetsIt() {
    const auto slide = whole_->Find("Z_SlideRoot/Z_Slide"), back = whole_->Find("Z_SlideRoot/Z_SlideMax");
    // These kinds belong in or on the weapon where its parts move, so meeting the action is no
    // fault of theirs.
    const bool isInside = Is(Kind::Magazine) || Is(Kind::Native) || Is(Kind::Barrel);
    // What hangs below the slide travels with it and cannot be hit by it.
    const bool ridesOnIt = slide && logic_->object->IsBelow(*slide);
    if (slide && back && !isInside && !ridesOnIt)
      Meet("Z_SlideRoot/Z_Slide/", "the action", back->LocalPosition() - slide->LocalPosition());
    const auto root = whole_->Find("Z_MagazineRoot"), out = root ? root->Find("Z_MagThreshold") : nullptr;
    if (!out || Is(Kind::Magazine)) return;
    for (const char* const name : {"Z_Magazine", "Z_SideMagazine"}) {  // those on top go out below sights
      const auto magazine = root->Find(name);
      // Only the direction is taken from the threshold, and turned from the root's axes into the
      // weapon's. Its length of 1 makes Meet look 50 and 100 mm along the way.
      if (magazine)
        Meet(fmt::format("Z_MagazineRoot/{}/", name), "the magazine",
             root->LocalRotation() * Normalised(out->LocalPosition() - magazine->LocalPosition()));
    }
  }

  void Meet(std::string_view below, std::string_view name, Vector3 way) {
    constexpr float Noticed = 0.3f;
    // The worst of the two stops counts, not their sum: 0.2 halfway and 0.5 at the end are
    // reported as 0.5.
    float most = 0;
    for (const float part : {0.5f, 1.0f}) {
      float volume = 0;
      for (const Piece& other : others_) {
        if (!(other.name + "/").starts_with(below)) continue;
        Matrix4 place = other.place;
        // The last column holds the position, so the part is shifted without being turned.
        place[3] += Vector4(way * part, 0);
        // Kept by renderer and stop alone, without the place or the way. The weapon's moving parts
        // therefore have to rest in the same places for as long as this object is used.
        auto& moved = moved_[{&*other.renderer, part}];
        if (!moved) moved = SolidAt(other, place);
        for (const Piece& own : items_) {
          volume += Common(*own.solid, *moved, [&](Vector3 point) { return !IsItsPlace(point); });
        }
      }
      most = std::max(most, volume);
    }
    if (most > Noticed) faults_.push_back(fmt::format("is in the way of {} by {:.1f} cm³", name, most));
  }

  // ---- What bears it

  // Each foot by a good part, where it lies on a rail or a surface; mounts by half.
  bool IsBorne() {
    const Kind kind = logic_->attachmentConnectionType;
    // Other kinds have no flat foot to examine; for them it is enough to touch something.
    if (kind != Kind::Picatinny && (kind != Kind::Upgrade || logic_->isWarsaw)) return IsTouching();
    // The slices below are laid out in the item's coordinates, but the solids are in the weapon's.
    const Matrix4 back = glm::inverse(toItem_);
    const auto at = [&](float x, float y, float z) { return Vector3(back * Vector4(x, y, z, 1)); };
    constexpr float Step = 0.03f;
    int foot = 0, borne = 0;
    for (float z = -2.5f; z < 2.5f; z += Step) {
      bool stands = false, isOnSomething = false;
      for (const float x : {-0.12f, -0.05f, 0.0f, 0.05f, 0.12f}) {
        // A foot is where the item has substance 1.5 mm above its base; it is borne where
        // something else lies 1.5, 4 or 7 mm below.
        stands |= Has(items_, at(x, 0.015f, z));
        for (const float y : {-0.015f, -0.04f, -0.07f}) isOnSomething |= Has(others_, at(x, y, z));
      }
      // Judged at the first slice after a foot ends. One of 20 slices, about 60 mm, needs 5 borne
      // on a rail and 10 as a mount.
      if (!stands && foot > 0 && borne * (kind == Kind::Upgrade ? 2 : 4) < foot) return false;
      // Each foot is counted afresh, so a well borne one cannot make up for another that hangs in
      // the air.
      foot = stands ? foot + 1 : 0;
      borne = stands ? borne + isOnSomething : 0;
    }
    return true;
  }

  bool IsTouching() const {
    constexpr float Near = 0.015f;
    for (const Piece& own : items_) {
      for (const Piece& other : others_) {
        if (!own.solid->IsNear(*other.solid, Near)) continue;
        bool touches = false;
        own.solid->ForEachCell([&](int z, int y) {
          for (const Solid::Span& one : own.solid->Across(z, y)) {
            // Spans measure distance only from side to side. The four neighbouring cells are
            // looked at as well, so that parts lying against each other above, below, before or
            // behind also touch.
            for (const auto& [nextZ, nextY] : {std::pair(0, 0), {1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
              for (const Solid::Span& two : other.solid->Across(z + nextZ, y + nextY))
                touches |= one.from < two.to + Near && two.from < one.to + Near;
            }
          }
        });
        if (touches) return true;
      }
    }
    return false;
  }

  // ---- What is seen along the sights

  void FindWhatIsSeen() {
    const auto centre = logic_->object->Find("Sight_Centre");
    if (centre) {
      // A sight mounted at a slant is not judged here, as the weapon is turned to look through it.
      // Without scaling, 0.9 allows a tilt of about 26 degrees.
      if (!FacesUp()) return;
      const Vector3 middle = whole_->ToLocal(centre->Position());
      // The eye is behind the sight by the eye relief, and looks past it along the weapon.
      if (IsBlocked(others_, middle + Forward * Items::EyeRelief)) faults_.push_back("looks at the weapon");
    } else if (const auto eye = Is(Kind::Native)
                                    ? std::nullopt
                                    : Weapons::Find(ActiveEquipment::ACTIVEWEAPON->shortNameOfItem)->eye) {
      // Raises the eye by a millimetre at a time until the item no longer hides the view. A final
      // 0.12 is reported as 12 mm; the search ends at about 100 mm.
      float high = 0;  // decimetres
      while (high < 1 && HidesFrontSight(*eye + Up * high)) high += 0.01f;
      if (high > 0) faults_.push_back(fmt::format("stands {:.0f} mm before the iron sights", 100 * high));
    }
  }
  bool FacesUp() const { return (glm::inverse(toItem_) * Vector4(Up, 0)).y > 0.9f; }

  // Whose top is as high as the eye.
  bool HidesFrontSight(Vector3 eye) const {
    // Starts 10 mm before the eye and goes on for 1.6 m, a cell at a time.
    for (float along = 0.1f; along < 16; along += Solid::Cell) {
      if (Has(items_, eye + Forward * -along)) return true;
    }
    return false;
  }

  // Around the middle of the view.
  static bool IsBlocked(const Pieces& pieces, Vector3 eye) {
    int blocked = 0, all = 0;
    // Nine lines that spread with distance: an aside of 0.02 is 2 mm off at 400 mm and 8 mm off at
    // 1.6 m.
    for (const float aside : {-0.02f, 0.0f, 0.02f}) {
      for (const float up : {0.0f, 0.015f, 0.03f}) {
        ++all;
        for (float along = 0.1f; along < 16; along += Solid::Cell) {
          if (!Has(pieces, eye + Vector3(aside * along / 4, up * along / 4, -along))) continue;
          ++blocked;
          break;
        }
      }
    }
    // More than half, so 5 of the 9 lines; a front sight that takes up less of the view is
    // accepted.
    return blocked * 2 > all;
  }

  const Ref<SceneObject> whole_;
  Pieces items_, others_;
  std::map<std::pair<const MeshRenderer*, float>, std::shared_ptr<const Solid>> moved_;
  // Belongs to the item of the present call, as do the two places and the faults below; Of sets
  // them before the checks read them.
  Ref<Attachment_BaseLogic> logic_;
  std::map<std::string, float> usual_;
  Matrix4 toItem_{1};
  Vector3 itemAt_{0, 0, 0};
  Faults faults_;
};
