/*
 * Runs the whole program off screen and expects it to succeed.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "app/Program.h"

namespace {

TEST(Demonstration, EverythingHappens) { EXPECT_EQ(Program::Run({.offScreen = true}), EXIT_SUCCESS); }

}  // namespace
