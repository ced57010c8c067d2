// What moves the fairground's targets: wheels, rails, pendulums, a carousel, seesaws and boxes.
#pragma once

namespace Mechanisms {

void Register();

}  // namespace Mechanisms
