// The game's clocks, in seconds. All stand still within a frame; whoever runs the frames says how much real
// time each one took, so a test owns the clock.
#pragma once

class Time {
 public:
  static inline float now = 0;         // game time since the start
  static inline float frame = 0;       // game time that this frame moved on by
  static inline float scale = 1;       // game seconds in a real one; 0 stops the game
  static inline float sinceScene = 0;  // game time since the present scene was loaded
  static inline float real = 0;        // real time since the start
  static inline float realFrame = 0;   // real time that this frame took
  static inline int frameCount = 0;

  // The same clocks without the rounding of a long session.
  static inline double exactNow = 0, exactReal = 0;

  // Seconds since 1970 in UTC. Runs on with real time, and whoever runs the frames may set it.
  static double CalendarOfTheSystem();
  static inline double calendar = CalendarOfTheSystem();

  static void Advance(double realSeconds);
  static void SceneLoaded();

 private:
  static inline double sceneLoaded = 0;
};
