/*
 * Checks how assets are found by path below one folder, with files tried before registered
 * builders and results kept until they are unloaded. The fixture writes a small asset tree and
 * points Resources at it before a test body runs. Where it matters how often a builder ran, the
 * builders append the path they were given to a vector that the test then reads.
 */
#include "engine/resources/Resources.h"

#include <filesystem>
#include <fstream>

#include "engine/audio/Sound.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "support/SceneTest.h"

namespace {

class ResourcesTest : public SceneTest {
 protected:
  // The streams are temporaries, so a file is flushed and closed at the end of its statement,
  // before any test loads it. The sound's length of 48 is spelt out because a plain string would
  // stop at the literal's first zero byte.
  ResourcesTest() {
    std::filesystem::create_directories(folder_ / "assets/Textures");
    Texture(2, 1, {255, 0, 0, 255, 0, 0, 255, 255}).WritePng(folder_ / "assets/Textures/Wall_LQ.PNG");
    std::ofstream(folder_ / "assets/Info.txt") << "1.2.3";
    std::ofstream(folder_ / "assets/Broken.png") << "no picture";
    // Lies beside the asset folder, not in it, so "../secret" names a file that exists and has to
    // be refused.
    std::ofstream(folder_ / "secret.txt") << "secret";
    // Two samples at 8000 a second.
    std::ofstream(folder_ / "assets/Click.wav") << std::string(
        "RIFF\x28\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1F\0\0\x80\x3E\0\0\2\0\x10\0data\4\0\0\0\1\0\2\0", 48);
    Resources::SetAssetFolder(folder_ / "assets");
  }
  ~ResourcesTest() override { std::filesystem::remove_all(folder_); }

 private:
  std::filesystem::path folder_ = testing::TempDir() + fmt::format("resources{}", getpid());
};

// The builder holds the vector by reference, so the vector must outlive the builder's calls.
template <typename T>
auto Makes(std::vector<std::string>& asked) {
  return [&asked](const std::string& path) {
    asked.push_back(path);
    return Shared<T>::Make();
  };
}

TEST_F(ResourcesTest, FilesAreFoundByPathWithoutCaseOrExtension) {
  const auto wall = Resources::Load<Texture>("textures/wall_lq");
  ASSERT_TRUE(wall);
  EXPECT_EQ(wall->name, "Wall_LQ");
  EXPECT_EQ(wall->Pixel(1, 0), (Colour{0, 0, 1, 1}));
  EXPECT_EQ(Resources::Load<Texture>("Textures/Wall_LQ"), wall);
  EXPECT_EQ(Resources::Load<TextFile>("Info")->text, "1.2.3");
  EXPECT_FLOAT_EQ(Resources::Load<Sound>("Click")->Length(), 2 / 8000.0f);
}

TEST_F(ResourcesTest, WhatIsNotThereIsNoneAndLoggedOnce) {
  for (const char* path : {"../secret", "Textures/../../secret", "/etc/hostname", "nothing", ""}) {
    EXPECT_FALSE(Resources::Load<TextFile>(path)) << path;
    EXPECT_TRUE(Logged(fmt::format("\"{}\"", path)));
  }
  // With the log emptied, a second miss in other letters must add no line.
  log.clear();
  EXPECT_FALSE(Resources::Load<TextFile>("NOTHING"));
  EXPECT_FALSE(Logged("nothing") || Logged("NOTHING"));
  EXPECT_FALSE(Resources::Load<Texture>("Info")) << "another kind of thing";
  EXPECT_FALSE(Resources::LoadTemplate("Info"));
}

TEST_F(ResourcesTest, StandInsComeAfterFilesAndAreBuiltOnce) {
  std::vector<std::string> asked;
  Resources::Register<Material>("Guns/*/Materials/*", Makes<Material>(asked));
  // This pattern fits "Info" too, yet the file wins, so that path is missing from asked.
  Resources::Register<TextFile>("*", Makes<TextFile>(asked));
  Resources::Register<Texture>("Broken", [](const std::string&) { return Shared<Texture>::Make(3, 3); });

  const auto material = Resources::Load<Material>("Guns/00_Free/Materials/Steel");
  EXPECT_EQ(material->name, "Steel");
  EXPECT_EQ(Resources::Load<Material>("guns/00_free/materials/steel"), material);
  EXPECT_FALSE(Resources::Load<Material>("Guns/00_Free/Steel"));
  EXPECT_EQ(Resources::Load<TextFile>("Info")->text, "1.2.3");
  EXPECT_EQ(asked, (std::vector<std::string>{"Guns/00_Free/Materials/Steel"}));
  EXPECT_EQ(Resources::Load<Texture>("Broken")->Width(), 3) << "in place of a file that can't be read";
}

TEST_F(ResourcesTest, TheFirstBuilderThatKnowsAPathWins) {
  Resources::RegisterTemplate("Cases/*", [](const std::string& path) -> Ref<SceneObject> {
    // Null hands the path on to the next builder that fits, here "Cases/Un*". Its object has no
    // lid, so a child count of 0 shows which builder answered.
    if (path.ends_with("Unknown")) return nullptr;
    if (path.ends_with("Failing")) throw std::runtime_error("no luck");
    const auto root = NewObject("root");
    NewObject("lid", root);
    return root;
  });
  Resources::RegisterTemplate("Cases/Un*", [](const std::string&) { return NewObject("other"); });

  const auto pistol = Resources::LoadTemplate("Cases/Pistol");
  ASSERT_TRUE(pistol);
  EXPECT_FALSE(Find("Pistol")) << "a template is not in the world";
  EXPECT_EQ(Instantiate(pistol)->Name(), "Pistol(Clone)");
  EXPECT_TRUE(Find("Pistol(Clone)/lid"));
  EXPECT_EQ(Resources::LoadTemplate("Cases/Unknown")->ChildCount(), 0);
  EXPECT_FALSE(Resources::LoadTemplate("Cases/Failing"));
  EXPECT_TRUE(Logged("no luck"));
  World::Clear();
  EXPECT_TRUE(Resources::LoadTemplate("Cases/Pistol")) << "built anew after the world was cleared";
}

TEST_F(ResourcesTest, WhatWasUnloadedStaysWithWhoeverUsesIt) {
  std::vector<std::string> asked;
  Resources::Register<Material>("Guns/*", Makes<Material>(asked));
  Resources::RegisterTemplate("Guns/*", [&](const std::string& path) {
    asked.push_back(path);
    return NewObject();
  });
  const auto paint = Resources::Load<Material>("Guns/M9");
  const auto copy = Instantiate(Resources::LoadTemplate("Guns/M9"));
  Resources::Unload("Other/*");
  EXPECT_TRUE(Resources::Load<Material>("Guns/M9") == paint);

  Resources::Unload("guns/*");
  Frames();
  EXPECT_TRUE(copy);
  EXPECT_FALSE(Resources::Load<Material>("Guns/M9") == paint);
  EXPECT_TRUE(Resources::LoadTemplate("Guns/M9"));
  // A material and a template before the unloading, and both again after it, make 2 + 2.
  EXPECT_EQ(asked.size(), 4);
}

TEST_F(ResourcesTest, AGlimpseLeavesOnlyTheTemplatesThatWereThereBefore) {
  Resources::RegisterTemplate("Racks/*", [](const std::string&) { return NewObject(); });
  const auto kept = Resources::LoadTemplate("Racks/Old");
  Ref<SceneObject> copy;
  {
    // At the end of its scope the glimpse unloads the templates first loaded during its life.
    // "Racks/Old" was there before, so loading it again inside doesn't make it go.
    const Resources::Glimpse glimpse(typeid(SceneObject));
    Resources::LoadTemplate("Racks/Old");
    copy = Instantiate(Resources::LoadTemplate("Racks/New"));
    EXPECT_TRUE(Resources::IsLoaded<SceneObject>("racks/new"));
  }
  Frames();
  EXPECT_TRUE(copy);
  EXPECT_FALSE(Resources::IsLoaded<SceneObject>("Racks/New"));
  EXPECT_EQ(Resources::LoadTemplate("Racks/Old"), kept);
}

TEST_F(ResourcesTest, ARenderersOwnMaterialIsACopy) {
  const auto steel = Shared<Material>::Make("Lit");
  const auto object = NewObject();
  const auto renderer = object->Add<MeshRenderer>();
  renderer->SetSharedMaterial(steel);
  steel->Set("_Blend", 0.5f);
  EXPECT_EQ(renderer->SharedMaterial()->Float("_Blend"), 0.5f);

  // The first call gives the renderer a material of its own and the next returns that same one, so
  // the red set on it doesn't reach steel.
  const auto own = renderer->OwnMaterial();
  EXPECT_EQ(renderer->OwnMaterial(), own);
  own->Set("_Color", Colour{1, 0, 0, 1});
  EXPECT_EQ(steel->colour, Colour());
  const auto copy = Instantiate(object)->Get<MeshRenderer>();
  EXPECT_NE(copy->OwnMaterial().Get(), own.Get());
  EXPECT_EQ(copy->OwnMaterial()->colour, (Colour{1, 0, 0, 1}));
}

}  // namespace
