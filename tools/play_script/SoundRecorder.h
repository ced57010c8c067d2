// Writes what a player hears to WAV files: the game's own mixer, a frame of sound after each frame of play.
#pragma once

#include <AL/alc.h>
#include <AL/alext.h>

#include <bit>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <vector>

#include "engine/audio/SoundOutput.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"

class SoundRecorder final : public Component {
 public:
  // Sounds come out of here from now on. Time only passes for them while it runs, so it never rests.
  static void PlugIn() {
    const auto open = Function<LPALCLOOPBACKOPENDEVICESOFT>("alcLoopbackOpenDeviceSOFT");
    device = open(nullptr);
    const ALCint attributes[] = {ALC_FORMAT_CHANNELS_SOFT,
                                 ALC_STEREO_SOFT,
                                 ALC_FORMAT_TYPE_SOFT,
                                 ALC_FLOAT_SOFT,
                                 ALC_FREQUENCY,
                                 Rate,
                                 ALC_HRTF_SOFT,
                                 ALC_FALSE,
                                 0};
    SoundOutput::Open(device, attributes);
    const auto recorder = NewObject("SoundRecorder");
    recorder->SurviveSceneLoads();
    recorder->Add<SoundRecorder>();
  }

  static void Begin(const std::filesystem::path& path) {
    End();
    file.open(path, std::ios::binary);
  }

  static void End() {
    if (!file.is_open()) return;
    constexpr int FrameSize = 2 * sizeof(float);
    const auto size = static_cast<std::uint32_t>(heard.size() * sizeof(float));
    Put("RIFF", size + 36, "WAVEfmt ", std::uint32_t(16), std::uint16_t(3), std::uint16_t(2),
        std::uint32_t(Rate), std::uint32_t(Rate * FrameSize), std::uint16_t(FrameSize), std::uint16_t(32),
        "data", size);
    file.write(reinterpret_cast<const char*>(heard.data()), size);
    file.close();
    heard.clear();
  }

  void LateFrame() override {
    static const auto render = Function<LPALCRENDERSAMPLESSOFT>("alcRenderSamplesSOFT");
    owed_ += Time::realFrame * Rate;
    std::vector<float> samples(static_cast<size_t>(owed_) * 2);
    render(device, samples.data(), static_cast<ALCsizei>(samples.size() / 2));
    owed_ -= static_cast<double>(samples.size() / 2);
    if (file.is_open()) heard.insert(heard.end(), samples.begin(), samples.end());
  }

 private:
  static constexpr int Rate = 44100;

  template <typename Called>
  static Called Function(const char* name) {
    return reinterpret_cast<Called>(alcGetProcAddress(nullptr, name));
  }

  static void Put(const auto&... values) {
    const auto put = [](const auto& value) {
      if constexpr (std::is_integral_v<std::decay_t<decltype(value)>>) {
        file.write(reinterpret_cast<const char*>(&value), sizeof(value));
      } else {
        file << value;
      }
    };
    (put(values), ...);
  }

  static inline ALCdevice* device = nullptr;
  static inline std::ofstream file;
  static inline std::vector<float> heard;
  double owed_ = 0;  // samples
};
