// A table of named values as it stands in a stream.
#pragma once

#include "engine/math/Numbers.h"
#include "profile/ExtraData.h"

struct HashTable {
  Array<ExtraData::Value> Keys, Values;

  static constexpr std::string_view NameInFiles = "System.Collections.Hashtable";
  void Members(auto& member) {
    member("LoadFactor", LoadFactor);
    member("Version", Keys.Length());
    member.Null("Comparer", "System.Collections.IComparer");
    member.Null("HashCodeProvider", "System.Collections.IHashCodeProvider");
    member("HashSize", SizeFor(Keys.Length()));
    member.Typed("Keys", Keys);
    member.Typed("Values", Values);
  }

  // Other writers may name the rest otherwise.
  void Read(auto& member) {
    member.Typed("Keys", Keys);
    member.Typed("Values", Values);
  }

 private:
  static constexpr float LoadFactor = 0.72f;

  // Readers make a table of this size, and fill it to the load factor at most.
  static int SizeFor(int entries) {
    for (const int size : {3, 7, 17, 37, 89}) {
      if (entries <= Truncate(size * LoadFactor)) return size;
    }
    return entries * 2 + 1;
  }
};
