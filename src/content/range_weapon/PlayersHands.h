// The hands that hold a weapon on a range, with arms that come from the player's elbows. Each goes to what it
// works: the magazine, the bolt, the pump. In a left-handed player's hands all is mirrored, but bolts and
// clips stay the right one's.
#pragma once

#include <array>
#include <vector>

#include "catalogue/Weapon.h"
#include "content/range_weapon/Holding.h"
#include "engine/object/Component.h"

class PlayersHands final : public Component {
 public:
  static void Add(const Ref<SceneObject>& onModel, Row<Weapon> weapon);

  void FirstFrame() override;
  void LateFrame() override;

 private:
  enum Side { Shooting, Supporting };
  struct Hand {
    Ref<SceneObject> object, forearm;
    Vector3 place;                 // of its fist
    Shared<Mesh> resting, closed;  // the latter around a knob or new cartridges, if there are any
  };
  // While a part is away from its place, a hand holds it, or waits aside.
  struct Work {
    Side side;
    std::string part;
    Vector3 hold;              // where the hand takes the part, on the resting weapon
    bool isAside = false;      // then it is where the hand waits
    Quaternion grip = NoTurn;  // how the hand turns to take it
    bool isCharging = false;   // done in that clip alone: otherwise the part moves by itself
    Ref<SceneObject> object = nullptr, carrier = nullptr;
    Vector3 place{0, 0, 0};
    Quaternion turn = NoTurn;
    float held = 0;  // 0 to 1: how far the hand has come to it

    bool IsMoved() const;
  };

  void AddHand(Side side);
  void Take(const Holding& holding);
  void FindWorks();
  void AddWorks(const SceneObject& whole);
  void AddChargingWork(const Model::Built::Piece& handle);
  void AddMagazineWork(Vector3 supported);
  Side Who(bool isRightHand) const { return isRightHand == isRightHanded_ ? Shooting : Supporting; }
  void CloseHands();

  Row<Weapon> weapon_;
  std::array<Hand, 2> hands_;
  bool isRightHanded_ = true;       // the player, when the works were found
  std::vector<Work> works_;         // if a hand has several to do, the last one counts
  Ref<SceneObject> magazineOnTop_;  // leaves past the side of the hand that takes it
};
