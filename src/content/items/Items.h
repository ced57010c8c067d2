// Everything that can be mounted on a weapon, as templates: for each item a carrier with its behaviours, and
// the model that the carrier loads.
#pragma once

namespace Items {

void Register();

}
