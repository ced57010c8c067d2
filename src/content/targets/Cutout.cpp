/*
 * Makes boards that share one painted picture. Shapes are painted first, then Dry weathers them
 * and makes the material. Cut comes last, as it hands each part the material of that moment.
 */
#include "content/targets/Cutout.h"

#include "content/modelling/DetailPictures.h"
#include "content/modelling/Model.h"
#include "engine/render/MeshRenderer.h"

namespace {

constexpr float PixelsPerCentimetre = 2;

}  // namespace

Cutout::Cutout(Vector2 low, Vector2 high) : paint(low, high, PixelsPerCentimetre), low_(low), high_(high) {}

Outline Cutout::Mirrored(Outline right) {
  // Goes back down the half, so that the outline stays one closed way. Corners at x 0 are not
  // doubled: (0,0), (5,0), (0,9) gains only (-5,0).
  for (size_t i = right.size(); i-- > 0;) {
    const Corner corner = right[i];
    if (corner.x != 0) right.push_back({-corner.x, corner.y, corner.round});
  }
  return right;
}

Canvas::Shape Cutout::Within(const Outline& outline) {
  std::vector<Vector2> corners;
  for (const Corner& corner : outline) corners.emplace_back(corner.x, corner.y);
  return Canvas::Polygon(std::move(corners));
}

void Cutout::Dry() {
  paint.Shade([](Vector2 point) {  // sun and rain have been at it
    return 0.8f + 0.4f * DetailPictures::Clouds(point.x / 200, point.y / 200, 8, 8, 3);
  });
  material_ = Shared<Material>::Make("Lit", paint.ToTexture());
}

void Cutout::Cut(const Ref<SceneObject>& part, const Outline& outline, float thickness, float before) const {
  Model model;
  model.Add("Board")[Finish::Board].Bar(outline, -before - thickness / 2, -before + thickness / 2,
                                        {0.5f, 0.5f, 1});
  const Shared<Mesh> mesh = model.BuildMeshes().pieces.front().mesh;
  for (Mesh::Vertex& vertex : mesh->vertices) {
    // Metres become centimetres of the picture, 0 at low and 1 at high; this needs the place
    // before ToLocal changes it.
    vertex.texture = (Vector2(vertex.position) * 100.0f - low_) / (high_ - low_);
    vertex.position = part->ToLocal(vertex.position);
  }
  const auto renderer = part->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(material_);
}
