// Where things are on a weapon's model.
#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "content/modelling/Model.h"

struct Bounds {
  Vector3 low{1e9f, 1e9f, 1e9f}, high{-1e9f, -1e9f, -1e9f};

  bool IsEmpty() const { return low.x > high.x; }
  Vector3 Middle() const { return (low + high) / 2.0f; }
  Vector3 Size() const { return high - low; }
  bool Covers(const Bounds& other, Vector3 seenAlong) const;  // however far before or behind it
  void Take(Vector3 point);
  void Take(const Model::Built::Piece& piece);
  void Take(const Mesh& mesh);
};

class Measures {
 public:
  explicit Measures(const Model::Built& built) : built_(built) {}

  Bounds Whole() const;
  Bounds Of(std::string_view part) const;  // empty without it
  Vector3 Centre() const;                  // that the view turns around
  Vector3 Muzzle() const;
  Vector3 Chamber() const;      // the barrel's rear end
  Vector3 LoadingPort() const;  // below a shotgun, at the rear end of where shells are pushed in

  // The surface that faces a way, at a place along the weapon.
  Vector3 Surface(Vector3 facing, float z) const;
  // How far anything but these parts reaches that way, on a line through a place. 0 where nothing is.
  float Reach(Vector3 facing, Vector3 through, std::span<const std::string_view> without) const;

 private:
  struct Triangle {
    const Model::Built::Piece* piece;
    size_t first;  // of its corners
  };
  // Those that reach into each slice of the model, from its muzzle on: weapons are measured at hundreds of
  // places.
  using Slices = std::vector<std::vector<Triangle>>;

  static int SliceAt(float alongModel);
  const Slices& Sliced() const;

  const Model::Built& built_;
  float front_ = Whole().low.z;
  mutable Slices slices_;  // none before they are asked for
};
