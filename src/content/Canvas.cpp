/*
 * Paints shapes into a square of colours. Each shape maker returns a function that tells how deep
 * a point lies within the shape, and Fill asks it at the middle of each pixel, turns the depth
 * into cover and blends the colour over what is there. Later fills therefore lie on top of earlier
 * ones, and ToTexture hands over the result.
 */
#include "content/Canvas.h"

#include "content/Pictures.h"

Canvas::Shape Canvas::Disc(Vector2 centre, float radius) {
  return [=](Vector2 point) { return radius - glm::distance(point, centre); };
}

Canvas::Shape Canvas::Box(Vector2 centre, Vector2 size) {
  return [=](Vector2 point) {
    const Vector2 inside = size / 2.0f - glm::abs(point - centre);
    return std::min(inside.x, inside.y);
  };
}

Canvas::Shape Canvas::Oval(Vector2 centre, Vector2 radius, float form) {
  return [=](Vector2 point) {
    const Vector2 out = glm::abs(point - centre) / radius;
    // This is 1 on the edge whatever the form. It is no length yet, so the last line divides by
    // its slope there to get a depth that is close to true near the edge.
    const float distance = std::pow(std::pow(out.x, form) + std::pow(out.y, form), 1 / form);
    // In the very middle the slope would come from 0 / 0.
    if (distance == 0) return std::min(radius.x, radius.y);
    const Vector2 slope = glm::pow(out / distance, Vector2(form - 1)) / radius;
    return (1 - distance) / glm::length(slope);
  };
}

Canvas::Shape Canvas::Star(Vector2 centre, float radius) {
  constexpr float Part = glm::two_pi<float>() / 5;  // from one point to the next
  // The edge from a point of the star to the notch beside it.
  const Vector2 tip(0, radius), notch = 0.42f * radius * Vector2(std::sin(Part / 2), std::cos(Part / 2));
  const Vector2 edge = glm::normalize(notch - tip);
  return [=](Vector2 point) {
    const Vector2 way = point - centre;
    // Folds the star into half of one point: the angle counts from straight up, is brought to
    // within half a part and loses its sign, so one edge serves all ten.
    const float angle = std::abs(std::remainder(std::atan2(way.x, way.y), Part));
    const Vector2 folded = glm::length(way) * Vector2(std::sin(angle), std::cos(angle)) - tip;
    return edge.y * folded.x - edge.x * folded.y;
  };
}

Canvas::Shape Canvas::Chevron(Vector2 centre, Vector2 size, float thickness) {
  // The middle line falls by the height less the thickness over half the width, so that the whole
  // chevron is just as high as size.y.
  const float slope = (size.y - thickness) / (size.x / 2);
  return [=](Vector2 point) {
    const Vector2 way = point - centre;
    const float middle = (size.y - thickness) / 2 - std::abs(way.x) * slope;
    return std::min(thickness / 2 - std::abs(way.y - middle), size.x / 2 - std::abs(way.x));
  };
}

void Canvas::Fill(const Shape& shape, Colour colour, float inset) {
  const float pixel = 2 / static_cast<float>(pixels_);
  for (int i = 0; i < pixels_ * pixels_; ++i) {
    const Vector2 point = (Vector2(i % pixels_, i / pixels_) + 0.5f) * pixel - 1.0f;
    // A pixel whose middle is on the edge is half covered, and half a pixel deeper it is full,
    // which smooths the edge.
    const float cover = colour.a * Clamp01((shape(point) - inset) / pixel + 0.5f);
    Colour& present = colours_[static_cast<size_t>(i)];
    const float alpha = cover + present.a * (1 - cover);
    if (alpha <= 0) continue;
    // Weighs by the share of the new colour in the joint alpha. On an empty pixel that is 1, so a
    // faint edge keeps its pure colour and takes no black from the background.
    present = Lerp(present, colour, cover / alpha);
    present.a = alpha;
  }
}

Shared<Texture> Canvas::ToTexture() const {
  const auto texture = Pictures::Of(pixels_, pixels_, colours_);
  texture->repeats = false;
  return texture;
}
