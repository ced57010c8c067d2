/*
 * Puts together the GLSL text of the vertex step and of two pixel steps from shared pieces. What a
 * program does is chosen by names such as LIT or HAZY, and by the counts SUNS and LAMPS, which
 * have to be defined in front of the text. The vertex step hands on tint, at, point, facing,
 * inModel and onShadow, and the pixel steps declare them again under conditions of their own, so a
 * change to one side needs the same change on the other. Places, colours and ways hold the suns
 * first and then the lamps, four together at most.
 */
#include "engine/render/SurfaceSteps.h"

namespace {

// ViewFacts.
constexpr const char* View = R"(
layout(std140) uniform View {
  mat4 toPicture, toShadow;
  vec4 eye, right, above, below, haze, pool, shadow;
  vec4 places[4], colours[4], ways[4];
  vec4 wind;
};
)";

// Needs View before it for haze and eye. ThroughAir keeps exp(-way * haze.w) of the light and
// fills up with the haze's colour: at a density of 0.01 and a distance of 100, 37% of the light is
// left. Exposed scales by eye.w, bends the result with a curve and takes the root for the screen:
// 0.1 becomes about 0.35, and 1 about 0.90, so there is room for brighter light. Haze has to come
// before it, because what Exposed returns is no longer an amount of light that could be added to
// or mixed with other light.
constexpr const char* Air = R"(
vec3 ThroughAir(vec3 light, float way) {
#ifdef HAZY
  return mix(haze.rgb, light, exp(-way * haze.w));
#else
  return light;
#endif
}

// As film takes it: bright spots stay coloured, dark ones keep their depth.
vec3 Exposed(vec3 light) {
  light *= eye.w;
  return sqrt(clamp(light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14), 0.0, 1.0));
}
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
#ifdef LIT_AT_CORNERS
uniform vec3 darkColour, lightColour, mirroredColour;
uniform vec4 surface;
#endif
#if defined(MODELLED) && !defined(DETAILED)
uniform vec3 earth;
#endif
centroid out vec4 tint;
centroid out vec2 at;
#ifdef LIT
centroid out vec3 point, facing;
#endif
#ifdef MODELLED
centroid out vec3 inModel;
#endif
#ifdef SHADOWED
centroid out vec3 onShadow;
#endif

#ifdef SWAYING
uniform float sway;

// Gusts run over the land in fronts that aren't straight: from -1 to 1.
float GustAt(vec2 place) {
  float along = dot(place, wind.xy), across = dot(place, vec2(-wind.y, wind.x));
  return sin(12.0 * wind.w - 0.13 * along + 1.5 * sin(0.06 * across));
}

// What is bent swings, and its top moves most. What would move by a pixel or two stands still, since it would
// only flicker.
vec2 Swayed(vec2 place, float high, float away) {
  float phase = 0.6 * place.x + 0.45 * place.y - 1.5 * high;
  float swing = 0.5 + 0.35 * sin(21.0 * wind.w + phase) + 0.15 * sin(58.0 * wind.w + 4.0 * phase);
  float seen = smoothstep(3.0, 8.0, sway / (away * right.w));
  return wind.xy * (sway * high * high * wind.z * (0.65 + 0.35 * GustAt(place)) * swing * seen);
}
#endif

#ifdef LIT_AT_CORNERS
// What each pixel of a baked surface does at the better qualities.
vec3 Coloured(vec3 light, float way) {
  vec3 sum = mix(darkColour, lightColour, 0.5) * (light + surface.w);
#ifdef MIRRORING
  sum += mirroredColour * mix(below.w, above.w, 0.4) * dot(light, vec3(0.4));
#endif
  sum = ThroughAir(sum, way);
#ifdef EXPOSED
  return Exposed(sum);
#else
  return sqrt(min(sum, 1.0));
#endif
}
#endif

void main() {
  vec4 world = place * vec4(position, 1.0);
  gl_Position = toPicture * world;
  tint = vertexColour * colour;
#ifdef SWAYING
#ifdef VARIED
  tint.rgb *= 1.0 + sway * wind.z * GustAt(world.xz) * tint.a;  // bent grass shines
#else
  world.xz += Swayed(world.xz, coordinates.y, gl_Position.w);
  gl_Position = toPicture * world;
#endif
#endif
#if defined(MODELLED) && !defined(DETAILED)
  tint.rgb *= 1.0 + smoothstep(0.25, 0.75, 1.0 - tint.a) * earth;
#endif
#ifdef LIT_AT_CORNERS
  tint.rgb = Coloured(tint.rgb, distance(eye.xyz, world.xyz));
#endif
#ifdef MODELLED
  at = coordinates;
  point = world.xyz;
  facing = normal;
  inModel = position;
#ifdef VARIED
  // At a flat angle, the copy of a picture that can't flicker is far too soft: this chooses one between. What
  // was moved aside looks as if it stood.
  float straight = dot(normalize(turn * normal), normalize(eye.xyz - world.xyz));
  at.x = coordinates.y > 0.0 ? 1.0 : inversesqrt(max(straight, 0.03));
  inModel.xz += coordinates.yx;
#endif
#else
  at = coordinates * mapping.xy + mapping.zw;
#ifdef LIT
  point = world.xyz;
  facing = turn * normal;
#endif
#endif
#ifdef SHADOWED
  // A little off the surface, or the map's own coarse steps would draw stripes on it.
  vec3 beside = world.xyz + normalize(turn * normal) * shadow.y;
  onShadow = (toShadow * vec4(beside, 1.0)).xyz * 0.5 + 0.5;
#endif
}
)";

// What both kinds of surfaces share.
constexpr const char* Light = R"(
centroid in vec4 tint;
centroid in vec2 at;
#ifdef LIT
centroid in vec3 point, facing;
#endif
#ifdef SHADOWED
centroid in vec3 onShadow;
uniform sampler2DShadow shadowMap;
#endif
out vec4 result;

vec3 LightFromEverywhere(vec3 normal) { return mix(below.rgb, above.rgb, normal.y * 0.5 + 0.5); }

#if defined(LIT) && SUNS > 0
// How much of the first sun falls on the surface.
float KeyLight(vec3 normal) {
  float light = max(dot(normal, places[0].xyz), 0.0);
#ifdef SHADOWED
  float apart = shadow.x;
  vec3 spot = onShadow - vec3(0.0, 0.0, shadow.z);
  float open = texture(shadowMap, spot + vec3(-apart, -apart * 0.4, 0.0)) +
               texture(shadowMap, spot + vec3(apart * 0.4, -apart, 0.0)) +
               texture(shadowMap, spot + vec3(apart, apart * 0.4, 0.0)) +
               texture(shadowMap, spot + vec3(-apart * 0.4, apart, 0.0));
  vec2 fromMiddle = abs(spot.xy - 0.5);
  light *= max(fromMiddle.x, fromMiddle.y) < 0.5 ? open * 0.25 : 1.0;
#endif
#ifdef POOLED
  light *= smoothstep(1.25, 0.25, distance(point.xz, pool.xy) * pool.z);
#endif
  return light;
}
#endif

#ifdef LIT
// Of the other suns and the lamps.
vec3 FurtherLight(vec3 normal) {
  vec3 light = vec3(0.0);
#if SUNS > 1
  for (int i = 1; i < SUNS; ++i) light += colours[i].rgb * max(dot(normal, places[i].xyz), 0.0);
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
)";

// REFLECTING and HAZY work only together with LIT, since point and normal exist only then. Cutting
// out comes first, by the alpha of picture and tint together: 0.8 times 0.6 is 0.48 and is
// dropped. With EXPOSED, colours and reflections are squared before they are lit or mixed, and the
// root in Exposed undoes that; one left unsquared would look too pale. A reflection is looked up
// on a picture of a ball: a direction straight along z reads its middle. The 1.0001 keeps the
// opposite direction from normalizing a vector of length zero.
constexpr const char* Plain = R"(
uniform sampler2D picture, lightMap, camouflage, reflection, specular;
uniform vec4 camouflageMapping;
uniform mat3 reflectionTurn;
uniform vec4 colour;

void main() {
  vec4 surface = tint;
#if defined(SKY)
  vec4 clouds = texture(picture, at, -0.5);
  surface = vec4(mix(tint.rgb, clouds.rgb * colour.rgb, clouds.a * tint.a), 1.0);
#elif defined(TEXTURED)
  surface *= texture(picture, at, -0.5);
#endif
#ifdef CUTOUT
  if (surface.a < 0.5) discard;
#endif
#ifdef CAMOUFLAGED
  surface.rgb = mix(surface.rgb, texture(camouflage, at * camouflageMapping.xy).rgb, camouflageMapping.z);
#endif
#ifdef LIGHT_MAPPED
  surface.rgb *= texture(lightMap, at).rgb;
#endif
#ifdef LIT
  vec3 normal = normalize(facing);
#ifdef BOTH_SIDES
  if (!gl_FrontFacing) normal = -normal;
#endif
#ifdef EXPOSED
  surface.rgb *= surface.rgb;  // from a colour as shown to how much light it gives back
#endif
  vec3 light = LightFromEverywhere(normal) + FurtherLight(normal);
#if SUNS > 0
  light += colours[0].rgb * KeyLight(normal);
#endif
  surface.rgb *= light;
#endif
#ifdef REFLECTING
  vec3 mirrored = reflectionTurn * reflect(normalize(point - eye.xyz), normal);
  vec2 onBall = normalize(mirrored + vec3(0.0, 0.0, 1.0001)).xy * 0.5 + 0.5;
  vec3 seen = texture(reflection, onBall).rgb;
#ifdef EXPOSED
  seen *= seen;
#endif
  float strength = 0.35;
#ifdef SPECULAR
  strength *= texture(specular, at).r;
#endif
  surface.rgb = mix(surface.rgb, seen, strength);
#endif
#ifdef HAZY
  surface.rgb = ThroughAir(surface.rgb, distance(point, eye.xyz));
#endif
#ifdef EXPOSED
  surface.rgb = Exposed(surface.rgb);
#endif
#ifdef BLENDED
  result = surface;
#else
  result = vec4(surface.rgb, 1.0);
#endif
}
)";

// Normal, colour, mirrors and rough are globals that main fills, ReadDetails roughens and
// camouflage paints over; only then is the normal turned into the world. LaidOn must ask isSide
// first, since isTop can be true as well: for sides of 0.8, 0.5 and 0.3 both are. The lean is
// swizzled to match those coordinates. Each doubling of the distance reads a copy one step softer.
// The patches are the same picture 12 times larger, hence 3.6 steps less, the logarithm of 12.
// With BAKED, tint already holds the light, so no lamp or sun is added.
constexpr const char* Modelled = R"(
#ifdef LIT_AT_CORNERS
void main() { result = vec4(tint.rgb, 1.0); }
#else
centroid in vec3 inModel;
uniform mat3 turn;
uniform mat3 reflectionTurn;
uniform vec3 darkColour, lightColour, mirroredColour, earth;
uniform vec4 surface;          // roughness, bumps, wear, glow
uniform vec4 mapping;          // repetitions per unit, elements of the picture in a pixel at a distance of 1,
                               // the softest copy of the surroundings, whether wood grew upright
uniform vec4 camouflageMapping;
uniform vec3 volumeFrom, volumeScale, volumeCell;
uniform sampler2D detail, camouflage, surroundings;
uniform sampler3D volume;

// The surface at this pixel, in the model's own space.
vec3 normal, colour, mirrors;
float rough;

// From the side that the surface faces most, lengthwise along z. Coordinates are chosen first and each texture
// is read once, since drawing in software takes both ways at every branch.
bool isSide, isTop;
vec2 LaidOn(vec3 place) { return isSide ? place.zy : isTop ? place.zx : place.xy; }

void ReadDetails(float way) {
#ifdef VARIED
  way *= at.x;
#endif
  float copy = log2(way * mapping.y) + 0.3;
#ifdef SOLID_WOOD
  // Rings around a heart beside the wood, as in a tree: the grain goes on around every edge.
  bool isUpright = mapping.w > 0.0;
  vec3 wood = isUpright ? vec3(inModel.y, -inModel.z, inModel.x) : vec3(-inModel.z, inModel.y, inModel.x);
  vec2 fromHeart = wood.yz + vec2(0.45, 0.35);
  float ring = length(fromHeart);
  vec4 read = textureLod(detail, vec2(wood.x * 0.6, ring + wood.x * 0.06) * mapping.x, copy);
  fromHeart *= (read.g - 0.502) * surface.y / ring;
  normal += isUpright ? vec3(fromHeart.y, 0.0, -fromHeart.x) : vec3(fromHeart.yx, 0.0);
#else
  vec4 read = textureLod(detail, LaidOn(inModel) * mapping.x, copy);
  vec2 lean = (read.rg - 0.502) * surface.y;
  normal += isSide ? vec3(0.0, lean.yx) : isTop ? vec3(lean.y, 0.0, lean.x) : vec3(lean, 0.0);
#endif
  float shade = read.b;
#ifdef VARIED
  // The same picture much larger, so that its repetition doesn't show. Earth does where little grows.
  float patches = textureLod(detail, inModel.xz * mapping.x * 0.083, copy - 3.6).a;
  float bare = clamp((1.0 - tint.a) * (9.0 * patches + 6.0 * read.a - 1.0) - 2.9, 0.0, 1.0);
  shade = mix(shade, read.a, bare);
#endif
  colour = mix(darkColour, lightColour, shade);
#ifdef VARIED
  colour *= (0.45 + 1.1 * patches) * (1.0 + bare * earth);
#endif
  rough = clamp(rough + (read.a - 0.5) * 0.5, 0.08, 1.0);
#ifdef WORN
  float worn = clamp((at.x * 1.5 - 0.4) * surface.z, 0.0, 1.0) * smoothstep(0.35, 0.65, read.a + at.x * 0.25);
  mirrors = mix(mirrors, vec3(0.5, 0.49, 0.47), worn);
#endif
}

#ifdef REFLECTING
vec3 Surroundings(vec3 way) {
  // The ball's middle lies behind the camera, its top above.
  way = reflectionTurn * vec3(dot(way.xz, right.xz), way.y, dot(way.xz, vec2(-right.z, right.x)));
  vec2 onBall = way.xy * (0.5 * inversesqrt(dot(way.xy, way.xy) + (1.0001 - way.z) * (1.0001 - way.z))) + 0.5;
  // Rough surfaces show a smaller and so softer copy.
  vec3 seen = textureLod(surroundings, onBall, sqrt(rough) * mapping.z).rgb;
  return seen * seen * 8.0;
}
#endif

void main() {
  vec3 toEye = eye.xyz - point;
  float way = length(toEye);
  toEye /= way;
  normal = normalize(facing);
  vec3 outwards = normal, sides = abs(normal);
  isSide = sides.x >= sides.z && sides.x >= sides.y;
  isTop = sides.y >= sides.z;
  rough = surface.x;
  colour = mix(darkColour, lightColour, 0.5);
  mirrors = mirroredColour;
#ifdef DETAILED
  ReadDetails(way);
#endif
#ifdef CAMOUFLAGED
  vec3 pattern = texture(camouflage, LaidOn(inModel) * camouflageMapping.xy).rgb;
  colour = mix(colour, pattern * pattern, camouflageMapping.z);
  mirrors = mix(mirrors, vec3(0.02), camouflageMapping.z);  // paint is dull, whatever lies below
  rough = mix(rough, 1.0, camouflageMapping.z);
#endif
  normal = normalize(turn * normal);

  float open = 1.0;
#ifdef OCCLUDED
  vec3 inVolume = (inModel + outwards * volumeCell * 4.0 - volumeFrom) * volumeScale;
  open = 1.0 - smoothstep(0.03, 0.75, texture(volume, inVolume.zyx).r);
#endif

#ifdef BAKED
  vec3 sum = colour * tint.rgb;
#else
  vec3 light = LightFromEverywhere(normal) * open + FurtherLight(normal);
#if SUNS > 0
  float key = KeyLight(normal);
  light += colours[0].rgb * key;
#endif
  vec3 sum = colour * tint.rgb * light;
#endif

#ifdef MIRRORING
#if SUNS > 0 && !defined(BAKED)
  vec3 halfway = normalize(toEye + places[0].xyz);
  float straight = max(dot(normal, halfway), 0.0), grazing = max(dot(places[0].xyz, halfway), 0.1);
  float spread = rough * rough * rough * rough, peak = straight * straight * (spread - 1.0) + 1.0;
  sum += mirrors * colours[0].rgb * (key * spread / (4.0 * peak * peak * grazing * grazing * (rough + 0.5)));
#endif
#ifdef REFLECTING
  // Everything mirrors more where it is seen edge on; but what faces away, at rounded edges, would mirror the
  // sky from below.
  float towards = dot(normal, toEye), edgeOn = towards > 0.0 ? 1.0 - towards : 0.0, square = edgeOn * edgeOn;
  mirrors += (max(vec3(1.0 - rough), mirrors) - mirrors) * (square * square * edgeOn);
  vec3 seen = Surroundings(reflect(-toEye, normal));
#else
  // Sky, ground and all that stands between them, mirrored at once, are grey: lighter in what looks up, or
  // nothing would show how the metal is shaped. What looks aside mirrors little of the sky.
  float upwards = normal.y * 0.5 + 0.5;
  vec3 seen = vec3(mix(below.w, above.w, upwards * upwards));
#endif
#ifdef BAKED
  seen *= dot(tint.rgb, vec3(0.4));
#endif
  sum += mirrors * seen * (open * open);
#endif
  sum += colour * surface.w;
#ifdef HAZY
  sum = ThroughAir(sum, way);
#endif
#ifdef EXPOSED
  result = vec4(Exposed(sum), 1.0);
#else
  result = vec4(sqrt(min(sum, 1.0)), 1.0);
#endif
}
#endif
)";

}  // namespace

// View and Air come first, because GLSL wants names declared before they are used. Both pixel
// steps are fed by this one vertex step, so a program has to define the same features for its two
// halves.
std::string SurfaceSteps::Vertex() { return std::string(View) + Air + VertexStep; }
// Light has to stand before Plain, which uses its inputs, its result and its functions. KeyLight
// averages four looks into the shadow map, so an edge is soft, and counts everything beyond the
// map's border as lit. FurtherLight starts at 1, as the first sun is left to KeyLight, or that sun
// would count twice. A lamp fades with the square of its distance: where its places.w is 0.01, at
// a distance of 5 it has 0.75 squared, about 0.56, of its strength, and from 10 on nothing.
std::string SurfaceSteps::PlainPixel() { return std::string(View) + Air + Light + Plain; }
// Light is shared with PlainPixel, so a change there shows on both kinds of surfaces. Where the
// corners are lit already, its functions stay unused and the pixel only passes on tint.
std::string SurfaceSteps::ModelledPixel() { return std::string(View) + Air + Light + Modelled; }
