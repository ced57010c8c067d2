/*
 * Plays a random throw and then counts its own time down each frame, until the object fades and
 * destroys itself, or goes at once when the player leaves the dealer.
 */
#include "store/dealer/DealerCashHandler.h"

#include "engine/animation/Animation.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/render/Opacity.h"
#include "engine/time/Time.h"
#include "state/GameFlow.h"

void DealerCashHandler::ThrowCash() {
  const auto animation = object->Get<Animation>();
  const std::vector<std::string> ways = animation->Names();
  animation->Play(ways.at(static_cast<size_t>(Random::Range(0, static_cast<int>(ways.size())))));
}

void DealerCashHandler::EveryFrame() {
  constexpr float FadesIn = 1.0f / 3;  // seconds
  lifeTime -= Time::frame;
  if (lifeTime < -FadesIn || GameFlow::CURRENTGAMEMODE != GameMode::Dealer) return Destroy(object);
  // Below zero the time runs on as the fade: at -1/6 the opacity is 1 - 0.5 = 0.5.
  if (lifeTime < 0) Opacity::Set(*object, 1 + lifeTime / FadesIn);
}
