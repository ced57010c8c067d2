#include "engine/render/Programs.h"

#include <epoxy/gl.h>

#include <glm/gtc/matrix_inverse.hpp>
#include <glm/gtc/type_ptr.hpp>
#include <stdexcept>

#include "engine/render/TextureStore.h"

namespace {

constexpr const char* Common = R"(
precision highp float;
precision highp int;
layout(std140) uniform View {
  mat4 toPicture;
  vec4 eye, ambient;
  vec4 places[4], colours[4], ways[4];
};
)";

constexpr const char* VertexStep = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 coordinates;
layout(location = 3) in vec4 vertexColour;
uniform mat4 place;
uniform mat3 turn;
uniform vec4 colour;
uniform vec4 mapping;
out vec4 tint;
out vec2 at;
#ifdef LIT
out vec3 point, facing;
#endif

void main() {
  vec4 world = place * vec4(position, 1.0);
  gl_Position = toPicture * world;
  tint = vertexColour * colour;
  at = coordinates * mapping.xy + mapping.zw;
#ifdef LIT
  point = world.xyz;
  facing = turn * normal;
#endif
}
)";

constexpr const char* PixelStep = R"(
in vec4 tint;
in vec2 at;
#ifdef LIT
in vec3 point, facing;
#endif
uniform sampler2D picture, lightMap, camouflage, reflection, specular;
uniform vec4 camouflageMapping;
uniform mat3 reflectionTurn;
out vec4 result;

#ifdef LIT
vec3 LightAt(vec3 normal) {
  // A little darker from below, so that shapes show where no lamp shines.
  vec3 light = ambient.rgb * (0.85 + 0.15 * normal.y);
#if SUNS > 0
  for (int i = 0; i < SUNS; ++i) light += colours[i].rgb * max(dot(normal, places[i].xyz), 0.0);
#endif
#if LAMPS > 0
  for (int i = SUNS; i < SUNS + LAMPS; ++i) {
    vec3 way = places[i].xyz - point;
    float square = dot(way, way);
    float fading = max(1.0 - square * places[i].w, 0.0);
    way *= inversesqrt(square + 1e-6);
    float inCone = clamp((dot(way, -ways[i].xyz) - ways[i].w) * colours[i].w, 0.0, 1.0);
    light += colours[i].rgb * (fading * fading * inCone * max(dot(normal, way), 0.0));
  }
#endif
  return light;
}
#endif

void main() {
  vec4 surface = tint;
#ifdef TEXTURED
  surface *= texture(picture, at, -0.5);
#endif
#ifdef CUTOUT
  if (surface.a < 0.5) discard;
#endif
#ifdef CAMOUFLAGED
  surface.rgb = mix(surface.rgb, texture(camouflage, at * camouflageMapping.xy).rgb, camouflageMapping.z);
#endif
#ifdef LIT
  vec3 normal = normalize(facing);
#ifdef BOTH_SIDES
  if (!gl_FrontFacing) normal = -normal;
#endif
  surface.rgb *= LightAt(normal);
#endif
#ifdef LIGHT_MAPPED
  surface.rgb *= texture(lightMap, at).rgb;
#endif
#ifdef REFLECTING
  vec3 mirrored = reflectionTurn * reflect(normalize(point - eye.xyz), normal);
  vec2 onBall = normalize(mirrored + vec3(0.0, 0.0, 1.0001)).xy * 0.5 + 0.5;
  float strength = 0.35;
#ifdef SPECULAR
  strength *= texture(specular, at).r;
#endif
  surface.rgb = mix(surface.rgb, texture(reflection, onBall).rgb, strength);
#endif
#ifdef BLENDED
  result = surface;
#else
  result = vec4(surface.rgb, 1.0);
#endif
}
)";

enum Unit { Picture, LightMap, Camouflage, Reflection, Specular };
constexpr const char* UnitNames[] = {"picture", "lightMap", "camouflage", "reflection", "specular"};

std::string FeaturesOf(const Surface& surface, int suns, int lamps) {
  std::string features;
  const auto define = [&](bool has, const char* name) {
    if (has) features += fmt::format("#define {}\n", name);
  };
  define(surface.texture, "TEXTURED");
  define(surface.shader->blend == Shader::Blend::Cutout, "CUTOUT");
  define(surface.IsBlended(), "BLENDED");
  if (!surface.shader->lit) return features;
  features += fmt::format("#define LIT\n#define SUNS {}\n#define LAMPS {}\n", suns, lamps);
  define(surface.shader->bothSides, "BOTH_SIDES");
  define(surface.lightMap, "LIGHT_MAPPED");
  define(surface.camouflage, "CAMOUFLAGED");
  define(surface.reflection, "REFLECTING");
  define(surface.specular, "SPECULAR");
  return features;
}

unsigned Compile(unsigned step, const std::string& features, const char* source) {
  const std::string whole = "#version 300 es\n" + features + Common + source;
  const char* text = whole.c_str();
  const unsigned shader = glCreateShader(step);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  return shader;
}

}  // namespace

Programs::Program Programs::Build(const std::string& features) {
  Program program;
  program.handle = glCreateProgram();
  for (const unsigned shader :
       {Compile(GL_VERTEX_SHADER, features, VertexStep), Compile(GL_FRAGMENT_SHADER, features, PixelStep)}) {
    glAttachShader(program.handle, shader);
    glDeleteShader(shader);
  }
  glLinkProgram(program.handle);
  int linked = 0;
  glGetProgramiv(program.handle, GL_LINK_STATUS, &linked);
  if (!linked) {
    char why[1024] = "";
    glGetProgramInfoLog(program.handle, sizeof why, nullptr, why);
    throw std::runtime_error(fmt::format("no program for drawing with\n{}{}", features, why));
  }
  glUseProgram(program.handle);
  glUniformBlockBinding(program.handle, glGetUniformBlockIndex(program.handle, "View"), 0);
  const auto uniform = [&](const char* name) { return glGetUniformLocation(program.handle, name); };
  for (int unit = Picture; unit <= Specular; ++unit) glUniform1i(uniform(UnitNames[unit]), unit);
  program.place = uniform("place");
  program.turn = uniform("turn");
  program.colour = uniform("colour");
  program.mapping = uniform("mapping");
  program.camouflageMapping = uniform("camouflageMapping");
  program.reflectionTurn = uniform("reflectionTurn");
  return program;
}

void Programs::Use(const Surface& surface, int suns, int lamps) {
  const std::string features = FeaturesOf(surface, suns, lamps);
  auto found = all_.find(features);
  if (found == all_.end()) found = all_.emplace(features, Build(features)).first;
  present_ = &found->second;
  glUseProgram(present_->handle);
  glUniform4f(present_->mapping, surface.scale.x, surface.scale.y, surface.offset.x, surface.offset.y);
  if (surface.texture) TextureStore::Use(*surface.texture, Picture);
  if (surface.lightMap) TextureStore::Use(*surface.lightMap, LightMap);
  if (surface.camouflage) {
    TextureStore::Use(*surface.camouflage, Camouflage);
    glUniform4f(present_->camouflageMapping, surface.camouflageScale.x, surface.camouflageScale.y,
                surface.blend, 0);
  }
  if (surface.reflection) {
    TextureStore::Use(*surface.reflection, Reflection);
    glUniformMatrix3fv(present_->reflectionTurn, 1, GL_FALSE, glm::value_ptr(surface.reflectionTurn));
  }
  if (surface.specular) TextureStore::Use(*surface.specular, Specular);
}

void Programs::Place(const Matrix4& place, Colour colour) {
  glUniformMatrix4fv(present_->place, 1, GL_FALSE, glm::value_ptr(place));
  const glm::mat3 turn = glm::inverseTranspose(glm::mat3(place));
  glUniformMatrix3fv(present_->turn, 1, GL_FALSE, glm::value_ptr(turn));
  glUniform4f(present_->colour, colour.r, colour.g, colour.b, colour.a);
}
