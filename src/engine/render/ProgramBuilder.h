// Makes a program of the drawing context from its two steps.
#pragma once

#include <string>

// Both steps see the features, a line of definitions each. Raises an error with the context's own words.
unsigned BuildProgram(const std::string& features, const std::string& vertexStep,
                      const std::string& pixelStep);
