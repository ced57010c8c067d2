#include "engine/render/ShadowMap.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/type_ptr.hpp>

#include "engine/object/SceneObject.h"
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
  glGenTextures(1, &map_);
  glGenFramebuffers(1, &frameBuffer_);
}

Matrix4 ShadowMap::ToMap(const Light& sun) {
  const float reach = sun.shadowReach;
  const Vector3 from = sun.object->Position() - sun.object->ForwardDirection() * (reach * 2);
  return glm::orthoLH_NO(-reach, reach, -reach, reach, reach * 0.2f, reach * 4) *
         glm::inverse(PoseMatrix(from, sun.object->Rotation(), One));
}

void ShadowMap::Resize(int side) {
  side_ = side;
  glBindTexture(GL_TEXTURE_2D, map_);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, side, side, 0, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT,
               nullptr);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, map_, 0);
}

void ShadowMap::Update(const Light& sun, const std::vector<Caster>& all) {
  const Matrix4 toMap = ToMap(sun);
  std::vector<Drawn> seen;
  std::vector<const Mesh*> meshes;
  for (const Caster& caster : all) {
    const Vector3 onMap = toMap * Vector4(caster.centre, 1);
    const float edge = 1 + caster.radius / sun.shadowReach;
    if (std::abs(onMap.x) > edge || std::abs(onMap.y) > edge) continue;
    seen.push_back({MeshBuffers::Of(*caster.mesh).number, caster.from, caster.to, caster.place});
    meshes.push_back(caster.mesh);
  }
  const int side = std::clamp(sun.shadowPixels, 16, 4096);
  if (side == side_ && toMap == toMap_ && seen == drawn_) return;

  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer_);
  if (side != side_) Resize(side);
  glViewport(0, 0, side, side);
  glDisable(GL_SCISSOR_TEST);
  glDisable(GL_CULL_FACE);
  glDisable(GL_BLEND);
  glEnable(GL_DEPTH_TEST);
  glDepthMask(GL_TRUE);
  glDepthFunc(GL_LESS);
  glClear(GL_DEPTH_BUFFER_BIT);
  glUseProgram(program_);
  for (size_t i = 0; i < seen.size(); ++i) {
    glUniformMatrix4fv(toPicture_, 1, GL_FALSE, glm::value_ptr(toMap * seen[i].place));
    MeshBuffers::Of(*meshes[i]).Bind(*meshes[i]);
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(seen[i].to - seen[i].from), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(seen[i].from * sizeof(std::uint32_t)));
  }
  toMap_ = toMap;
  drawn_ = std::move(seen);
}

void ShadowMap::Use(int unit) const {
  glActiveTexture(GL_TEXTURE0 + static_cast<unsigned>(unit));
  glBindTexture(GL_TEXTURE_2D, map_);
}
