// What players with a mouse read where fingers do something else.
#pragma once

namespace MouseWording {

void Register();

}
