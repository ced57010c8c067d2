#include "content/pictures/Canvas.h"

#include "content/pictures/Pictures.h"
#include "engine/math/Numbers.h"

Canvas::Shape Canvas::Disc(Vector2 centre, float radius) {
  return [=](Vector2 point) { return radius - glm::distance(point, centre); };
}

Canvas::Shape Canvas::Ring(Vector2 centre, float radius, float thickness) {
  return [=](Vector2 point) { return thickness / 2 - std::abs(glm::distance(point, centre) - radius); };
}

Canvas::Shape Canvas::Arc(Vector2 centre, float radius, float thickness, float from, float to) {
  const float middle = glm::radians((from + to) / 2), half = glm::radians((to - from) / 2);
  return [=](Vector2 point) {
    const Vector2 way = point - centre;
    const float aside = std::remainder(std::atan2(way.x, way.y) - middle, glm::two_pi<float>());
    const float angle = middle + std::clamp(aside, -half, half);
    return thickness / 2 - glm::distance(way, radius * Vector2(std::sin(angle), std::cos(angle)));
  };
}

Canvas::Shape Canvas::Box(Vector2 centre, Vector2 size) {
  return [=](Vector2 point) {
    const Vector2 out = glm::abs(point - centre) - size / 2.0f;
    return -glm::length(glm::max(out, Vector2(0))) - std::min(std::max(out.x, out.y), 0.0f);
  };
}

Canvas::Shape Canvas::Oval(Vector2 centre, Vector2 radius, float form) {
  return [=](Vector2 point) {
    const Vector2 out = glm::abs(point - centre) / radius;
    const float distance = std::pow(std::pow(out.x, form) + std::pow(out.y, form), 1 / form);
    if (distance == 0) return std::min(radius.x, radius.y);
    const Vector2 slope = glm::pow(out / distance, Vector2(form - 1)) / radius;
    return (1 - distance) / glm::length(slope);
  };
}

Canvas::Shape Canvas::Star(Vector2 centre, float radius, int points, float notch) {
  const float part = glm::two_pi<float>() / static_cast<float>(points);  // from one point to the next
  // The edge from a point of the star to the notch beside it.
  const Vector2 tip(0, radius), low = notch * radius * Vector2(std::sin(part / 2), std::cos(part / 2));
  const Vector2 edge = glm::normalize(low - tip);
  return [=](Vector2 point) {
    const Vector2 way = point - centre;
    const float angle = std::abs(std::remainder(std::atan2(way.x, way.y), part));
    const Vector2 folded = glm::length(way) * Vector2(std::sin(angle), std::cos(angle)) - tip;
    return edge.y * folded.x - edge.x * folded.y;
  };
}

Canvas::Shape Canvas::Chevron(Vector2 centre, Vector2 size, float thickness) {
  const float slope = (size.y - thickness) / (size.x / 2);
  return [=](Vector2 point) {
    const Vector2 way = point - centre;
    const float middle = (size.y - thickness) / 2 - std::abs(way.x) * slope;
    return std::min(thickness / 2 - std::abs(way.y - middle), size.x / 2 - std::abs(way.x));
  };
}

Canvas::Shape Canvas::Stroke(Vector2 from, Vector2 to, float width) { return Taper(from, to, width, width); }

Canvas::Shape Canvas::Taper(Vector2 from, Vector2 to, float widthFrom, float widthTo) {
  const Vector2 way = to - from;
  return [=](Vector2 point) {
    const float part = Clamp01(glm::dot(point - from, way) / glm::dot(way, way));
    return glm::mix(widthFrom, widthTo, part) / 2 - glm::distance(point, from + way * part);
  };
}

Canvas::Shape Canvas::Line(std::vector<Vector2> points, float width) {
  std::vector<Shape> parts;
  for (size_t i = 1; i < points.size(); ++i) parts.push_back(Stroke(points[i - 1], points[i], width));
  return Any(std::move(parts));
}

Canvas::Shape Canvas::Polygon(std::vector<Vector2> corners) {
  Vector2 low = corners.front(), high = low;
  for (const Vector2& corner : corners) low = glm::min(low, corner), high = glm::max(high, corner);
  const float far = 0.25f * std::max(high.x - low.x, high.y - low.y);  // where nobody needs to know exactly
  return [=, corners = std::move(corners)](Vector2 point) {
    const Vector2 beside = glm::max(low - point, point - high);
    if (beside.x > far || beside.y > far) return -std::max(beside.x, beside.y);
    float nearest = std::numeric_limits<float>::max();
    bool isInside = false;
    for (size_t i = 0, before = corners.size() - 1; i < corners.size(); before = i++) {
      const Vector2 a = corners[before], way = corners[i] - a, out = point - a;
      const Vector2 gap = out - way * Clamp01(glm::dot(out, way) / glm::dot(way, way));
      nearest = std::min(nearest, glm::dot(gap, gap));
      const bool crosses = (a.y > point.y) != (corners[i].y > point.y);
      if (crosses && out.x < way.x * out.y / way.y) isInside = !isInside;
    }
    return isInside ? std::sqrt(nearest) : -std::sqrt(nearest);
  };
}

Canvas::Shape Canvas::Any(std::vector<Shape> parts) {
  return [parts = std::move(parts)](Vector2 point) {
    float deepest = std::numeric_limits<float>::lowest();
    for (const Shape& part : parts) deepest = std::max(deepest, part(point));
    return deepest;
  };
}

Canvas::Shape Canvas::Within(Shape one, Shape other) {
  return [=](Vector2 point) { return std::min(one(point), other(point)); };
}

Canvas::Shape Canvas::Without(Shape whole, Shape hole) {
  return [=](Vector2 point) { return std::min(whole(point), -hole(point)); };
}

Canvas::Shape Canvas::Mirrored(Shape right) {
  return [=](Vector2 point) { return right({std::abs(point.x), point.y}); };
}

Canvas::Shape Canvas::Rounded(Shape shape, float by) {
  return [=](Vector2 point) { return shape(point) + by; };
}

Canvas::Shape Canvas::Placed(Shape shape, Vector2 centre, float degrees, float scale) {
  const float across = std::cos(glm::radians(degrees)), up = std::sin(glm::radians(degrees));
  return [=](Vector2 point) {
    const Vector2 way = (point - centre) / scale;
    return scale * shape({across * way.x - up * way.y, across * way.y + up * way.x});
  };
}

Canvas::Canvas(Vector2 low, Vector2 high, float pixelsPerUnit)
    : grid_{RoundHalfEven((high.x - low.x) * pixelsPerUnit), RoundHalfEven((high.y - low.y) * pixelsPerUnit),
            low, 1 / pixelsPerUnit} {}

void Canvas::Fill(Shape shape, Colour colour, float inset) {
  layers_.push_back([=, shape = std::move(shape), pixel = grid_.pixel](Vector2 point, Colour present) {
    const float cover = colour.a * Clamp01((shape(point) - inset) / pixel + 0.5f);
    if (cover <= 0) return present;
    const float alpha = cover + present.a * (1 - cover);
    Colour mixed = Lerp(present, colour, cover / alpha);
    mixed.a = alpha;
    return mixed;
  });
}

void Canvas::Shade(std::function<float(Vector2)> shade) {
  layers_.push_back([shade = std::move(shade)](Vector2 point, Colour present) {
    const float light = shade(point);
    return present * Colour{light, light, light, 1};
  });
}

Shared<Texture> Canvas::ToTexture() const {
  const auto texture =
      Pictures::Of(grid_.width, grid_.height, [grid = grid_, layers = layers_](int x, int y) {
        Colour colour{0, 0, 0, 0};
        for (const Layer& layer : layers) colour = layer(grid.PointOf(x, y), colour);
        return colour;
      });
  texture->repeats = false;
  return texture;
}
