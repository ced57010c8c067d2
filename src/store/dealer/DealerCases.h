// Builds the cases of the dealer's shop and stands them on their arc.
#pragma once

#include "engine/object/Array.h"
#include "store/dealer/DealerState.h"

class DealerCases : public virtual DealerState {
 public:
  // In place of those that stand there. The one with the player's weapon comes into focus, or the first.
  void SpawnCases(const Array<Row<Weapon>>& casesToCreate);
  void LoadWeaponMesh(WeaponCase& opened);

 private:
  void CleanUp();
  Shared<WeaponCase> CreateCase(Row<Weapon> weapon) const;
  void AddLogo(const WeaponCase& created) const;
  void CircleCases();
  void CreateBookends() const;

  Ref<SceneObject> caseRoot_;
  int casesLoaded_ = 0;  // with their weapons, since the last clean-up
};
