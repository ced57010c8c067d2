/*
 * Hangs flat pictures into a niche of the store, each with a shadow or a plate that gives it
 * depth. The functions put their pictures on objects made by AddControl, which turns a layer
 * number into a small step towards the eye, so the layers and not the order of calls settle what
 * covers what. Weapons and items go through Hang, which draws the same portrait twice, once as its
 * shadow.
 */
#include "content/interface/Goods.h"

#include "content/interface/Template.h"
#include "content/pictures/ItemPicture.h"
#include "content/pictures/Niche.h"
#include "content/pictures/Pictures.h"
#include "content/pictures/WeaponPicture.h"
#include "engine/object/World.h"
#include "engine/ui/Control.h"

namespace {

// To the right and down, as if the light came from the upper left.
constexpr Vector2 ShadowFalls{0.009f, -0.016f};
constexpr int Shadow = 1, Thing = 2, Plate = 3, Text = 5;  // layers, from the back

// The layer becomes a local depth: a shadow lies at -0.004 and the thing before it at -0.008.
// Touches are refused, so that a picture does not take those meant for what lies behind it.
Ref<Control> AddControl(const Ref<SceneObject>& niche, Vector2 place, Vector2 size, int layer) {
  const auto object = NewObject("Goods", niche);
  object->SetLocalPosition(Vector3(place, -0.004f * static_cast<float>(layer)));
  const auto control = object->Add<Control>();
  control->takesTouches = false;
  control->SetSize(size);
  return control;
}

// A portrait is drawn as soon as it wakes, so it is switched on once it knows its subject.
template <typename Portrait>
void Hang(const Ref<SceneObject>& niche, Vector2 place, Vector2 size,
          void (*prepare)(Portrait&, std::string_view), std::string_view subject) {
  for (const bool isShadow : {true, false}) {
    const Vector2 falls = isShadow ? ShadowFalls : Vector2(0);
    const auto object = AddControl(niche, place + falls, size, isShadow ? Shadow : Thing)->object;
    // Has to come before Add, or the portrait would wake without a subject and without knowing
    // whether it is a shadow.
    object->SetActive(false);
    const auto portrait = object->Add<Portrait>();
    portrait->isShadow = isShadow;
    prepare(*portrait, subject);
    object->SetActive(true);
  }
}

}  // namespace

void Goods::HangWeapon(const Ref<SceneObject>& niche, std::string_view weapon, Vector2 place, Vector2 size) {
  // The lambda must capture nothing, since Hang takes a plain function pointer.
  Hang<WeaponPicture>(
      niche, place, size, [](WeaponPicture& portrait, std::string_view name) { portrait.weapon = name; },
      weapon);
}

void Goods::HangItem(const Ref<SceneObject>& niche, std::string_view item, Vector2 place, Vector2 size) {
  Hang<ItemPicture>(
      niche, place, size,
      [](ItemPicture& portrait, std::string_view name) {
        portrait.item = name;
        portrait.room = {0.92f, 0.92f};
        portrait.isCut = true;
      },
      item);
}

void Goods::HangPicture(const Ref<SceneObject>& niche, Shared<Texture> picture, Vector2 place, Vector2 size) {
  // The shadow is a half transparent black rectangle of the picture's size, so it does not follow
  // the outline of what the picture shows.
  AddControl(niche, place + ShadowFalls, size, Shadow)->SetPlate({0, 0, 0, 0.5f});
  AddControl(niche, place, size, Thing)->SetPicture(std::move(picture));
}

void Goods::DarkenBoard(const Ref<SceneObject>& niche, Vector2 place, float width) {
  // Made at the first call and shared by the boards after it. The black is strongest in the
  // middle, at 0.85, falls to about 0.43 halfway out and is gone at the rim, so the stretched disc
  // has no visible edge.
  static const Shared<Texture> soft =
      Pictures::Round(64, [](float out) { return Colour{0, 0, 0, 0.85f * (1 - SmoothStep(0, 1, out))}; });
  AddControl(niche, place, {width, 0.05f}, Shadow)->SetPicture(soft);
}

void Goods::AddPlate(const Ref<SceneObject>& niche, Vector2 place, Vector2 size, std::string path,
                     std::string_view name) {
  // The brass is made for this very size rather than stretched to it.
  AddControl(niche, place, size, Plate)->SetPicture(Niche::Label(size));
  const auto text = Template::Add(niche,
                                  {.path = std::move(path),
                                   .place = place,
                                   .size = {size.x - 0.04f, size.y * 0.46f},
                                   .style = Style::Heading,
                                   .text = name,
                                   .shrinks = true},
                                  Text);
  text->Get<SpriteText>()->SetColour({0.13f, 0.07f, 0.02f, 1});
}
