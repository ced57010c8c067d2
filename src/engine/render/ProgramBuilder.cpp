/*
 * Compiles the two steps behind a common header, links them and returns the program, which then
 * belongs to the caller. A step that doesn't compile is noticed when linking fails; the logs of
 * the attached steps and of the link then go into the error that is raised.
 */
#include "engine/render/ProgramBuilder.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <stdexcept>

#include "engine/Log.h"

namespace {

unsigned Compile(unsigned step, const std::string& features, const std::string& source) {
  // The version line has to come first, and the definitions before the source that tests them.
  const std::string whole = "#version 300 es\n" + features +
                            "precision highp float;\nprecision highp int;\n" +
                            "precision highp sampler3D;\nprecision highp sampler2DShadow;\n" + source;
  const char* text = whole.c_str();
  const unsigned shader = glCreateShader(step);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  return shader;
}

// "#define A\n#define B\n" as "A B ", for the log.
std::string NamesIn(std::string features) {
  if (features.empty()) return "PLAIN";
  constexpr std::string_view Define = "#define ";
  for (size_t at; (at = features.find(Define)) != features.npos;) features.erase(at, Define.size());
  std::ranges::replace(features, '\n', ' ');
  return features;
}

}  // namespace

unsigned BuildProgram(const std::string& features, const std::string& vertexStep,
                      const std::string& pixelStep) {
  Log::Info("A program for drawing is made: {}", NamesIn(features));
  const unsigned program = glCreateProgram();
  for (const unsigned shader :
       {Compile(GL_VERTEX_SHADER, features, vertexStep), Compile(GL_FRAGMENT_SHADER, features, pixelStep)}) {
    glAttachShader(program, shader);
    // While it is attached, the shader is merely marked for deletion; it goes when the program
    // does.
    glDeleteShader(shader);
  }
  glLinkProgram(program);
  int linked = 0;
  glGetProgramiv(program, GL_LINK_STATUS, &linked);
  if (linked) return program;
  std::string why;
  unsigned shaders[2];
  int count = 0;
  glGetAttachedShaders(program, 2, &count, shaders);
  for (int i = 0; i < count; ++i) {
    char text[1024] = "";
    glGetShaderInfoLog(shaders[i], sizeof text, nullptr, text);
    why += text;
  }
  char text[1024] = "";
  glGetProgramInfoLog(program, sizeof text, nullptr, text);
  // Only after the logs are read, since the attached shaders go with it.
  glDeleteProgram(program);
  throw std::runtime_error(fmt::format("no program for drawing with\n{}{}{}", features, why, text));
}
