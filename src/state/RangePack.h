// The range packs by their numbers, as players' records and all tables know them.
#pragma once

struct RangePack {
  enum : int { Alley, Default, Allied };
};
