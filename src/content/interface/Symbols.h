// Signs that texts of the game use in place of letters: "{" and "}" are cartridges.
#pragma once

namespace Symbols {

void Register();  // before the first text is shown

}  // namespace Symbols
