/*
 * Builds one template object for each of two packs, whose Animation holds a clip for each walk
 * from one event's range to the next. Register hands a builder to Resources; when it runs,
 * neighbouring events are paired, first from the action sequence, then from the ladders chosen by
 * name. Both layouts are looked up, and the path between their feet becomes a clip whose name,
 * made of both prefixed ranges, is also its key.
 */
#include "content/ranges/Flights.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Walks.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/PlayerAnimationEventHandler.h"
#include "range/weapon/Carrying.h"
#include "state/RangePack.h"

using Layouts::EyeHeight, Layouts::Layout;

namespace {

// The pointer goes into the list behind Layouts::Of, so the caller doesn't own it. A name without
// a layout gives null, and AddFlights then leaves that pair out.
const Layout* FindLayout(int pack, std::string_view name) {
  const auto found = std::ranges::find(Layouts::Of(pack), name, &Layout::name);
  return found == Layouts::Of(pack).end() ? nullptr : &*found;
}

// From each event to the one that may follow it.
void AddFlights(Animation& flights, int pack, const LadderEvents::Events& events) {
  const std::string& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
  for (int i = 1; i < events.Length(); ++i) {
    const Layout* const from = FindLayout(pack, events[i - 1]->eventRange);
    const Layout* const to = FindLayout(pack, events[i]->eventRange);
    if (!from || !to) continue;
    const std::string name = fmt::format("{}{}-{}{}", prefix, from->name, prefix, to->name);
    // The same pair may come again in another ladder, and one clip serves both. The way back has a
    // name of its own.
    if (flights.Has(name)) continue;
    const auto clip =
        Walks::Walk(Walks::On(pack).Find(from->Foot(pack), to->Foot(pack)), {.speed = Carrying::Running,
                                                                             .height = EyeHeight,
                                                                             .bob = 0.06f,
                                                                             .step = Carrying::StepLength,
                                                                             .startYaw = from->yaw,
                                                                             .endYaw = to->yaw,
                                                                             .turning = 1});
    clip->name = name;
    // In seconds from the clip's start: in a clip of 6 s the running begins at 0.15, the sliding
    // at 5.2, and the loop stops at 5.95.
    clip->events = {{0.15f, "RequestLoopingSound", PlayerSounds::Running},
                    {clip->length - 0.8f, "RequestSound", PlayerSounds::Sliding},
                    {clip->length - 0.05f, "StopSound"}};
    flights.Add(clip);
  }
}

Ref<SceneObject> BuildFlights(int pack) {
  const auto holder = NewObject();
  const auto flights = holder->Add<Animation>();
  AddFlights(*flights, pack, LadderEvents::actionSequence[pack]);
  for (const Row<Ladder> ladder : Ladders::LADDERS[pack]) {
    if (ladder->ladderNameShort == "Competition") AddFlights(*flights, pack, ladder->ladderEvents);
  }
  return holder;
}

}  // namespace

void Flights::Register() {
  for (const int pack : {RangePack::Default, RangePack::Allied}) {
    const std::string& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
    // The builder captures pack by value, since the loop's variable is gone once Register has
    // returned.
    Resources::RegisterTemplate(fmt::format("RangePrefabs/CameraAnimations/{}_CameraAnims", prefix),
                                [pack](const std::string&) { return BuildFlights(pack); });
  }
}
