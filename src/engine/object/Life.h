// Whether a scene object or a component is still there. References hold a Life beside their pointer, so
// they can be copied freely and read as none from the moment the thing is gone.
#pragma once

#include <cstddef>
#include <cstdint>

struct Life {
  std::uint32_t index = 0;
  std::uint32_t generation = 0;  // 0 belongs to none
};

class Lives {
 public:
  static bool Continue(Life life) { return table[life.index].generation == life.generation; }
  static Life Begin();
  static void End(Life life);

 private:
  friend class Copying;

  struct Entry {
    std::uint32_t generation = 1;
    std::uint32_t copy = 0;  // while a tree is copied: 1 + the place of this thing's copy in the list
  };

  static Entry nobody[1];
  static inline constinit Entry* table = nobody;
};

// While a tree of scene objects is copied: where the copy of each thing is. References that are copied
// meanwhile turn to the copies.
class Copying {
 public:
  struct Copy {
    Life original, life;
    std::ptrdiff_t distance;  // bytes from the original's memory to the copy's
  };

  static inline constinit bool inProgress = false;

  static const Copy* Of(Life original);
  static void Add(const Copy& copy);
  static void Finish();
};

// What scene objects and components have in common.
class Living {
 public:
  Life life;

 protected:
  explicit Living(Life life) : life(life) {}
  ~Living() = default;
};
