// The screen on which a weapon is modified: four lists at the lower edge of the picture, one of which is
// seen, and above them the panel that tells what an item changes.
#pragma once

namespace ModificationRibbon {

void Register();  // "UI-Prefabs/UpgradeModeController" and "UI-Prefabs/AttachmentDiffer"

}  // namespace ModificationRibbon
