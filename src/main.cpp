/*
 * Reads the options behind the program's name and runs the program; an invalid one ends it with
 * code 2.
 */
#include <fmt/format.h>

#include <cstdio>
#include <stdexcept>

#include "app/Program.h"

int main(int count, char** arguments) {
  Options options;
  try {
    options = Options::Parse({arguments + 1, arguments + count});
  } catch (const std::invalid_argument& error) {
    fmt::print(stderr, "{}; ./play --help lists the options\n", error.what());
    return 2;
  }
  return Program::Run(options);
}
