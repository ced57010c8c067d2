// Make the control or text on their object flash until they are removed.
#pragma once

#include "engine/ui/Button.h"

class AutoFlash : public Component {
 public:
  Ref<Sprite> flashed;  // found on the same object
  float initAlpha = 1;  // comes back at the end
  float timeMult = 2.1f;
  float timeOffset = 0;
  bool noFade = false;  // blinks hard

  void SetMult(float newMult) { timeMult = newMult; }
  void SetOffset(float newOffset) { timeOffset = newOffset; }
  void SetToAlpha(float newA);

  void FirstFrame() override;
  void EveryFrame() override;
  void Destroyed() override { SetToAlpha(initAlpha); }

 private:
  virtual Ref<Sprite> FindFlashed() const = 0;
};

class AutoButtonFlash final : public AutoFlash {
  Ref<Sprite> FindFlashed() const override { return object->Get<Button>(); }
};

// For a row of a list.
class AutoListButtonFlash final : public AutoFlash {
  Ref<Sprite> FindFlashed() const override { return object->Get<Button>(); }
};

class AutoSpriteTextFlash final : public AutoFlash {
 public:
  AutoSpriteTextFlash() { timeMult = 2; }

 private:
  Ref<Sprite> FindFlashed() const override { return object->Get<SpriteText>(); }
};
