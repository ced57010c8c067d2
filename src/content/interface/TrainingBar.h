// A row of the training certificate.
#pragma once

namespace TrainingBar {

void Register();

}  // namespace TrainingBar
