/*
 * Checks that fields declared with a root and a path are filled with the objects or components
 * found there. BindFields takes one component and the two roots, and looks up the fields of that
 * component, inherited ones included. A path that leads nowhere leaves its field empty and is
 * logged.
 */
#include "engine/ui/Binding.h"

#include "engine/ui/Button.h"
#include "engine/ui/SpriteText.h"
#include "support/SceneTest.h"

namespace {

class Display : public Component {
 public:
  Bound<SpriteText> ammunition{InterfaceRoot::Screens, "Range/Ammunition"};
  Bound<Button> fire{InterfaceRoot::PopUps, "Fire"};
  Bound<Button> missing{InterfaceRoot::PopUps, "Missing"};
};
class LargerDisplay final : public Display {
 public:
  Bound<SceneObject> frame{InterfaceRoot::Screens, "Range"};
};

class BindingTest : public SceneTest {
 protected:
  BindingTest() {
    NewObject("Ammunition", NewObject("Range", screens))->Add<SpriteText>();
    NewObject("Fire", popUps)->Add<Button>();
  }
  Ref<SceneObject> screens = NewObject("Screens"), popUps = NewObject("PopUps");
};

TEST_F(BindingTest, EveryComponentHasItsOwnFields) {
  const auto host = NewObject("Host");
  const auto display = host->Add<Display>();
  const auto larger = host->Add<LargerDisplay>();
  // Only the larger display is bound. The plain one on the same host must stay empty, although
  // both share the fields of the base class.
  BindFields(*larger, screens, popUps);
  EXPECT_FALSE(display->ammunition);
  EXPECT_EQ(larger->ammunition->object->Name(), "Ammunition");
  EXPECT_EQ(larger->fire->object->Name(), "Fire");
  EXPECT_EQ(larger->frame->Name(), "Range");
  EXPECT_FALSE(larger->missing);
  EXPECT_TRUE(Logged("\"Missing\""));
}

TEST_F(BindingTest, ACopyBindsItsFieldsWithoutTheOriginal) {
  const auto host = NewObject("Host");
  BindFields(*host->Add<Display>(), screens, popUps);
  const auto copy = Instantiate(host)->Get<Display>();
  DestroyNow(host);
  EXPECT_EQ(copy->fire->object->Name(), "Fire");
  // The button is replaced, so the copy's field can be filled again only by a new lookup, with the
  // original already gone.
  DestroyNow(copy->fire->object);
  NewObject("Fire", popUps)->Add<Button>();
  BindFields(*copy, screens, popUps);
  EXPECT_TRUE(copy->fire);
}

}  // namespace
