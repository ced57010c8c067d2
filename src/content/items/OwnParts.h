// Stocks, bipods, grips and lamps that belong to one weapon and come with it.
#pragma once

namespace OwnParts {

void Register();

}
