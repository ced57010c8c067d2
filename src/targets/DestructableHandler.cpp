/*
 * Both methods pass their names to NotBuilt, and Damage then returns zero.
 */
#include "targets/DestructableHandler.h"

#include "engine/Log.h"

void DestructableHandler::Hit(Vector3) { NotBuilt("DestructableHandler::Hit"); }

int DestructableHandler::Damage(float, Vector3) {
  NotBuilt("DestructableHandler::Damage");
  return {};
}
