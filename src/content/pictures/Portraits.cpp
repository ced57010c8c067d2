/*
 * Registers a texture for each bust, a template that shows one on a control, and the popup's
 * material. PaintAhead adds a component that loads all portraits one by one in the menu and then
 * removes itself. It loads by the same paths, so Register has to come first.
 */
#include "content/pictures/Portraits.h"

#include "content/clay/Busts.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Memory.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"
#include "state/GameFlow.h"

namespace {

Shared<Texture> Draw(const Bust& bust) {
  constexpr int Height = 400, RowsAtOnce = 2;  // so that frames keep most processors
  const ClayPicture::View view = bust.ViewOf(Height);
  // The bust is held by reference, so it must stay where it is in Bust::All for as long as the
  // texture may paint.
  const auto portrait = Shared<Texture>::Make(
      view.width, view.height, [&bust, view] { return ClayPicture::Paint(bust.Model(), view, RowsAtOnce); });
  portrait->repeats = false;
  portrait->comesLater = true;
  return portrait;
}

std::string PathOf(const Bust& bust) { return fmt::format("Characters/Character_{}", bust.name); }

// Has one after the other sit for a portrait before anybody meets them, but nobody while the game starts.
class Studio final : public Component {
 public:
  void Wake() override {
    // The routine takes 1.5 seconds for each bust, during which the player may leave the menu; its
    // object has to last through that.
    object->SurviveSceneLoads();
    Start(PaintAll());
  }

 private:
  Routine PaintAll() {
    co_await Until([] { return Scenes::Present() == "Menu" && !GameFlow::isLoading; });
    for (const Bust& bust : Bust::All) {
      Resources::Load<Texture>(PathOf(bust));
      co_await Seconds(1.5f);
    }
    Memory::GiveBackAll();  // what everything made since the start has left free
    Destroy(object);
  }
};

}  // namespace

void Portraits::PaintAhead() { NewObject("Studio")->Add<Studio>(); }

void Portraits::Register() {
  for (const Bust& bust : Bust::All) {
    // This captures the element of Bust::All, not the loop's variable, so each path keeps its own
    // bust.
    Resources::Register<Texture>(PathOf(bust), [&bust](const std::string&) { return Draw(bust); });
  }
  static const std::string competitor = "UI-Prefabs/Tournament/CCharacter_";
  Resources::RegisterTemplate(competitor + "*", [](const std::string& path) -> Ref<SceneObject> {
    // What the star stands for is the bust's name: "CCharacter_X" leads to
    // "Characters/Character_X". A name without a portrait gives no object.
    const auto face = Resources::Load<Texture>("Characters/Character_" + path.substr(competitor.size()));
    if (!face) return nullptr;
    const auto portrait = NewObject();
    const auto picture = portrait->Add<Control>();
    picture->takesTouches = false;
    picture->SetSize({0.32f, 0.4f});
    picture->SetPicture(face);
    return portrait;
  });
  Resources::Register<Material>("Materials/Material-CharacterPopUp", [](const std::string&) {
    // Begins with the first bust, so Bust::All mustn't be empty.
    return Shared<Material>::Make("Sprite", Resources::Load<Texture>(PathOf(Bust::All.front())));
  });
}
