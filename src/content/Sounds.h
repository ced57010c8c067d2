// Short computed sounds that stand in for recorded ones, each as long as what it stands for.
#pragma once

namespace Sounds {

void Register();

}  // namespace Sounds
