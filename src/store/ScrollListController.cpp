/*
 * Fills a ribbon with weapons or with range packs, one frame after its component has started.
 * Weapon rows and their taps are left to the base class. Pack rows are made here and carry the
 * pack's name as data, which the tap handler reads to open that pack before it takes the ribbon
 * away.
 */
#include "store/ScrollListController.h"

#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "events/RangeLaunch.h"
#include "menu/Ribbons.h"
#include "screens/InterfaceMeasures.h"
#include "screens/ScreenGrid.h"
#include "state/ScreenLists.h"

Routine ScrollListController::Build() {
  object->SetPosition(WithZ(object->Position(), 0.5f));  // behind the screen's own pieces
  LinkCloseButton();
  // CreateGunList writes to statsManager, so the manager has to be on its panel before that
  // routine is started.
  if (listType == ListType::Guns) ShowRatings();
  co_await NextFrame();
  if (listType == ListType::Packs) CreatePackList();
  if (listType == ListType::Guns) Start(CreateGunList());
}

void ScrollListController::LinkCloseButton() {
  if (!closeButton) {
    const auto child = object->Find("Button_DestroyRibbon");
    if (child) closeButton = child->Get<Button>();
  }
  if (!closeButton) return;
  closeButton->target = MenuDriver::present;
  const float margin = ScreenGrid::Margin(Menu<InterfaceMeasures>()->uiScreenRightGUISpace);
  closeButton->object->SetPosition(
      WithX(closeButton->object->Position(), InterfaceMeasures::SCREEN_RIGHT - margin));
}

void ScrollListController::CreatePackList() {
  for (const std::string& pack : ScreenLists::PACKNAMES) {
    const auto row =
        scrollList->AddCopy(Resources::LoadTemplate(fmt::format("Icons/PackRibbon/PackIcon-{}", pack)));
    // A pack whose row could not be made is left out, and the others still get theirs.
    if (!row) continue;
    row->data = pack;
    row->changed.Add({this, &ScrollListController::PackChosen});
  }
}

void ScrollListController::PackChosen(Ref<Control> row) {
  Menu<RangeLaunch>()->OpenPack(row->data.As<std::string>());
  Menu<Ribbons>()->DestroyRibbon();
}

void ScrollListController::FriendChosen(Ref<Control> row) { ACTIVEFRIEND = row->data.As<Shared<Friend>>(); }

Routine ScrollListController::DelColDelay(Ref<Control> button) {
  co_await NextFrame();
  button->Collider()->SetEnabled(false);
}
