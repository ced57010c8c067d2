// Bullet, and the way between its types and ours.
#pragma once

#include <btBulletDynamicsCommon.h>

#include "engine/math/Math.h"

inline btVector3 ToBullet(Vector3 v) { return {v.x, v.y, v.z}; }
// Bullet takes w last, the engine's quaternion takes it first: no turn is {0, 0, 0, 1} there and
// {1, 0, 0, 0} here.
inline btQuaternion ToBullet(Quaternion q) { return {q.x, q.y, q.z, q.w}; }
inline btTransform ToBullet(Vector3 place, Quaternion turn) {
  return btTransform(ToBullet(turn), ToBullet(place));
}
inline Vector3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
inline Quaternion FromBullet(const btQuaternion& q) { return {q.w(), q.x(), q.y(), q.z()}; }
