#include "content/sounds/Announcer.h"

#include <flite/flite.h>

#include "content/sounds/Recording.h"

extern "C" cst_voice* register_cmu_us_rms(const char* folder);  // no header of the library declares it

Shared<Sound> Announcer::Say(const std::string& words) {
  static cst_voice* const voice = (flite_init(), register_cmu_us_rms(nullptr));
  const std::unique_ptr<cst_wave, decltype(&delete_wave)> said(flite_text_to_wave(words.c_str(), voice),
                                                               delete_wave);
  if (!said || said->num_samples <= 0) return nullptr;
  const auto length = static_cast<float>(said->num_samples) / static_cast<float>(said->sample_rate);
  Recording sound(length, words);
  sound.Copy({said->samples, static_cast<size_t>(said->num_samples)}, said->sample_rate);
  sound.Narrow(300, 4500);
  sound.Drive(1.8f);
  const auto line = Shared<Sound>::Make(sound.Finish(-19), 1, Recording::SamplesPerSecond);
  line->answered = 0.05f;  // nobody understands words that the place answers in full
  return line;
}
