/*
 * Lets cameras draw into a frame buffer of its own and then brings the result into a picture with
 * smoother edges. DrawInto comes before each drawing and clears only at the first since Finish;
 * Finish ends the round. At full size, several samples are merged by a blit, while a single sample
 * goes through Blur, which softens edges in a shader. The buffers are kept until size or sample
 * count changes.
 */
#include "engine/render/SmoothPicture.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/math/Numbers.h"
#include "engine/render/ProgramBuilder.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"
#include "engine/render/TextureStore.h"

namespace {

// One triangle that covers everything.
constexpr const char* VertexStep = R"(
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0); }
)";

// Compares the brightness of a pixel with its four diagonal neighbours and averages along the edge
// found. With 1 on the left and 0 on the right, edge is (0, 2); divided by 0.0625 it becomes 32
// and is clamped to 8 pixels upwards. The near samples then lie 1.33 pixels away and the far ones
// 4. The far average is dropped when its brightness leaves the range of the five pixels, as it has
// then reached something else. Low contrast, below 0.072 where the brightest is 0.8, leaves the
// pixel sharp.
constexpr const char* PixelStep = R"(
uniform sampler2D drawn;
out vec4 result;

float Brightness(vec3 colour) { return dot(colour, vec3(0.3, 0.59, 0.11)); }
float BrightnessAt(ivec2 pixel) { return Brightness(texelFetch(drawn, pixel, 0).rgb); }
vec3 Along(vec2 at, vec2 way) { return textureLod(drawn, at + way, 0.0).rgb; }

void main() {
  ivec2 pixel = ivec2(gl_FragCoord.xy);
  vec2 size = 1.0 / vec2(textureSize(drawn, 0));
  vec3 middle = texelFetch(drawn, pixel, 0).rgb;
  float here = Brightness(middle);
  float leftBelow = BrightnessAt(pixel + ivec2(-1, -1)), rightBelow = BrightnessAt(pixel + ivec2(1, -1));
  float leftAbove = BrightnessAt(pixel + ivec2(-1, 1)), rightAbove = BrightnessAt(pixel + ivec2(1, 1));
  float darkest = min(here, min(min(leftBelow, rightBelow), min(leftAbove, rightAbove)));
  float brightest = max(here, max(max(leftBelow, rightBelow), max(leftAbove, rightAbove)));

  // The edge runs across the way in which brightness changes.
  float below = leftBelow + rightBelow, above = leftAbove + rightAbove;
  vec2 edge = vec2(above - below, (leftBelow + leftAbove) - (rightBelow + rightAbove));
  edge /= min(abs(edge.x), abs(edge.y)) + max((below + above) * 0.03125, 0.0078);
  edge = clamp(edge, -8.0, 8.0) * size;

  vec2 at = gl_FragCoord.xy * size;
  vec3 near = 0.5 * (Along(at, -edge / 6.0) + Along(at, edge / 6.0));
  vec3 far = 0.5 * near + 0.25 * (Along(at, -edge * 0.5) + Along(at, edge * 0.5));
  float blurred = Brightness(far);
  vec3 softened = blurred < darkest || blurred > brightest ? near : far;
  bool isEven = brightest - darkest < max(0.03, brightest * 0.09);
  result = vec4(isEven ? middle : softened, 1.0);
}
)";

}  // namespace

// DrawInto and Finish don't ask this themselves, so the choice is up to their caller.
bool SmoothPicture::IsWanted() { return Quality::present.smoothing || Quality::present.samples > 1; }

void SmoothPicture::Resize(int width, int height, int samples) {
  width_ = width;
  height_ = height;
  samples_ = samples;
  glDeleteFramebuffers(1, &frameBuffer_);
  glDeleteTextures(1, &texture_);
  glDeleteRenderbuffers(1, &colour_);
  glDeleteRenderbuffers(1, &depth_);
  // Only one of the two is made below. The other must not keep its deleted name, which GL may hand
  // out again and the next Resize would then delete.
  texture_ = colour_ = 0;

  glGenFramebuffers(1, &frameBuffer_);
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer_);
  if (samples > 1) {
    glGenRenderbuffers(1, &colour_);
    glBindRenderbuffer(GL_RENDERBUFFER, colour_);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, colour_);
  } else {
    glGenTextures(1, &texture_);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, texture_);
    // The default filter expects mipmaps, and without them the texture couldn't be sampled. Blur
    // also relies on linear filtering, since it reads between pixels.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture_, 0);
  }
  glGenRenderbuffers(1, &depth_);
  glBindRenderbuffer(GL_RENDERBUFFER, depth_);
  // Colour and depth need equal sample counts for a complete frame buffer. One sample is asked for
  // as 0, to match the plain texture.
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples > 1 ? samples : 0, GL_DEPTH24_STENCIL8, width,
                                   height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depth_);
}

void SmoothPicture::DrawInto(const Texture& picture, float fineness) {
  const auto part = [&](int pixels) {
    // A fineness of 0.5 makes 1280 by 720 into 640 by 360; at least one pixel is left, however
    // small the picture.
    return std::max(RoundHalfEven(static_cast<float>(pixels) * fineness), 1);
  };
  const int samples = Quality::present.samples, width = part(picture.Width()),
            height = part(picture.Height());
  if (width_ != width || height_ != height || samples_ != samples) Resize(width, height, samples);
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer_);
  // True from the first call until Finish, so later cameras add to what is there instead of wiping
  // it.
  if (std::exchange(hasBegun_, true)) return;
  glDisable(GL_SCISSOR_TEST);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void SmoothPicture::Finish(const Texture& picture) {
  hasBegun_ = false;
  glDisable(GL_SCISSOR_TEST);
  TextureStore::DrawInto(picture);
  const bool isCoarse = width_ != picture.Width() || height_ != picture.Height();
  // Blur needs texture_, which exists only without multisampling, and writes pixel for pixel, so
  // both sizes must agree.
  if (samples_ <= 1 && !isCoarse) return Blur();
  // Binds only the side that is read, so the target set before stays the one written to.
  glBindFramebuffer(GL_READ_FRAMEBUFFER, frameBuffer_);
  glBlitFramebuffer(0, 0, width_, height_, 0, 0, picture.Width(), picture.Height(), GL_COLOR_BUFFER_BIT,
                    isCoarse ? GL_LINEAR : GL_NEAREST);
}

void SmoothPicture::Blur() {
  if (!program_) {
    program_ = BuildProgram("", VertexStep, PixelStep);
    glGenVertexArrays(1, &layout_);
  }
  glViewport(0, 0, width_, height_);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  glDisable(GL_BLEND);
  glUseProgram(program_);
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, texture_);
  // The shader makes its corners from the vertex number alone, but a core profile still wants a
  // vertex array bound, even an empty one.
  glBindVertexArray(layout_);
  glDrawArrays(GL_TRIANGLES, 0, 3);
}
