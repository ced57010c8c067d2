/*
 * Sets up the modification screen when it wakes and puts things in order when it is disabled. Wake
 * finds the simulator's controls, creates the panel and the hidden camouflage slider, and then
 * fits lists and buttons to the screen width. Disabled saves and leaves the waiting orders to the
 * weapon.
 */
#include "upgrades/UpgradeModeManager.h"

#include "catalogue/CatalogueLookups.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "screens/InterfaceMeasures.h"
#include "screens/ScreenGrid.h"
#include "state/ActiveEquipment.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/WorkshopOrders.h"

namespace {

void StandAt(const Ref<SceneObject>& button, float x) { button->SetPosition(WithX(button->Position(), x)); }

}  // namespace

void UpgradeModeManager::Wake() {
  attachManager = FindTagged("LocalControl")->Get<SimGUIFunctions>();
  activeScrollList = scrollListCat;
  // Without an active weapon, myWeaponID keeps the value it had.
  if (ActiveEquipment::ACTIVEWEAPON) myWeaponID = CatalogueLookups::GetActiveWeaponID();
  CreatePanel();

  const auto slider = Instantiate(Resources::LoadTemplate("UI-Prefabs/CamouflageSliderPrefab"), object);
  camouflageController = slider->Get<CamouflageController>();
  camouflageSlider = slider->Find("USP_ScreenBottomAlign_Slider")->Get<Panel>();
  camouflageSlider->Dismiss();
  FitToScreen();
}

// The certificate that it has opened goes with it.
void UpgradeModeManager::Disabled() {
  SaveChanges();
  const auto certificate = Menu<TrainingPopup>();
  if (certificate && certificate->GetTrainingPopupActive()) certificate->HideTrainingPopup();
  // The routine is started on the orders object, not on this screen, because it has to wait until
  // the ribbon has closed.
  if (const auto orders = WorkshopOrders::OfWeapon()) orders->Start(orders->FitSoon());
}

void UpgradeModeManager::FitToScreen() {
  const float half = Menu<InterfaceMeasures>()->uiScreenRightGUISpace, margin = ScreenGrid::Margin(half);
  for (const auto& list : {scrollListCat, scrollListMods, scrollListSkins, scrollListTrain}) {
    // Twice the half width less a small gap: a half of 1.5 gives 2.98.
    list->SetVisibleWidth(2 * half - 0.02f);
  }
  for (const std::string_view name : {"Category", "Attachments", "Camouflage", "Special"}) {
    // "Category" becomes container_Category/USP_ScreenBottomAlign, so the names here must match
    // the objects in the scene.
    const auto place = object->Find(fmt::format("container_{}/USP_ScreenBottomAlign", name));
    const auto close = place->Find("Button_DestroyRibbon");
    StandAt(close, InterfaceMeasures::SCREEN_RIGHT - margin);
    close->Get<Control>()->changed.Set({this, &CategoryRibbon::CloseRibbon});
    const auto back = place->Find("Button_Back");
    // A ribbon without a back button is skipped, but its close button has been placed by then.
    if (!back) continue;
    StandAt(back, InterfaceMeasures::SCREEN_LEFT + margin);
    back->Get<Control>()->changed.Set({this, &CategoryRibbon::ReturnToCategoryList});
  }
}
