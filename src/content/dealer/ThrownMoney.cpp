/*
 * Builds templates for money that flies to the counter, with the clips that move it. Throw writes
 * one track for each thing, and BuildThings makes the objects that these tracks move, both from
 * the same list. They find each other only by the names Thing0, Thing1 and so on, so the numbering
 * has to stay the same in both.
 */
#include "content/dealer/ThrownMoney.h"

#include "content/places/Dice.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "store/dealer/DealerCashHandler.h"

namespace {

struct Thing {
  Vector3 lies, angles;
};

// From the player, who stands along z. Each leaves a little later than the one before.
Clip Throw(std::string name, const std::vector<Thing>& things, float turns, float high) {
  // Must outlast the last flight: seven coins end at 6 * 0.08 + 0.6 = 1.08. Eight things still
  // fit, a ninth would need 1.24.
  Clip clip{.name = std::move(name), .length = 1.2f};
  float start = 0;
  for (const Thing& thing : things) {
    Clip::Part way{.path = fmt::format("Thing{}", clip.parts.size())};
    constexpr int Steps = 12;
    for (int i = 0; i <= Steps; ++i) {
      const float part = static_cast<float>(i) / Steps, time = start + 0.6f * part;
      // Sideways they start closer together than they land, as from one hand.
      const Vector3 from{thing.lies.x * 0.4f, 0.5f, 2.6f};
      // The added arc is 0 at both ends and reaches high halfway, where 4 * 0.5 * 0.5 = 1.
      way.positions.push_back({time, Lerp(from, thing.lies, part) + Up * (high * 4 * part * (1 - part))});
      // The spin counts up to 0 at the end, so a thing comes to rest at just its own angles,
      // whatever the turns, even negative ones.
      way.angles.push_back({time, thing.angles + Vector3(360 * turns * (part - 1), 0, 0)});
    }
    start += 0.08f;
    clip.parts.push_back(std::move(way));
  }
  return clip;
}

Ref<SceneObject> BuildThings(const std::vector<Thing>& things, const Shared<Mesh>& mesh, Vector3 size,
                             std::string_view face) {
  const auto whole = NewObject();
  whole->Add<DealerCashHandler>();
  whole->Add<Animation>();
  const auto material = Shared<Material>::Make("Transparent", Resources::Load<Material>(face)->texture);
  for (size_t i = 0; i < things.size(); ++i) {
    // Gets no place here; that comes from the clip.
    const auto thing = NewObject(fmt::format("Thing{}", i), whole);
    thing->SetLocalScale(size);
    const auto renderer = thing->Add<MeshRenderer>();
    renderer->mesh = mesh;
    renderer->SetSharedMaterial(material);
  }
  return whole;
}

Ref<SceneObject> BuildNotes(const std::string&) {
  // The third lies across the other two, whose tops are at 0.055. All three clips end in this same
  // heap.
  const std::vector<Thing> bundles = {
      {{0, 0.03f, 0}, {0, 12, 0}}, {{0.22f, 0.03f, 0.1f}, {0, -30, 0}}, {{0.08f, 0.09f, 0.04f}, {0, 65, 0}}};
  const auto whole = BuildThings(bundles, Mesh::Box(), {0.36f, 0.05f, 0.17f}, "Icons/Currency/Notes");
  const auto animation = whole->Get<Animation>();
  animation->Add(Shared<Clip>::Make(Throw("PayCash_A", bundles, 1, 0.3f)));
  animation->Add(Shared<Clip>::Make(Throw("PayCash_B", bundles, 2, 0.5f)));
  animation->Add(Shared<Clip>::Make(Throw("PayCash_C", bundles, -1, 0.2f)));
  return whole;
}

Ref<SceneObject> BuildCoins(const std::string& path) {
  // The last character of the path starts the dice, so each variant has its own pattern, the same
  // whenever it is built.
  Dice dice(static_cast<unsigned>(path.back()));
  std::vector<Thing> coins;
  for (int i = 0; i < 7; ++i) {
    coins.push_back(
        {{0.6f * dice.Next() - 0.3f, 0.012f, 0.4f * dice.Next() - 0.2f}, {0, 360 * dice.Next(), 0}});
  }
  const auto whole = BuildThings(coins, Mesh::Cylinder(), {0.13f, 0.014f, 0.13f}, "Icons/Currency/Coins");
  whole->Get<Animation>()->Add(Shared<Clip>::Make(Throw("Drop", coins, 3, 0.6f)));
  return whole;
}

}  // namespace

void ThrownMoney::Register() {
  Resources::RegisterTemplate("Particles/CashStacks", BuildNotes);
  Resources::RegisterTemplate("Particles/CoinDrop*", BuildCoins);
}
