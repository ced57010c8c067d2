// The cartridges that a weapon shows and throws out, and the sound of cases on the floor.
#pragma once

#include <string>
#include <vector>

#include "engine/audio/SoundSource.h"
#include "engine/object/Row.h"
#include "engine/object/SceneObject.h"
#include "engine/physics/RigidBody.h"
#include "state/WeaponEnums.h"

struct EjectionProperty;

class SimShellManager final : public Component {
 public:
  std::vector<Ref<RigidBody>> ammoCase;    // thrown out in turn, over and over
  std::vector<Ref<SceneObject>> ammoSlug;  // the bullet of each, or the opened mouth of a shotgun's shell
  Ref<SceneObject> feedShell, slideShell;  // waiting in the magazine, and riding on the slide
  std::vector<Ref<SceneObject>> displayRounds;
  std::vector<Ref<SoundSource>> shellAudioSources;

  void Wake() override;
  void FirstFrame() override;

  void EjectShell(ChamberState shellState);
  void HideAllShells();
  void OnMagEmpty();
  void OnMagReload();
  void OnFeedComplete();
  void ToggleShotgunLoading(bool enable);

  HAS_OPERATIONS(SimShellManager)

 private:
  int CasesToCreate();
  void GenerateRigidbodies();
  Ref<SceneObject> NewRound(const Ref<SceneObject>& marker, std::string_view suffix) const;
  void AddFeedRound();
  void AddLoadingShells();
  void AddSlideRound();
  void AddStripperRounds();
  void AddSounds();
  void ReinitAmmo();
  Routine PlayShellDropSound();
  Ref<SoundSource> GetNextAudioSource();

  Row<EjectionProperty> ejection_;
  std::string cartridge_;
  int shellsToCreate_ = 0, currentIndex_ = -1;
  bool simMode_ = false, isShotgun_ = false;
  Ref<SceneObject> slideSlug_, resetTransform_;  // where cases begin to fly
  Shared<Sound> soundDrop_;
  int audioCurrentSource_ = 0;
};
