// What a range is built of: things between straight sides, in metres. They are seen and hit, targets stand
// among them, and whoever walks goes around them.
#pragma once

#include <vector>

#include "content/modelling/Finishes.h"
#include "engine/math/Math.h"

class Ground {
 public:
  enum class Shape {
    Box,
    Crate,
    Container,
    Barrier,
    Barrel,
    Tyre,
    Bag,
    Roof,      // its ridge runs along its longer side
    Gables,    // the walls at both ends of a roof
    Disc,      // towards -z
    Face,      // of a box, towards -z: its other sides would be too thin to be seen but as broken lines
    Streaks,   // below an edge that rain drips from, and
    Splashes,  // where it meets the ground: both are what darkens a wall, and face -z
    Room,      // behind windows, where little light comes in
    LitRoom,   // a part of it, where a lamp burns at night
    Flag,      // on a pole at its left
    Unseen,    // stands for many small things
    Object     // of its own, which only stands in the way here
  };

  struct Thing {
    Finish finish;
    Vector3 low, high;
    Shape shape = Shape::Box;
    bool isSolid = true;
    float round = 0;  // its edges, in metres
  };

  struct Place {
    Vector3 foot;
    bool isOpening = false;  // or a roof: a target has no room to move
  };

  // Of hills; none where all is flat.
  float (*heightAt)(float x, float z) = nullptr;
  Vector3 OnGround(Vector3 point) const { return WithY(point, heightAt ? heightAt(point.x, point.z) : 0); }

  float round = 0;  // the edges of all that is added from now on, which is worth it near a player's eyes

  // From now on things are put here, turned to the right by so many quarters.
  void PutAt(Vector3 origin, int quarters = 0);
  void Add(Finish finish, Vector3 middle, Vector3 size, Shape shape = Shape::Box);
  void AddDetail(Finish finish, Vector3 middle, Vector3 size, Shape shape = Shape::Box);  // only to be seen
  void AddOpening(Vector3 foot);  // a place for a target, in a window or up on a roof

  // Spreads places for targets over an open area, more than a step from each other.
  void AddPlaces(Vector2 low, Vector2 high, float apart);  // x and z

  const std::vector<Thing>& Things() const { return things_; }
  const std::vector<Place>& Places() const { return places_; }

  float NearestTo(float x, float z) const;                    // metres from there to anything that stands
  bool IsClear(Vector3 from, Vector3 to) const;               // nothing solid lies between
  bool HasRoom(Vector3 foot, float around) const;             // for somebody who stands there
  bool HasWay(Vector3 from, Vector3 to, float around) const;  // ... and walks straight on

 private:
  Vector3 Turned(Vector3 way) const;
  void Put(Thing thing, Vector3 middle, Vector3 size);

  std::vector<Thing> things_;
  std::vector<Place> places_;
  Vector3 origin_{0, 0, 0};
  int quarters_ = 0;
};
