// What is wrong with how the screen is laid out now: texts that reach beyond their plates or the picture, and
// texts, buttons and pictures that lie on each other.
#pragma once

#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <vector>

#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Opacity.h"
#include "engine/render/Opening.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/SpriteText.h"

// The constructor does all the work: it collects the visible areas by kind, drops those behind a
// curtain and then compares the rest. The result is a text with one line for each fault, and an
// empty one if there is none.
class Crowding {
 public:
  static std::string Now() { return Crowding().faults_; }  // one below the other

 private:
  // A rectangle on the screen, in pixels of a picture 720 high.
  struct Area {
    Vector2 low, high;
    float depth = 0;  // greater ones lie farther back
    std::string name;
    const SceneObject* object = nullptr;

    Vector2 Middle() const { return (low + high) / 2.0f; }
    // True if the other area lies inside this one, which is first widened by the margin on each
    // side. Shared edges count as inside.
    bool Has(const Area& other, float margin = 0) const {
      return glm::all(glm::greaterThanEqual(other.low, low - margin)) &&
             glm::all(glm::lessThanEqual(other.high, high + margin));
    }
    bool Has(Vector2 point) const { return Has(Area{point, point}); }
    // How far the two reach into each other, along the shorter way.
    float Overlap(const Area& other) const {
      // Becomes negative where there is a gap: widths from 0 to 10 and from 15 to 20 give 10 - 15
      // = -5. Callers therefore ask for more than a tolerance.
      const Vector2 common = glm::min(high, other.high) - glm::max(low, other.low);
      return std::min(common.x, common.y);
    }
  };

  Crowding() {
    const auto hand = FindFirst<InputManager>();
    // Without a working camera nothing can be placed on the screen, and the result stays empty.
    if (!hand || !hand->camera || !hand->camera->IsWorking()) return;
    camera_ = hand->camera;
    // At 16:9 this is 1280 by 720. The camera and the picture must be set before anything is added
    // or checked.
    picture_ = {{0, 0}, {720.0f * Screen::Aspect(), 720}};
    for (const auto& control : FindAll<Control>()) AddControl(*control);
    for (const auto& text : FindAll<SpriteText>()) AddText(*text);
    for (const auto& picture : FindAll<MeshRenderer>()) AddPicture(*picture);
    // What lies behind a curtain isn't read any more.
    float curtain = 1000;
    for (const Area& plate : plates_) {
      // A curtain is a plate that covers the whole picture to within one pixel, and the nearest
      // one counts.
      if (plate.Has(picture_, 1)) curtain = std::min(curtain, plate.depth);
    }
    for (auto* const areas : {&plates_, &grounds_, &pictures_, &buttons_, &texts_}) {
      // The curtain itself goes too, along with what shares its depth: with a curtain at 5, an
      // area at 5 is dropped and one at 4.9 stays.
      std::erase_if(*areas, [&](const Area& area) { return area.depth > curtain - 0.0001f; });
    }
    for (const Area& text : texts_) CheckText(text);
    for (size_t i = 0; i < buttons_.size(); ++i) {
      for (size_t j = 0; j < i; ++j) CheckButtons(buttons_[i], buttons_[j]);
    }
  }

  Area AreaOf(const SceneObject& object, Vector2 bottomLeft, Vector2 size, std::string name) const {
    const Vector3 one = Seen(object.ToWorld({bottomLeft, 0})),
                  other = Seen(object.ToWorld({bottomLeft + size, 0}));
    // The corners are sorted because a mirrored object may swap them. The depth is that of the
    // bottom left corner.
    return {glm::min(Vector2(one), Vector2(other)), glm::max(Vector2(one), Vector2(other)), one.z,
            std::move(name), &object};
  }
  Vector3 Seen(Vector3 place) const {
    const Vector3 seen = camera_->WorldToScreen(place);
    // Brings the pixels to the common height, so tolerances mean the same at each resolution: 1000
    // on a screen 1440 high becomes 500. The depth isn't scaled.
    return {Vector2(seen) * 720.0f / static_cast<float>(Screen::height), seen.z};
  }

  // Takes an unsigned char because isalnum isn't defined for the negative values that a plain char
  // can have in UTF-8 text.
  static bool IsWritten(unsigned char letter) { return std::isalnum(letter) != 0; }

  // Lists cut their rows off, which is no fault.
  static bool IsWhole(const SceneObject& object, Vector2 bottomLeft, Vector2 size) {
    return Opening::Shows(object, object.ToWorld({bottomLeft, 0})) &&
           Opening::Shows(object, object.ToWorld({bottomLeft + size, 0}));
  }

  void AddControl(Control& control) {
    constexpr float Solid = 0.5f;
    const auto renderer = control.object->Get<MeshRenderer>();
    if (!control.IsWorking() || control.IsHidden() || !renderer || !renderer->mesh) return;
    // The check for vertices also protects the look at the first one below.
    if (renderer->mesh->vertices.empty() || !IsWhole(*control.object, control.BottomLeft(), control.Size()))
      return;
    const Area area = AreaOf(*control.object, control.BottomLeft(), control.Size(),
                             fmt::format("{}/{}", control.object->Parent()->Name(), control.object->Name()));
    const float opacity =
        renderer->mesh->vertices[0].colour.a * control.Tint().a * Opacity::Of(*control.object);
    // From here a control hides what lies behind it: 0.8 * 0.7 is 0.56 and does, 0.8 * 0.5 is 0.4
    // and doesn't. A button counts as one even when it is fainter than that.
    if (opacity >= Solid) plates_.push_back(area);
    if (opacity >= Solid && renderer->SharedMaterial() == Look::PlateMaterial()) grounds_.push_back(area);
    if (control.takesTouches && control.As<Button>() && opacity > 0) buttons_.push_back(area);
  }

  // A currency's sign, a star: what the layouts draw without a control.
  void AddPicture(const MeshRenderer& picture) {
    const auto& object = *picture.object;
    if (object.Get<Sprite>() || !picture.IsWorking() || !picture.mesh || picture.mesh->vertices.size() != 4)
      return;
    const Vector2 corner(picture.mesh->vertices.front().position);
    if (std::abs(camera_->object->ToLocal(object.Position()).x) > 3) return;  // of the world
    // Relies on a quad centred on its origin: a first corner at (-8, -8) gives a size of (16, 16).
    // If another corner comes first, the size turns negative and AreaOf sorts it out.
    pictures_.push_back(AreaOf(object, corner, corner * -2.0f, object.Name()));
  }

  void AddText(const SpriteText& text) {
    constexpr float Legible = 0.2f;
    if (!text.IsWorking() || text.IsHidden() || std::ranges::none_of(text.Text(), IsWritten)) return;
    if (text.GetColour().a * Opacity::Of(*text.object) < Legible) return;
    const auto anchor = static_cast<int>(text.Style().anchor);  // row by row from the upper left
    const Vector2 size = text.Size();
    // The anchor's column and row give the share of the size that lies left of and below the
    // origin. The centre, 4, gives (0.5, 0.5), and the upper left, 0, gives (0, 1), so that text
    // hangs below its origin.
    const Vector2 corner =
        -size * Vector2(static_cast<float>(anchor % 3) / 2, 1 - static_cast<float>(anchor / 3) / 2);
    if (!IsWhole(*text.object, corner, size)) return;
    Area area = AreaOf(*text.object, corner, size, fmt::format("\"{}\"", text.Text()));
    // Letters are lower than their lines.
    const float room =
        0.18f * (area.high.y - area.low.y) / std::max(1.0f, std::round(size.y / text.Style().characterSize));
    area.low.y += room, area.high.y -= room;
    texts_.push_back(area);
  }

  void CheckText(const Area& text) {
    constexpr float Tolerance = 2, Transparent = 8;  // around a picture
    if (picture_.Overlap(text) <= 0) return;
    if (!picture_.Has(text, 0)) Tell(text, "leaves the picture");
    const Area* ground = nullptr;
    for (const Area& plate : plates_) {
      // The small difference keeps a plate at the text's own depth from counting as one in front.
      const bool isBefore = plate.depth < text.depth - 0.0001f;
      if (isBefore && plate.Has(text, Tolerance)) return;  // nobody sees it
      if (isBefore && plate.Overlap(text) > Tolerance) Tell(text, "lies behind", plate.name);
    }
    for (const Area& plate : grounds_) {  // a picture may be clear where a text lies on it
      // Of the plates at or behind the text that contain its middle, the nearest is the one it is
      // written on. If there is none, its length isn't judged.
      if (plate.depth >= text.depth - 0.0001f && plate.Has(text.Middle()) &&
          (!ground || plate.depth < ground->depth)) {
        ground = &plate;
      }
    }
    if (ground && !ground->Has(text, 0)) Tell(text, "is longer than", ground->name);
    for (const Area& picture : pictures_) {
      if (picture.Overlap(text) > Transparent && !IsHidden(picture)) Tell(text, "lies on", picture.name);
    }
    for (const Area& other : texts_) {
      // Comparing addresses within the one list reports each pair once and keeps a text from being
      // compared with itself. Equal wordings may lie on each other.
      if (&other < &text && text.Overlap(other) > Tolerance && text.name != other.name && !IsHidden(other))
        Tell(text, "lies on", other.name);
    }
  }
  bool IsHidden(const Area& area) const {
    // One plate in front has to cover the area alone, give or take 2 pixels. Several that cover it
    // together don't count.
    return std::ranges::any_of(
        plates_, [&](const Area& plate) { return plate.depth < area.depth - 0.0001f && plate.Has(area, 2); });
  }

  void CheckButtons(const Area& one, const Area& other) {
    // A button wholly inside another is accepted, and so are overlaps of up to 2 pixels and pairs
    // of which one is hidden.
    if (one.Has(other, 1) || other.Has(one, 1) || one.Overlap(other) <= 2 || IsHidden(one) || IsHidden(other))
      return;
    Tell(one, "shares its place with", other.name);
  }

  void Tell(const Area& area, std::string_view does, std::string_view other = "") {
    faults_ += fmt::format("  {} {} {}\n", area.name, does, other);
  }

  Ref<Camera> camera_;
  Area picture_;
  std::vector<Area> plates_, grounds_, pictures_, buttons_, texts_;
  std::string faults_;
};
