/*
 * Checks the figures that serve as targets by measuring their geometry: feet against the ground,
 * struts against their axle, hits against the round body, and which head a figure gets. Templates
 * come from Figures::Register, which has to run before one is loaded. Where a test supplies its
 * own meshes, it hands them over as a shared future that is already fulfilled, so no part waits
 * for them. Tests that open graphics off screen clear the world before they close them again.
 */
#include "content/targets/Figures.h"

#include <set>

#include "content/targets/Sculptures.h"
#include "engine/animation/Animation.h"
#include "engine/physics/BoxCollider.h"
#include "engine/platform/Processors.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/RoundPart.h"
#include "support/SceneTest.h"

class FiguresTest : public SceneTest {};

// While a foot is on the ground, it goes back as fast as the figure goes forward: a metre a second. So does
// the bare bone that is left of a leg.
TEST_F(FiguresTest, FeetOfTheUndeadNeitherSlideNorSink) {
  Figures::Register();
  const auto figure = Instantiate(Resources::LoadTemplate("RangeTargets/Target_Zombie"));
  const auto clips = figure->Get<Animation>();
  const auto leg = figure->Find("TargetStrut/Target/Leg_1");
  // The whole leg has to come first, since the second round takes it off for good.
  for (const bool isBare : {false, true}) {
    if (isBare) leg->SetParent(nullptr);
    // With the leg detached, the same path finds the bare bone, which bears the same name. That
    // bone is measured from its upper end, so its sole lies at -0.89, while the shin of a whole
    // leg needs just -0.5.
    const auto shin = isBare ? figure->Find("TargetStrut/Target/Leg_1") : leg->Find("Shin");
    const Vector3 sole{0, isBare ? -0.89f : -0.5f, 0};
    for (const std::string clip : {"ZombieWalk", "ZombieRun"}) {
      const auto footAt = [&](float time) {
        clips->Sample(clip, time);
        return shin->ToWorld(sole);
      };
      const Vector3 start = footAt(0);
      // Looks at the first three tenths of the clip, while this foot is on the ground.
      for (float time = 0.1f; time < 0.3f * clips->State(clip).Length(); time += 0.1f) {
        const Vector3 foot = footAt(time);
        // At a metre a second the distance in metres equals the time in seconds: after 0.2 s the
        // foot should be 0.2 m further back, give or take 0.06.
        EXPECT_NEAR(start.z - foot.z, time, 0.06f) << clip << " after " << time;
        EXPECT_NEAR(foot.y, 0, 0.05f) << clip << " after " << time;
        // Heel and toe, 8 cm behind and 15 cm ahead of the sole's middle, may dip at most 1 cm
        // into the ground as the foot rolls.
        for (const float end : {-0.08f, 0.15f}) {  // of the shoe
          if (!isBare) EXPECT_GT(shin->ToWorld(sole + Forward * end).y, -0.01f) << clip << " after " << time;
        }
      }
    }
  }
}

TEST_F(FiguresTest, PeopleRiseAndFallAroundTheAxleOfTheirStrut) {
  Figures::Register();
  const auto target = Instantiate(Resources::LoadTemplate("RangeTargets/Target_Wendle"));
  const auto clips = target->Get<Animation>();
  const auto struts = target->Find("TargetStrut/Target/Figure/Struts")->GetAllBelow<MeshRenderer>();
  const auto farthestInBearings = [&] {
    constexpr float Bearing = 0.27f;  // from the middle, in metres
    // Starts below any real distance, so if no vertex lies in the bearings, the -1 fails the check
    // below.
    float farthest = -1;
    for (const Ref<MeshRenderer>& renderer : struts) {
      for (const Mesh::Vertex& vertex : renderer->mesh->vertices) {
        const Vector3 place = renderer->object->ToWorld(vertex.position);
        // The axle runs along x, so the distance from it is taken over y and z. Parts nearer the
        // middle may stand away from it and are left out.
        if (std::abs(place.x) > Bearing) farthest = std::max(farthest, std::hypot(place.y, place.z));
      }
    }
    return farthest;
  };
  for (const std::string clip : {"PopDown", "PopUp"}) {
    for (float time = 0; time <= clips->State(clip).Length(); time += 0.02f) {
      clips->Sample(clip, time);
      // Allows 0 to 10 cm: whatever lies in the bearings has to stay close to the axle throughout
      // the movement.
      EXPECT_NEAR(farthestInBearings(), 0.05f, 0.05f) << clip << " after " << time;
      for (const char* part : {"Figure", "BodyArmour"}) {
        const auto seen = target->Find("TargetStrut/Target")->Find(part);
        // A part that turns about the axle alone keeps its right side pointing along x, so one
        // degree leaves no room for a twist.
        EXPECT_LT(AngleBetween(seen->Rotation() * Right, Right), 1)
            << part << ", " << clip << " after " << time;
      }
    }
  }
}

TEST_F(FiguresTest, HolesLieOnTheBodyNotOnTheBoxAroundIt) {
  const auto ball = NewObject();
  // Placed off the origin and turned, so that a mix-up of local and world space would show in the
  // numbers.
  ball->SetPosition({3, 1, 8});
  ball->SetRotation(AroundAxis(Up, 30));
  ball->Add<BoxCollider>()->SetSize(One);
  std::promise<std::vector<RoundPart::Meshes>> made;
  made.set_value({{Mesh::Sphere()}});
  const auto part = ball->Add<RoundPart>();
  part->figure = made.get_future().share();
  const auto armour = NewObject("Armour, which isn't worn", ball);
  // The larger sphere would put hits 0.75 from the middle. Being inactive, it must not count.
  armour->SetLocalScale(One * 1.5f);
  armour->Add<RoundPart>()->figure = part->figure;
  armour->SetActive(false);
  Frames();
  // The last offset is about 0.62 long, so its line misses the sphere of radius 0.5 but still
  // strikes the box. The spot has to land on the surface even then.
  for (const Vector3& aside :
       {Vector3(0, 0, 0), {0.2f, 0.1f, 0}, {0.4f, 0.48f, 0}}) {  // the last one passes by
    const Vector3 eye{3, 1, 0};
    const auto hit = Physics::CastLine(eye, ball->Position() + aside);
    ASSERT_TRUE(hit);
    const auto spot = RoundPart::Under(*hit, eye);
    ASSERT_TRUE(spot);
    const Vector3 out = spot->point - ball->Position();
    EXPECT_NEAR(glm::length(out), 0.5f, 0.02f) << aside.x;
    // The normal has to point outwards from the middle, as on a sphere, and not squarely off a
    // side of the box.
    EXPECT_GT(glm::dot(Normalised(out), spot->normal), 0.95f) << aside.x;
  }
}

// A replay shows whom the run showed.
TEST_F(FiguresTest, WhereSomebodyFirstStandsDecidesWhichHeadItIs) {
  ASSERT_TRUE(Graphics::OpenOffScreen());
  std::promise<std::vector<RoundPart::Meshes>> made;
  // Three separate meshes, so the address alone tells which head a part has taken.
  made.set_value({{Mesh::Sphere()}, {Mesh::Box()}, {Shared<Mesh>::Make()}});
  const auto figure = made.get_future().share();
  const auto standAt = [&](float x) {
    const auto head = NewObject();
    head->SetPosition({x, 1.6f, 12});
    const auto part = head->Add<RoundPart>();
    part->figure = figure;
    part->other = 1, part->others = 2;
    return head->Add<MeshRenderer>();
  };
  std::vector<Ref<MeshRenderer>> run, replay;
  for (int i = 0; i < 12; ++i) run.push_back(standAt(1.5f * static_cast<float>(i)));
  // This frame lets the first group choose its heads before it moves.
  Frames();
  for (int i = 0; i < 12; ++i) replay.push_back(standAt(1.5f * static_cast<float>(i)));
  // All twelve go to one place. If the choice were made anew from where they stand, they would end
  // up with the same head and differ from the replay.
  for (const auto& head : run) head->object->SetPosition({0, 1, 20});  // they walk on
  Frames();
  std::set<const Mesh*> heads;
  for (size_t i = 0; i < run.size(); ++i) {
    heads.insert(&*run[i]->mesh);
    EXPECT_EQ(&*run[i]->mesh, &*replay[i]->mesh) << i;
  }
  // All three heads must turn up, or a choice that ignored the place would pass too.
  EXPECT_EQ(heads.size(), 3u);
  World::Clear();
  Graphics::Close();
}

// Some of them are on other processors then, and wait for what isn't made any more.
TEST_F(FiguresTest, TheProgramMayEndWhilePeopleAreMade) {
  ASSERT_TRUE(Graphics::OpenOffScreen());
  for (const auto kind : {Bodies::Kind::Teenager, Bodies::Kind::Farmer, Bodies::Kind::Clerk,
                          Bodies::Kind::Gunman, Bodies::Kind::Soldier, Bodies::Kind::Walker}) {
    // Cleared for each kind, so that its work starts as in a running program and not after the end
    // of the previous round.
    Processors::hasEnded = false;
    Sculptures::Show(kind, Bodies::Head, NewObject());
    // Nothing waits for the sculpture before this call. The test has no expectation on the result:
    // it passes if ending neither hangs nor crashes for any of the kinds.
    Processors::End();
  }
  World::Clear();
  Graphics::Close();
}
