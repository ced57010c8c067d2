/*
 * Paints one of two equal lasers and checks that the other and a lens keep their look, once with
 * reflection shaders and once without. Each round builds a new control object and model, names the
 * rails, adds the points and has them found before anything is fitted; the paint calls then work
 * on the item fitted last.
 */
#include "catalogue/AttachmentTables.h"
#include "state/PlayerSettings.h"
#include "support/WeaponTest.h"

namespace {

using AttachmentPaintTest = BareWeaponTest;

constexpr const char *Plain = "Custom/WeaponShader_Normal_IntSpec",
                     *Painted = "Custom/WeaponShader_Camo_ExtSpec", *Reflective = "Custom/GunShader";

TEST_F(AttachmentPaintTest, AnItemIsPaintedAloneAndCleanedAgain) {
  for (const bool reflects : {false, true}) {
    PlayerSettings::USEREFLECTIONSHADERS.Choose(reflects);
    // A new control object keeps paint and items of the first round out of the second.
    DestroyNow(control);
    control = NewObject("Control");
    control->Retag("LocalControl");
    model = NewObject("Z_Weapon", NewObject("MP5A3", control));
    // The upper rail stands at index 3, which is the entry read at the end of the round.
    StorageManager::weaponConfig->railNames = {"", "", "", "A_PRail_Up", "A_PRail_Left"};
    AddPoint("A_PRail_Up"), AddPoint("A_PRail_Left");
    FindPoints();
    Fit("A_PRail_Left", AttachmentTables::attachment_Laser);
    Fit("A_PRail_Up", AttachmentTables::attachment_Laser);
    mounted->camoBlend = 0.8f, mounted->camoTiling = 1.5f;
    const auto material = [](std::string_view rail) {
      return Find(rail)->GetBelow<MeshRenderer>()->SharedMaterial();
    };
    // The lens starts with the very material of its laser, so it stays plain only if painting
    // leaves the shared material alone and passes the lens by.
    NewObject("M_Lens", Find("A_PRail_Up/A_P_Laser(Clone)A_PRail_Up"))
        ->Add<MeshRenderer>()
        ->SetSharedMaterial(material("A_PRail_Up"));

    // Painting a second time must not add up: the scale is still 1.5 afterwards.
    for (int i = 0; i < 2; ++i) mounted->SetAttachmentCamouflage(true);
    EXPECT_EQ(material("A_PRail_Up")->TextureScale("_CamoTex"), Vector2(1.5f));
    // The slider's value counts from nought, so 1 gives a scale of 2.
    mounted->UpdateAttachmentCamouflageTiling(1);
    EXPECT_EQ(material("A_PRail_Up")->shader, reflects ? Reflective : Painted);
    EXPECT_EQ(material("A_PRail_Up")->Float("_Blend"), 0.8f);
    EXPECT_EQ(material("A_PRail_Up")->TextureScale("_CamoTex"), Vector2(2, 2));
    for (const char* other : {"A_PRail_Left", "M_Lens"}) {
      EXPECT_EQ(material(other)->Float("_Blend"), 0) << other;
      EXPECT_EQ(material(other)->shader, reflects ? Reflective : Plain) << other;
    }

    mounted->SetAttachmentCamouflage(false);
    EXPECT_EQ(material("A_PRail_Up")->shader, reflects ? Reflective : Plain);
    EXPECT_EQ(material("A_PRail_Up")->Float("_Blend"), 0);
    EXPECT_TRUE(mounted->camoItems.empty());

    mounted->SetAttachmentCamouflage(true);
    mounted->UpdateAttachmentCamouflage("None");
    mounted->SetAttachmentState(true);
    // The deployed item gets its leading sign, and nothing is left at the end of the name from the
    // paint taken off before.
    EXPECT_EQ(StorageManager::weaponConfig->railAttachmentNames[3], "!Laser");
  }
}

}  // namespace
