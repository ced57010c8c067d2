/*
 * Draws the depth of shadow casters as the sun sees them, into two maps of equal size. Update
 * gives each caster a number made from its mesh, range and place, and compares the sorted numbers
 * with those drawn last. The still map holds casters that stayed as they were; the whole map
 * starts as a copy of it and gets the rest on top. Use binds the whole map, so Update has to come
 * first.
 */
#include "engine/render/ShadowMap.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/type_ptr.hpp>

#include "engine/object/SceneObject.h"
#include "engine/render/Fingerprint.h"
#include "engine/render/Light.h"
#include "engine/render/MeshBuffers.h"
#include "engine/render/ProgramBuilder.h"

namespace {

constexpr const char* VertexStep = R"(
layout(location = 0) in vec3 position;
uniform mat4 toPicture;
void main() { gl_Position = toPicture * vec4(position, 1.0); }
)";

constexpr const char* PixelStep = "void main() {}\n";

}  // namespace

ShadowMap::ShadowMap() : program_(BuildProgram("", VertexStep, PixelStep)) {
  toPicture_ = glGetUniformLocation(program_, "toPicture");
  for (Map* map : {&whole_, &still_}) {
    glGenTextures(1, &map->texture);
    glGenFramebuffers(1, &map->frameBuffer);
  }
}

Matrix4 ShadowMap::ToMap(const Light& sun) {
  const float reach = sun.shadowReach;
  // The view starts two reaches behind the sun's object, so the map is centred on that object.
  // With a reach of 50 it covers 100 by 100 units and depths from 10 to 200, which is from 90
  // before the object to 100 beyond it.
  const Vector3 from = sun.object->Position() - sun.object->ForwardDirection() * (reach * 2);
  return glm::orthoLH_NO(-reach, reach, -reach, reach, reach * 0.2f, reach * 4) *
         glm::inverse(PoseMatrix(from, sun.object->Rotation(), One));
}

void ShadowMap::Resize(int side) {
  side_ = side;
  for (const Map* map : {&whole_, &still_}) {
    glBindTexture(GL_TEXTURE_2D, map->texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT16, side, side, 0, GL_DEPTH_COMPONENT, GL_UNSIGNED_SHORT,
                 nullptr);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    // Lookups then return the result of a depth comparison instead of the depth, and the linear
    // filter can blend neighbouring results.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    glBindFramebuffer(GL_FRAMEBUFFER, map->frameBuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, map->texture, 0);
  }
}

// Those that fall on the map, in order of their numbers.
std::vector<ShadowMap::Shadow> ShadowMap::On(const Light& sun, const std::vector<Caster>& all) const {
  std::vector<Shadow> shadows;
  for (const Caster& caster : all) {
    const Vector3 onMap = toMap_ * Vector4(caster.centre, 1);
    // The map ends at 1, and the radius is added in the same measure: with a reach of 50, a caster
    // of radius 5 counts up to 1.1, since its edge may still reach in.
    const float edge = 1 + caster.radius / sun.shadowReach;
    if (std::abs(onMap.x) > edge || std::abs(onMap.y) > edge) continue;
    Fingerprint number;
    number.Add(MeshBuffers::Of(*caster.mesh).number, caster.from, caster.to, caster.place);
    shadows.push_back({number.Value(), &caster});
  }
  // The comparisons in Update and the searches in Draw all need this order.
  std::ranges::sort(shadows, {}, &Shadow::number);
  return shadows;
}

void ShadowMap::Update(const Light& sun, const std::vector<Caster>& all) {
  const int side = std::clamp(sun.shadowPixels, 16, 4096);
  const Matrix4 toMap = ToMap(sun);
  const bool isSameLight = side == side_ && toMap == toMap_;
  if (!isSameLight) {
    if (side != side_) Resize(side);
    toMap_ = toMap;
    // What the maps hold belongs to the old light or size. With both lists empty, Draw clears
    // instead of copying.
    whole_.shown = still_.shown = {};
    drawnAgain_ = 0;
  }
  const std::vector<Shadow> shadows = On(sun, all);
  // Equal numbers alone aren't enough: after a change of light, an empty list would equal the
  // emptied one and the map would never be cleared.
  if (isSameLight && std::ranges::equal(shadows, whole_.shown, {}, &Shadow::number)) return;

  // What was there in the last frame too is kept once it was drawn again as often as keeping it costs.
  std::vector<Shadow> standing;
  std::ranges::copy_if(shadows, std::back_inserter(standing), [&](const Shadow& each) {
    return std::ranges::binary_search(whole_.shown, each.number);
  });
  // If a caster in the still map has moved or gone, its depth can't be taken out, so that map must
  // be drawn afresh. Otherwise the standing casters it lacks are counted at each redraw: with 10
  // kept and 13 standing, the count goes 3, 6, 9, 12, and the fourth redraw takes them in.
  const bool isKept = std::ranges::includes(standing, still_.shown, {}, &Shadow::number);
  if (isKept) drawnAgain_ += standing.size() - still_.shown.size();
  if (!isKept || drawnAgain_ > still_.shown.size()) {
    drawnAgain_ = 0;
    // Must be empty before the call, or Draw would copy the still map onto itself and skip casters
    // it already lists.
    still_.shown = {};
    Draw(still_, standing);
  }
  Draw(whole_, shadows);
}

// Over what stands still, of which nothing is drawn again.
void ShadowMap::Draw(Map& map, const std::vector<Shadow>& shadows) {
  glBindFramebuffer(GL_FRAMEBUFFER, map.frameBuffer);
  glViewport(0, 0, side_, side_);
  glDisable(GL_SCISSOR_TEST);
  glDisable(GL_CULL_FACE);
  glDisable(GL_BLEND);
  glEnable(GL_DEPTH_TEST);
  glDepthMask(GL_TRUE);
  glDepthFunc(GL_LESS);
  if (still_.shown.empty()) {
    glClear(GL_DEPTH_BUFFER_BIT);
  } else {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, still_.frameBuffer);
    glBlitFramebuffer(0, 0, side_, side_, 0, 0, side_, side_, GL_DEPTH_BUFFER_BIT, GL_NEAREST);
  }
  glUseProgram(program_);
  // Collected apart, because the map may be the still one, whose list is searched below; adding to
  // it directly would make every caster look drawn already.
  std::vector<std::uint64_t> shown;
  for (const Shadow& shadow : shadows) {
    shown.push_back(shadow.number);
    if (std::ranges::binary_search(still_.shown, shadow.number)) continue;
    const Caster& caster = *shadow.caster;
    glUniformMatrix4fv(toPicture_, 1, GL_FALSE, glm::value_ptr(toMap_ * caster.place));
    MeshBuffers::Of(*caster.mesh).Bind(*caster.mesh);
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(caster.to - caster.from), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(caster.from * sizeof(std::uint32_t)));
    colouring_.Sent(caster.to - caster.from);
  }
  map.shown = std::move(shown);
}

void ShadowMap::Use(int unit) const {
  glActiveTexture(GL_TEXTURE0 + static_cast<unsigned>(unit));
  glBindTexture(GL_TEXTURE_2D, whole_.texture);
}
