/*
 * Turns a piece of a layout into something visible: Dress looks at the piece's style and at the
 * components that the object already has, and picks one of several ways to build it. Texts, bare
 * pictures and bars have their own helpers, and the rest become controls, which AddControl creates
 * and Paint colours. Statistic bars and panels are handed on to StatBars. Apply fills the shared
 * colours in Look, some of which are read again while pieces are dressed, so it has to run before
 * them.
 */
#include "content/interface/Theme.h"

#include "content/interface/StatBars.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/Look.h"
#include "engine/ui/ScrollList.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextField.h"
#include "screens/controls/BulgeBar.h"
#include "screens/controls/StatisticDiffer.h"
#include "screens/controls/StatsManager.h"
#include "screens/controls/TextGround.h"
#include "screens/popups/Dusk.h"

namespace {

// What lies behind the interface shines through.
constexpr Colour Through(Colour colour, float opacity) { return {colour.r, colour.g, colour.b, opacity}; }

struct TextLook {
  float height;  // of a line, unless the piece gives one
  Colour colour;
};

// Styles without a case get the cream of ordinary text, which also serves objects that are dressed
// as text because they already carry one.
TextLook LookOf(Style style) {
  switch (style) {
    case Style::Title:
      return {0.115f, Theme::Brass};
    case Style::Heading:
      return {0.08f, Theme::Cream};
    case Style::Small:
      return {0.054f, Theme::Mist};
    case Style::Amount:
      return {0.07f, Theme::Brass};
    case Style::Engraved:
      return {0.08f, Theme::Engraving};
    default:
      return {0.06f, Theme::Cream};
  }
}

// These tests compare positions in the Style enumeration, so the order of its values matters: one
// inserted between the bounds, or after Title, changes how it is dressed.
bool IsText(Style style) { return style >= Style::Title; }
bool IsPicture(Style style) { return style >= Style::Shade && style <= Style::Glow; }

// Darkens what lies behind it. Some take a tap anywhere, and don't light up under the finger.
class Curtain final : public Control {
 public:
  void Tapped(const Pointer&) override { TellChange(); }
};

// Leaves a component that is already there untouched, with whatever settings it has.
template <typename T>
void Ensure(const Ref<SceneObject>& object) {
  if (!object->Get<T>()) object->Add<T>();
}

// A control that the object brought along wins over the style, so its own behaviour is kept and
// just its look is set later. Styles without a case become buttons, even plates that are merely
// looked at; Dress turns off touches where they aren't wanted.
void AddControl(const Ref<SceneObject>& object, Style style) {
  if (object->Get<Control>()) return;
  switch (style) {
    case Style::Shade:
    case Style::Glass:
      return Ensure<Curtain>(object);
    case Style::Choice:
      return Ensure<RadioButton>(object);
    case Style::Toggle:
      return Ensure<ToggleButton>(object);
    case Style::Slider:
      return Ensure<Slider>(object);
    case Style::Field:
      return Ensure<TextField>(object);
    case Style::List:
    case Style::Column:
      return Ensure<ScrollList>(object);
    default:
      return Ensure<Button>(object);
  }
}

// Styles without a case keep the plate that the control already has.
void Paint(Control& control, Style style) {
  switch (style) {
    case Style::Shade:
      return control.SetPlate({0, 0, 0, Dusk::Darkness});
    case Style::Cover:
      return control.SetPlate({0, 0, 0, 1});
    case Style::Flash:
    case Style::Glow:
      return control.SetPlate({1, 1, 1, 1});
    case Style::Panel:
      control.SetFinish(Look::Finish::Panel);
      return control.SetPlate(Through(Theme::Steel, 0.97f));
    case Style::Inset:
      control.SetFinish(Look::Finish::Sunk);
      return control.SetPlate(Look::track);
    case Style::Glass:
    case Style::Sign:
      return control.SetPlate({0, 0, 0, 0});
    case Style::Strip:
      control.SetFinish(Look::Finish::Panel);
      return control.SetPlate(Through(Theme::Steel, 0.84f));
    case Style::Mark:
      return control.SetPlate(Through(Theme::Mist, 0.22f));
    case Style::Chosen:
      control.SetFinish(Look::Finish::Chosen);
      return control.SetPlate(Theme::Brass);
    case Style::Pointer:
      return control.SetPlate(Theme::Cream);
    case Style::Accent:
    case Style::MainButton:
      control.SetTextColour(Theme::Engraving);
      return control.SetPlate(Theme::Brass);
    case Style::Notice:
      control.showsUse = false;
      control.SetFinish(Look::Finish::Panel);
      return control.SetPlate(Theme::Steel);
    case Style::QuietButton:
      return control.SetPlate(Theme::Slate);  // it may lie over another
    default:
      return;
  }
}

// The material itself, so that whoever changes its picture changes what is seen here.
void ShowMaterial(Control& control, std::string_view path) {
  const auto material = Resources::Load<Material>(path);
  // Without the material the control stays as Paint left it.
  if (!material) return;
  control.SetPicture(material->texture);
  control.Renderer().SetSharedMaterial(material);
}

// The plate hangs below the text, so it moves and hides with it. It is a button for its looks
// alone and must not catch taps, hence takesTouches is off.
void AddGround(const Ref<SceneObject>& text) {
  const auto plate = NewObject("Ground", text)->Add<Button>();
  plate->takesTouches = false;
  Paint(*plate, Style::Strip);
  text->Add<TextGround>()->plate = plate;
}

void DressText(const Ref<SceneObject>& object, const Piece& piece) {
  Ensure<SpriteText>(object);
  const auto text = object->Get<SpriteText>();
  const TextLook look = LookOf(piece.style);
  // Starts from the style that the text already has, so what isn't set here stays, such as its
  // layers when the piece asks for no shadow.
  TextStyle style = text->Style();
  // For texts the piece's height is that of a line. A Title without one gets 0.115, while a Body
  // text with 0.058 keeps its 0.058.
  style.characterSize = piece.size.y > 0 ? piece.size.y : look.height;
  style.maximumWidth = piece.size.x;
  style.shrinks = piece.shrinks;
  style.anchor = piece.anchor;
  if (piece.hasShadow)
    style.layers = {{{0.05f, -0.05f}, {0, 0, 0, 0.85f}}, {{-0.03f, 0.03f}, {0, 0, 0, 0.6f}}};
  text->SetStyle(style);
  text->SetColour(look.colour);
  text->SetText(std::string(piece.text));
  if (piece.hasGround) AddGround(object);
}

// A bare renderer waits for a picture that the game gives to its material, unless the piece names one.
void DressPicture(MeshRenderer& picture, const Piece& piece) {
  const bool isWaiting = piece.material.empty();
  // A named picture is fitted as a square into the shorter side, so 0.1 by 0.08 becomes 0.08 by
  // 0.08. A waiting one keeps the piece's shape, as its picture isn't known yet.
  const Vector2 size = isWaiting ? piece.size : Vector2(std::min(piece.size.x, piece.size.y));
  picture.mesh = Shared<Mesh>::Make();
  // The quad lies around the object's own place, half its size to either side, and its mesh is its
  // own, so its size affects no other picture.
  picture.mesh->AddQuad(size / -2.0f, size / 2.0f);
  picture.SetSharedMaterial(isWaiting ? Shared<Material>::Make("Sprite")
                                      : Resources::Load<Material>(piece.material));
}

// Takes over the bar's anchor, so that a plate at the same place and of the same size covers the
// bar exactly.
Ref<Control> AddPlate(std::string_view name, const Control& bar, Vector3 place, Vector2 size, Colour colour,
                      Look::Finish finish) {
  const auto object = NewObject(name, bar.object);
  object->SetLocalPosition(place);
  const auto plate = object->Add<Button>();
  plate->takesTouches = false;
  plate->SetAnchor(bar.GetAnchor());
  plate->SetSize(size);
  plate->SetPlate(colour);
  plate->SetFinish(finish);
  return plate;
}

// The bar grows from its left edge in a groove that stays, and the bulge stands at its end.
void AddBulge(Control& bar) {
  Ensure<BulgeBar>(bar.object);
  // The bulge is measured by the bar's height: on a bar 0.032 high it is 0.016 wide and about
  // 0.042 high, so it stands out above and below.
  const Vector2 size = bar.Size(), bulge = size.y * Vector2(0.5f, 1.3f);
  bar.takesTouches = false;
  bar.SetPlate(Theme::Brass);
  // The bar is anchored at its left edge, so its width is also the place of its right end. The
  // bulge lies in front of the fill and the groove behind it.
  const auto end = AddPlate("Bulge", bar, {size.x, 0, -0.002f}, bulge, Theme::Cream, Look::Finish::Plain);
  // Replaces the anchor taken from the bar, so that the bulge sits astride the end instead of
  // beginning there.
  end->SetAnchor(TextStyle::Anchor::MiddleCentre);
  bar.layers = {end, AddPlate("Groove", bar, {0, 0, 0.002f}, size, Look::track, Look::Finish::Sunk)};
  const auto sparks = Instantiate(Resources::LoadTemplate("Particles/PS_BulgeBar"), end->object);
  // The sparks hang on the bulge and so travel with it. Where there are none, the bar does
  // without.
  if (sparks) bar.object->Get<BulgeBar>()->particle = sparks->GetBelow<ParticleSystem>();
}

}  // namespace

// Paint and AddBulge read Look::track when they run, so pieces dressed before this would get a
// different groove.
void Theme::Apply() {
  Look::text = Cream;
  Look::plate = Through(Slate, 0.94f);
  Look::lit = Brass;
  Look::disabled = Through(Steel, 0.75f);
  Look::track = {0.04f, 0.044f, 0.042f, 0.8f};
  Look::fill = Brass;
  Look::knob = Cream;
  Look::corner = 0.016f;
}

// Dress lets these pictures take touches, which keeps taps from what lies behind them, and turns
// touches off for the others.
bool Theme::CoversPicture(Style style) { return style >= Style::Shade && style <= Style::Flash; }

// The first case that fits wins, so the order of the tests matters: statistics, bare pictures,
// texts, mere places, and last the controls.
void Theme::Dress(const Ref<SceneObject>& object, const Piece& piece) {
  if (object->Get<StatisticDiffer>()) {
    StatBars::BuildBar(object);
    return;
  }
  if (object->Get<StatsManager>()) return StatBars::FillPanel(object);
  // Decided before a renderer is added. A plain piece that names a material gets its renderer
  // here, and the next test then finds it.
  const bool isPlain = piece.style == Style::AsBound && !object->Get<Control>();
  if (!piece.material.empty() && isPlain) Ensure<MeshRenderer>(object);
  if (const auto picture = object->Get<MeshRenderer>(); picture && !object->Get<Sprite>()) {
    return DressPicture(*picture, piece);
  }
  // An object that already carries a BulgeBar is a bar whatever its style says.
  const bool isBar = piece.style == Style::Bar || object->Get<BulgeBar>();
  if (IsText(piece.style) || (object->Get<SpriteText>() && !object->Get<Control>())) {
    return DressText(object, piece);
  }
  if (piece.style == Style::Point || (piece.style == Style::AsBound && !object->Get<Control>() && !isBar))
    return;

  AddControl(object, piece.style);
  // AddControl has found or made one, so there is something to refer to.
  Control& control = *object->Get<Control>();
  control.SetAnchor(isBar ? TextStyle::Anchor::MiddleLeft : piece.anchor);
  if (const auto list = object->Get<ScrollList>()) {
    // A list takes the piece's size even if that is zero. Other controls then keep the size they
    // have.
    list->isVertical = piece.style == Style::Column;
    list->SetSize(piece.size);
  } else if (piece.size != Vector2(0, 0)) {
    control.SetSize(piece.size);
  }
  // Bars leave here, so the piece's text and material have no effect on them.
  if (isBar) return AddBulge(control);
  if (IsPicture(piece.style)) {
    control.takesTouches = CoversPicture(piece.style);
    control.showsUse = false;
  }
  Paint(control, piece.style);
  // A glow is painted white but starts out invisible, until something raises its opacity.
  if (piece.style == Style::Glow) control.SetAlpha(0);
  if (!piece.material.empty()) ShowMaterial(control, piece.material);
  if (const auto field = object->Get<TextField>()) {
    field->longest = 16;  // so that a name fits wherever it is shown
    // In a field the piece's text is the prompt and not its content.
    field->SetPrompt(std::string(piece.text));
  } else if (!piece.text.empty()) {
    control.SetText(std::string(piece.text));
    if (piece.style == Style::Notice)
      object->GetBelow<SpriteText>()->SetAlpha(0.6f);  // no button's, yet legible
  }
  if (const auto choice = object->Get<RadioButton>()) {
    choice->group = piece.group;
    choice->tellsAgain = !piece.operation.starts_with("Toggle");  // which would undo the choice
  }
}
