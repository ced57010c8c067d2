// Stand-ins for small pictures of the interface, and for what is put over its texts and buttons.
#pragma once

namespace InterfaceIcons {

void Register();

}  // namespace InterfaceIcons
