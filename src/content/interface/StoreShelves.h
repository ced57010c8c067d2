// The store's window with its lists, and their entries.
#pragma once

namespace StoreShelves {

void Register();  // "UI-Prefabs/StoreWindowPrefab" and "Icons/Store/*"

}  // namespace StoreShelves
