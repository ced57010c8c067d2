// A test begins in the middle of the game: Given(InterfaceFlags::LOCKCHALLENGES) = true. In the game only a
// variable's owner can write it; where the owner has an operation for the change, a test calls that too.
#pragma once

template <typename T>
T& Given(const T& ownersVariable) {
  return const_cast<T&>(ownersVariable);
}
template <typename T>
void Given(const T&& value) = delete;
