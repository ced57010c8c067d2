// Makes the stand-ins known: the scenes and resources that are built in code until real art takes their place.
#pragma once

namespace Content {

void Register();

}  // namespace Content
