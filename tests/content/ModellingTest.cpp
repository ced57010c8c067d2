/*
 * Examines the meshes that are generated for weapons, and two helpers of their look: the coarser
 * meshes and the detail pictures. A table of weapons and their moving parts drives the weapon
 * tests, which check the surfaces triangle by triangle, the grids of occlusion cell by cell, and
 * the hinges by turning each part in a scene. The fixture registers the weapons first, as the
 * lookups by name depend on it. The last two tests build or fetch their own data and need no
 * scene.
 */
#include "content/modelling/Coarse.h"
#include "content/modelling/DetailPictures.h"
#include "content/weapons/Weapons.h"
#include "support/SceneTest.h"

namespace {

// Registers before each test, so that Find and Show know the names in the table.
class ModelledWeapon : public SceneTest {
 protected:
  ModelledWeapon() { Weapons::Register(); }
};

// Inside the tests' namespace this name stands for a line of the table below, not for the
// catalogue's rows that other tests use.
struct Row {
  const char* name;
  std::vector<const char*> parts;  // those that move or come off
};

// Each part has to be the name of an object in the shown weapon, as
// SwingsItsPartsAroundTheirHinges looks for it in the scene. A weapon that isn't listed here is
// not tested by this file's loops.
const Row Weapon[] = {
    {"DESERTEAGLE",
     {"Slide", "Safety", "SlideStop", "Takedown", "MagazineRelease", "Hammer", "Trigger", "Barrel",
      "Magazine"}},
    {"G17", {"Slide", "SlideStop", "Takedown", "MagazineRelease", "Trigger", "Barrel", "Magazine"}},
    {"G18", {"Slide", "Selector", "SlideStop", "Trigger", "Barrel", "Magazine"}},
    {"M1911",
     {"Slide", "Bushing", "RecoilPlug", "GripSafety", "Safety", "SlideStop", "MagazineRelease", "Hammer",
      "Trigger", "Barrel", "Magazine"}},
    {"MP7A1",
     {"Bolt", "ChargingHandle", "Selector", "SlideStop", "MagazineRelease", "Trigger", "RearSight",
      "FrontSight", "Foregrip", "Stock", "Magazine"}},
    {"PP2000", {"Bolt", "ChargingHandle", "Selector", "MagazineRelease", "Trigger", "Stock", "Magazine"}},
    {"TMP", {"Bolt", "ChargingHandle", "Selector", "SlideStop", "MagazineRelease", "Trigger", "Magazine"}},
    {"M9",
     {"Slide", "Barrel", "RecoilRod", "RecoilSpring", "Trigger", "Hammer", "Safety", "SlideStop",
      "Magazine"}},
    {"460XVR", {"Cylinder", "Cartridges", "CylinderLatch", "Hammer", "Trigger"}},
    {"AK47", {"Bolt", "Cover", "RecoilSpring", "Selector", "MagazineRelease", "Magazine", "Trigger"}},
    {"M870", {"ForeEnd", "Bolt", "Carrier", "Safety", "Trigger"}},
    {"M1928A1",
     {"Bolt", "ChargingHandle", "Safety", "Selector", "MagazineRelease", "Magazine", "Stock", "Trigger"}},
    {"M3", {"Bolt", "EjectionCover", "ChargingHandle", "MagazineRelease", "Magazine", "Stock", "Trigger"}},
    {"M1GARAND", {"Bolt", "ChargingHandle", "Safety", "Magazine", "Trigger"}},
    {"M1891", {"Bolt", "BoltHandle", "Magazine", "Trigger"}},
    {"MP5A3", {"Bolt", "ChargingHandle", "Selector", "MagazineRelease", "Magazine", "Stock", "Trigger"}},
    {"P90", {"Bolt", "ChargingHandle", "Selector", "Magazine", "Trigger"}},
    {"M249", {"Bolt", "ChargingHandle", "Cover", "Belt", "Magazine", "Bipod", "Safety", "Trigger"}},
    {"KSG",
     {"ForeEnd", "Bolt", "TubeSelector", "ActionRelease", "Safety", "RearSight", "FrontSight", "Trigger"}},
    {"Vector",
     {"Bolt", "ChargingHandle", "Selector", "Safety", "MagazineRelease", "Magazine", "Stock", "Trigger"}},
    {"PP19", {"Bolt", "Cover", "Selector", "MagazineRelease", "Magazine", "Stock", "Trigger"}},
    {"M1897", {"ForeEnd", "Bolt", "Carrier", "Hammer", "ActionRelease", "Trigger"}},
    {"Striker",
     {"Magazine", "Cartridges", "LoadingGate", "WindingKey", "EjectorRod", "Stock", "Safety", "Trigger"}},
    {"STENMKIIS", {"Bolt", "ChargingHandle", "Selector", "MagazineRelease", "Magazine", "Stock", "Trigger"}},
    {"PPSH41", {"Bolt", "ChargingHandle", "Safety", "Selector", "MagazineRelease", "Magazine", "Trigger"}},
    {"M1918A2", {"Bolt", "ChargingHandle", "Selector", "MagazineRelease", "Magazine", "Trigger"}},
    {"BrenMkII", {"Bolt", "ChargingHandle", "Selector", "MagazineRelease", "Magazine", "Trigger"}},
    {"AWSM", {"Bolt", "BoltHandle", "Safety", "MagazineRelease", "Magazine", "Trigger"}},
    {"Delisle", {"Bolt", "BoltHandle", "Safety", "MagazineRelease", "Magazine", "Trigger"}},
    {"FAMASG2", {"Bolt", "ChargingHandle", "Selector", "Bipod", "MagazineRelease", "Magazine", "Trigger"}},
    {"FRF2", {"Bolt", "BoltHandle", "Safety", "Bipod", "MagazineRelease", "Magazine", "Trigger"}},
    {"G36K", {"Bolt", "ChargingHandle", "Selector", "Stock", "MagazineRelease", "Magazine", "Trigger"}},
    {"GalilAce", {"Bolt", "ChargingHandle", "Cover", "Selector", "Stock", "Magazine", "Trigger"}},
    {"SCARH", {"Bolt", "ChargingHandle", "Selector", "RearSight", "FrontSight", "Stock", "Magazine"}},
    {"Vintorez", {"Bolt", "Cover", "Safety", "Selector", "Stock", "Magazine", "Trigger"}},
};

// Gives the direction that a triangle faces, with twice its area as the length. Corners (0, 0, 0),
// (1, 0, 0) and (0, 1, 0) give (0, 0, 1), for an area of 0.5. The number passed in is the place of
// the first corner in the list of indices, so it has to be a multiple of 3.
Vector3 Front(const Mesh& mesh, size_t triangle) {
  const auto at = [&](size_t corner) { return mesh.vertices[mesh.triangles[triangle + corner]].position; };
  return glm::cross(at(1) - at(0), at(2) - at(0));
}

}  // namespace

TEST_F(ModelledWeapon, IsMadeOfClosedShapesThatAreSeenFromOutside) {
  for (const Row& weapon : Weapon) {
    // Find's result is used unchecked, so a name that isn't registered would end the run here and
    // not just fail.
    for (const Model::Built::Piece& piece : Weapons::Find(weapon.name)->pieces) {
      SCOPED_TRACE(std::string(weapon.name) + " " + piece.name);
      const Mesh& mesh = *piece.mesh;
      if (mesh.vertices.empty()) continue;  // it only carries others
      Vector3 open = Zero;                  // the fronts of a closed surface add up to nothing
      float volume = 0;
      for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
        const Vector3 front = Front(mesh, i);
        // A single missing triangle leaves a sum as long as twice its area, which the limit below
        // then notices.
        open += front;
        // Adds the signed volume of the tetrahedron between the triangle and the origin. For a
        // cube with edges of 2 around the origin, each of the 12 triangles gives 4 / 6, together
        // 8. If the triangles were wound inside out, the sum would be negative.
        volume += glm::dot(front, mesh.vertices[mesh.triangles[i]].position) / 6;
        for (size_t corner = 0; corner < 3; ++corner) {
          const Vector3 normal = mesh.vertices[mesh.triangles[i + corner]].normal;
          ASSERT_NEAR(glm::length(normal), 1, 0.01f);
          // Smooth shading may tilt a normal away from its triangle, here up to about 107 degrees.
          // As the comparison is strict, a triangle without any area fails too: its front is zero,
          // and 0 isn't greater than 0.
          ASSERT_GT(glm::dot(normal, front), -0.3f * glm::length(front)) << "triangle " << i / 3;
        }
      }
      EXPECT_LT(glm::length(open), 0.002f);
      EXPECT_GT(volume, 0);
    }
  }
}

TEST_F(ModelledWeapon, IsDarkInsideAndOpenAllAround) {
  for (const Row& weapon : Weapon) {
    SCOPED_TRACE(weapon.name);
    // Looks at the first piece, whose grid stands for the weapon as a whole here.
    const Occlusion& occlusion = *Weapons::Find(weapon.name)->pieces.front().mesh->occlusion;
    ASSERT_EQ(occlusion.filled.size(), static_cast<size_t>(occlusion.x * occlusion.y * occlusion.z));
    // Somewhere in the weapon it has to be nearly dark, or the grid would have no effect.
    EXPECT_GT(*std::ranges::max_element(occlusion.filled), 200);
    // A leak would fill the space from the weapon to the far side.
    for (size_t i = 0; i < occlusion.filled.size(); i += static_cast<size_t>(occlusion.x)) {
      // Cells are stored with x running fastest, so i is the first cell of a row and the other one
      // its last. With 4 cells along x these are 0 and 3, then 4 and 7. Both ends have to be
      // empty.
      ASSERT_EQ(occlusion.filled[i], 0);
      ASSERT_EQ(occlusion.filled[i + static_cast<size_t>(occlusion.x) - 1], 0);
    }
  }
}

// Which leaves it: whatever hides it in the weapon would leave it black.
TEST_F(ModelledWeapon, DarkensNothingAroundItsMagazine) {
  for (const Row& weapon : Weapon) {
    const Model::Built& built = *Weapons::Find(weapon.name);
    const Model::Built::Piece* const magazine = built.Find("Magazine");
    // Weapons without such a piece have nothing to check, and those fed by a belt are left out.
    if (!magazine || built.Find("Belt")) continue;
    SCOPED_TRACE(weapon.name);
    const Occlusion& occlusion = *magazine->mesh->occlusion;
    const Vector3 cell = occlusion.size / Vector3(occlusion.x, occlusion.y, occlusion.z);
    // Counts along with the loops, which must stay nested as z, y, x to match the order in which
    // the cells are stored.
    size_t index = 0;
    for (int z = 0; z < occlusion.z; ++z) {
      for (int y = 0; y < occlusion.y; ++y) {
        for (int x = 0; x < occlusion.x; ++x, ++index) {
          // The half moves from the cell's corner to its middle.
          const Vector3 place = occlusion.from + cell * (Vector3(x, y, z) + 0.5f);
          // How far the cell lies outside the magazine's box along each axis, negative within it.
          // With a box from 0 to 1 and a cell at 1.3, the larger of -1.3 and 0.3 is 0.3. One axis
          // beyond the margin of 0.1 is enough to be outside, and cells within the margin may be
          // dark.
          const Vector3 outside = glm::max(magazine->low - place, place - magazine->high);
          if (std::max({outside.x, outside.y, outside.z}) > 0.1f) ASSERT_EQ(occlusion.filled[index], 0);
        }
      }
    }
  }
}

TEST_F(ModelledWeapon, SwingsItsPartsAroundTheirHinges) {
  for (const Row& weapon : Weapon) {
    // Just one weapon is in the scene at a time, since Find goes by names such as "Trigger" that
    // many of them share.
    const auto shown = Weapons::Show(weapon.name);
    for (const char* name : weapon.parts) {
      SCOPED_TRACE(std::string(weapon.name) + " " + name);
      const auto part = Find(name);
      ASSERT_TRUE(part);
      // The part stands at its hinge, and the surface below it is shifted back by the same amount.
      // So its vertices can keep the coordinates in which the whole weapon was modelled.
      const auto surface = part->Child(0);
      EXPECT_LT(glm::length(surface->Position()), 1e-5f) << "is not where it was modelled";
      const Vector3 hinge = part->Position();
      part->Turn({90, 0, 0});
      // A turn leaves the points on its axis where they are, so the hinge, taken as a place on the
      // surface, must not move.
      EXPECT_LT(glm::distance(surface->ToWorld(hinge), hinge), 1e-4f);
      // Turned back before the next part is looked at, which may hang on this one.
      part->Turn({-90, 0, 0});
    }
    DestroyNow(shown);
  }
  // An unknown name has to give nothing rather than an empty weapon.
  EXPECT_FALSE(Weapons::Show("Slingshot"));
}

// Two sheets of many squares, a flat one before a bent one.
TEST(CoarseMesh, NeedsTrianglesOnlyWhereItIsBentAndKeepsItsPartsApart) {
  // A row of 20 squares has 21 corners. Each sheet thus has 441 vertices and 800 triangles, which
  // are 2400 indices.
  constexpr std::uint32_t Squares = 20, Row = Squares + 1;
  Mesh sheets;
  for (const float bend : {0.0f, 0.3f}) {
    const auto first = static_cast<std::uint32_t>(sheets.vertices.size());
    for (std::uint32_t i = 0; i < Row * Row; ++i) {
      const float x = static_cast<float>(i % Row) / Squares, y = static_cast<float>(i / Row) / Squares;
      // The bent sheet waves around a height of 1, well away from the flat one at 0, so a vertex
      // taken from the wrong sheet is easy to tell.
      sheets.vertices.push_back({.position = {x, y, bend > 0 ? 1 + bend * std::sin(6 * x) : 0}});
    }
    // The index at which the second sheet's triangles begin, here 2400. It is set before they are
    // added.
    if (bend > 0) sheets.furtherParts = {static_cast<std::uint32_t>(sheets.triangles.size())};
    for (std::uint32_t i = 0; i < Squares * Row; ++i) {
      // The last corner of a row has no square to its right, and one made there would join the end
      // of this row to the start of the next.
      if (i % Row == Squares) continue;
      // The offset makes the second sheet use its own vertices, and b is the neighbour of a in the
      // next row.
      const std::uint32_t a = first + i, b = a + Row;
      sheets.triangles.insert(sheets.triangles.end(), {a, b, a + 1, a + 1, b, b + 1});
    }
  }
  const auto coarse = Coarse::Within(sheets, 0.002f);
  // The boundary between the sheets must survive, though it moves as triangles go; at throws if it
  // was lost.
  const std::uint32_t flat = coarse->furtherParts.at(0),
                      all = static_cast<std::uint32_t>(coarse->triangles.size());
  // The flat sheet may keep less than a third of what is left, though it began with half.
  EXPECT_LT(2 * flat, all - flat);
  EXPECT_LT(all, sheets.triangles.size() / 2);
  float area = 0;
  for (std::uint32_t i = 0; i < flat; i += 3) {
    const auto corner = [&](std::uint32_t k) { return coarse->vertices[coarse->triangles[i + k]].position; };
    // Compared exactly, as a flat sheet gives no reason to move a vertex off its plane.
    EXPECT_EQ(corner(0).z, 0);
    area += glm::length(glm::cross(corner(1) - corner(0), corner(2) - corner(0))) / 2;
  }
  // The sheet is a square with sides of 1, so a smaller sum means a hole and a larger one an
  // overlap.
  EXPECT_NEAR(area, 1, 1e-3f);
}

// Players who do without its details see the same colours.
TEST(DetailPicture, IsAsBrightOnTheWholeAsItSays) {
  // Relies on the details being numbered from 0 without gaps and on Hide being the last of them.
  for (int detail = 0; detail <= static_cast<int>(Detail::Hide); ++detail) {
    const auto picture = DetailPictures::Of(static_cast<Detail>(detail));
    const std::vector<std::uint8_t>& pixels = picture->Pixels();
    double sum = 0;
    for (size_t i = 2; i < pixels.size(); i += 4) sum += pixels[i] / 255.0;
    // Pixels have four bytes, of which the third is summed, so the count of pixels is the size
    // divided by 4. Two pixels with 255 and 0 there make 1 * 4 / 8 = 0.5.
    EXPECT_NEAR(sum * 4 / static_cast<double>(pixels.size()),
                DetailPictures::ShadeOf(static_cast<Detail>(detail)), 0.02)
        << detail;
  }
}
