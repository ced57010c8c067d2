// The options of sound and pictures.
#pragma once

#include "engine/ui/Button.h"
#include "state/MenuDriver.h"

// Binds the buttons of the AudioOptionsUI screen by their paths and offers the operations behind
// them. The two buttons of a pair stand for the two values of one stored setting.
class SoundOptions : public virtual MenuDriver {
 public:
  // The paths must match the names in the screen's tree, so a control renamed there has to be
  // renamed here too.
  Bound<RadioButton> SFXOff{Screens, "AudioOptionsUI/OUI_ToggleHolder/OUI_Btn_SFX_Off"};
  Bound<RadioButton> SFXOn{Screens, "AudioOptionsUI/OUI_ToggleHolder/OUI_Btn_SFX_On"};
  Bound<RadioButton> musicOn{Screens, "AudioOptionsUI/OUI_ToggleHolder/OUI_Btn_Music_On"};
  Bound<RadioButton> musicOff{Screens, "AudioOptionsUI/OUI_ToggleHolder/OUI_Btn_Music_Off"};
  Bound<RadioButton> graphicsLow{Screens, "AudioOptionsUI/GraphicsSliderGroup/OUI_Btn_Graphics_Low"};
  Bound<RadioButton> graphicsMed{Screens, "AudioOptionsUI/GraphicsSliderGroup/OUI_Btn_Graphics_Med"};
  Bound<RadioButton> graphicsHig{Screens, "AudioOptionsUI/GraphicsSliderGroup/OUI_Btn_Graphics_High"};
  Bound<RadioButton> reflectionsOff{Screens,
                                    "AudioOptionsUI/ReflectionGroup/OUI_ToggleHolder/OUI_Btn_Reflection_Off"};
  Bound<RadioButton> reflectionsOn{Screens,
                                   "AudioOptionsUI/ReflectionGroup/OUI_ToggleHolder/OUI_Btn_Reflection_On"};
  // May be unset, which is why SetReflectionWarning tests it before use.
  Bound<SpriteText> reflectionWarning{Screens, "AudioOptionsUI/ReflectionGroup/OUI_GraphicsWarning"};

  void OpenAudioOptions();

  void SetMusicOn();
  void SetMusicOff();
  // Does the same as SetMusicOn, under a name of its own.
  void SetMusicOnRange();
  void SetSFXOn();
  void SetSFXOff();
  void SetReflectionOn();
  void SetReflectionOff();
  void SetReflectionWarning();  // shown when the device can't draw reflections

  HAS_OPERATIONS(SoundOptions)
};
