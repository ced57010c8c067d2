// What the showcase is made of: the object that holds it, its rooms, and the flights of its camera.
#pragma once

namespace Showcase {

void Register();

}
