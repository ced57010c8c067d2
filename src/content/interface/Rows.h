// Stand-ins for what screens fill their lists with, and for the lists that are made when they are opened.
#pragma once

namespace Rows {

void Register();

}  // namespace Rows
